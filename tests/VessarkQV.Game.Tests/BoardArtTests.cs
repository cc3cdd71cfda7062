/*
 * Checks the pictures and shapes that QVSpriteMap and the animation classes hand out. The shipped
 * config supplies the towers, perks and enemies, so a new entry is tested as soon as it is in the
 * data. Some tests compare sprites by identity, others read single pixels back from a texture, and
 * the rest check arithmetic: frame clocks, wrapping indices, flashes and outline widths. The
 * choice between paintings and plain shapes hangs on static switches of QVSpriteMap.
 */
namespace VessarkQV.Game.Tests;

/// <summary>How things on the board look.</summary>
public class BoardArtTests
{
    static readonly QVConfigData shipped = QVDefaults.Create();

    static IEnumerable<QVTowerDef> Towers => shipped.towers;

    [TestCaseSource(nameof(Towers))]
    public void Every_tower_is_painted_and_shows_its_perk(QVTowerDef tower)
    {
        // && binds before ||, so the ballista is let off both conditions.
        Assert.That(QVSpriteMap.HasTowerArt(tower.id) && QVSpriteMap.UsesFormalTowerBody(tower.id) || tower.id == "ballista");
        QVTowerPerkDef[] perks = shipped.meta!.towers!.First(meta => meta.id == tower.id).perks!;
        // Lists the perks whose pictures all equal those of the tower without a perk; a difference
        // in one of them is enough to pass.
        Assert.That(perks.Where(perk => Look(tower.id, perk.id).SequenceEqual(Look(tower.id, null))).Select(perk => perk.id), Is.Empty);
    }

    /// <summary>The pictures of a tower at rest.</summary>
    static object?[] Look(string id, string? perk) =>
    [
        QVSpriteMap.CreateTowerBodyAnimation(id, perk)?.CurrentSprite,
        QVSpriteMap.CreateTowerBodyFireAnimation(id, perk)?.CurrentSprite,
        id == "ballista" ? QVSpriteMap.CreateBallistaHeadFireAnimation(perk)!.CurrentSprite : null,
        id == "ice" ? QVSpriteMap.IcePerkSprite(perk) : null,
        id == "house" ? QVSpriteMap.HousePerkSprite(perk) : null,
        QVSpriteMap.TrapRiseFrames(id, perk)?[^1],
        QVSpriteMap.PerkBadgeSprite(id, perk),
    ];

    [Test]
    public void Every_enemy_is_painted_walks_and_falls() =>
        Assert.That(shipped.enemies.SelectMany(enemy => Missing(enemy.id)), Is.Empty);

    /// <summary>
    /// Yields one line for each thing an enemy lacks and nothing for a complete one, so the failing
    /// test reads as a list of what to add.
    /// </summary>
    static IEnumerable<string> Missing(string id)
    {
        bool hasRow = EnemyLook.Rows.ContainsKey(id), isPainted = QVSpriteMap.HasEnemyArt(id);
        if (!hasRow) yield return $"{id} in EnemyLook";
        if (!isPainted) yield return $"{id} in tools/Atelier/Enemies/EnemyPictures.cs";
        // The transport has an animation class of its own for both movements; other enemies need a
        // walk and a separate death animation.
        bool moves = id == "transport"
            ? QVTransportAnimation.Create(death: false) != null && QVTransportAnimation.Create(death: true) != null
            : QVSpriteMap.CreateEnemyWalkAnimation(id) != null && QVEnemyDeathAnimation.Create(id) != null;
        if (hasRow && isPainted && !moves) yield return $"the folders in which {id} walks and falls";
        // Both widths are read in any case but compared only when row and painting exist, so that
        // a missing one is not reported a second time as a wrong width.
        float wanted = EnemyLook.Of(id).Width, painted = QVSpriteMap.EnemySprite(id).Bounds.Width;
        if (hasRow && isPainted && MathF.Abs(wanted - painted) > 0.01f)
            yield return $"one width for {id}: {wanted} cells in EnemyLook, {painted:0.##} in tools/Atelier/Enemies/EnemyPictures.cs";
    }

