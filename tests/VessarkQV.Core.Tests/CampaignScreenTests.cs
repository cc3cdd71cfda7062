/*
 * Checks the values behind the campaign's pages without drawing them: where level cards lie and
 * which one a touch hits, which warnings a level shows, how a dialogue line is revealed, how
 * experience counts up and how tiles cover the screen between two pages. The layouts, warnings and
 * wipe are computed from their arguments alone. QVTypewriter and QVXpCounterAnimation keep state
 * instead: they need Begin or SetTarget first, and then Tick or Advance moves them on.
 */
using static VessarkQV.Core.QVLevelSelectLayout;

namespace VessarkQV.Core.Tests;

/// <summary>What the campaign's pages work out before they show anything.</summary>
public sealed class CampaignScreenTests
{
    // --- The road of levels

    [Test]
    public void The_road_winds_through_three_levels_at_a_time()
    {
        // Eight levels need three segments of 525. Each holds up to three cards, and every other
        // one runs from right to left, so the road goes on at 840 where the first segment ended.
        // The last segment has two cards.
        Layout road = ComputeRoad(8, 50, 50 + 3 * 525);
        Assert.That(string.Join(' ', road.cards.Select(card => $"{card.anchorX},{card.y}")),
            Is.EqualTo("240,62 540,62 840,62 840,587 540,587 240,587 240,1112 540,1112"));
        Assert.That((road.segmentCount, road.segmentPitch, road.cards[0].w, road.cards[1].w), Is.EqualTo((3, 525f, 276f, 242f)));
        // The anchor lies far below the card's top at 62, so the two must not be mixed up.
        Assert.That(road.cards[0].anchorY, Is.EqualTo(62 + 420 - 24));
    }

    /// <summary>
    /// The first card is 276 wide around 240, so its right edge is 240 + 138 = 378. The edge itself
    /// is outside, and so is 61, just above the top at 62.
    /// </summary>
    [TestCase(240, 62, 0)]
    [TestCase(377.9f, 100, 0)]
    [TestCase(378, 100, -1)]
    [TestCase(540, 61, -1)]
    [TestCase(840, 600, 3)]
    public void A_finger_finds(float x, float y, int card) =>
        Assert.That(CardIndexAt(ComputeRoad(8, 50, 50 + 3 * 525), x, y), Is.EqualTo(card));

    /// <summary>Levels, height of the page, and the grid that they need: columns, rows, height of a card.</summary>
    [TestCase(6, 1600, 1, 6, 246.67f, false)]
    [TestCase(12, 1600, 2, 6, 246.67f, false)]
    [TestCase(12, 700, 3, 4, 157, false)]
    [TestCase(30, 700, 4, 8, 132, true)]
    public void A_grid_has(int levels, float height, int columns, int rows, float cardHeight, bool tooTight)
    {
        // Columns are added until the cards are high enough. Twelve levels in 700 would get (700 -
        // 5 × 24) / 6 = 96.67 in two columns, but (700 - 3 × 24) / 4 = 157 in three. Thirty levels
        // stay too low even in four columns, so the height is held at 132 and tooTight is set.
        Layout grid = Compute(levels, 100, 100 + height);
        Assert.That((grid.columns, grid.rows, grid.tooTight), Is.EqualTo((columns, rows, tooTight)));
        Assert.That(grid.cardH, Is.EqualTo(cardHeight).Within(0.01));
        // The last card of the first row ends at the side margin, so the columns fill the width of
        // 1080.
        Assert.That(grid.cards[columns - 1].Right, Is.EqualTo(1080 - SideMarginFor(columns)).Within(0.01));
        // A grid that is too tight runs past the bottom, so this holds only for the others.
        if (!tooTight) Assert.That(grid.cards[^1].Bottom, Is.LessThanOrEqualTo(100 + height + 0.01f));
    }

    // --- What a level has in store

    [TestCase("", 0, 0, false, "")]
    [TestCase("NIGHT", 0, 0, false, "Night")]
    [TestCase("day", 6, 3, false, "Night Rain")]
    [TestCase("day", 0, 0, true, "Night Rain")]
    public void A_level_warns_of(string scene, int flipWave, int rainWave, bool endless, string rules)
    {
        // Night counts whether the level starts in it, in any letter case, or turns to it at a
        // later wave. Endless play warns of both, even when the level sets neither wave.
        QVLevelDef level = new() { scene = scene, sceneFlipWave = flipWave, rainStartWave = rainWave };
        Assert.That(string.Join(' ', QVWeatherTags.For(level, endless, Staged.Road())), Is.EqualTo(rules));
    }

    /// <summary>
    /// There need not be a level: ships are found from the numbers alone.
    /// </summary>
    [Test]
    public void Ostia_warns_of_ships() =>
        Assert.That(QVWeatherTags.For(null, false, Drawn.Ostia()), Is.EqualTo(new[] { QVStatusRule.Ship }));

    // --- Dialogues

