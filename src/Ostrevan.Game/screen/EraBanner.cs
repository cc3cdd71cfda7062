/*
 * Show sets the text and the wonder's picture and restarts the clock, and Tick then moves that
 * clock on, fades the banner and hides it after 2.5 seconds.
 */
namespace Ostrevan.Game;

/// <summary>Says for a moment which era begins, and shows the wonder that stands over it.</summary>
sealed class EraBanner : Overlay
{
    public const string SecondEra = "时代 II · 希腊-维萨克";

    const float Seconds = 2.5f, FadeSeconds = 0.3f;

    readonly Caption text = new("Text", 52, Palette.RED) { Pin = Pin.Whole(20) };
    readonly Element wonder = new()
    {
        Name = "Wonder",
        Pin = Pin.Spot(0.5f, 0.6f, 620, 600, up: -40, pivot: new(0.5f, 0)),
        TakesPointer = false,
        Style = { Fit = Fit.Inside },
    };
    readonly Bumps bumps = new();
    float passed;

    public EraBanner() : base("EraBanner", 0.92f) =>
        Page.Add(new Plaque("Box", Palette.GOLD) { Pin = Pin.Part(0.1f, 0.4f, 0.9f, 0.6f), Children = [text] }, wonder);

    public void Show(int chosen)
    {
        text.Text = $"{SecondEra}\n\n奇观: {GameConfig.Wonders[chosen].Name}";
        wonder.Style.Sprite = EraArt.Wonder(chosen);
        bumps.Add(wonder);
        passed = 0;
        Shown = true;
    }

    public void Tick(float dt)
    {
        bumps.Tick(dt);
        passed += dt;
        if (passed >= Seconds) Shown = false;
        // Capped at 1 until 2.2 seconds have passed, then it falls evenly: at 2.35 seconds it is
        // 0.15 / 0.3 = 0.5.
        Style.Opacity = Math.Min((Seconds - passed) / FadeSeconds, 1);
    }
}