    [Test]
    public void Without_paintings_there_are_shapes_but_ground_and_plants_stay()
    {
        QVSpriteMap.UseAlterArt = QVSpriteMap.ForceGraybox = true;
        string[] towers = [.. Towers.Select(tower => tower.id).Where(id => !QVSpriteMap.HasTowerArt(id))];
        Assert.That(towers, Has.Length.EqualTo(5), "the alternative look has four towers");
        // Towers without a painting fall back to a shape; three have one of their own, and
        // whatever is not named here gets the square.
        Assert.That(towers.Select(QVSpriteMap.TowerSprite), Is.EqualTo(towers.Select(id => id switch
        {
            "brazier" => QVSpriteMap.BrazierSprite,
            "spikes" => QVSpriteMap.Diamond,
            "mudpit" => QVSpriteMap.MirePatchSprite,
            _ => QVSpriteMap.Square,
        })));
        Assert.That(QVSpriteMap.EnemySprite("druid"), Is.SameAs(QVSpriteMap.Circle));
        // A chain of ?? is null only when each link is, so this one line demands that all three
        // pictures are gone.
        Assert.That(QVSpriteMap.PropSprite("goal_building") ?? QVSpriteMap.LandingAnchor ?? QVSpriteMap.BurnFrames?[0], Is.Null);
        Assert.That(QVSpriteMap.HasWallArt && QVSpriteMap.HasSealaneArt && QVSpriteMap.HasRoadSketchArt && QVSpriteMap.HasGroundPlate);
        Assert.That(QVSpriteMap.VegetationSprite("tree_hand_oak") ?? QVSpriteMap.MapDecorationSprite("rock_2x2"), Is.Not.Null);
    }

    // Frames of 12 at 8 a second, after steps in seconds.
    [TestCase(true, new[] { 0.3f }, 2)]
    [TestCase(true, new[] { 1.5f }, 0)]
    [TestCase(true, new[] { 1.6f, float.NaN, -1, float.PositiveInfinity }, 0)]
    [TestCase(false, new[] { 0.3f }, 2)]
    [TestCase(false, new[] { 2f, 1f }, 11)]
    public void A_clock_shows_the_frame_of_its_time(bool loops, float[] steps, int frame)
    {
        QVFrameAnimationClock clock = new([.. Enumerable.Repeat(QVSpriteMap.Solid, 12)], 8, loops);
        // Before Restart a looping clock stands at its first frame, while one that plays once
        // counts as finished and shows its last, 11.
        Assert.That((clock.IsComplete, clock.CurrentFrameIndex), Is.EqualTo(loops ? (false, 0) : (true, 11)));
        clock.Restart();
        // The frame is time times 8, rounded down: 0.3 s gives 2.4, so 2. A loop wraps, 1.5 s
        // being 12 and thus 0 again; without a loop 2 s would be 16 and stays at 11. NaN, negative
        // and infinite steps leave the clock as it was, so 1.6 s still shows frame 0.
        foreach (float step in steps) clock.Tick(step);
        Assert.That(clock.CurrentFrameIndex, Is.EqualTo(frame));
    }

    [Test]
    public void Weapons_start_firing_without_their_loaded_frames()
    {
        int[] fired =
        [
            QVSpriteMap.CreateTowerBodyFireAnimation("cannon", null)!.FrameCount,
            QVSpriteMap.CreateTowerBodyFireAnimation("cannon", "grapeshot")!.FrameCount,
            QVSpriteMap.CreateBallistaHeadFireAnimation("siegebolt")!.FrameCount,
        ];
        // Totals are counted from the folders, so more frames at the end do not upset the test.
        // The 5, 6 and 1 are the loaded frames that each animation leaves out; they must change
        // along with the code that skips them.
        Assert.That(fired, Is.EqualTo((int[])
            [Frames("CatapultFireReload6fps") - 5, Frames("CatapultGrapeshot6fps") - 6, Frames("BallistaSiegeboltFire6fps") - 1]));

        static int Frames(string folder) => Assets.All<Sprite>(QVSpriteMap.FormalTowerRoot + folder).Count;
    }

    [Test]
    public void Any_number_chooses_a_house_and_a_frame()
    {
        Assert.That(QVSpriteMap.HouseSprite(-1), Is.SameAs(QVSpriteMap.HouseSprite(QVSpriteMap.HouseVariantCount - 1)));
        Sprite[] frames = [QVSpriteMap.Circle, QVSpriteMap.Square, QVSpriteMap.Diamond, QVSpriteMap.Donut];
        // 0.5 s at 8 a second is frame 4, which wraps to 0 among four frames.
        Assert.That(QVSpriteMap.FrameAt(frames, time: 0.5, fps: 8, phase: 0), Is.SameAs(frames[0]));
        // Just below zero the index has to round down to -1 and wrap to 3; cutting off the
        // fraction would give frame 0.
        Assert.That(QVSpriteMap.FrameAt(frames, time: 0, fps: 8, phase: -0.1), Is.SameAs(frames[3]));
    }

