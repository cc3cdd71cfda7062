namespace Parvel.Runtime;

/// <summary>Between which font sizes a text may shrink to fit its box. It may be changed while a fit goes on.</summary>
public sealed class ConstraintTextFitSpec
{
    /// <summary>Also the largest.</summary>
    public int preferredFontSize = 16;
    public int minimumFontSize = 10;

    /// <summary>Room to keep free on every side, in panel units.</summary>
    public float inset;
    public bool allowWrap;
}
