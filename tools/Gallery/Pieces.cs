/*
 * Lays the main game's sprites out on a board 13.5 cells wide and 24 high, with the camera centred
 * on it by Look. Show puts towers at the top, then enemies, ships, half hidden soldiers and small
 * things, each group at a fixed height; ShowScenery only wraps pictures into rows. ShowTower and
 * ShowEnemy return the x at which their next neighbour begins. Every sprite is made by Place, and
 * Move gives it a Movie that advances its clock in each frame. Captures begins last, when
 * everything stands.
 */
using VessarkQV.Core;
using VessarkQV.Game;

namespace Gallery;

/// <summary>
/// All that acts on the main game's board, at the scale of its cells: towers with each of their perks; enemies walking, falling and fallen;
/// ships; soldiers behind towers; then small things, and shapes drawn in code.
/// </summary>
static class Pieces
{
    const float Width = 13.5f, Height = 24;

    public static void Show(Node root)
    {
        Look();
        float x = 0.9f;
        foreach (QVTowerDef tower in QVConfig.Data.towers) x = ShowTower(root, tower, x);
        x = 0.3f;
        // The transport is left out here because ShowShips draws it, much larger than the column
        // of an enemy.
        foreach (QVEnemyDef enemy in QVConfig.Data.enemies.Where(enemy => enemy.id != "transport")) x = ShowEnemy(root, enemy.id, x);
        ShowShips(root, 9.2f);
        ShowHidden(root, 6.6f);
        ShowSmallThings(root, 5.4f);
        Captures.Begin(root.Add<Marks>());
    }

    /// <summary>What stands on a map from the beginning: buildings, bridges, decoration, plants, walls.</summary>
    public static void ShowScenery(Node root)
    {
        Look();
        // Levels share plants, so the ids are made distinct below; ordinal order keeps the layout
        // the same under every culture.
        IEnumerable<string> plants = QVCampaignConfig.Data.levels.SelectMany(level => level.vegetation ?? []).Select(plant => plant.id);
        Sprite?[] things =
        [
            QVSpriteMap.GoalBuildingSprite, QVSpriteMap.BrazierSprite,
            QVSpriteMap.BridgeSprite(1), QVSpriteMap.BridgeSprite(1, vertical: true),
            QVSpriteMap.BridgeSprite(2), QVSpriteMap.BridgeSprite(2, vertical: true),
            .. QVMapDecoration.Ids.Select(QVSpriteMap.MapDecorationSprite),
            .. plants.Distinct().Order(StringComparer.Ordinal).Select(QVSpriteMap.VegetationSprite),
            .. QVWallAutotile.Signatures.Select(QVSpriteMap.WallSprite),
        ];
        // Pictures keep their own width up to 3 cells, and wider ones shrink to 3. A missing one
        // still gets a place 1 cell wide, so the gap shows.
        ShowInRows(root, Height - 0.3f, [.. things.Select(thing => (thing, thing == null ? 1 : MathF.Min(thing.Bounds.Width, 3)))]);
        Captures.Begin(root.Add<Marks>());
    }

    static void Look()
    {
        // Size is half the visible height, so 12 shows all 24 cells.
        Scene.Camera.Size = Height / 2;
        Scene.Camera.Clear = Color.Parse("#9db968");
        Scene.Camera.Position = new Vector3(Width / 2, Height / 2, -10);
    }

