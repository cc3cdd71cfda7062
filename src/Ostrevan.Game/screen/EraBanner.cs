namespace Ostrevan.Game;

/// <summary>Says for a moment which era begins, and under which wonder.</summary>
sealed class EraBanner : Overlay
{
    public const string SecondEra = "时代 II · 希腊-维萨克";

    const float Seconds = 2.5f;

    readonly Caption text = new("Text", 52, Palette.RED) { Pin = Pin.Whole(20) };
    float passed;

    public EraBanner() : base("EraBanner", 0.92f) =>
        Page.Add(new Card("Box", 24, Palette.CREAM, Palette.GOLD, 6) { Pin = Pin.Part(0.1f, 0.4f, 0.9f, 0.6f), Children = [text] });

    public void Show(int wonder)
    {
        text.Text = $"{SecondEra}\n\n奇观: {GameConfig.Wonders[wonder].Name}";
        passed = 0;
        Shown = true;
    }

    public void Tick(float dt)
    {
        passed += dt;
        if (passed >= Seconds) Shown = false;
    }
}
