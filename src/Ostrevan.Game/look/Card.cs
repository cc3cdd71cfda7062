namespace Ostrevan.Game;

/// <summary>A rounded box in one colour, perhaps with a rim. Presses go through it.</summary>
class Card : Element
{
    /// <summary>A radius that turns any box into a disc.</summary>
    public const float Disc = 999;

    public Card(string name, float radius, Color fill, Color stroke = default, float strokeW = 0)
    {
        Name = name;
        TakesPointer = false;
        Style.Radius = radius;
        Style.Fill = fill;
        Style.BorderColor = stroke;
        Style.Border = strokeW;
    }
}

/// <summary>Marble in brass, for a question or an announcement. Without that picture it is a plain card.</summary>
sealed class Plaque : Card
{
    public Plaque(string name, Color stroke) : base(name, 24, Palette.CREAM, stroke, 6)
    {
        if (EraArt.Frame is not { } frame) return;
        Style.Sprite = frame;
        Style.Fill = null;
        Style.Border = 0;
    }
}
