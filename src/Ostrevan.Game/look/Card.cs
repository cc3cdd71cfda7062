namespace Ostrevan.Game;

/// <summary>A rounded box in one colour, perhaps with a rim. Presses go through it.</summary>
class Card : Element
{
    /// <summary>As a radius: the box is a disc.</summary>
    public const float Disc = 999;

    public Card(string name, float radius, Color fill, Color stroke = default, float strokeW = 0)
    {
        Name = name;
        TakesPointer = false;
        (Style.Radius, Style.Fill, Style.BorderColor, Style.Border) = (radius, fill, stroke, strokeW);
    }
}
