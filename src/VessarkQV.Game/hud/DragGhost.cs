namespace VessarkQV.Game;

/// <summary>The tower that the player carries. Over the board it stands on its cells, just as it would if it were let go.</summary>
sealed class DragGhost : Element
{
    /// <summary>Panel units, for a tower whose size on the board is unknown.</summary>
    const float DragGhostSize = 150;

    /// <summary>How fast it slides from cell to cell: in a second, the rest of the way falls to e^-30.</summary>
    const float Haste = 30;

    /// <summary>Pixels. Who lets go so near to where he took the tower has only tapped its card.</summary>
    const float TapSlop = 14;

    readonly QVGame game;
    readonly BuildRow cards;
    readonly DenyToast toast;
    readonly Picture icon = new("DragGhostIcon", fit: Fit.Inside) { Pin = Pin.Whole() };

    /// <summary>-1: none.</summary>
    int carried = -1;
    Vector2 takenAt;

    /// <summary>The size and the middle of the tower's body, in world units. Both depend on the shape of the cells.</summary>
    Vector2 body, middle;
    readonly Written<(int Tower, double CellRatio)> measured = new();

    /// <summary>Where the picture's middle belongs, and how far it still has to slide. Panel units.</summary>
    Vector2 place, behind;
    readonly Written<(int X, int Y)> below = new();

    public DragGhost(QVGame game, BuildRow cards, DenyToast toast)
    {
        this.game = game;
        this.cards = cards;
        this.toast = toast;
        Name = "DragGhost";
        TakesPointer = false;
        Shown = false;
        Pin = Pin.FromTop(0, 0, 0, 0);
        Children = [icon];
    }

    public void Follow(QVSim sim)
    {
        int tower = game.DragActive ? Math.Min(game.DragDefIndex, sim.Cfg.towers.Length - 1) : -1;
        if (tower != carried) TakeUp(tower, sim);
        if (!Shown) return;
        Measure(sim.Cfg.towers[tower]);
        Resize();
        MoveTo(PlaceOf(sim.FootprintOfDef(tower)));
        icon.Style.SpriteTint = game.DragDropAllowed ? Color.White : Palette.DragDenied;
    }

    public void Tick(float dt)
    {
        if (!Shown) return;
        behind *= MathF.Exp(-Haste * dt);
        Style.Move = place + behind;
    }

    /// <param name="tower">-1: none is carried any more.</param>
    void TakeUp(int tower, QVSim sim)
    {
        if (tower < 0 && Vector2.Distance(takenAt, game.DragScreenPos) <= TapSlop && IsFirstLesson) cards.Hop(carried);
        takenAt = game.DragScreenPos;
        carried = tower;
        Shown = tower >= 0;
        cards.LiftCard(tower);
        if (!Shown) return;
        toast.Hide();
        icon.Sprite = Art.Tower(sim.Cfg.towers[tower].id);
        below.Changes(game.DragCell);
        behind = default;
    }

    bool IsFirstLesson => game.TutorialEnabled && game.Level?.id == QVTutorial.TutorialLevelId;

    void Measure(QVTowerDef tower)
    {
        if (!measured.Changes((carried, game.CellRatio))) return;
        body = TowerArt.TowerBodyWorldSize(tower, game.CellRatio);
        middle = TowerArt.TowerBodyMiddle(tower, game.CellRatio);
    }

    /// <summary>The middle of its picture, in the panel.</summary>
    Vector2 PlaceOf(int side)
    {
        (int x, int y) = game.DragCell;
        return x < 0
            ? Panel!.FromScreen(game.DragAim)
            : Panel!.FromWorld(game.WorldFromGrid(x + side / 2.0, y + side / 2.0) + new Vector3(middle, 0));
    }

    /// <summary>Over another cell it stays where it is seen, and slides from there.</summary>
    void MoveTo(Vector2 next)
    {
        if (below.Changes(game.DragCell)) behind = place + behind - next;
        place = next;
    }

    void Resize()
    {
        Vector2 size = body * game.ScreenPixelsPerWorldUnit * PanelSpace.PerPixel;
        if (size.X <= 0 || size.Y <= 0) size = new(DragGhostSize);
        // On a small screen a finger would hide a small tower.
        if (Input.ByFinger) size *= QVDragAssist.CurrentGhostScale;
        Pin!.Size = size;
    }
}
