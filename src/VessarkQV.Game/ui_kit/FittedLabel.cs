namespace VessarkQV.Game;

/// <summary>A text of the battle HUD. It shrinks in whole sizes until it fits its box, and the audit checks that it does.</summary>
sealed class FittedLabel : Label
{
    /// <summary>Marks the texts that the audit looks at.</summary>
    public const string FitClass = "fit-text";

    readonly Face face;
    readonly float full;

    /// <param name="size">The largest, as designed.</param>
    /// <param name="least">The smallest, as it is shown.</param>
    /// <param name="readable">Enlarged for a phone's reader.</param>
    /// <param name="wrap">Lines may break.</param>
    /// <param name="inset">Room to keep free on every side.</param>
    public FittedLabel(string name, int size, int least, Face face = Face.Main, bool readable = true, bool wrap = false, float inset = 0)
    {
        this.face = face;
        full = MathF.Round(readable ? QVTypography.Size(size) : size); // Halves go to the even neighbour.
        Name = name;
        TakesPointer = false;
        Style.TextAlign = Align.Middle;
        Style.TextColor = face == Face.Body ? Palette.TxtInk : Palette.TxtMain;
        SetClass(FitClass);
        this.Wear(face);
        Keep(this, new TextFit(least, full, wrap, inset));
    }

    /// <summary>Keeps any label's text within its box from now on, whatever it becomes.</summary>
    public static void Keep(Label text, TextFit limits)
    {
        text.Style.FontSize = limits.Most;
        text.Style.Wrap = limits.Lines;
        text.Style.Clip = true;
        text.BestFit = limits;
    }

    /// <summary>Width of the outline of a text in the heaviest letters, over a hard shadow.</summary>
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
    }

    void Shout()
    {
        Style.Font = Faces.LoadHeadlineArtFont();
        Style.Bold = false;
        QVTypography.OuterOutline(this, Palette.Ink, Loud);
        QVTypography.DownShadow(this, full, Palette.Ink, 0.12f);
    }
}
