namespace VessarkQV.Game;

/// <summary>A view for each shot in the air.</summary>
sealed class ShotViews
{
    readonly BoardSite site;
    readonly TowerViews towers;
    readonly IceEffects ice;
    readonly Mirror<int, ShotView> views;

    /// <summary>Views to use again, by <see cref="ShotView.TowerKind"/>: shots of one kind look alike.</summary>
    readonly Dictionary<int, Stack<ShotView>> landed = [];

    public ShotViews(BoardSite site, TowerViews towers, IceEffects ice)
    {
        this.site = site;
        this.towers = towers;
        this.ice = ice;
        views = new Mirror<int, ShotView>(Land);
    }

    public void Follow()
    {
        foreach (QVProjectile shot in site.Sim.Projectiles) (views.Find(shot.id) ?? views.Add(shot.id, Launch(shot))).Follow(shot);
        views.Sweep();
    }

    ShotView Launch(QVProjectile shot)
    {
        ShotView view = LandedOf(shot.towerDefIndex).TryPop(out ShotView? known) ? known : NewView(shot.towerDefIndex);
        view.Node.Active = true;
        return view;
    }

    void Land(ShotView view)
    {
        view.End();
        view.Node.Active = false;
        LandedOf(view.TowerKind).Push(view);
    }

    Stack<ShotView> LandedOf(int towerKind)
    {
        if (landed.TryGetValue(towerKind, out Stack<ShotView>? known)) return known;
        return landed[towerKind] = new Stack<ShotView>();
    }

    ShotView NewView(int towerKind) => TowerLook.Of(site.Sim.Cfg.towers[towerKind].id).Freezes
        ? new IceRay(site, towerKind, towers, ice)
        : new FlyingShot(site, towerKind);
}

/// <param name="view">Its picture; its node is the shot's.</param>
/// <param name="towerKind">The place of its tower in the numbers.</param>
abstract class ShotView(BoardSite site, SpriteView view, int towerKind)
{
    /// <summary>A shot up the board flies behind what stands in its row, all others in front.</summary>
    const float AheadOfItsRow = 0.0002f;

    public Node Node => view.Node;
    public int TowerKind => towerKind;

    protected BoardSite Site => site;
    protected SpriteView View => view;

    public abstract void Follow(QVProjectile shot);

    /// <summary>The shot is gone.</summary>
    public virtual void End() { }

    /// <summary>By the ground below: its arc lifts the picture, not the shot.</summary>
    protected static float DepthOver(Vector3 ground, QVProjectile shot) =>
        BoardSite.Standing(ground).Z - (shot.aimY >= shot.srcY ? AheadOfItsRow : -AheadOfItsRow);
}
