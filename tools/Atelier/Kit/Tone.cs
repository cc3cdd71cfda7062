namespace Atelier;

/// <summary>A material: its own colour, the same in light and in shade. No picture uses more than these three of a colour.</summary>
public readonly record struct Tone(SKColor Light, SKColor Base, SKColor Dark)
{
    public Tone(uint light, uint own, uint dark) : this(Palette.Rgb(light), Palette.Rgb(own), Palette.Rgb(dark)) { }

    /// <summary>Every colour that share nearer to another one: distance, dirt, age.</summary>
    public Tone Toward(SKColor other, float share) =>
        new(Palette.Mix(Light, other, share), Palette.Mix(Base, other, share), Palette.Mix(Dark, other, share));

    public static implicit operator Tone(SKColor flat) => new(flat, flat, flat);
}
