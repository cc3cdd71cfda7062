namespace Atelier;

/// <summary>All colours that more than one family of pictures uses. Rome is warm and light, its enemies are cool or loud.</summary>
public static class Palette
{
    public static readonly SKColor Ink = Rgb(0x1A1417), White = SKColors.White;

    /// <summary>Where things stand on the ground, on every ground.</summary>
    public static readonly SKColor Shadow = Rgb(0x1E2A2E).WithAlpha(96);

    // Buildings.
    public static readonly Tone Plaster = new(0xFFFAEC, 0xF4EAD0, 0xCDB994);
    public static readonly Tone Stone = new(0xE9E2D2, 0xCFC4AF, 0x9C907F);
    public static readonly Tone DarkStone = new(0xA9A39B, 0x857E78, 0x5D5757);
    public static readonly Tone Terracotta = new(0xF08A5D, 0xD9603F, 0xA33F2E);
    public static readonly Tone Wood = new(0xD39A5C, 0xAE7340, 0x774A2A);
    public static readonly Tone DarkWood = new(0xA0704A, 0x7A4F33, 0x523423);
    public static readonly Tone Straw = new(0xFFE490, 0xE5B64A, 0xA87926);

    // Metal, rope, ice.
    public static readonly Tone Gold = new(0xFFE08A, 0xE9B23F, 0xAE7622);
    public static readonly Tone Bronze = new(0xF0BE72, 0xC4853B, 0x85531F);
    public static readonly Tone Iron = new(0xC3CCD6, 0x8A95A3, 0x566070);
    public static readonly Tone Steel = new(0xF2F6F8, 0xC3CED6, 0x8592A0);
    public static readonly Tone Ice = new(0xE6FAFF, 0x86D2F2, 0x4595CC);
    public static readonly Tone Rope = new(0xF0DDAE, 0xD6B97E, 0x9C7E4C);
    public static readonly Tone Soot = new(0x6A5F60, 0x4A4144, 0x302A2E);

    // Cloth and paint.
    public static readonly Tone Red = new(0xF2715F, 0xD5453A, 0x97282B);
    public static readonly Tone Blue = new(0x5B8FD6, 0x2B62AE, 0x1C3F78);
    public static readonly Tone Teal = new(0x62C7C0, 0x2A9A98, 0x1B6A6E);
    public static readonly Tone Green = new(0x8CCB5E, 0x559C3D, 0x346B31);
    public static readonly Tone Purple = new(0xB68AE0, 0x8857BE, 0x593688);
    public static readonly Tone Orange = new(0xFFB04D, 0xEE7D22, 0xB14F14);
    public static readonly Tone Yellow = new(0xFFE777, 0xF1C232, 0xB98718);
    public static readonly Tone Ivory = new(0xFFFBF0, 0xF3E8CF, 0xC9B48F);

    // People.
    public static readonly Tone Skin = new(0xFFD3AC, 0xF0B185, 0xC67F58);
    public static readonly Tone RuddySkin = new(0xF7BE95, 0xE0976B, 0xB06846);
    public static readonly Tone Leather = new(0xC08B57, 0x966239, 0x613C24);
    public static readonly Tone Fur = new(0xB59A7E, 0x87694F, 0x574133);
    public static readonly Tone RedHair = new(0xF09A4C, 0xCF6A28, 0x8E4119);
    public static readonly Tone BlondHair = new(0xFFE28D, 0xE8BA4C, 0xB07F28);
    public static readonly Tone DarkHair = new(0x6E5245, 0x4A352D, 0x2E211E);
    public static readonly Tone GreyHair = new(0xFFFFFF, 0xE3E3DF, 0xACB0B4);

    // Leaves are darker than grass, so that plants stand on it.
    public static readonly Tone Leaf = new(0x7DB04A, 0x4F8A3C, 0x30623A);
    public static readonly Tone OliveLeaf = new(0xB3BE7C, 0x839A5A, 0x556E46);
    public static readonly Tone DarkLeaf = new(0x4F8F58, 0x2F6A4A, 0x1E4A3D);
    public static readonly Tone YellowLeaf = new(0xE9D264, 0xC9A23B, 0x8F6F2A);

    // Fire, from its heart outwards.
    public static readonly SKColor FireWhite = Rgb(0xFFF6C9), FireYellow = Rgb(0xFFD23F);
    public static readonly SKColor FireOrange = Rgb(0xFB8B24), FireRed = Rgb(0xDF4A1F);

    public static SKColor Rgb(uint hex) => new(0xFF000000 | hex);

    public static SKColor Grey(float brightness)
    {
        byte value = (byte)MathF.Round(brightness * 255);
        return new SKColor(value, value, value);
    }

    public static SKColor Mix(SKColor from, SKColor to, float share)
    {
        return new SKColor(
            Channel(from.Red, to.Red), Channel(from.Green, to.Green), Channel(from.Blue, to.Blue), Channel(from.Alpha, to.Alpha));

        byte Channel(byte a, byte b) => (byte)MathF.Round(a + (b - a) * share);
    }

    /// <summary>Darker below 1, lighter above.</summary>
    public static SKColor Times(this SKColor color, float factor)
    {
        return new SKColor(Channel(color.Red), Channel(color.Green), Channel(color.Blue), color.Alpha);

        byte Channel(byte value) => (byte)Math.Clamp(value * factor, 0, 255);
    }
}
