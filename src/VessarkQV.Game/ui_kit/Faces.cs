namespace VessarkQV.Game;

/// <summary>What a text is, which decides its font. Most have different fonts in English and in Chinese.</summary>
enum Face
{
    /// <summary>The game's own letters, in all languages.</summary>
    Main,

    /// <summary>Narrow capitals; headings of pages have heavy ones in English.</summary>
    Display,

    /// <summary>For announcements: wide and heavy in English, the bold main face in Chinese.</summary>
    Headline,

    /// <summary>Captions of buttons and titles.</summary>
    Heading,

    /// <summary>Longer texts.</summary>
    Body,
}

/// <summary>The fonts of HUD and pages, each with the next best one where its file is missing.</summary>
static class Faces
{
    public static Font LoadFont() => Find("QVFont-Eroded", "QVFont") ?? Font.Default;

    public static Font LoadDisplayFont() => Find("BebasNeue-Eroded", "BebasNeue-Regular") ?? LoadFont();

    public static Font LoadHeadlineFont() => Find("PassionOne-Regular") ?? LoadDisplayFont();

    public static Font LoadBoardDisplayFont() => Find("BebasNeue-Regular") ?? LoadFont();

    /// <summary>The heaviest letters, for wave and gold. The font has no Chinese.</summary>
    public static Font LoadHeadlineArtFont() => Find("LuckiestGuy-Eroded", "LuckiestGuy-Regular") ?? LoadHeadlineFont();

    /// <summary>Sets the font for the current language. Call it again when that changes.</summary>
    public static void Wear(this Label label, Face face)
    {
        switch (face)
        {
            case Face.Main:
                label.Style.Font = LoadFont();
                break;
            case Face.Display:
                label.Style.Font = LoadDisplayFont();
                break;
            case Face.Headline:
                bool english = QVLoc.Lang == QVLoc.En;
                label.Style.Font = english ? LoadHeadlineFont() : LoadFont();
                label.Style.Bold = !english;
                break;
            case Face.Heading:
                QVTypography.Subheading(label);
                break;
            case Face.Body:
                Color? color = label.Style.TextColor;
                QVTypography.Body(label);
                label.Style.TextColor = color ?? QVTypography.BodyColor;
                break;
        }
    }

    static Font? Find(params ReadOnlySpan<string> names)
    {
        foreach (string name in names)
            if (Assets.Load<Font>("Fonts/" + name) is { } font) return font;
        return null;
    }
}