    /// <summary>
    /// Draws one column: the plain tower on top, then one tower for each perk, 2.5 cells lower each
    /// time. x is the middle of the column's first cell, and the result is the same point for the
    /// next tower.
    /// </summary>
    static float ShowTower(Node root, QVTowerDef tower, float x)
    {
        int footprint = QVMath.FootprintOf(tower);
        // Without meta data only the plain tower appears. If there is a list of towers, it must
        // contain this id, or First throws.
        IEnumerable<string> perks = QVConfig.Data.meta?.towers?.First(meta => meta.id == tower.id).perks?.Select(perk => perk.id) ?? [];
        float y = 22;
        foreach (string perk in perks.Prepend(""))
        {
            // A footprint of 1 leaves the node at x, one of 2 moves it to x + 0.5, the middle of
            // two cells.
            Node cell = new(tower.id, root) { Position = new Vector3(x + footprint / 2f - 0.5f, y, 0) };
            // The faint ground plate shows the footprint. It has order 0, the body 1 and the badge
            // 2, so each lies over the one before.
            Place(cell, QVSpriteMap.Solid, default, footprint, 0, QVSpriteMap.BuildableHint with { A = 0.25f });
            if (tower.id == "ballista") Stand(cell, tower, QVSpriteMap.BallistaBaseSprite());
            Stand(cell, tower, Still(tower.id, perk), Movement(tower.id, perk));
            if (QVSpriteMap.PerkBadgeSprite(tower.id, perk) is { } badge)
            {
                float height = QVPerkBadgeArt.PlacementFor(tower.id, perk).heightCells;
                Place(cell, badge, new Vector2(0.25f, -0.5f), height / badge.Bounds.Height, 2);
            }
            y -= 2.5f;
        }
        // From 0.9, a tower one cell wide leads to 2.25, which leaves a gap of 0.35 between the
        // plates.
        return x + footprint + 0.35f;
    }

    static Sprite? Still(string tower, string perk) => tower switch
    {
        "ice" => QVSpriteMap.IcePerkSprite(perk),
        "house" => QVSpriteMap.HousePerkSprite(perk) ?? QVSpriteMap.HouseSprite(0),
        _ => QVSpriteMap.TowerPortraitSprite(tower),
    };

    /// <summary>
    /// Tries the rising frames of a trap first, then the body's own animation, and the firing one
    /// only as the last resort. Null means that the tower stands still, with the sprite from Still.
    /// </summary>
    static QVFrameAnimationClock? Movement(string tower, string perk)
    {
        if (tower == "ballista") return QVSpriteMap.CreateBallistaHeadFireAnimation(perk);
        if (QVSpriteMap.TrapRiseFrames(tower, perk) is { } rise) return new QVFrameAnimationClock(rise, 6, loops: true);
        return QVSpriteMap.CreateTowerBodyAnimation(tower, perk) ?? QVSpriteMap.CreateTowerBodyFireAnimation(tower, perk);
    }

    static SpriteView Stand(Node cell, QVTowerDef tower, Sprite? sprite, QVFrameAnimationClock? clock = null)
    {
        int footprint = QVMath.FootprintOf(tower);
        // Scale and height are worked out once, from the still sprite; the frames of the clock
        // later replace the picture but keep both. Larger towers are fitted to the width of their
        // footprint.
        float scale = footprint > 1 ? QVSpriteMap.ScaleForWorldWidth(sprite, footprint) : TowerArt.TowerBodySpriteScale(tower, sprite);
        // A ballista's head sits where its base has its pivot.
        Sprite? foot = tower.id == "ballista" ? QVSpriteMap.BallistaBaseSprite() : sprite;
        SpriteView body = Place(cell, sprite, new Vector2(0, TowerArt.BottomAlignedLocalY(foot, scale, footprint)), scale, 1);
        Move(body, clock);
        return body;
    }

    /// <summary>
    /// Draws four rows, 1.6 cells apart: walking, walking mirrored, dying in a loop, and the death
    /// clock's sprite as created, without movement. The result is the x for the next enemy.
    /// </summary>
    static float ShowEnemy(Node root, string id, float x)
    {
        float width = QVSpriteMap.EnemyScale(id), middle = x + width / 2 + 0.2f;
        for (int row = 0; row < 4; row++)
        {
            bool stands = row < 2;
            QVFrameAnimationClock? clock = stands ? QVSpriteMap.CreateEnemyWalkAnimation(id) : QVEnemyDeathAnimation.Create(id);
            // An enemy without a clock for this row shows its plain sprite, and Move then does
            // nothing.
            Sprite sprite = clock?.CurrentSprite ?? QVSpriteMap.EnemySprite(id);
            // Death frames are fitted to a width multiplied by that of their canvas, so the figure
            // is not squeezed into the width of a walking one.
            float wide = stands ? width : width * QVEnemyDeathAnimation.CanvasWidthMultiplier;
            SpriteView body = Place(root, sprite, new Vector2(middle, 15 - row * 1.6f), QVSpriteMap.ScaleForWorldWidth(sprite, wide), 10);
            body.FlipX = row == 1;
            if (row < 3) Move(body, clock);
        }
        return x + width + 0.42f;
    }

