using System.Text.Json.Nodes;

namespace Atelier;

/// <summary>Pictures as files: a PNG each, and a "sprites.json" in every folder where a PNG cannot say all.</summary>
public static class Output
{
    /// <summary>Paints nothing when this very program has painted the folder before.</summary>
    public static void SaveWhenChanged(Picture[] pictures, string folder)
    {
        // The compiler derives it from all sources: equal programs have equal ids.
        string program = typeof(Output).Module.ModuleVersionId.ToString();
        string stamp = Path.Combine(folder, ".atelier");
        if (File.Exists(stamp) && File.ReadAllText(stamp) == program) return;

        Save(pictures, folder);
        SaveNotes(pictures, folder);
        File.WriteAllText(stamp, program);
    }

    public static void Save(Picture[] pictures, string folder)
    {
        foreach (string below in pictures.Select(p => p.Folder).Distinct()) Directory.CreateDirectory(Path.Combine(folder, below));
        Parallel.ForEach(pictures, picture =>
        {
            using SKBitmap bitmap = picture.Render();
            Save(bitmap, Path.Combine(folder, picture.Path + ".png"));
        });
        Console.WriteLine($"painted {pictures.Length} pictures");
    }

    public static void Save(SKBitmap bitmap, string file)
    {
        using SKPixmap pixels = bitmap.PeekPixels();
        using FileStream stream = File.Create(file);
        pixels.Encode(stream, new SKPngEncoderOptions(SKPngEncoderFilterFlags.AllFilters, 9));
    }

    static void SaveNotes(Picture[] pictures, string folder)
    {
        foreach (var family in pictures.Where(p => p.Border != null).GroupBy(p => p.Folder))
        {
            var notes = new JsonObject();
            foreach (Picture picture in family)
            {
                SKRectI b = picture.Border!.Value;
                notes[picture.Name] = new JsonObject { ["border"] = new JsonArray(b.Left, b.Top, b.Right, b.Bottom) };
            }
            File.WriteAllText(Path.Combine(folder, family.Key, "sprites.json"), notes.ToString());
        }
    }
}
