namespace Atelier;

/// <summary>Many pictures on one, for a person to look at.</summary>
public static class ContactSheet
{
    const int Width = 1600, Gap = 20;

    public static void Save(Picture[] pictures, string file)
    {
        // Like words in a text: as many to a row as fit.
        var places = new List<SKPointI>();
        int x = Gap, y = Gap, rowHeight = 0;
        foreach (Picture picture in pictures)
        {
            if (x > Gap && x + picture.Width + Gap > Width)
            {
                (x, y) = (Gap, y + rowHeight + Gap);
                rowHeight = 0;
            }
            places.Add(new SKPointI(x, y));
            x += picture.Width + Gap;
            rowHeight = Math.Max(rowHeight, picture.Height);
        }

        using var sheet = new SKBitmap(Width, y + rowHeight + Gap);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0x5A, 0x62, 0x74));
        for (int i = 0; i < pictures.Length; i++)
        {
            using SKBitmap bitmap = pictures[i].Render();
            canvas.DrawBitmap(bitmap, places[i].X, places[i].Y, SKSamplingOptions.Default);
        }
        Output.Save(sheet, file);
    }
}
