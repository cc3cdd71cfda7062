/*
 * Ties one GameLogic to the widgets that show it and to the save file. Each frame advances the
 * economy first, then lets the purse, buttons, world and drawer follow the new state, and only
 * then moves what is animated. Presses come back as events that the constructor wires up. A
 * prestige takes two calls in this order: ConfirmPrestige calls Logic.Prestige and opens the
 * choice of wonders, and ChooseWonder selects one and advances the era. The economy keeps ticking
 * between the two.
 */
namespace Ostrevan.Game;

/// <summary>Runs the economy, shows it, and leads from one run to the next.</summary>
public sealed class GameController : Component
{
    readonly bool keeps;
    readonly Panel panel = new() { FitsReference = true };
    readonly WorldArea world;
    readonly Drawer drawer;
    readonly Purse purse;
    readonly WorldButtons buttons;
    readonly PrestigePanel prestige;
    readonly WonderPanel wonders;
    readonly EraBanner banner;
    readonly Flights coins;
    readonly Notice notice = new(new Caption("Text", 30, Palette.INK) { Pin = Pin.Whole() })
    {
        // In the sky, below the era.
        Pin = Pin.Spot(0.5f, 1, 760, 72, up: -322, pivot: new(0.5f, 1)),
        Style = { Fill = Palette.CREAM, Border = 4, BorderColor = Palette.INK, Radius = 16 },
    };
    readonly Interval autosave = new(10);

    /// <param name="art">Null: the look that needs no pictures.</param>
    /// <param name="keeps">False: this game is never saved.</param>
    public GameController(GameLogic logic, EraArt? art, bool keeps)
    {
        Logic = logic;
        Shop = new Shop(logic);
        this.keeps = keeps;
        if (Assets.Need<Font>("Fonts/NotoSansSC-subset") is { } font) panel.Root.Style.Font = font;
        EraLook look = art != null ? new PaintedLook(panel.Root, art) : new PlainLook(panel.Root);
        // What is made first lies lowest.
        world = new WorldArea(Shop, look);
        coins = new Flights(look.Coin);
        drawer = new Drawer(Shop, look, coins);
        purse = new Purse(logic, look.Purse());
        buttons = new WorldButtons(Shop, look.Buttons());
        prestige = new PrestigePanel(logic);
        wonders = new WonderPanel();
        banner = new EraBanner();
        panel.Root.Add(coins, notice, prestige, wonders, banner);

        Shop.Earned += ShowEarned;
        purse.MenuPressed += drawer.ToggleDrawer;
        buttons.PrestigePressed += OpenPrestige;
        buttons.PrestigeRefused += RefusePrestige;
        prestige.Confirmed += ConfirmPrestige;
        wonders.Chosen += ChooseWonder;
        // Fills the widgets from the state at once, so that they do not wait for the first Frame.
        Follow();
    }

    public GameLogic Logic { get; }
    public Shop Shop { get; }

    /// <summary>Speeds up the economy, not what moves on the screen.</summary>
    public float DevTimeScale { get; set; } = 1;

    public bool PrestigePanelOpen => prestige.Shown;
    public bool WonderPanelOpen => wonders.Shown;

    /// <summary>One line that goes by itself.</summary>
    public void Say(string line) => notice.Say(line);

    public void OpenPrestige() => prestige.Open();

    public void ConfirmPrestige()
    {
        prestige.Shown = false;
        Logic.Prestige();
        drawer.ShowFirst();
        wonders.Shown = true;
    }

    public void ChooseWonder(int wonder)
    {
        Logic.SelectWonder(wonder);
        Logic.AdvanceEra();
        wonders.Shown = false;
        // Reads the wonder back from the state, so the banner shows what the logic holds once the
        // era has advanced.
        banner.Show(Logic.State.selectedWonder);
    }

    protected override void Added() => Node.Add(panel);

    protected override void Frame()
    {
        float dt = Clock.Delta;
        // With DevTimeScale at 3, a frame of 0.02 s moves the economy by 0.06 s and the widgets
        // below by 0.02 s. At 0 the economy gets no time at all.
        Logic.Tick(dt * DevTimeScale);
        Follow();
        world.Tick(dt, isSeen: !prestige.Shown && !wonders.Shown && !banner.Shown);
        drawer.Tick(dt);
        coins.Tick(dt);
        purse.Tick(dt);
        banner.Tick(dt);
        notice.Tick(dt);
        if (autosave.Due(dt)) SaveSoon();
    }

    protected override void Away(bool away)
    {
        if (away) SaveSoon();
    }

    protected override void Quitting()
    {
        // Save waits until the writer has finished. SaveSoon would only ask for a write, and the
        // program could end before it is done.
        if (keeps) SaveSystem.Save(Logic.State);
    }

    protected override void Destroyed() => panel.Destroy();

    /// <summary>Brings the screen up to date with the rules.</summary>
    void Follow()
    {
        purse.Follow();
        buttons.Follow();
        world.Follow();
        drawer.Follow();
    }

    void RefusePrestige()
    {
        purse.ShowEra();
        // Rounded up below, so that a shortfall of 0.4 is told as 1 and not as nothing.
        double missing = CostMath.FirstPointAt - Logic.State.runLifetimeEarn;
        Say($"还不能转生：本局还要再赚 Δ {NumberFormat.Format(Math.Ceiling(missing))}");
    }

    /// <summary>More coins for more money, and never too many.</summary>
    void ShowEarned(double earned, int source)
    {
        // ShowReward runs whatever the source is, but its point serves only for the town: an
        // industry's coins start from its till in the drawer.
        Vector2 start = world.ShowReward(earned);
        if (source != Shop.Town) start = drawer.TillOf(source);
        // The cast cuts off the fraction: 5,000 gives 3 + 3.69 and sends 6 coins. Amounts up to 1
        // send 3, a billion or more sends 12. Shop raises Earned only above zero, so the logarithm
        // has a value.
        coins.Send(start, purse.Mouth, (int)Math.Clamp(3 + Math.Log10(earned), 3, 12), purse.TakeCoin);
    }

    void SaveSoon()
    {
        if (keeps) SaveSystem.SaveSoon(Logic.State);
    }
}
