namespace VessarkQV.Game;

/// <summary>A beam that grows from the crystal of an ice tower to its target, and leaves mist.</summary>
sealed class IceRay : ShotView
{
    const float Width = 0.1f, Shimmer = 0.015f, ShimmersPerSecond = 45, CoreShare = 0.35f;

    /// <summary>The crystal's tip, in pixels from the lower left of the painted tower. That picture is recognised by its size.</summary>
    static readonly Vector2 tip = new(30, 265), paintedSize = new(119, 305);

    readonly TowerViews towers;
    readonly IceEffects ice;
    Vector3 source, target;
    bool isLaunched;
    int seed;

    public IceRay(BoardSite site, int towerKind, TowerViews towers, IceEffects ice)
        : base(site, site.Place("Shot_ice", QVSpriteMap.Solid, BoardOrder.Standing, IceEffects.IceColor(0.36f, 0.85f)), towerKind)
    {
        this.towers = towers;
        this.ice = ice;
        SpriteView core = site.Place("IceRayCore", QVSpriteMap.Solid, BoardOrder.Standing, IceEffects.IceColor(0.28f, 1), Node);
        core.Node.Position = new Vector3(0, 0, -BoardSite.WithinObjectDepthStep);
        core.Node.Scale = new Vector2(1, CoreShare);
    }

    public override void Follow(QVProjectile shot)
    {
        if (CrystalOf(shot) is { } crystal) source = crystal;
        else if (!isLaunched) source = Site.Game.WorldFromGrid(shot.srcX, shot.srcY) + new Vector3(0, (float)shot.muzzleHeight, 0);
        isLaunched = true;
        seed = shot.id;
        target = Site.Game.WorldFromGrid(shot.aimX, shot.aimY);

        Vector3 way = (target - source) * (float)shot.Progress, middle = source + way / 2;
        Node.Position = middle with { Z = DepthOver(Site.Game.WorldFromGrid(shot.x, shot.y), shot) };
        Node.Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        Node.Scale = new Vector2(new Vector2(way.X, way.Y).Length(), Width + Shimmer * MathF.Sin((float)shot.elapsed * ShimmersPerSecond));
    }

    public override void End()
    {
        ice.SpawnTrail(source, target, Node.Position.Z, seed);
        isLaunched = false;
    }

    /// <summary>Null: the tower is gone, or is painted otherwise.</summary>
    Vector3? CrystalOf(QVProjectile shot)
    {
        if (towers.ViewAt(shot.towerCellX, shot.towerCellY)?.Body is not { Sprite: { } sprite } body) return null;
        return sprite.Pixels.Size == paintedSize ? body.Node.ToWorld(new Vector3((tip - sprite.Pivot) / sprite.PerUnit, 0)) : null;
    }
}
