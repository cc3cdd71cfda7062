using Parvel.Runtime;

namespace VessarkQV.Game;

/// <summary>A text of the battle HUD. It shrinks in whole sizes until it fits its box, and the audit checks that it does.</summary>
sealed class FittedLabel : Label
{
    /// <summary>Marks what the audit looks at.</summary>
    public const string FitClass = "fit-text";

    readonly ConstraintTextFitSpec spec;
    readonly ConstraintLayoutEngine.TextFitBinding fit;
    readonly Face face;

    /// <param name="size">The largest, as designed.</param>
    /// <param name="least">The smallest, as it is shown.</param>
    /// <param name="readable">Enlarged for a phone's reader.</param>
    /// <param name="wrap">Lines may break.</param>
    /// <param name="inset">Room to keep free on every side.</param>
    public FittedLabel(string name, int size, int least, Face face = Face.Main, bool readable = true, bool wrap = false, float inset = 0)
    {
        this.face = face;
        float shown = readable ? QVTypography.Size(size) : size;
        (Name, TakesPointer) = (name, false);
        (Style.FontSize, Style.TextAlign, Style.Wrap, Style.Clip) = (shown, Align.Middle, wrap, true);
        Style.TextColor = face == Face.Body ? Palette.TxtInk : Palette.TxtMain;
        SetClass(FitClass);
        this.Wear(face);
        spec = new ConstraintTextFitSpec
        {
            preferredFontSize = (int)MathF.Round(shown), // Halves go to the even neighbour.
            minimumFontSize = least,
            inset = inset,
            allowWrap = wrap,
        };
        fit = Keep(this, spec);
    }

    /// <summary>Whatever the text becomes, it fits from now on. Also for labels that a document brings.</summary>
    public static ConstraintLayoutEngine.TextFitBinding Keep(Label text, ConstraintTextFitSpec spec)
    {
        ConstraintLayoutEngine.TextFitBinding fit = ConstraintLayoutEngine.ScheduleTextFit(text, spec);
        text.TextChanged += fit.Invalidate;
        // Within the layout: what comes into sight is never seen too large, not even for a frame.
        text.Resized += (_, _) => ConstraintLayoutEngine.FitText(text, spec);
        return fit;
    }

    /// <summary>The loudest letters, inked round by so much, over a hard shadow.</summary>
    public float Loud
    {
        get;
        init
        {
            field = value;
            Shout();
        }
    }

    public override void Reword()
    {
        this.Wear(face);
        if (Loud > 0) Shout();
        base.Reword();
        fit.Invalidate();
    }

    void Shout()
    {
        (Style.Font, Style.Bold) = (Faces.LoadHeadlineArtFont(), false);
        QVTypography.OuterOutline(this, Palette.Ink, Loud);
        QVTypography.DownShadow(this, spec.preferredFontSize, Palette.Ink, 0.12f);
    }
}
