namespace Tamsorel.Game;

/// <summary>One line at the foot of the map, which goes by itself. Presses go through it.</summary>
sealed class Notice : Plate
{
    public const float Seconds = 8;
    const float FadeSeconds = 0.6f;

    public Notice(string text) : base("Notice", Palette.BgPanel, "bar")
    {
        TakesPointer = false;
        Pin = Pin.Spot(0.5f, 0.42f, 760, 60, up: 52);
        Add(new Caption("text", 30, Palette.TxtMain) { Text = text, Pin = Pin.Whole() });
    }

    public static void Fade(Element notice, float age) => notice.Style.Opacity = Math.Min(1, Math.Min(age, Seconds - age) / FadeSeconds);
}
