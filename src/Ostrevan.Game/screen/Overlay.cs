namespace Ostrevan.Game;

/// <summary>Covers the whole game and takes its presses, while the economy runs on below.</summary>
abstract class Overlay : Element
{
    protected Overlay(string name, float opacity)
    {
        Name = name;
        Pin = Pin.Whole();
        Style.Fill = Palette.INK with { A = opacity };
        Shown = false;
        Add(Page);
    }

    /// <summary>Upright, whatever the window's shape.</summary>
    protected Element Page { get; } = new() { Name = "Page", Pin = Pin.Spot(0.5f, 0.5f, 1080, 1920), TakesPointer = false };
}
