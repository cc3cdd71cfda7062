namespace VessarkQV.Game;

/// <summary>
/// A text of a page, of the settings or of a card, in the size and the face that suit the language. It says how large it was designed;
/// with <see cref="LeastWidth"/> or <see cref="LeastHeight"/> it also gets smaller until it fits its box.
/// </summary>
sealed class SizedLabel : Label
{
    readonly float authored;
    readonly Face face;
    float size;

    /// <param name="size">The designed size, before the language changes it.</param>
    public SizedLabel(string name, float size, Face face = Face.Main)
    {
        authored = size;
        this.size = size;
        this.face = face;
        Name = name;
        TakesPointer = false;
        Style.TextAlign = Align.Middle;
        Style.Wrap = false;
        Style.Clip = true;
        Style.TextColor = face == Face.Body ? Palette.TxtInk : Palette.TxtMain;
        SetClass(FittedLabel.FitClass);
        Dress();
    }

    /// <summary>
    /// English headings are small, for long words on narrow plates. One with more room gets at least this many times that size.
    /// </summary>
    public float EnglishFill
    {
        get;
        init
        {
            field = value;
            SetShownSize();
        }
    }

    /// <summary>Inked round, over a hard shadow: for light letters on a coloured ground.</summary>
    public bool Inked
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (value) InkLetters();
            else
            {
                Style.Outline = null;
                Style.Shadow = null;
            }
        }
    }

    /// <summary>Fits the text on one line. The value is the smallest size, as a share of the designed one.</summary>
    public float LeastWidth { init => QVTypography.FitWidth(this, value); }

    /// <summary>Fits the text on as many lines as the box has room for. The value is as in <see cref="LeastWidth"/>.</summary>
    public float LeastHeight { init => QVTypography.FitHeight(this, value); }

    /// <summary>Another designed size, for a page that has less room.</summary>
    public void SetSize(float authored)
    {
        if (size == authored) return;
        size = authored;
        SetShownSize();
    }

    /// <summary>On a low screen, where everything is smaller by this factor.</summary>
    public void Squeeze(float k, float least) => SetSize(Math.Max(authored * k, least));

    public override void Reword()
    {
        Dress();
        base.Reword();
    }

    void Dress()
    {
        this.Wear(face);
        if (face == Face.Display && QVLoc.Lang == QVLoc.En) this.Wear(Face.Heading);
        SetShownSize();
    }

    void SetShownSize()
    {
        float fill = QVLoc.Lang == QVLoc.En ? Math.Max(EnglishFill / QVTypography.HeadingFill(this), 1) : 1;
        QVTypography.SetSize(this, size * fill);
        if (Inked) InkLetters();
    }

    void InkLetters() => QVTypography.InkLetters(this, Style.FontSize ?? size);
}
