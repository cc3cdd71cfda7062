/*
 * Pins the curves of QVCampaignMotion at the moments that matter: start, peak and end. The
 * functions get the time as an argument, so tests ask for any moment directly, without running an
 * animation. Some cases also pin how the pieces join, such as a release that begins where the
 * press stopped, or a last row that arrives just as the entrance ends.
 */
using static VessarkQV.Core.QVCampaignMotion;

namespace VessarkQV.Core.Tests;

public sealed class CampaignMotionTests
{
    [Test]
    public void A_button_sinks_springs_back_and_rests()
    {
        // The button is let go before it has sunk to the full 0.96. ReleaseCurve gets the scale
        // reached, 0.965, and starts from it, or the button would jump. It overshoots to 1.03 at
        // 55 percent of its 0.14 s and then rests at 1.
        float sunk = PressCurve(0.035f);
        float[] scales = [sunk, ReleaseCurve(0, sunk), ReleaseCurve(0.077f, sunk), ReleaseCurve(0.14f, sunk), PressCurve(1)];
        float[] expected = [0.965f, 0.965f, 1.03f, 1, 0.96f];
        Assert.That(scales, Is.EqualTo(expected).Within(1e-5));
    }

    /// <summary>
    /// The peak lies at 34 percent of the 0.34 s: 0.34 × 0.34 = 0.1156.
    /// </summary>
    [TestCase(0, 1)]
    [TestCase(0.1156f, 1.16f)]
    [TestCase(0.34f, 1)]
    public void A_tower_swells_in_its_slot(float seconds, float scale) =>
        Assert.That(SocketBounce(seconds), Is.EqualTo(scale).Within(1e-4));

    [TestCase(0, 0, 0)]
    [TestCase(1, 0, 0.22f)]
    [TestCase(5, 0.045f, 0.4f)]
    [TestCase(6, 0.04f, 0.42f)]
    [TestCase(30, 0.2f / 29, 0.42f)]
    public void Rows_come_in(int count, float stagger, float seconds)
    {
        // Rows start 0.045 s apart until the delays would add up to more than 0.2 s, and then
        // share 0.2 s. Five rows take 4 × 0.045 + 0.22 = 0.4 s; six or thirty take 0.2 + 0.22 =
        // 0.42 s.
        Assert.That((StaggerFor(count), EntranceDuration(count)), Is.EqualTo((stagger, seconds)).Within(1e-6));
        // Without rows there is no last one to ask about.
        if (count == 0) return;
        Assert.That(EntranceProgress(count - 1, count, seconds), Is.EqualTo(1).Within(1e-5), "the last one has come");
        Assert.That(EntranceProgress(count - 1, count, seconds - 0.22f), Is.Zero.Within(1e-4), "and began then");
    }

    /// <summary>
    /// One breath takes 5.5 s, with the peak halfway.
    /// </summary>
    [TestCase(0, 1)]
    [TestCase(2.75f, 1.015f)]
    [TestCase(5.5f, 1)]
    public void The_crest_breathes(float seconds, float scale) => Assert.That(CrestBreath(seconds), Is.EqualTo(scale).Within(1e-6));

    /// <summary>
    /// Heights run from 0 at the top to 1 at the bottom, and the spacing narrows along the way.
    /// </summary>
    [TestCase(0, 1.4881f)]
    [TestCase(0.5f, 1.0208f)]
    [TestCase(1, 0.7555f)]
    public void Shapes_lie_closer_below(float y, float spacing) =>
        Assert.That(ArsenalBackdropSpacingScale(y), Is.EqualTo(spacing).Within(1e-4));

    /// <summary>The share of all shapes above a height, and back.</summary>
    [TestCase(0.5f, 0.6051f)]
    [TestCase(-0.1f, -0.1488f)]
    [TestCase(1.1f, 1.0755f)]
    public void Half_of_the_shapes_lie_above(float mass, float y) =>
        Assert.That(ArsenalBackdropDensityCoordinate(mass), Is.EqualTo(y).Within(1e-4));

    /// <summary>
    /// The index wraps in steps of 198: 199 gives the same as 1. A plain remainder would stay
    /// negative for -1, which has to give the same as 197.
    /// </summary>
    [Test]
    public void Backdrop_shapes_are_counted_round() => Assert.Multiple(() =>
    {
        Assert.That(ArsenalBackdrop(199, 3, 100, 107, 1080, 1920), Is.EqualTo(ArsenalBackdrop(1, 3, 100, 107, 1080, 1920)));
        Assert.That(ArsenalBackdrop(-1, 3, 100, 107, 1080, 1920), Is.EqualTo(ArsenalBackdrop(197, 3, 100, 107, 1080, 1920)));
    });

    /// <summary>The first row, at rest, in the quick turn, after it, and after a whole one.</summary>
    [TestCase(0, 45)]
    [TestCase(2.55f, 75)]
    [TestCase(2.9f, 105)]
    [TestCase(7.2f, 135)]
    public void Backdrop_shapes_turn(float seconds, float degrees) =>
        Assert.That(ArsenalBackdrop(0, seconds, 0, 107, 1080, 1920).Degrees, Is.EqualTo(degrees).Within(0.01));
}
