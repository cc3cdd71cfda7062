namespace Atelier;

/// <summary>All colours that more than one picture uses.</summary>
public static class Palette
{
    /// <summary>For pictures that the game tints: white becomes the tint itself, grey a darker one.</summary>
    public static SKColor Grey(float brightness)
    {
        var value = (byte)MathF.Round(brightness * 255);
        return new SKColor(value, value, value);
    }

    public static readonly Tone Marble = new(Grey(1), Grey(0.94f), Grey(0.74f));

    // The map, from the darkest to the lightest. All of it lies between the colours of the map's boxes and of the panels.
    public static readonly SKColor Sea = new(0x1C, 0x1F, 0x24), Ground = new(0x22, 0x25, 0x2B), Wave = new(0x25, 0x29, 0x30);
    public static readonly SKColor Roof = new(0x28, 0x2B, 0x32), Wall = new(0x30, 0x34, 0x3D), Landmark = new(0x3A, 0x3F, 0x49);
}
