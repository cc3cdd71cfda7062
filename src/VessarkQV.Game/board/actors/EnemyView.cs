namespace VessarkQV.Game;

/// <summary>One enemy or ship, with its health bar and marks.</summary>
sealed class EnemyView
{
    /// <summary>World units from the enemy's position down to its feet.</summary>
    const float FeetBelowPivot = 0.1922f;

    /// <summary>Step, in cells, in which the path ahead is searched for the side that it turns to first.</summary>
    const double LookAheadStep = 0.25;

    /// <summary>Seconds for which the path must lead to the other side before the enemy turns.</summary>
    const float TurnSeconds = 0.05f;

    /// <summary>Seconds in which newcomers fade in: half a cell's walk.</summary>
    const float ArrivalSeconds = 0.4f;

    /// <summary>Soldiers are shapes in the moonlight. A boss has a face by night, too.</summary>
    const float BossSeenByNight = 0.6f;

    readonly BoardSite site;
    readonly QVEnemy enemy;

    /// <summary>Null: there are no pictures of its walk, and it glides.</summary>
    readonly QVFrameAnimationClock? walk;
    readonly QVOcclusionOutline? outline;
    readonly NightSight? moonlight;
    readonly Color baseColor;
    readonly HealthBar health;
    readonly BurnFlames flames;
    readonly LitMark litMark;

    int flashFramesLeft;
    float walksBack;

    /// <summary>From 0, when it comes from beyond the board or from a ship, to 1.</summary>
    float arrival;

    public Node Node { get; }
    public SpriteView Body { get; }
    public int SpawnId => enemy.spawnId;
    public bool IsTransport => enemy.isShip;

    // World units above the enemy's position.
    public float FootY => -FeetBelowPivot;
    public float HeadY { get; }

    public bool FacingRight { get; private set; }

    /// <param name="isNew">False: it was there before the board was.</param>
    public EnemyView(BoardSite site, QVEnemy enemy, bool isNew)
    {
        this.site = site;
        this.enemy = enemy;
        QVEnemyDef def = Def;
        float width = QVSpriteMap.EnemyScale(def.id);
        Node = new Node($"Enemy_{def.id}_{enemy.spawnId}", site.Root);

        walk = IsTransport ? QVTransportAnimation.Create(death: false) : QVSpriteMap.CreateEnemyWalkAnimation(def.id);
        Sprite sprite = walk?.CurrentSprite ?? QVSpriteMap.EnemySprite(def.id);
        float scale = QVSpriteMap.ScaleForWorldWidth(sprite, width);
        baseColor = QVSpriteMap.HasEnemyArt(def.id) ? Color.White : QVSpriteMap.EnemyColor(def.id);
        arrival = isNew ? 0 : 1;
        FacingRight = QVFacing.InitialRight(site.Sim, enemy, LookAheadStep);

        Body = site.Place("Body", sprite, BoardOrder.Standing, baseColor, Node);
        Body.Node.Scale = new Vector2(scale);
        Body.FlipX = !FacingRight;
        QVOcclusionOutline.MarkOccludee(Body);
        outline = QVOcclusionOutline.Attach(Body, BoardOrder.Outlines);
        bool isBoss = def.id == "boss";
        moonlight = NightSight.EdgeOf(site, Body, seen: isBoss ? BossSeenByNight : 0);
        // Sprites count their height from the bottom, so the far edge is the upper one.
        HeadY = scale * sprite.Bounds.Bottom;

        flames = new BurnFlames(site, this, width);
        litMark = new LitMark(site, this, width);
        health = new HealthBar(site, this, isBoss);
    }

    public void Tick(float battleDt, bool isStruck)
    {
        Stand();
        Face(battleDt);
        if (enemy.freezeTimer <= 0 && walk != null)
        {
            walk.Tick(battleDt);
            Body.Sprite = walk.CurrentSprite;
        }
        bool isUnloading = IsTransport && enemy.unloadTimer > 0;
        arrival = Math.Min(arrival + battleDt / ArrivalSeconds, 1);
        health.Follow(isUnloading ? 1 : enemy.hp / enemy.maxHp, hasArrived: arrival == 1);
        Color color = isUnloading ? Fade(Tint()) : Tint();
        Body.Color = color with { A = color.A * arrival };
        moonlight?.Follow();
        litMark.Follow(LitMark.LitMarkVisible(site.Sim, enemy));
        flames.Follow(enemy.burnTimer > 0);
        Flash(isStruck);
    }

    /// <summary>At the exact place in the battle, but ships are moved clear of the shore.</summary>
    void Stand()
    {
        Vector2 at = new((float)(enemy.posX + enemy.offX), (float)(enemy.posY + enemy.offY));
        if (IsTransport) at += QVShipDisplay.Offset(site.Sim, at.X, at.Y);
        Node.Position = BoardSite.Standing(site.Game.WorldFromGrid(at.X, at.Y));
    }

    /// <summary>Faces along the path, not along the actual movement: being pushed in a crowd would turn it to and fro.</summary>
    void Face(float battleDt)
    {
        double ahead = 0;
        bool hasWay = site.Sim.IsFlowNav && !IsTransport && site.Sim.SampleFlow(enemy.posX, enemy.posY, out ahead, out _);
        if (!hasWay) site.Sim.HeadingOf(enemy, out ahead, out _);
        walksBack = QVFacing.Resolve(ahead, FacingRight) == FacingRight ? 0 : walksBack + battleDt;
        if (walksBack < TurnSeconds) return;
        FacingRight = !FacingRight;
        walksBack = 0;
        Body.FlipX = !FacingRight;
    }

    /// <summary>Mud, then fire, then ice: the later ones cover the earlier.</summary>
    Color Tint()
    {
        // Mud hardly tints enemies that a drummer drives on: it does not hold them.
        float held = 1 - (float)Math.Clamp(enemy.slowResist, 0, 1);
        Color color = baseColor;
        if (enemy.inMire) color = Color.Lerp(color, QVSpriteMap.MudTint, 0.45f * held);
        else if (enemy.mudResidueTimer > 0) color = Color.Lerp(color, QVSpriteMap.MudTint, 0.28f * held);
        if (enemy.burnTimer > 0) color = Color.Lerp(color, QVSpriteMap.BurnTint, 0.55f);
        if (enemy.freezeTimer > 0) color = Color.Lerp(color, QVSpriteMap.SlowTint, 0.7f);
        return color;
    }

    /// <summary>A ship fades out while it unloads.</summary>
    Color Fade(Color color) => color with { A = color.A * (float)Math.Clamp(enemy.unloadTimer / QVMath.UnloadSeconds(Def), 0, 1) };

    void Flash(bool isStruck)
    {
        flashFramesLeft = QVHitFlash.AdvanceFrames(flashFramesLeft, isStruck);
        float amount = QVHitFlash.AmountForFrames(flashFramesLeft);
        if (amount == Body.Extra.X) return;
        QVHitFlash.ApplyToBody(Body, amount, QVHitFlash.EdgeTexelsFor(Body));
        if (outline == null) return;
        outline.Flash = amount;
        outline.SyncNow();
    }

    QVEnemyDef Def => site.Sim.Cfg.enemies[enemy.defIndex];
}
