namespace VessarkQV.Game;

/// <summary>An arrow, a stone, a bolt or a pot of fire.</summary>
sealed class FlyingShot : ShotView
{
    const double FlameFps = 12;

    /// <summary>Shares of its picture: the width that the painted flame fills, and how far below the middle it lies.</summary>
    const float FlameWidth = 0.85f, FlameDrop = 0.3f;

    /// <summary>Height in cells at which a catapult's spoon lets go of the stone, and what the long arm for good aim adds.</summary>
    const float Spoon = 0.56f, LongArm = 0.18f;

    /// <summary>
    /// How high a stone flies, in cells, and how much higher for each cell down the board. The rules have it fly slow and flat: down the
    /// board it would hang below the spoon for a while.
    /// </summary>
    const float Lob = 0.7f, LobDownward = 0.6f;

    readonly IReadOnlyList<Sprite>? flames;
    readonly Color color;
    readonly float lift;
    readonly TowerLook look;

    /// <summary>Null for all but fire: only that glows in the dark.</summary>
    readonly NightSight? glow;

    public FlyingShot(BoardSite site, int towerKind) : base(site, site.Place("Shot", null, BoardOrder.Standing), towerKind)
    {
        QVTowerDef tower = site.Sim.Cfg.towers[towerKind];
        look = TowerLook.Of(tower.id);
        QVAttackKind kind = QVMath.AttackKindOf(tower);
        Sprite? painted = QVSpriteMap.ProjectileSprite(tower.id);
        if (painted == null && kind == QVAttackKind.Incendiary) flames = QVSpriteMap.BurnFrames;
        Color lightColor = Color.Lerp(look.Color, Color.White, 0.35f);
        (View.Sprite, color) = (painted ?? flames?[0], kind) switch
        {
            ({ } picture, _) => (picture, Color.White),
            (null, QVAttackKind.Incendiary) => (QVSpriteMap.FlameSprite, QVSpriteMap.FireCore),
            (null, QVAttackKind.Piercing) => (QVSpriteMap.Diamond, lightColor),
            _ => (QVSpriteMap.Circle, lightColor),
        };
        Node.Name = "Shot_" + tower.id;
        Node.Scale = new Vector2(QVSpriteMap.ScaleForWorldWidth(View.Sprite, look.ShotWidth / (flames == null ? 1 : FlameWidth)));
        lift = flames == null ? 0 : FlameDrop * View.Sprite.Bounds.Height * Node.Scale.Y;
        if (kind == QVAttackKind.Incendiary) glow = NightSight.FlameOf(site, View);
    }

    public override void Follow(QVProjectile shot)
    {
        Vector2 drift = QVShipDisplay.ProjectileOffset(
            Site.Sim, shot.displayTargetIsShip, shot.kind, (float)shot.aimX, (float)shot.aimY, (float)shot.Progress);
        Vector3 ground = Site.Game.WorldFromGrid(shot.x + drift.X, shot.y + drift.Y);
        Node.Position = new Vector3(ground.X, ground.Y + HeightOf(shot) + lift, DepthOver(ground, shot));
        if (flames == null)
        {
            shot.Facing(out double x, out double y);
            Node.Angle = (float)double.RadiansToDegrees(Math.Atan2(y, x));
        }
        else View.Sprite = QVSpriteMap.FrameAt(flames, Clock.Now, FlameFps, phase: shot.id * 31 % 100 * 0.03);
        View.Color = color with { A = color.A * (float)shot.FadeAlpha(Site.Sim.Cfg.combat?.pierceFadeFraction ?? 0.35) };
        glow?.Follow();
    }

    float HeightOf(QVProjectile shot)
    {
        if (!look.Throws) return (float)shot.Height;
        float done = (float)shot.Progress, lob = Lob + LobDownward * MathF.Max(0, (float)(shot.aimY - shot.srcY));
        int tower = Site.Sim.TowerIndexAt(shot.towerCellX, shot.towerCellY);
        float spoon = tower >= 0 && Site.Sim.Towers[tower].perk?.id == "ballistics" ? Spoon + LongArm : Spoon;
        return spoon * (1 - done) + 4 * lob * done * (1 - done);
    }
}
