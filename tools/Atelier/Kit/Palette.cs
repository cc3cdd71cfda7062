namespace Atelier;

/// <summary>All colours that more than one family of pictures uses.</summary>
public static class Palette
{
    /// <summary>For pictures that the game tints: white becomes the tint itself, grey a darker one.</summary>
    public static SKColor Grey(float brightness)
    {
        var value = (byte)MathF.Round(brightness * 255);
        return new SKColor(value, value, value);
    }

    public static readonly Tone Marble = new(Grey(1), Grey(0.94f), Grey(0.74f));
}