    static void ShowShips(Node root, float y)
    {
        for (int i = 0; i < 3; i++)
        {
            // The first ship is whole, the other two are sinking. If a clock is missing, the
            // remaining ships are left out as well.
            if (QVTransportAnimation.Create(death: i > 0) is not { } clock) return;
            clock.Restart();
            // Starts the ships at 0, 0.8 and 1.6 seconds, so the two deaths are seen at different
            // moments.
            clock.Tick(i * 0.8f);
            SpriteView ship = Place(root, clock.CurrentSprite, new Vector2(2.3f + i * 4.4f, y - 1.2f), 1, 9);
            // Placed at scale 1 first, because the right scale is computed from the sprite that
            // the view then holds.
            ship.Node.Scale = new Vector2(QVSpriteMap.ScaleForWorldWidth(ship.Sprite, QVSpriteMap.EnemyScale("transport")));
            Move(ship, clock);
        }
    }

    /// <summary>Soldiers behind towers. Every third has just been hit.</summary>
    static void ShowHidden(Node root, float y)
    {
        QVTowerDef tower = QVConfig.Data.towers.First(tower => tower.id == "greekfire");
        for (int i = 0; i < 9; i++)
        {
            Node cell = new("tower", root) { Position = new Vector3(0.9f + i * 1.4f, y, 0) };
            SpriteView cover = Stand(cell, tower, QVSpriteMap.TowerSprite(tower.id));
            cover.Order = 10;
            // Tower and soldier share order 10, and the tower's z of -0.1 brings it nearer to the
            // camera, which is at z -10.
            cover.Node.Position = cover.Node.Position with { Z = -0.1f };
            QVOcclusionOutline.MarkOccluder(cover);
            // Needs at least three ids, or ElementAt throws. As the flash below also goes by i %
            // 3, it is always the third kind of enemy that is hit.
            string id = QVSpriteMap.AnimatedEnemyIds.ElementAt(i % 3);
            // The soldiers shift from 0.64 left of the tower to 0.64 right of it; the fifth stands
            // exactly behind, so the outline is seen at every degree of cover.
            SpriteView body = Place(cell, QVSpriteMap.EnemySprite(id), new Vector2(0.16f * (i - 4), 0.1f), 1, 10);
            body.Node.Scale = new Vector2(QVSpriteMap.ScaleForWorldWidth(body.Sprite, QVSpriteMap.EnemyScale(id)));
            QVOcclusionOutline.MarkOccludee(body);
            // Without an outline the soldier stays as he is, and the flash is skipped too.
            if (QVOcclusionOutline.Attach(body, 11) is not { } outline) continue;
            outline.Flash = i % 3 == 2 ? 1 : 0;
            QVHitFlash.ApplyToBody(body, outline.Flash, QVHitFlash.EdgeTexelsFor(body));
        }
    }