    // Pixels from the bottom left. Opacity and lightness, of 255.
    [TestCase("Circle", 10, 9, 97, 255)]
    [TestCase("Ring", 14, 256, 0, 0)]
    [TestCase("Ring", 108, 63, 255, 255)]
    [TestCase("AlertBadge", 64, 90, 255, 23)]
    [TestCase("AlertBadge", 30, 64, 255, 191)]
    [TestCase("AlertBadge", 4, 4, 0, 0)]
    [TestCase("AlertArrow", 32, 30, 255, 191)]
    [TestCase("FlameSprite", 32, 16, 255, 255)]
    [TestCase("FlameSprite", 32, 62, 0, 0)]
    public void Shapes_are_where_they_belong(string name, int x, int y, int opacity, int green)
    {
        // The cases name static properties as strings, so renaming one breaks the test only when
        // it runs.
        Texture texture = ((Sprite)typeof(QVSpriteMap).GetProperty(name)!.GetValue(null)!).Texture;
        // Four bytes a pixel, rows counted from the bottom; byte 3 is the opacity, and byte 1,
        // green, stands for the lightness.
        byte[] pixel = texture.Read()[((y * texture.Width + x) * 4)..][..4];
        Assert.That((pixel[3], pixel[1]), Is.EqualTo((opacity, green)));
    }

    // Red, from below: air, a beam, a plank or a seam, a beam, air.
    [TestCase(1, "0 97 97 140 140 97 97 0")]
    [TestCase(24, "0 97 97 61 61 97 97 0")]
    public void A_deck_has_planks_between_beams(int x, string column)
    {
        byte[] pixels = QVSpriteMap.GeneratedDeck(1).Texture.Read();
        // Pairs of rows on either side of an edge: the lower beam fills rows 13 to 16, the upper
        // one 111 to 114, with the planks between. The texture is 128 wide, so row 12 at x = 1 is
        // read at byte (12 * 128 + 1) * 4 = 6148.
        int[] rows = [12, 13, 16, 17, 110, 111, 114, 115];
        Assert.That(string.Join(' ', rows.Select(y => pixels[(y * 128 + x) * 4])), Is.EqualTo(column));
    }

    [Test]
    public void Hits_flash_for_two_frames_and_hidden_bodies_with_them()
    {
        int[] left = new int[4];
        // Only frame 0 is hit; each result is fed into the next call, as the count has no other
        // memory.
        for (int frame = 0, before = 0; frame < 4; frame++)
            before = left[frame] = QVHitFlash.AdvanceFrames(before, hitThisFrame: frame == 0);
        Assert.That(left.Select(QVHitFlash.AmountForFrames), Is.EqualTo(new[] { 1f, 1, 0, 0 }));
        Color dark = new(0.1f, 0.09f, 0.12f, 0);
        // Halfway to opaque white in all four channels: 0.1 becomes 0.55, 0.09 becomes 0.545, and
        // opacity 0 becomes 0.5.
        Assert.That(QVOcclusionOutline.FillWithFlash(dark, 0.5f), Is.EqualTo(new Color(0.55f, 0.545f, 0.56f, 0.5f)));
        Sprite wide = new(new Texture(256, 256), new Rect(0, 0, 256, 256), new Vector2(0.5f), perUnit: 128);
        // 0.055 * 128 texels per unit = 7.04; the negative scale of a mirrored sprite must not
        // make the width negative.
        Assert.That(QVOcclusionOutline.WidthInTexels(wide, 0.055f, worldScaleX: -1), Is.EqualTo(7.04f).Within(0.001));
    }

    [Test]
    public void Mud_is_drawn_by_the_graphics_card_or_as_a_patch()
    {
        using (new Headless()) Assert.That(QVSpriteMap.TowerPortraitSprite("mudpit"), Is.SameAs(QVSpriteMap.MirePatchSprite));
        using Headless game = new(graphics: true);
        Texture mud = QVSpriteMap.TowerPortraitTexture("mudpit")!;
        // Byte 3 is the opacity of the first pixel, in a corner, where the mud must not reach.
        Assert.That((mud.Width, mud.Read()[3]), Is.EqualTo((256, 0)), "a cell of mud with air round it");
    }
}
