namespace Atelier;

/// <summary>A material: its own colour, the same in light and in shade. No picture uses more than these three of a colour.</summary>
public readonly record struct Tone(SKColor Light, SKColor Base, SKColor Dark);

/// <summary>All colours that more than one picture uses.</summary>
public static class Palette
{
    /// <summary>White and grey, for pictures that the game tints: white becomes the tint itself, so the game's colours stay as they are.</summary>
    public static SKColor Grey(float brightness)
    {
        var value = (byte)MathF.Round(brightness * 255);
        return new SKColor(value, value, value);
    }

    public static readonly Tone Marble = new(Grey(1), Grey(0.94f), Grey(0.74f));
}
