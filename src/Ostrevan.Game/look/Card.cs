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
