/*
 * Checks rules that hold for the whole Catalogue, and how the Workshop decides what to paint
 * again. Most tests render pictures in parallel at a reduced scale, collect the paths of those
 * that break a rule and expect an empty list, so that a failure names all of them at once. The
 * test of the Workshop works with two tiny families in a temporary folder.
 */
namespace Atelier.Tests;

public class PictureTests
{
    /// <summary>Large enough to see what matters, small enough for hundreds of pictures.</summary>
    const float Scale = 0.25f;

    [Test]
    public void No_picture_is_cut_by_its_own_edge()
    {
        // Painting with a margin makes visible what the edge would cut off: ink in these 8 pixels
        // would be lost in the real picture. Pictures that are marked as bleeding are left out.
        const int margin = 8;
        ParallelQuery<Picture> cut = Catalogue.All.Where(picture => !picture.Bleeds).AsParallel().Where(picture =>
        {
            using SKBitmap bitmap = picture.Render(Scale, margin);
            return InkOutside(bitmap, margin);
        });
        Assert.That(cut.Select(picture => picture.Path).Order(), Is.Empty);
    }

    [Test]
    public void No_two_painters_write_the_same_file() =>
        Assert.That(Catalogue.All.CountBy(picture => picture.Path).Where(path => path.Value > 1), Is.Empty);

    [Test]
    public void Every_run_paints_the_same()
    {
        // One picture in seven, numbers 0, 7, 14 and so on, is painted twice and compared byte by
        // byte.
        ParallelQuery<Picture> changed = Catalogue.All.Where((_, i) => i % 7 == 0).AsParallel().Where(picture =>
        {
            using SKBitmap first = picture.Render(Scale), second = picture.Render(Scale);
            return !first.Bytes.AsSpan().SequenceEqual(second.Bytes);
        });
        Assert.That(changed.Select(picture => picture.Path).Order(), Is.Empty);
    }

    [Test]
    public void Only_changed_families_are_painted_again()
    {
        string folder = Directory.CreateTempSubdirectory("atelier-").FullName;
        try
        {
            string sources = Path.Combine(folder, "sources"), made = Path.Combine(folder, "made");
            // Each family has a source folder of its own name; the text of the file matters only
            // in that it can change.
            foreach (string name in new[] { "Kit", "One", "Two" })
                File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(sources, name)).FullName, "Painter.cs"), name);
            Family one = new("One", [Dot("one/a"), Dot("one/b")]);
            Family two = new("Two", [Dot("two/c")]);
            Workshop.BringUpToDate([one, two], made, sources);
            // Deleting the files shows what the second run does: a picture comes back only if it
            // is painted again. The sources of "Two" stay the same, so its picture must stay
            // missing.
            File.Delete(Path.Combine(made, "one/a.png"));
            File.Delete(Path.Combine(made, "two/c.png"));

            File.WriteAllText(Path.Combine(sources, "One", "Painter.cs"), "better");
            // The file of b still lies there from the first run; since its family no longer names
            // it, this run has to remove it.
            Workshop.BringUpToDate([one with { Pictures = [Dot("one/a")] }, two], made, sources);

            IEnumerable<string> left = Directory.GetFiles(made, "*.png", SearchOption.AllDirectories);
            Assert.That(left, Is.EqualTo(new[] { Path.Combine(made, "one", "a.png") }), "a is new, b is gone, c was left alone");
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    static Picture Dot(string path) => new(path, 4, 4, canvas => canvas.Fill(Shape.Oval(2, 2, 1, 1), Palette.Ink));

    static bool InkOutside(SKBitmap bitmap, int margin)
    {
        SKColor[] pixels = bitmap.Pixels;
        for (int i = 0; i < pixels.Length; i++)
        {
            int x = i % bitmap.Width, y = i / bitmap.Width;
            bool outside = x < margin || y < margin || x >= bitmap.Width - margin || y >= bitmap.Height - margin;
            // Ink up to an alpha of 110 may reach into the margin.
            if (outside && pixels[i].Alpha > 110) return true;
        }
        return false;
    }
}
