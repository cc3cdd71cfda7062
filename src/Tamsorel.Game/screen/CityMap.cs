namespace Tamsorel.Game;

/// <summary>The plan of the town with the four businesses on it. Payouts rise from them and fade.</summary>
sealed class CityMap : Plate
{
    public static readonly string[] BizKeys = ["pottery", "olive", "harbor", "temple"];

    const float FloaterSeconds = 0.95f;

    /// <summary>Where the businesses lie, as fractions of the map.</summary>
    static readonly Vector2[] places = [new(0.28f, 0.52f), new(0.20f, 0.20f), new(0.72f, 0.18f), new(0.55f, 0.70f)];

    /// <summary>
    /// From the middle of each business: just over its level text. That of the temple is close to the bars, so its payouts rise beside it.
    /// </summary>
    static readonly Vector2[] floaterStarts = [new(0, 170), new(0, 170), new(0, 170), new(210, 60)];

    readonly TamsStrings strings;

    /// <summary>As wide as the plan is shown, so that the businesses keep their places on it in every window.</summary>
    readonly Element town = new() { Name = "Town", Pin = Pin.Part(0.5f, 0, 0.5f, 1), TakesPointer = false };
    readonly BlockUi[] blocks;
    readonly Flock<(Caption Text, int Biz)> floaters;

    public CityMap(TamsLogic logic, TamsStrings strings, PlayerOrders orders) : base("WorldLayer", Palette.BgWorld)
    {
        this.strings = strings;
        Pin = Pin.Part(0, 0.42f, 1, 1);
        blocks = [.. BizKeys.Select((key, i) => new BlockUi(logic, strings, orders, i, key) { Pin = At(i, 250, 190) })];
        // It is as tall as the screen: a closing drawer uncovers its lower part.
        town.Add(new Panorama(Assets.Need<Sprite>("Tamsorel/plan"), beside: Palette.AvatarRun)
        {
            Name = "Plan",
            Pin = Pin.Part(0, -0.42f / 0.58f, 1, 1),
        });
        town.Add(blocks);
        Children = [town];
        floaters = new(FloaterSeconds, Float, floater => floater.Text.Destroy(), most: 14);
    }

    /// <param name="screen">In the panel's units. The plan is as tall, and 9 : 16.</param>
    public void Fit(Vector2 screen) => town.Pin!.Size.X = screen.Y * 9 / 16;

    public void Refresh()
    {
        foreach (BlockUi block in blocks) block.Refresh();
    }

    public void SpawnFloater(int biz, double amount)
    {
        Caption text = new("floater", 42, Palette.TxtMain, outline: 7)
        {
            Pin = At(biz, 280, 50),
            Text = "+" + strings.Price(amount),
        };
        town.Add(text);
        floaters.Add((text, biz));
    }

    public BlockUi BlockOf(int biz) => blocks[biz];

    public void Tick(float dt)
    {
        floaters.Tick(dt);
        foreach (BlockUi block in blocks) block.Tick(dt);
    }

    static void Float((Caption Text, int Biz) floater, float seconds)
    {
        float age = seconds / FloaterSeconds;
        floater.Text.Pin!.At = floaterStarts[floater.Biz] + new Vector2(0, seconds * 110);
        floater.Text.Style.Opacity = age < 0.14f ? age / 0.14f : 1 - (age - 0.14f) / 0.86f;
    }

    static Pin At(int biz, float width, float height) => Pin.Spot(places[biz].X, places[biz].Y, width, height);
}

/// <summary>A business on the map.</summary>
sealed class BlockUi : Plate
{
    const float GlowSeconds = 1.2f;

    /// <summary>Its name stays readable on it.</summary>
    const float Brightest = 0.6f;

    readonly TamsLogic logic;
    readonly TamsStrings strings;
    readonly int biz;
    readonly Caption lv = new("lv", 28, Palette.TxtMain, outline: 5) { Pin = Pin.Spot(0.5f, 1, 140, 44, up: 34) };
    readonly Rim rim = new(foot: 10);
    readonly Written<int> level = new();
    Color color;

    /// <summary>1 when it has just been paid for, then less and less.</summary>
    float glow;

    public BlockUi(TamsLogic logic, TamsStrings strings, PlayerOrders orders, int biz, string key)
        : base("Block_" + key, Palette.BlockIdle, "block_" + key)
    {
        this.logic = logic;
        this.strings = strings;
        this.biz = biz;
        Caption name = new("name", 34, Palette.TxtMain, outline: 4) { Pin = Pin.Whole(), Words = () => strings.S("biz_" + key) };
        Children = [name, lv, rim];
        OnPress(() => orders.OnTap(biz));
    }

    public void Refresh()
    {
        BizState now = logic.State.biz[biz];
        float pulse = MathF.Sin((float)(Clock.Now * 5 % Math.Tau)) * 0.5f + 0.5f;
        color = now.lvl <= 0 ? Palette.BlockUnbuilt
            : now.manager || now.running ? Color.Lerp(Palette.BlockIdle, Palette.BlockActive, pulse)
            : Palette.BlockIdle;
        rim.Shown = logic.Waits(biz);
        if (level.Changes(now.lvl)) lv.Text = strings.Level(now.lvl);
        Shine();
    }

    public void Glow() => glow = 1;

    public void Tick(float dt)
    {
        Style.Scale = logic.Waits(biz) ? Beckoning.Scale(0.07f) : null;
        if (glow <= 0) return;
        glow = Math.Max(glow - dt / GlowSeconds, 0);
        Shine();
    }

    void Shine() => Color = Color.Lerp(color, Palette.SegOn, glow * Brightest);
}