    static void ShowSmallThings(Node root, float y) => ShowInRows(root, y,
    [
        (QVSpriteMap.ProjectileSprite("arrow"), 0.55f), (QVSpriteMap.ProjectileSprite("cannon"), 0.285f),
        (QVSpriteMap.ProjectileSprite("ballista"), 0.495f), (QVSpriteMap.HitSprite, 0.7f), (QVSpriteMap.LandingAnchor, 0.72f),
        (QVSpriteMap.BurnFrames?[0], 0.7f), (QVSpriteMap.FirePoolFrames?[0], 1.5f),
        (QVSpriteMap.DousedBodySprite("greekfire", ""), 0.8f), (QVSpriteMap.DousedBodySprite("brazier", ""), 0.6f),
        (QVSpriteMap.DousedBodySprite("brazier", "sighting"), 0.6f),
        (QVSpriteMap.AlertBadge, 1), (QVSpriteMap.AlertArrow, 0.5f), (QVSpriteMap.BuffArrow, 0.5f), (QVSpriteMap.AimReticle, 1),
        (QVSpriteMap.Ring, 1.6f), (QVSpriteMap.RingOutline, 1.6f), (QVSpriteMap.AuraRing, 1.6f), (QVSpriteMap.Donut, 0.8f),
        (QVSpriteMap.GlowSprite, 1.2f), (QVSpriteMap.FirePoolSprite, 1.2f), (QVSpriteMap.FlameSprite, 0.6f),
        (QVSpriteMap.MirePatchSprite, 1),
        (QVSpriteMap.SmokePuffSprite(0), 0.7f), (QVSpriteMap.SmokePuffSprite(1), 0.7f), (QVSpriteMap.IceMistPuffSprite(2), 0.7f),
        (QVSpriteMap.BloodSplatAtlas, 1.4f), (QVSpriteMap.GeneratedDeck(1), 1),
        (QVSpriteMap.Circle, 0.5f), (QVSpriteMap.Square, 0.5f), (QVSpriteMap.Diamond, 0.5f),
    ]);

    /// <summary>Pictures of the given widths side by side, wrapped like words in a text.</summary>
    static void ShowInRows(Node root, float top, (Sprite? Picture, float Width)[] things)
    {
        float x = 0.3f, lowest = top;
        foreach ((Sprite? picture, float width) in things)
        {
            float scale = QVSpriteMap.ScaleForWorldWidth(picture, width);
            Rect box = picture?.Bounds ?? default;
            // At x = 13 a picture 0.7 wide would end at 13.7, beyond 13.5, so it starts a new row,
            // 0.15 below the lowest edge so far.
            if (x + width > Width)
            {
                x = 0.3f;
                top = lowest - 0.15f;
            }
            // Bounds are relative to the pivot, so taking them off puts the left edge on x and the
            // upper edge on top, wherever the pivot is. With the pivot in the middle of a picture
            // 1 wide, the node lands at x + 0.5.
            Place(root, picture, new Vector2(x - box.X * scale, top - box.Bottom * scale), scale, 1);
            lowest = MathF.Min(lowest, top - box.Height * scale);
            x += width + 0.2f;
        }
    }

    /// <summary>
    /// A null sprite still makes a node, named "missing", so the caller gets a view in any case.
    /// </summary>
    static SpriteView Place(Node parent, Sprite? sprite, Vector2 at, float scale, int order, Color? tint = null) =>
        new Node(sprite?.Name ?? "missing", parent) { Position = new Vector3(at, 0), Scale = new Vector2(scale) }
            .Add(new SpriteView { Sprite = sprite, Order = order, Color = tint ?? Color.White });

    static void Move(SpriteView view, QVFrameAnimationClock? clock)
    {
        // Each Movie needs a clock of its own: two of them on one clock would advance it twice per
        // frame.
        if (clock != null) view.Node.Add(new Movie(view, clock));
    }

    /// <summary>Plays again and again, also what plays only once on the board.</summary>
    sealed class Movie(SpriteView view, QVFrameAnimationClock clock) : Component
    {
        protected override void Frame()
        {
            // Asked before the tick, so the last picture is shown for a frame before the clock
            // starts over.
            if (clock.IsComplete) clock.Restart();
            clock.Tick(Clock.Delta);
            view.Sprite = clock.CurrentSprite;
        }
    }

    /// <summary>Empty: a capture needs a component to begin with.</summary>
    sealed class Marks : Component;
}
