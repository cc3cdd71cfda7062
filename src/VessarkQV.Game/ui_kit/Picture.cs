/*
 * Wraps one sprite as an element that ignores the pointer, so whatever lies beneath still gets the
 * press.
 */
namespace VessarkQV.Game;

/// <summary>A picture that lets presses through.</summary>
sealed class Picture : Element
{
    public Picture(string name, Sprite? sprite = null, Fit fit = Fit.Stretch)
    {
        Name = name;
        TakesPointer = false;
        Style.Sprite = sprite;
        Style.Fit = fit;
    }

    /// <summary>
    /// Reads and writes the style directly, so swapping the sprite keeps the fit chosen at
    /// construction.
    /// </summary>
    public Sprite? Sprite { get => Style.Sprite; set => Style.Sprite = value; }
}
