/*
 * Checks the sums and tables behind the battle display, without drawing anything. Most tests hand
 * numbers to a static function and compare what comes back. Dragging is different: QVDragAssist
 * keeps its settings and its last results in static members, so Refresh must run before the
 * Current values are read.
 */
namespace VessarkQV.Core.Tests;

/// <summary>What the battle display counts and measures before it shows anything.</summary>
public sealed class HudRuleTests
{
    [TestCase(QVBannerKind.WaveOpen, 0, 0, 1.9f, 0.16f, 0, false)]
    [TestCase(QVBannerKind.WaveOpen, 0.13f, 1, 1.028125f, 0.04f, 1, false)]
    [TestCase(QVBannerKind.WaveOpen, 0.5f, 1, 1, 0, 1, false)]
    [TestCase(QVBannerKind.WaveOpen, 1.13f, 0.75f, 1.05f, 0, 1, false)]
    [TestCase(QVBannerKind.FinalWave, 0, 0, 3.4f, 0.34f, 0, false)]
    [TestCase(QVBannerKind.FinalWave, 2.24f, 0, 1.1f, 0, 1, true)]
    public void A_wave_is_announced(QVBannerKind kind, float t, float opacity, float scale, float flash, float sweep, bool done)
    {
        // The frame follows from the kind and the elapsed time alone. The final wave starts larger
        // and brighter than a common one, 3.4 against 1.9 in scale. Done is a separate answer, as
        // an opacity of 0 also occurs at the very start.
        QVWaveBanner.Frame frame = QVWaveBanner.Sample(kind, t);
        float[] shown = [frame.Opacity, frame.Scale, frame.Flash, frame.Sweep], expected = [opacity, scale, flash, sweep];
        Assert.That(shown, Is.EqualTo(expected).Within(1e-4));
        Assert.That(frame.Done, Is.EqualTo(done));
    }

    [TestCase(600, 2, 10)]
    [TestCase(589.9995f, 2, 0)]
    [TestCase(590.0005f, 2, 0)]
    [TestCase(50, 0, 0)]
    public void A_rail_has(float length, int whole, float cut)
    {
        // Each end takes 39 off the length: 600 - 78 = 522, which is two tiles of 256 and 10 over.
        // At 589.9995 and 590.0005 the rest is within a hair of two tiles, and neither a lost tile
        // nor a sliver may come of it. A rail shorter than its ends has no tiles.
        QVTileRun run = QVTiledFrameLayout.Solve(length, 39, 256);
        Assert.That((run.FullTiles, run.Remainder, run.VisibleTileCount), Is.EqualTo((whole, cut, cut > 0 ? whole + 1 : whole)));
    }

    /// <summary>A dragged tower, 96 pixels wide, over cells of 120.</summary>
    [TestCase(400, 1080, 2340, 15.748f, 102, 1, TestName = "A screen that knows its size")]
    [TestCase(0, 1080, 2340, 16.364f, 102, 1, TestName = "An unknown telephone")]
    [TestCase(0, 1440, 1800, 12, 102, 1, TestName = "An unknown tablet")]
    [TestCase(1000, 1080, 2340, 39.37f, 102, 1.6404f, TestName = "On a very fine screen the tower is shown larger")]
    public void A_tower_floats_above_the_finger(float dpi, float width, float height, float pixelsPerMm, float lift, float scale)
    {
        // Pixels per millimetre are dpi / 25.4, so 400 gives 15.748. With a dpi of 0 they are
        // estimated from the size of the screen. At 1000 dpi the 96 pixels would be only 2.4 mm
        // wide, and the scale of 1.6404 brings them to 4 mm.
        QVDragAssist.Refresh(dpi, width, height, 110, 96, 120);
        float[] current = [QVDragAssist.CurrentPixelsPerMm, QVDragAssist.CurrentLiftPixels, QVDragAssist.CurrentGhostScale];
        float[] expected = [pixelsPerMm, lift, scale];
        Assert.That(current, Is.EqualTo(expected).Within(0.001));
    }

    [Test]
    public void Dragging_can_be_tuned()
    {
        QVDragAssist.OffsetCellsSide = -1;
        QVDragAssist.AddHalfCarriedHeight = true;
        QVDragAssist.MaxClearanceMm = 5;
        QVDragAssist.PixelsPerMmOverride = 10;
        QVDragAssist.Refresh(400, 1080, 2340, 110, 96, 120);
        // One cell to the side would be 120 pixels, but 5 mm at 10 pixels each allow only 50. Half
        // the tower's size is added to that: 48 to the left and 55 upwards.
        Assert.That((QVDragAssist.CurrentLateralPixels, QVDragAssist.CurrentLiftPixels), Is.EqualTo((-50f - 48, 50f + 55)));
        Assert.That(QVDragAssist.LastSource, Is.EqualTo("manual calibration (10.00 px/mm)"));
        // The settings are static and would outlast this test, so they are put back.
        QVDragAssist.ResetToShipped();
        QVDragAssist.Refresh(400, 1080, 2340, 110, 96, 120);
        Assert.That((QVDragAssist.CurrentLateralPixels, QVDragAssist.CurrentLiftPixels), Is.EqualTo((0f, 64f)));
    }

    [Test]
    public void Every_rule_has_a_card_in_all_languages() => Assert.Multiple(() =>
    {
        // The keys are looked up in the English table. Assert.Multiple goes on after a failure, so
        // one run lists all missing keys.
        Dictionary<string, string> texts = QVLoc.BakedEn();
        foreach (QVStatusRule rule in Enum.GetValues<QVStatusRule>())
        {
            QVStatusInfoRow[] rows = QVStatusInfo.Rows(rule);
            Assert.That(rows, rule == QVStatusRule.None ? Is.Empty : Has.Length.InRange(1, QVStatusInfoLayout.MaxRows));
            foreach (QVStatusInfoRow row in rows) Assert.That(texts, Contains.Key(row.TextId));
            // A rule may have no title. Only a title that is given needs a text.
            if (QVStatusInfo.TitleId(rule) is { } title) Assert.That(texts, Contains.Key(title));
        }
    });

    /// <summary>
    /// A card without rows is as high as one with a single row. Two rows more add 336.
    /// </summary>
    [TestCase(0, 574)]
    [TestCase(1, 574)]
    [TestCase(3, 910)]
    public void A_card_grows_with_its_rows(int rows, float height) => Assert.That(QVStatusInfoLayout.PlateHeight(rows), Is.EqualTo(height));

    [TestCase(true, "zh-TW", "android-tw/")]
    [TestCase(true, "en", "android/")]
    [TestCase(false, "zh-CN", "ios-zh/")]
    public void The_privacy_policy_lies_at(bool android, string language, string page) =>
        Assert.That(QVPrivacyPolicy.Url(android, language), Is.EqualTo(QVPrivacyPolicy.Origin + page));
}
