namespace VessarkQV.Game;

/// <summary>A tower on the board: a body of one of several kinds, how it lands, and what shows its perk.</summary>
abstract class TowerView
{
    const float ShineSeconds = 0.3f;

    QVTowerPlacementDeform? landing;
    TowerJump? jump;

    /// <summary>Seconds that are left of the flash for a new perk.</summary>
    float shineLeft;
    PerkBadge? badge;
    QVTowerPerkDef? shownPerk;

    protected TowerView(BoardSite site, QVTower tower)
    {
        Site = site;
        Tower = tower;
        float middle = site.Sim.FootprintOfTower(tower) / 2f;
        Node = new Node($"Tower_{Def.id}_{tower.cellX}_{tower.cellY}", site.Root)
        {
            Position = BoardSite.Standing(site.Game.WorldFromGrid(tower.cellX + middle, tower.cellY + middle)),
        };
    }

    /// <summary>In the middle of its cells.</summary>
    public Node Node { get; }

    /// <summary>The tower's picture, without its badge.</summary>
    public abstract SpriteView Body { get; }

    /// <summary>Looked up each time: the numbers may be replaced during a battle.</summary>
    public QVTowerDef Def => Site.Sim.Cfg.towers[Tower.defIndex];

    protected BoardSite Site { get; }
    protected QVTower Tower { get; }

    /// <summary>It has shot since the last <see cref="Tick"/>.</summary>
    protected bool HasFired { get; private set; }

    /// <summary>Plays the landing, after building and after a jump.</summary>
    public void Land() => landing = new QVTowerPlacementDeform(Node);

    /// <summary>Jumps for joy after a delay in seconds. Traps and mud pits stay on the ground.</summary>
    public void Jump(float delay)
    {
        if (Body.Order == BoardOrder.Standing) jump ??= new TowerJump(Node, delay);
    }

    /// <summary>Celebrates a new perk.</summary>
    public void Learn()
    {
        shineLeft = ShineSeconds;
        Jump(0);
    }

    public void Fire() => HasFired = true;

    public void Tick(float battleDt)
    {
        // A tower that is built in a pause lands too.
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
        if (Tower.perk == shownPerk) return false;
        shownPerk = Tower.perk;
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

    /// <summary>Gives the body the look of a perk, null for none. False: there is no such look, and a badge shows the perk.</summary>
    protected abstract bool Wear(string? perkId);

    /// <summary>Moves the body's parts and pictures.</summary>
    protected virtual void Move(float battleDt) { }

    /// <summary>The body's bounds, from the node: a badge sits at its top or feet.</summary>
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

    /// <summary>A standing part, which may hide an enemy.</summary>
    protected SpriteView PlaceStanding(string name, Sprite? sprite, Node? parent = null)
    {
        SpriteView part = Site.Place(name, sprite, BoardOrder.Standing, parent: parent ?? Node);
        QVOcclusionOutline.MarkOccluder(part);
        return part;
    }
}
