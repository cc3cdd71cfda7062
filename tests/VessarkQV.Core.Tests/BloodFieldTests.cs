/*
 * Fills a stain field through Add, reads back which ordinal lies in which slot, and follows the
 * displaced stains through the fade that Tick advances.
 */
namespace VessarkQV.Core.Tests;

public sealed class BloodFieldTests
{
    static string Ordinals(QVBloodField field) => string.Join(' ', Enumerable.Range(0, field.Count).Select(slot => field[slot].ordinal));

    static void Add(QVBloodField field, int count, int room)
    {
        for (int i = 0; i < count; i++) field.Add(0, 0, 1, 0.5f, 0, 0, new() { maxDecals = room });
    }

    [Test]
    public void The_oldest_stain_makes_room_and_fades()
    {
        QVBloodField field = new();
        // Ordinals count from 0, so the fifth stain is 4; it takes the slot of 0, which starts to
        // fade.
        Add(field, 5, room: 4);
        Assert.That((Ordinals(field), field.FadingCount), Is.EqualTo(("4 1 2 3", 1)));
        Assert.That(field.Tick(0.45f, 0.6f));
        // 0.45 of 0.6 has passed: 1 - 0.45 / 0.6 = 0.25.
        Assert.That(QVBloodField.FadeAlpha(field.GetFading(0), 0.6f), Is.EqualTo(0.25f).Within(1e-5f));
        Assert.That((field.Tick(0, 0.6f), field.Tick(0.2f, 0.6f), field.FadingCount), Is.EqualTo((false, true, 0)));
    }

    /// <summary>Six stains where four have room, then one more with another amount of room.</summary>
    [TestCase(3, "6 4 5")]
    [TestCase(4, "4 5 6 3")]
    [TestCase(6, "2 3 4 5 6")]
    [TestCase(0, "6")]
    public void The_newest_stay_when_the_room_changes(int room, string ordinals)
    {
        QVBloodField field = new();
        Add(field, 6, room: 4);
        // The slots hold 4 5 2 3 here. Other room first lays the newest out by age: room 3 keeps 3
        // 4 5, then 6 replaces 3. Room 0 still holds one stain.
        Add(field, 1, room);
        Assert.That(Ordinals(field), Is.EqualTo(ordinals));
    }

    [Test]
    public void No_more_fade_than_can_be_drawn()
    {
        QVBloodField field = new();
        Add(field, 1100, room: 1);
        // Stains 0 to 1098 were displaced; the newest 1023 of them begin at 76.
        Assert.That((field.FadingCount, field.GetFading(0).splat.ordinal), Is.EqualTo((1023, 76)));
        Assert.That((field.Tick(0, 0), field.FadingCount), Is.EqualTo((true, 0)), "when fading is switched off");
    }
}
