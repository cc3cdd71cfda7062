namespace Atelier;

/// <summary>The colours of the interface. They are deeper than those of the world, so that light text can lie on them.</summary>
public static class Livery
{
    public static readonly Tone Gold = new(0xFFE28C, 0xF2AB29, 0xB96F1B);
    public static readonly Tone Brass = new(0xEFDDA6, 0xD5BA71, 0xA98B4E);
    public static readonly Tone Marble = new(0xFFFBEC, 0xF5EBD1, 0xCFC0A0);
    public static readonly Tone Crimson = new(0xDB4B42, 0xB92F33, 0x7E1E30);
    public static readonly Tone Coral = new(0xF47E66, 0xE05247, 0xA72F3B);
    public static readonly Tone Teal = new(0x5CC0B4, 0x299494, 0x1B6470);
    public static readonly Tone Blue = new(0x4C80C8, 0x255398, 0x183766);
    public static readonly Tone Slate = new(0x36608F, 0x183766, 0x0F2446);
    public static readonly Tone Steel = new(0xE4E6E4, 0xB4BCC2, 0x76839A);
    public static readonly Tone Granite = new(0x9A938A, 0x6B6661, 0x47424A);
    public static readonly Tone Iron = new(0x8E97A6, 0x5F6A7D, 0x3A4256);
    public static readonly Tone Wood = new(0xC98E55, 0x9C6237, 0x65392B);
    public static readonly Tone Leather = new(0xB87747, 0x8A5232, 0x573028);
    public static readonly Tone Terracotta = new(0xE79261, 0xC9623F, 0x8E3B36);
    public static readonly Tone Laurel = new(0x8FBF5A, 0x4F8F45, 0x2B5E43);
    public static readonly Tone Pine = new(0x6FA05A, 0x3F7A4C, 0x275445);
    public static readonly Tone Grass = new(0xB4CC6A, 0x86AB52, 0x54804A);

    public static readonly SKColor Cream = Palette.Rgb(0xFFF6DC);

    /// <summary>Lines and ornaments on marble.</summary>
    public static readonly SKColor Lapis = Palette.Rgb(0x2B579E);

    /// <summary>Bands round everything that frames: gold with diagonal stripes.</summary>
    public static readonly SKColor FrameGold = Palette.Rgb(0xD5BA71), FrameStripe = Palette.Rgb(0xB99E5F);

    // Text: light on colours, dark on marble.
    public static readonly SKColor LightText = Palette.Rgb(0xF5EBD4);

    /// <summary>A material of any colour: its light is warm, its shade violet, never grey.</summary>
    public static Tone Of(uint own)
    {
        SKColor color = Palette.Rgb(own);
        return new Tone(Palette.Mix(color, Cream, 0.34f), color, Palette.Mix(color, Palette.Rgb(0x241A45), 0.3f));
    }
}
