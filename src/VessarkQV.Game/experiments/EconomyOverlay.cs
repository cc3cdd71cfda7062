namespace VessarkQV.Game;

/// <summary>An economy on the screen for one battle: texts and buttons on a canvas, squares on the board.</summary>
abstract class EconomyOverlay : Component
{
    protected readonly QVGame Game;
    protected readonly QVSim Sim;
    readonly Node root;

    protected EconomyOverlay(QVGame game, string name)
    {
        Game = game;
        Sim = game.Sim;
        root = new Node(name + "FarmRoot");
    }

    public abstract EconomyCanvas Canvas { get; }

    /// <summary>Updates rows and buttons, before the board has moved.</summary>
    protected abstract void FollowRows();

    /// <summary>Updates the marks on the board, after it has moved.</summary>
    protected abstract void TickBoard(float dt);

    /// <summary>The language has changed: every row is written again.</summary>
    protected abstract void Forget();

    /// <summary>A square on a cell; a scale of 1 fills it.</summary>
    public SpriteView NewSquare(string name, int x, int y, Color color, float scale, int order) =>
        new Node(name, root) { Position = Game.WorldFromCellCenter(x, y), Scale = new(scale) }
            .Add(new SpriteView { Sprite = QVSpriteMap.Solid, Color = color, Order = order });

    protected override void Added()
    {
        Node.Add(Canvas.Panel);
        QVAudio.HookButtons(Canvas.Panel.Root);
        QVLoc.LanguageChanged += Forget;
    }

    protected override void Frame()
    {
        Canvas.Follow(Sim.Phase);
        FollowRows();
        Canvas.Tick(Clock.Delta);
    }

    protected override void LateFrame() => TickBoard(Clock.Delta);

    protected override void Destroyed()
    {
        QVLoc.LanguageChanged -= Forget;
        root.Destroy();
        Canvas.Panel.Destroy();
    }

    // --- Texts that both kinds of farms have

    /// <summary>What the next level of a tower costs, and the levy in it. False: there is none.</summary>
    public bool TryPriceUpgrade(int tower, out int nominal, out int price)
    {
        nominal = 0;
        price = 0;
        if (tower < 0 || Sim.Towers[tower].level > 2) return false;
        nominal = QVMath.UpgradeCost(Sim.Cfg, Sim.Cfg.towers[Sim.Towers[tower].defIndex], Sim.Towers[tower].level + 1);
        price = Sim.PriceOf(PurchaseKind.Upgrade, nominal);
        return true;
    }

    /// <summary>The same for the first tower of the tray.</summary>
    public (int Nominal, int Price) PriceOfTower()
    {
        int nominal = Sim.Cfg.towers[0].cost;
        return (nominal, Sim.PriceOf(PurchaseKind.Tower, nominal));
    }

    public static string FarmsText(int farms, int yield, int nextCost) =>
        $"{QVLoc.F("b1.hud.farms", farms, farms * yield)}   {QVLoc.F("b1.hud.nextFarmCost", nextCost)}";

    public static string Levy(int nominal, int price) => QVLoc.F("b1.hud.tax", nominal, price - nominal, price);
}
