/*
 * Checks that the frames of each walking enemy fill their picture closely without touching its
 * edges. Walks groups the pictures by folder, leaving out deaths and sinking, and makes one test
 * case of each group. BoundsOf finds the painted rectangle of a frame, and the extremes over the
 * whole walk are judged together.
 */
namespace Atelier.Tests;

public class EnemyTests
{
    /// <summary>
    /// The array is wrapped in another one so that the test receives it as a single argument.
    /// </summary>
    static IEnumerable<TestCaseData> Walks => Catalogue.Families.Single(family => family.Name == "Enemies").Pictures
        .Where(picture => picture.Folder.EndsWith("fps") && !picture.Folder.Contains("Death") && !picture.Folder.Contains("Sink"))
        .GroupBy(picture => Path.GetFileName(picture.Folder))
        .Select(walk => new TestCaseData([walk.ToArray()]).SetArgDisplayNames(walk.Key));

    /// <summary>Health bars lie on the upper edge of the picture; outlines and flashes need a free pixel all round.</summary>
    [TestCaseSource(nameof(Walks))]
    public void Pictures_end_where_the_figure_ends(Picture[] walk)
    {
        SKRectI[] bounds = [.. walk.AsParallel().Select(BoundsOf)];
        Picture first = walk[0];
        Assert.Multiple(() =>
        {
            // One frame has to reach up to row 4 or higher, and none may touch row 0.
            Assert.That(bounds.Min(b => b.Top), Is.InRange(1, 4), "above");
            Assert.That(bounds.Min(b => b.Left), Is.GreaterThan(0), "left");
            Assert.That(bounds.Max(b => b.Right), Is.LessThan(first.Width), "right");
            Assert.That(bounds.Max(b => b.Bottom), Is.LessThan(first.Height), "below");
        });
    }

    static SKRectI BoundsOf(Picture picture)
    {
        using SKBitmap bitmap = picture.Render();
        SKColor[] pixels = bitmap.Pixels;
        // It starts inside out, so the first painted pixel sets all four sides. An empty picture
        // stays like this and does not shift the extremes of its walk.
        SKRectI bounds = new(bitmap.Width, bitmap.Height, 0, 0);
        for (int i = 0; i < pixels.Length; i++)
        {
            if (pixels[i].Alpha == 0) continue;
            int x = i % bitmap.Width, y = i / bitmap.Width;
            bounds.Left = Math.Min(bounds.Left, x);
            bounds.Top = Math.Min(bounds.Top, y);
            // Right and bottom lie one past the last painted pixel: ink in column 63 of a picture
            // 64 wide gives 64, which fails the test.
            bounds.Right = Math.Max(bounds.Right, x + 1);
            bounds.Bottom = Math.Max(bounds.Bottom, y + 1);
        }
        return bounds;
    }
}
