/*
 * Checks how the head of a ballista turns towards its aim or last shot, jumps back when it fires
 * and returns home. A test sets directions on a QVTower, calls Advance once per step and reads
 * AngleDeg and Recoil. Angles are in degrees: 0 is right, 90 is up and also home, and as y grows
 * downwards, up is the direction 0, -1. Speeds and thresholds come from the static BallistaFeel,
 * which the last test replaces.
 */
namespace VessarkQV.Core.Tests;

/// <summary>With the built-in feel, in steps of 1/60 s.</summary>
public sealed class BallistaHeadTests
{
    const float Step = 1 / 60f;

    static QVTower Shooting(double x, double y) => new() { lastFireDirX = x, lastFireDirY = y };

    /// <summary>
    /// The result lies above -180 and up to 180: half a turn stays positive, and whole turns
    /// vanish, so -720 gives 0.
    /// </summary>
    [TestCase(190, -170)]
    [TestCase(-190, 170)]
    [TestCase(180, 180)]
    [TestCase(-720, 0)]
    public void The_shorter_way_round(float degrees, float turn) =>
        Assert.That(BallistaHead.SignedAngleDifference(degrees), Is.EqualTo(turn));

    [Test]
    public void It_swings_past_its_first_shot_and_comes_home()
    {
        BallistaHead head = new();
        QVTower tower = Shooting(1, 0);
        head.Advance(tower, false, fired: true, Step);
        // The head starts at 90 and the shot went to 0. One step at 260 degrees per second turns
        // it by 4.33, to 85.67. The misalignment is still the full 90, as it is taken before the
        // turn.
        Assert.That(head.AngleDeg, Is.EqualTo(90 - 260 / 60f).Within(1e-3), "at full speed, far from its aim");
        Assert.That(BallistaFeel.LastFireMisalignDeg, Is.EqualTo(90).Within(1e-4));

        // After one second it still points along the shot; after another second and a half without
        // a new one it is back at 90. It may stop short by the rotation threshold, hence the
        // tolerance.
        for (int i = 0; i < 60; i++) head.Advance(tower, false, false, Step);
        Assert.That(head.AngleDeg, Is.EqualTo(0).Within(BallistaFeel.MinRotationThresholdDeg + 0.01), "holds its last shot");
        for (int i = 0; i < 90; i++) head.Advance(tower, false, false, Step);
        Assert.That(head.AngleDeg, Is.EqualTo(90).Within(BallistaFeel.MinRotationThresholdDeg + 0.01), "home");
    }

    [Test]
    public void It_turns_slower_near_its_aim()
    {
        BallistaHead head = new();
        // Sine and negative cosine of 30 degrees point to 60 in the head's angles, 30 away from
        // home. The speed there is 229.67 instead of the full 260.
        QVTower tower = new() { hasAim = true, aimDirX = Math.Sin(Math.PI / 6), aimDirY = -Math.Cos(Math.PI / 6) };
        head.Advance(tower, false, false, Step);
        Assert.That((90 - head.AngleDeg) / Step, Is.EqualTo(229.67).Within(0.05), "30 degrees away");
    }

    [Test]
    public void A_shot_throws_it_back_for_a_moment()
    {
        BallistaHead head = new();
        QVTower tower = Shooting(1, 0);
        // A step of no length shows the recoil at its fullest, 0.1 against the direction of the
        // shot. Half is left after 0.06 s and nothing after 0.13 s.
        head.Advance(tower, false, fired: true, 0);
        float full = head.Recoil.X;
        head.Advance(tower, false, false, 0.06f);
        float half = head.Recoil.X;
        head.Advance(tower, false, false, 0.07f);
        Assert.That(new[] { full, half, head.Recoil.X }, Is.EqualTo(new[] { -0.1f, -0.05f, 0 }).Within(1e-5f));
    }

    [Test]
    public void The_battle_may_turn_it()
    {
        BallistaHead head = new();
        // The flag makes the head take headDir, here straight down, and ignore the aim to the
        // right. It jumps from 90 to -90 in one step, without the limit on turning speed.
        head.Advance(new() { headDirX = 0, headDirY = 1, hasAim = true, aimDirX = 1 }, true, false, Step);
        Assert.That(head.AngleDeg, Is.EqualTo(-90));
    }

    [Test]
    public void Another_feel_is_taken_over_whole()
    {
        QVBallistaFeelDef other = BallistaFeel.ToDef();
        other.baseFacingDeg = 45;
        other.aimTracking = false;
        other.enabled = false;
        // A feel that is switched off, or none at all, must be refused; if either were accepted,
        // the expression would be true.
        Assert.That(BallistaFeel.ApplyDef(other, "x") || BallistaFeel.ApplyDef(null, "x"), Is.False);
        other.enabled = true;
        Assert.That(BallistaFeel.ApplyDef(other, "a file"));
        Assert.That((Json.Write(BallistaFeel.ToDef()), BallistaFeel.SourceLabel), Is.EqualTo((Json.Write(other), "a file")));
    }
}
