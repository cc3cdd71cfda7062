/*
 * Renders pictures, lays them out in rows on one sheet 1600 pixels wide, writes each name below
 * its picture and saves the sheet. Arrange sets the places and the height before the sheet can be
 * created. Pictures, bitmaps and places share one index throughout.
 */
namespace Atelier;

/// <summary>Many pictures on one, for a person to look at.</summary>
public static class ContactSheet
{
    const int Width = 1600, Gap = 24;

    public static void Save(Picture[] pictures, string file, float scale = 1)
    {
        // AsOrdered keeps that index true although rendering runs in parallel. Paint actions may
        // therefore run at the same time and must not change anything they share.
        SKBitmap[] shown = [.. pictures.AsParallel().AsOrdered().Select(picture => picture.Render(scale))];
        SKPointI[] places = Arrange(shown, out int height);
        using SKBitmap sheet = new(Width, height);
        using SKCanvas canvas = new(sheet);
        canvas.Clear(new SKColor(0x8A, 0x9A, 0x6A));
        using SKFont font = new(SKTypeface.Default, 13);
        using SKPaint white = new() { Color = SKColors.White, IsAntialias = true };
        for (int i = 0; i < pictures.Length; i++)
        {
            canvas.DrawBitmap(shown[i], places[i].X, places[i].Y, SKSamplingOptions.Default);
            canvas.DrawText(pictures[i].Name, places[i].X, places[i].Y + shown[i].Height + 15, SKTextAlign.Left, font, white);
            shown[i].Dispose();
        }
        Workshop.Save(sheet, file);
    }

    /// <summary>Like words in a text: as many in a row as fit.</summary>
    static SKPointI[] Arrange(SKBitmap[] pictures, out int height)
    {
        SKPointI[] places = new SKPointI[pictures.Length];
        int x = Gap, y = Gap, rowHeight = 0;
        for (int i = 0; i < pictures.Length; i++)
        {
            // The first of a row is placed even if it is too wide, or an empty row would precede
            // it. With pictures 700 wide, x goes 24, 748, 1472, and the third wraps.
            if (x > Gap && x + pictures[i].Width + Gap > Width)
            {
                x = Gap;
                y += rowHeight + Gap;
                rowHeight = 0;
            }
            places[i] = new SKPointI(x, y);
            x += pictures[i].Width + Gap;
            rowHeight = Math.Max(rowHeight, pictures[i].Height);
        }
        height = y + rowHeight + Gap;
        return places;
    }
}
