namespace VessarkQV.Game;

/// <summary>
/// What an economy has on the screen: a strip with three rows and its buttons between board and tray, a line above it for what just happened,
/// one for how the battle ended, and numbers that rise from the board and fly to the purse.
/// </summary>
sealed class EconomyCanvas
{
    /// <summary>Over the HUD.</summary>
    const int Order = 110;

    /// <summary>The strip's right end belongs to the buttons.</summary>
    const float ButtonsLeft = 420;

    readonly QVGame game;
    readonly Element strip;
    readonly float stripHeight;
    readonly Label toast = NewText("Toast", 26, EconomyInk.TxtBad), result = NewText("ResultLine", 40, EconomyInk.TxtMain, Align.Middle);
    readonly Flock<Floater> floaters = new(Floater.Seconds, (floater, age) => floater.Show(age), floater => floater.Text.Destroy());
    float toastTimer;

    /// <param name="buttons">The first lies on top.</param>
    public EconomyCanvas(QVGame game, string name, float stripHeight, params ReadOnlySpan<StripButton> buttons)
    {
        (this.game, this.stripHeight) = (game, stripHeight);
        strip = new Element { Name = name + "Strip", Children = [Farms, Forecast, Context], Style = { Fill = EconomyInk.PanelBg } };
        Farms.Pin = Pin.TopBand(6, 40, 24, ButtonsLeft);
        Forecast.Pin = Pin.TopBand(50, 42, 24, ButtonsLeft);
        Context.Pin = Pin.BottomBand(6, 36, 24, ButtonsLeft);
        foreach (Label row in (Label[])[Farms, Forecast, Context]) row.BestFit = (16, row.Style.FontSize!.Value);
        for (int i = 0; i < buttons.Length; i++)
        {
            float height = (stripHeight - 8) / buttons.Length - 4;
            buttons[i].Pin = Pin.Part(1, 1, 1, 1, new(Left: -396, Top: 6 + i * (height + 4), Right: 20, Bottom: -6 - i * (height + 4) - height));
            strip.Add(buttons[i]);
        }
        result.Pin = Pin.Part(0, 0.35f, 1, 0.44f);
        (toast.Shown, result.Shown) = (false, false);
        Panel.Root.Name = name + "Canvas";
        Panel.Root.Style.Font = Faces.LoadFont();
        foreach (Element part in (Element[])[strip, toast, result]) Panel.Root.Add(part);
        Place();
    }

    public Panel Panel { get; } = new() { Order = Order };
    public Label Farms { get; } = NewText("FarmsLine", 28, EconomyInk.TxtMain);
    public Label Forecast { get; } = NewText("ForecastLine", 26, EconomyInk.TxtMain);
    public Label Context { get; } = NewText("ContextLine", 22, EconomyInk.TxtDim);

    /// <summary>The strip goes when the battle is over, and while a sheet of the HUD lies over the board.</summary>
    public void Follow(QVPhase phase)
    {
        strip.Shown = phase is QVPhase.Build or QVPhase.Wave && !game.MenuPaused && !game.InfoPaused;
        if (strip.Shown) Place();
    }

    /// <summary>On the tray's upper edge, whatever the shape of the window.</summary>
    void Place()
    {
        float tray = (float)(game.Layout.TrayPx + game.Layout.FramePx) / Panel.Scale;
        if (strip.Pin != null && strip.Pin.Low.Y == tray) return;
        strip.Pin = Pin.BottomBand(tray, stripHeight);
        toast.Pin = Pin.BottomBand(tray + stripHeight + 8, 40, 24, 24);
    }

    public void Tick(float dt)
    {
        floaters.Tick(dt);
        if (toastTimer > 0 && (toastTimer -= dt) <= 0) toast.Shown = false;
    }

    public void ShowToast(string text, float seconds)
    {
        (toast.Text, toast.Shown, toastTimer) = (text, true, seconds);
    }

    public void ShowResult(string text, Color color)
    {
        (result.Text, result.Style.TextColor, result.Shown) = (text, color, true);
    }

    /// <summary>A number that rises from the board, waits, and flies to the purse.</summary>
    public void Float(Vector3 from, string text, Color color, float size)
    {
        Label label = NewText("Float", size, color, Align.Middle);
        (label.Text, label.Style.Bold) = (text, true);
        Panel.Root.Add(label);
        Vector2 start = Panel.FromWorld(from);
        floaters.Add(new(label, new(start.X, Panel.Size.Y - start.Y), new(150, Panel.Size.Y - 55)));
    }

    public static Label NewText(string name, float size, Color color, Align align = Align.Left) => new()
    {
        Name = name,
        TakesPointer = false,
        Style = { FontSize = size, TextColor = color, TextAlign = align, Wrap = false },
    };

    /// <param name="From">Counted from the screen's lower left, like <paramref name="To"/>.</param>
    sealed record Floater(Label Text, Vector2 From, Vector2 To)
    {
        public const float Seconds = 1.35f;
        const float Rise = 60, RiseUntil = 0.35f, RestUntil = 0.6f;

        public void Show(float age)
        {
            float up = Math.Min(age / RiseUntil, 1), away = Math.Max(age - RestUntil, 0) / (Seconds - RestUntil);
            Vector2 top = From + new Vector2(0, Rise * up);
            Text.Pin ??= Pin.Spot(0, 0, 240, 80);
            Text.Pin.At = Vector2.Lerp(top, To, away * away);
            Text.Style.Scale = new(1 - 0.4f * away);
            Text.Style.Opacity = up * (1 - 0.6f * away);
        }
    }
}

/// <summary>Buys something for the selected cell. Its look says whether it could; it takes every press and then says why not.</summary>
sealed class StripButton : Button
{
    readonly Color ready;
    readonly Written<bool> isReady = new();

    public StripButton(string name, float size, Color ready, Action clicked) : base(clicked)
    {
        (Name, this.ready) = (name, ready);
        (Style.FontSize, Style.TextAlign, Style.Wrap, Style.Radius) = (size, Align.Middle, false, 8);
        Tints = new Tints(Hover: 1.25f, Pressed: 0.8f, Sink: 3);
        Ready = false;
    }

    public bool Ready
    {
        set
        {
            if (!isReady.Changes(value)) return;
            Style.Fill = value ? ready : EconomyInk.BtnBgDisabled;
            Style.TextColor = value ? EconomyInk.TxtMain : EconomyInk.TxtDim;
        }
    }
}
