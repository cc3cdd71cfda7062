using System.Text.Json.Nodes;

namespace Atelier;

/// <summary>Pictures as files, where the games look for them.</summary>
public static class Output
{
    public static void Save(Picture[] pictures, string folder) => Parallel.ForEach(pictures, picture =>
    {
        using SKBitmap bitmap = picture.Render();
        Save(bitmap, Path.Combine(folder, picture.Path + ".png"));
    });

    public static void Save(SKBitmap bitmap, string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using SKPixmap pixels = bitmap.PeekPixels();
        using FileStream stream = File.Create(file);
        pixels.Encode(stream, new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 9));
    }

    /// <summary>Writes a "sprites.json" into every folder that holds frames: a PNG cannot say how it stretches.</summary>
    public static void SaveNotes(string folder)
    {
        foreach (var frames in Catalogue.All.Where(picture => picture.Border != null).GroupBy(picture => picture.Folder))
        {
            var notes = new JsonObject();
            foreach (Picture frame in frames)
            {
                Border border = frame.Border!.Value;
                notes[frame.Name] = new JsonObject { ["border"] = new JsonArray(border.Left, border.Top, border.Right, border.Bottom) };
            }
            // When only some pictures are painted, nobody may have made it yet.
            string place = Directory.CreateDirectory(Path.Combine(folder, frames.Key)).FullName;
            File.WriteAllText(Path.Combine(place, "sprites.json"), notes.ToJsonString());
        }
    }
}
