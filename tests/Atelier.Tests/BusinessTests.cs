/*
 * Renders the pictures of the "Business" family and checks what the game relies on when it
 * stretches and tints them. Frames are the pictures with a border; between its edges each row and
 * each column must keep one colour. Frames and blocks must also be pure white in the middle, since
 * white multiplied by a tint gives exactly that tint.
 */
namespace Atelier.Tests;

public class BusinessTests
{
    static IEnumerable<Picture> Pictures => Catalogue.Families.Single(family => family.Name == "Business").Pictures;
    static IEnumerable<Picture> Frames => Pictures.Where(picture => picture.Border != null);

    [TestCaseSource(nameof(Frames))]
    public void What_stretches_is_the_same_all_along(Picture frame)
    {
        using SKBitmap bitmap = frame.Render();
        SKColor[] pixels = bitmap.Pixels;
        Border border = frame.Border!.Value;
        for (int y = 0; y < frame.Height; y++)
            for (int x = 0; x < frame.Width; x++)
            {
                // The first column and row inside the border are the pattern for the rest. With a
                // width of 100 and borders of 20, columns 21 to 79 are compared with column 20.
                bool wide = x > border.Left && x < frame.Width - border.Right, high = y > border.Top && y < frame.Height - border.Bottom;
                SKColor here = pixels[y * frame.Width + x];
                if (wide && here != pixels[y * frame.Width + border.Left]) Assert.Fail($"({x}, {y}) would smear sideways");
                if (high && here != pixels[border.Top * frame.Width + x]) Assert.Fail($"({x}, {y}) would smear upwards");
            }
    }

    [Test]
    public void Tints_come_out_as_they_are_where_text_lies()
    {
        foreach (Picture picture in Pictures.Where(p => p.Border != null || p.Name.StartsWith("block_")))
        {
            using SKBitmap bitmap = picture.Render();
            Assert.That(bitmap.GetPixel(picture.Width / 2, picture.Height / 2), Is.EqualTo(SKColors.White), picture.Name);
        }
    }
}
