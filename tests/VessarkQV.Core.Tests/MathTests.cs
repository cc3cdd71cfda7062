/*
 * Feeds single QVMath functions with small inputs and compares the results with fixed numbers.
 * Most cases come in pairs or rows that show the normal formula together with its limit: a cap, a
 * fallback or a fraction that is lost. Some functions read the shared battle numbers, others a
 * definition made on the spot whose unset fields keep their defaults, so changing those defaults
 * changes results here too.
 */
namespace VessarkQV.Core.Tests;

/// <summary>The game's arithmetic, with values worked out by hand.</summary>
public sealed class MathTests
{
    /// <summary>
    /// Shared by the tests below, which only read it. A test that changed it would alter the
    /// others' results.
    /// </summary>
    static readonly QVConfigData numbers = TestNumbers.Battle();

    /// <summary>
    /// Upper and lower case count: 'Piercing' is not recognised and falls back to Ballistic, as an
    /// empty word does.
    /// </summary>
    [TestCase("piercing", QVAttackKind.Piercing)]
    [TestCase("beacon", QVAttackKind.Beacon)]
    [TestCase("Piercing", QVAttackKind.Ballistic)]
    [TestCase("", QVAttackKind.Ballistic)]
    public void Kinds_are_told_by_the_exact_word(string word, QVAttackKind kind) =>
        Assert.That(QVMath.AttackKindOf(new() { attackKind = word }), Is.EqualTo(kind));

    /// <summary>
    /// Zero, the value when nothing is written, means 3, and 3 is also the most a tower can have.
    /// </summary>
    [TestCase(0, 3)]
    [TestCase(2, 2)]
    [TestCase(7, 3)]
    public void Towers_rise_to_level(int written, int level) =>
        Assert.That(QVMath.MaxLevelOf(new() { maxLevel = written }), Is.EqualTo(level));

    /// <summary>
    /// Level 2 costs 1.5 times the price and level 3 three times: 55 gives 82.5 and is charged as
    /// 82. Two thousand million would give 3,000,000,000, more than an int holds, and stops at
    /// int.MaxValue.
    /// </summary>
    [TestCase(30, 2, 45)]
    [TestCase(55, 2, 82)]
    [TestCase(95, 2, 142)]
    [TestCase(240, 3, 720)]
    [TestCase(2_000_000_000, 2, int.MaxValue)]
    public void An_upgrade_costs(int price, int level, int gold) =>
        Assert.That(QVMath.UpgradeCost(numbers, new() { cost = price }, level), Is.EqualTo(gold));

    [Test]
    public void There_is_no_upgrade_to_level_4() =>
        Assert.That(() => QVMath.UpgradeCost(numbers, numbers.towers[0], 4), Throws.InstanceOf<ArgumentOutOfRangeException>());

    /// <summary>
    /// The refund is a share of what was paid so far. With upgrades at 1.5 and 3 times the price,
    /// levels 2 and 3 stand for 2.5 and 5.5 prices, and 157 / 2.5 and 346 / 5.5 both come to nearly
    /// 62.9.
    /// </summary>
    [TestCase("arrow", 1, 70)]
    [TestCase("ice", 1, 62)]
    [TestCase("ice", 2, 157)]
    [TestCase("ice", 3, 346)]
    public void A_sale_brings_back(string tower, int level, int gold)
    {
        QVTowerDef def = numbers.towers[QVValidate.FindTower(numbers, tower)];
        Assert.That(QVMath.SellRefund(numbers, QVMath.TotalInvested(numbers, def, level)), Is.EqualTo(gold));
    }

    /// <summary>
    /// Wave 9 pays 80 + 9 * 30 = 350. With 10 paid waves the tenth already pays nothing, while 0
    /// sets no limit.
    /// </summary>
    [TestCase(0, 1, 110)]
    [TestCase(0, 10, 380)]
    [TestCase(10, 9, 350)]
    [TestCase(10, 10, 0)]
    public void A_wave_pays(int paidWaves, int wave, int gold)
    {
        // This local hides the shared field of the same name, so the case depends on these three
        // values only.
        QVConfigData numbers = new() { waveRewardBase = 80, waveRewardPerWave = 30, waveRewardPaidWaves = paidWaves };
        Assert.That(QVMath.WaveReward(numbers, wave), Is.EqualTo(gold));
    }

    /// <summary>
    /// 5 - 9 would be a debt and becomes 0. One more than int.MaxValue stays there instead of
    /// turning negative.
    /// </summary>
    [TestCase(5, -9, 0)]
    [TestCase(5, 9, 14)]
    [TestCase(int.MaxValue, 1, int.MaxValue)]
    public void Gold_stays_in_its_limits(int gold, int more, int sum) => Assert.That(QVMath.AddClamped(gold, more), Is.EqualTo(sum));

