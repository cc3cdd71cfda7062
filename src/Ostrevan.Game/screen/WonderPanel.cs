namespace Ostrevan.Game;

/// <summary>A new run begins with a wonder: there is no way past it.</summary>
sealed class WonderPanel : Overlay
{
    static readonly string[] classNames = ["农业", "生产", "文化", "商业", "军事"];

    public WonderPanel() : base("WonderPanel", 0.92f)
    {
        Page.Add(new Caption("WTitle", 38, Palette.GOLD_BR, Align.Upper) { Text = "选择一座奇观 · 决定本局走向", Pin = Pin.Part(0, 0.9f, 1, 0.98f) });
        for (int i = 0; i < GameConfig.WonderCount; i++) Page.Add(NewCard(i, GameConfig.Wonders[i]));
    }

    public event Action<int>? Chosen;

    Card NewCard(int i, GameConfig.WonderDef wonder)
    {
        var pick = new RoundButton("Pick", "选定", 28, ButtonInk.Red, new(14, 5, 6)) { Pin = Pin.Part(0.72f, 0.6f, 0.97f, 0.95f) };
        pick.Pressed += () => Chosen?.Invoke(i);
        return new Card("Wonder" + i, 18, Palette.CREAM, Palette.INK, 5)
        {
            Pin = Pin.Part(0.04f, 0.62f - 0.28f * i, 0.96f, 0.88f - 0.28f * i),
            Children =
            [
                new Caption("Name", 38, Palette.RED, Align.UpperLeft) { Text = wonder.Name, Pin = Pin.Part(0.04f, 0.66f, 0.7f, 0.97f) },
                new Caption("Blurb", 23, Palette.TXT2, Align.UpperLeft) { Text = wonder.Blurb, Pin = Pin.Part(0.04f, 0.4f, 0.98f, 0.66f) },
                new Caption("Mults", 23, Palette.GREEN, Align.Left)
                {
                    Text = string.Concat(classNames.Zip(wonder.ClassMult, (name, factor) => $"{name} ×{factor:0.00}   ")),
                    Pin = Pin.Part(0.04f, 0.12f, 0.98f, 0.4f),
                },
                new Element
                {
                    Name = "Picture",
                    Pin = Pin.Part(0.75f, 0.05f, 0.98f, 0.55f),
                    TakesPointer = false,
                    Style = { Sprite = EraArt.Wonder(i), Fit = Fit.Inside },
                },
                pick,
            ],
        };
    }
}
