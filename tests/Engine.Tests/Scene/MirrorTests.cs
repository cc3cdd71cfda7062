/*
 * Follows one Mirror through four rounds of Seen, each of which asks for some things, adds the
 * missing ones and sweeps away the views nobody asked for, while the callback writes those into a
 * list.
 */
namespace Engine.Tests;

sealed class MirrorTests
{
    readonly List<string> left = [];

    [Test]
    public void Views_come_and_go_with_their_things()
    {
        Mirror<int, string> views = new(view =>
        {
            left.Add(view);
            if (view == "3") throw new FormatException("a view that cannot leave");
        });
        Assert.That(Seen(views, 1, 2, 3, 4), Is.EqualTo("1 2 3 4"));
        // A peek is not asking: 2 leaves in the next sweep all the same.
        views.Peek(2);
        Assert.That(() => Seen(views, 5, 4), Throws.TypeOf<FormatException>());
        Assert.That(Seen(views, 4, 2, 5), Is.EqualTo("4 5 2"), "in the order of coming, whatever went wrong before");
        // The error for 3 came after 3 was dropped, so its callback is not repeated.
        Assert.That(string.Concat(left), Is.EqualTo("123"));
        Assert.That(Seen(views), Is.Empty);
        Assert.That(string.Concat(left), Is.EqualTo("123452"));
    }

    static string Seen(Mirror<int, string> views, params int[] things)
    {
        foreach (int thing in things) _ = views.Find(thing) ?? views.Add(thing, $"{thing}");
        views.Sweep();
        return string.Join(' ', views.Views.ToArray());
    }
}