    /// <summary>
    /// Damage is multiplied by 100 / (100 + armour), so 300 leaves a quarter. Penetration is taken
    /// off the armour first and cannot push it below 0: 150 against 100 gives the full 10, not
    /// more.
    /// </summary>
    [TestCase(100, 0, 5)]
    [TestCase(100, 150, 10)]
    [TestCase(300, 0, 2.5)]
    public void Armour_leaves_of_ten(double armor, double armorPen, double damage) =>
        Assert.That(QVMath.DamageAfterArmor(10, armor, armorPen), Is.EqualTo(damage));

    /// <summary>
    /// The share shrinks with the current speed: at 1.2 of 2.4 half of 0.5 is left. It is capped at
    /// 0.9, so no runner dodges everything.
    /// </summary>
    [TestCase(0.5, 2.4, 0.5)]
    [TestCase(0.5, 1.2, 0.25)]
    [TestCase(2, 2.4, 0.9)]
    public void A_runner_dodges(double dodge, double speed, double share) =>
        Assert.That(QVMath.DodgeFraction(new() { dodge = dodge, speed = 2.4 }, speed), Is.EqualTo(share));

    [Test]
    public void A_burn_bites_seven_times() => Assert.That(QVMath.BurnBitesPerIgnition(new()), Is.EqualTo(7));

    [Test]
    public void Enemies_weigh()
    {
        // Compared by position, so reordering the first nine enemies breaks this, while enemies
        // added behind them do not.
        double[] weights = [52.5, 75.6, 396, 147, 126, 480.48, 400.4, 3000, 315];
        Assert.That(numbers.enemies.Take(weights.Length).Select(enemy => enemy.pressureWeight), Is.EqualTo(weights).Within(1e-9));
    }

    /// <summary>
    /// The direction depends on the running number alone, so the same number flies the same way
    /// each time.
    /// </summary>
    [TestCase(0, 0.3)]
    [TestCase(1, 0.353578)]
    [TestCase(2, 0.983724)]
    [TestCase(3, -0.972630)]
    public void Damage_numbers_fly_aside(int seq, double direction) =>
        Assert.That(QVMath.PopupArcDirection(seq), Is.EqualTo(direction).Within(1e-6));

    /// <summary>Thrown 1 high and 2 aside, landing 1 below, for half of their life, with a bounce of half the height.</summary>
    [TestCase(double.NaN, 0, 0)]
    [TestCase(0, 0, 0)]
    [TestCase(0.5, 2, -1)]
    [TestCase(0.585, 2.16, -0.5)]
    [TestCase(1, 2.32, -1)]
    public void Damage_numbers_are_thrown(double t, double x, double y)
    {
        // Landing is at t = 0.5, at (2, -1). The bounce then lifts it by half of 1 to -0.5 at
        // 0.585, while it drifts on to 2.16, and it comes to rest at 2.32. A t that is not a
        // number counts as the start.
        QVMath.PopupArcOffset(t, 0.5, 1, 2, 1, 0.5, -1, out double ox, out double oy);
        Assert.That(new[] { ox, oy }, Is.EqualTo(new[] { x, y }).Within(1e-12));
    }

    /// <summary>
    /// The size is (40 / 10) raised to the exponent, then held between min and max: 0.5 gives 2,
    /// and 1 would give 4 but is cut to 2.2. Exponent 0 gives 1 whatever the damage, unless min is
    /// higher.
    /// </summary>
    [TestCase(0, 0.72, 2.2, 1)]
    [TestCase(0, 1.5, 3, 1.5)]
    [TestCase(0.5, 0.72, 2.2, 2)]
    [TestCase(1, 0.72, 2.2, 2.2)]
    public void Damage_of_forty_is_written(double exponent, double min, double max, double size) => Assert.That(
        QVMath.PopupSizeMult(new() { sizeExponent = exponent, sizeMultMin = min, sizeMultMax = max }, 40), Is.EqualTo(size));

    [Test]
    public void Stains_differ_in_size() => Assert.That(QVMath.BloodSizeMult(new(), 10, 0), Is.EqualTo(0.78).Within(1e-12));

    /// <summary>
    /// TraumaForAmplitude has to undo what ScreenShakeOffset does. The time of 0.25 at frequency 1
    /// is a quarter of a period, where the swing is at its widest. Trauma of 2 reaches no further
    /// than critAmplitude.
    /// </summary>
    [Test]
    public void A_shake_reaches_as_far_as_it_was_asked_to()
    {
        QVScreenShakeParams shake = new() { critAmplitude = 0.1, frequency = 1 };
        QVMath.ScreenShakeOffset(shake, QVMath.TraumaForAmplitude(shake, 0.05), 0.25, out double x, out _);
        QVMath.ScreenShakeOffset(shake, 2, 0.25, out double most, out _);
        Assert.That(x, Is.EqualTo(0.05).Within(1e-12));
        Assert.That(most, Is.EqualTo(0.1).Within(1e-12));
    }
}