    /// <summary>At 52 characters a second; a step is 1/52 s.</summary>
    [TestCase("Hi. Go", 1, "H")]
    [TestCase("Hi. Go", 3, "Hi.")]
    [TestCase("Hi. Go", 10, "Hi.")]
    [TestCase("Hi. Go", 11, "Hi. ")]
    [TestCase("Hi. Go", 13, "Hi. Go")]
    [TestCase("敌军。来", 4, "敌军。")]
    [TestCase("A😀B", 2, "A😀")]
    [TestCase("A<color=#FF0000>b</color> 1 < 2", 2, "A<color=#FF0000>")]
    [TestCase("1 <2", 3, "1 <")]
    public void Words_are_written(string line, int steps, string read)
    {
        // A full stop holds the writer for seven more steps, so the space of "Hi. Go" comes at
        // step 11 instead of 4. A tag is written whole in one step, as is a character made of two
        // chars. A "<" that opens no tag is ordinary text.
        QVTypewriter writer = new();
        writer.Begin(line, QVTypewriter.CpsLatin);
        // Four ticks make one step, so part of a step must carry over between ticks. The factor
        // 1.0001 keeps rounding from leaving the sum just short of a character.
        for (int i = 0; i < steps * 4; i++) writer.Tick(1 / 52f / 4 * 1.0001f);
        Assert.That(writer.Visible, Is.EqualTo(read));
        // The rest of the line stays in the text behind a tag that makes it transparent. A
        // finished line comes back without the tag.
        Assert.That(writer.Render(), Is.EqualTo(read == line ? line : read + "<alpha=#00>" + line[read.Length..]));
    }

    [Test]
    public void Nobody_has_to_wait_for_a_line()
    {
        // One writer serves for all lines, so Begin must clear what the line before left. No text
        // and no speed both count as finished at once.
        QVTypewriter writer = new();
        writer.Begin(null, 52);
        Assert.That(writer.IsComplete);
        writer.Begin("At once", 0);
        Assert.That(writer.Render(), Is.EqualTo("At once"));
        writer.Begin("After a tap", 52);
        Assert.That(writer.IsComplete, Is.False);
        writer.CompleteNow();
        Assert.That(writer.Render(), Is.EqualTo("After a tap"));
    }

    // --- Experience

    [Test]
    public void Experience_counts_up_with_a_bounce()
    {
        QVXpCounterAnimation counter = new();
        // The first target gives the counter the 0 from which it then counts to 1000.
        counter.SetTarget(0);
        counter.SetTarget(1000);
        // The scale peaks at 0.104 s, before the number is halfway at 0.104 + 0.096 = 0.2 s.
        counter.Advance(0.104f);
        Assert.That(counter.CurrentScale, Is.EqualTo(1.18f).Within(1e-4));
        counter.Advance(0.096f);
        Assert.That(counter.Current, Is.EqualTo(500));
        Assert.That((counter.Advance(1), counter.Current, counter.CurrentScale), Is.EqualTo((true, 1000, 1f)));
        // The same target again starts nothing, so there is no second bounce and Advance has
        // nothing to report.
        Assert.That((counter.SetTarget(1000), counter.Advance(1)), Is.EqualTo((false, false)));
    }

    // --- The wipe between two screens

    [Test]
    public void A_wipe_covers_everything_in_order()
    {
        float pitch = QVSceneWipeMotion.Pitch(1080);
        int last = QVSceneWipeMotion.LastDiagonal(1080, 1920, pitch);
        float sweep = QVSceneWipeMotion.SweepSeconds(last);
        // A tile is a sixth of the width, and diagonals are numbered 0 to 17. The sweep of 0.702 s
        // equals 17 × 0.026 + 0.26.
        Assert.That((pitch, last, sweep), Is.EqualTo((180f, 17, 0.702f)).Within(1e-4));
        for (int diagonal = 0; diagonal <= last; diagonal++)
        {
            // Pairs of scale and spin: covering at its start and end, then uncovering at its start
            // and end. Covering ends in the pose in which uncovering begins, 1.22 without spin, so
            // tiles do not jump when the screen is exchanged behind them.
            float[] poses =
            [
                QVSceneWipeMotion.TileScale(0, diagonal, true), QVSceneWipeMotion.TileSpin(0, diagonal, true),
                QVSceneWipeMotion.TileScale(sweep, diagonal, true), QVSceneWipeMotion.TileSpin(sweep, diagonal, true),
                QVSceneWipeMotion.TileScale(0, diagonal, false), QVSceneWipeMotion.TileSpin(0, diagonal, false),
                QVSceneWipeMotion.TileScale(sweep, diagonal, false), QVSceneWipeMotion.TileSpin(sweep, diagonal, false),
            ];
            float[] expected = [0, -20, 1.22f, 0, 1.22f, 0, 0, 20];
            Assert.That(poses, Is.EqualTo(expected).Within(1e-4), $"diagonal {diagonal}");
        }
        // The peak is 1.22 × 1.1 = 1.342, at 58 percent of 0.26 s.
        Assert.That(QVSceneWipeMotion.TileScale(0.58f * 0.26f, 0, true), Is.EqualTo(1.342f).Within(1e-3), "swings beyond its size");
    }

    [TestCase(0, 0, 0)]
    [TestCase(1, 1, 3)]
    [TestCase(2, 0, 0)]
    [TestCase(0, 2, 2)]
    public void Diamonds_differ(int column, int row, int variant) =>
        Assert.That(QVSceneWipeMotion.VariantFor(column, row, 4), Is.EqualTo(variant));
}
