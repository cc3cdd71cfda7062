namespace Parvel.Runtime;

/// <summary>Which sizes of an element a flow has written. Only those may the next flow clear: the others belong to the screen.</summary>
sealed class OwnedSizingState
{
    public bool Width;
    public bool Height;
    public bool MinWidth;
    public bool MinHeight;
}
