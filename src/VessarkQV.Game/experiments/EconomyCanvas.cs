namespace VessarkQV.Game;

/// <summary>
/// What an economy shows on the screen: a strip with three rows and its buttons between board and tray, a line for how the battle ended,
/// and numbers that rise from the board and fly to the purse. What just happened is said on the HUD's own plate, above the strip.
/// </summary>
sealed class EconomyCanvas
{
    /// <summary>Over the HUD.</summary>
    const int Order = 110;

    /// <summary>The buttons at the strip's right end are narrower where the strip is shorter, so that its texts have room.</summary>
    const float ButtonWidth = 376, NarrowButtonWidth = 250;

    /// <summary>Between the parts of this canvas and those of the HUD.</summary>
    const float Gap = 12;

    readonly QVGame game;
    readonly SpeedButton speed;
    readonly DenyToast toast;
    readonly Element resultCard;
    readonly Written<(float Tray, float Right)> placed = new();
    readonly Written<float> resultPlaced = new();
    readonly Element strip, rows, orders;
    readonly float stripHeight;
    readonly Label result = NewText("ResultLine", 40, EconomyInk.TxtMain, Align.Middle);
    readonly Flock<Floater> floaters = new(Floater.Seconds, (floater, age) => floater.Show(age), floater => floater.Text.Destroy());

    /// <param name="buttons">The first lies on top.</param>
    public EconomyCanvas(QVGame game, string name, float stripHeight, params ReadOnlySpan<StripButton> buttons)
    {
        this.game = game;
        this.stripHeight = stripHeight;
        Element hud = Scene.Find<QVUI>()!.LayoutRoot;
        speed = hud.Find<SpeedButton>()!;
        toast = hud.Find<DenyToast>()!;
        resultCard = hud.Find<Element>("ResultPlaque")!;
        rows = new Element { Name = "Rows", Children = [Farms, Forecast, Context] };
        orders = new Element { Name = "Orders" };
        strip = new Element { Name = name + "Strip", Children = [rows, orders], Style = { Fill = EconomyInk.PanelBg } };
        Farms.Pin = Pin.TopBand(6, 40);
        Forecast.Pin = Pin.TopBand(50, 42);
        Context.Pin = Pin.BottomBand(6, 36);
        foreach (Label row in (Label[])[Farms, Forecast, Context]) row.BestFit = new(16, row.Style.FontSize!.Value);
        for (int i = 0; i < buttons.Length; i++)
        {
            float height = (stripHeight - 8) / buttons.Length - 4;
            buttons[i].Pin = Pin.TopBand(6 + i * (height + 4), height);
            orders.Add(buttons[i]);
        }
        result.Shown = false;
        Panel.Root.Name = name + "Canvas";
        Panel.Root.Style.Font = Faces.LoadFont();
        Panel.Root.Add(strip, result);
        Place();
    }

    public Panel Panel { get; } = new() { Order = Order, FitsReference = true };
    public Label Farms { get; } = NewText("FarmsLine", 28, EconomyInk.TxtMain);
    public Label Forecast { get; } = NewText("ForecastLine", 26, EconomyInk.TxtMain);
    public Label Context { get; } = NewText("ContextLine", 22, EconomyInk.TxtDim);

    /// <summary>The strip goes when the battle is over, and while a sheet of the HUD lies over the board.</summary>
    public void Follow(QVPhase phase)
    {
        strip.Shown = phase is QVPhase.Build or QVPhase.Wave && !game.MenuPaused && !game.InfoPaused;
        if (strip.Shown) Place();
        if (result.Shown) PlaceResult();
    }

    /// <summary>Puts the strip on the tray's upper edge. It ends before the speed button, while that is there.</summary>
    void Place()
    {
        float tray = (float)(game.Layout.TrayPx + game.Layout.FramePx) / Panel.Scale;
        float right = speed.SpeedRetract < 1 ? Panel.Size.X - FromHud(speed, speed.Bounds.X, 0).X + Gap : 0;
        if (!placed.Changes((tray, right))) return;
        float buttonWidth = right > 0 ? NarrowButtonWidth : ButtonWidth;
        strip.Pin = Pin.BottomBand(tray, stripHeight, right: right);
        orders.Pin = Pin.Part(1, 0, 1, 1, new(Left: -20 - buttonWidth, Right: 20));
        rows.Pin = Pin.Whole(new(Left: 24, Right: buttonWidth + 44));
    }

    /// <summary>Below the HUD's card, which says the rest.</summary>
    void PlaceResult()
    {
        float down = FromHud(resultCard, 0, resultCard.Bounds.Bottom).Y + Gap;
        if (resultPlaced.Changes(down)) result.Pin = Pin.TopBand(down, 60);
    }

    /// <summary>The HUD's panel has other units.</summary>
    Vector2 FromHud(Element part, float x, float y) => Panel.FromScreen(part.Panel!.ToScreen(new Vector2(x, y)));

    public void Tick(float dt) => floaters.Tick(dt);

    public void ShowToast(string text) => toast.Show(text, toast.Panel!.FromScreen(Panel.ToScreen(strip.Bounds.Center)));

    public void ShowResult(string text, Color color)
    {
        result.Text = text;
        result.Style.TextColor = color;
        result.Shown = true;
    }

    /// <summary>A number that rises from the board, waits, and flies to the purse.</summary>
    public void Float(Vector3 from, string text, Color color, float size)
    {
        Label label = NewText("Float", size, color, Align.Middle);
        label.Text = text;
        label.Style.Bold = true;
        QVTypography.OuterOutline(label, Palette.Ink, 4);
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

/// <summary>Buys something for the selected cell. Dimmed when it could not, but it takes presses, so that the answer can say why.</summary>
sealed class StripButton : Button
{
    readonly Color ready;
    readonly Written<bool> isReady = new();

    public StripButton(string name, float size, Color ready, Action clicked) : base(clicked)
    {
        Name = name;
        this.ready = ready;
        Style.FontSize = size;
        Style.TextAlign = Align.Middle;
        Style.Wrap = false;
        Style.Radius = 8;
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
