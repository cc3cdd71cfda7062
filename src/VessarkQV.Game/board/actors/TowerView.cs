namespace VessarkQV.Game;

/// <summary>A tower on the board: a body of one of several kinds, how it lands, and what shows its perk.</summary>
abstract class TowerView
{
    const float ShineSeconds = 0.3f;

    readonly BoardSite site;
    readonly QVTower tower;
    QVTowerPlacementDeform? landing;
    TowerJump? jump;

    /// <summary>Seconds for which it still shines with what it has learned.</summary>
    float shineLeft;
    PerkBadge? badge;
    QVTowerPerkDef? shownPerk;

    protected TowerView(BoardSite site, QVTower tower)
    {
        (this.site, this.tower) = (site, tower);
        float middle = site.Sim.FootprintOfTower(tower) / 2f;
        Node = new Node($"Tower_{Def.id}_{tower.cellX}_{tower.cellY}", site.Root)
        {
            Position = BoardSite.Standing(site.Game.WorldFromGrid(tower.cellX + middle, tower.cellY + middle)),
        };
    }

    /// <summary>In the middle of its cells.</summary>
    public Node Node { get; }

    /// <summary>What stands there, without a badge.</summary>
    public abstract SpriteView Body { get; }

    /// <summary>By the numbers in force: they may change under a running battle.</summary>
    public QVTowerDef Def => site.Sim.Cfg.towers[tower.defIndex];

    protected BoardSite Site => site;
    protected QVTower Tower => tower;

    /// <summary>It has shot since the last <see cref="Tick"/>.</summary>
    protected bool HasFired { get; private set; }

    /// <summary>Somebody has just put it down.</summary>
    public void Land() => landing = new QVTowerPlacementDeform(Node);

    /// <summary>For joy, after so many seconds. What lies in the ground stays there.</summary>
    public void Jump(float delay)
    {
        if (Body.Order == BoardOrder.Standing) jump ??= new TowerJump(Node, delay);
    }

    /// <summary>It has learned something, and is proud of it.</summary>
    public void Learn()
    {
        shineLeft = ShineSeconds;
        Jump(0);
    }

    public void Fire() => HasFired = true;

    public void Tick(float battleDt)
    {
        // Whoever builds in a pause sees the tower land too.
        float dt = battleDt > 0 ? battleDt : Clock.Delta;
        landing?.Tick(dt);
        if (jump?.Tick(dt) == false)
        {
            jump = null;
            Land();
        }
        if (shineLeft > 0) Shine(dt);
        Move(battleDt);
        HasFired = false;
    }

    /// <summary>True: it wears a perk that it did not wear before.</summary>
    public bool FitPerk()
    {
        if (tower.perk == shownPerk) return false;
        shownPerk = tower.perk;
        badge?.Remove();
        badge = null;
        if (!Wear(shownPerk?.id) && shownPerk != null) badge = PerkBadge.For(Def.id, shownPerk.id, this, BadgeBounds);
        return shownPerk != null;
    }

    void Shine(float dt)
    {
        shineLeft = Math.Max(shineLeft - dt, 0);
        QVHitFlash.ApplyToBody(Body, Ease.In(shineLeft / ShineSeconds), edgeTexels: 0);
    }

    /// <summary>Changes the body to that of a perk, null for none. False: it has no such look, and a badge tells of the perk.</summary>
    protected abstract bool Wear(string? perkId);

    /// <summary>Lets the body act. Mud lies still.</summary>
    protected virtual void Move(float battleDt) { }

    /// <summary>Where a badge finds top and feet, from the node.</summary>
    protected virtual Rect BadgeBounds
    {
        get
        {
            Rect picture = Body.Sprite!.Bounds;
            Vector2 scale = Body.Node.Scale;
            Vector3 at = Body.Node.Position;
            return new Rect(at.X + picture.X * scale.X, at.Y + picture.Y * scale.Y, picture.Width * scale.X, picture.Height * scale.Y);
        }
    }

    /// <summary>A part that stands there, and may hide an enemy.</summary>
    protected SpriteView PlaceStanding(string name, Sprite? sprite, Node? parent = null)
    {
        SpriteView part = site.Place(name, sprite, BoardOrder.Standing, parent: parent ?? Node);
        QVOcclusionOutline.MarkOccluder(part);
        return part;
    }
}
