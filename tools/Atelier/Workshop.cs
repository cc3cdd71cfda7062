using System.Collections.Concurrent;
using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Atelier;

/// <summary>Makes the files, where the games look for them, and only those whose painters have changed.</summary>
public static class Workshop
{
    /// <summary>One file for each family, with the state of its painters and the files that it made.</summary>
    const string Ledger = ".made";

    const string PictureEnd = ".png", IconEnd = ".ico";

    /// <param name="sources">The folder of this project.</param>
    public static void BringUpToDate(Family[] families, string folder, string sources)
    {
        Directory.CreateDirectory(Path.Combine(folder, Ledger));
        Dictionary<Family, string> states = families.ToDictionary(family => family, family => StateOf(family, sources));
        Family[] changed = [.. families.Where(family => !IsMade(family, folder, states[family]))];
        string[] lasting = [.. families.Except(changed).Select(family => family.Name)];
        foreach (string entry in Directory.GetFiles(Path.Combine(folder, Ledger)))
            if (!lasting.Contains(Path.GetFileName(entry)))
                Forget(entry, folder);
        Save([.. changed.SelectMany(family => family.Pictures)], folder);
        SaveNotes(families, folder);
        foreach (Family family in changed)
            File.WriteAllLines(Entry(family, folder), [states[family], .. family.Pictures.SelectMany(FilesOf)]);
    }

    /// <summary>Dealt out one by one: a few large pictures take as long as hundreds of small ones.</summary>
    public static void Save(Picture[] pictures, string folder) =>
        Parallel.ForEach(Partitioner.Create(pictures, EnumerablePartitionerOptions.NoBuffering), picture =>
        {
            using SKBitmap bitmap = picture.Render();
            Save(bitmap, Path.Combine(folder, picture.Path + PictureEnd));
            if (picture.IsIcon) IconFile.Save(picture, Path.Combine(folder, picture.Path + IconEnd));
        });

    public static void Save(SKBitmap bitmap, string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        File.WriteAllBytes(file, Encode(bitmap));
    }

    /// <summary>As a PNG.</summary>
    public static byte[] Encode(SKBitmap bitmap)
    {
        using SKPixmap pixels = bitmap.PeekPixels();
        using MemoryStream file = new();
        pixels.Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 6));
        return file.ToArray();
    }

    /// <summary>Writes a "sprites.json" into every folder that needs one: a PNG cannot say how it stretches or where it is held.</summary>
    public static void SaveNotes(Family[] families, string folder)
    {
        IEnumerable<Picture> noted = families.SelectMany(family => family.Pictures)
            .Where(picture => picture.Border != null || picture.Pivot != null || picture.Cuts != null);
        foreach (IGrouping<string, Picture> pictures in noted.GroupBy(picture => picture.Folder))
        {
            JsonObject notes = new();
            foreach (Picture picture in pictures) notes[picture.Name] = NoteOf(picture);
            // When only some pictures are painted, the folder may not exist yet.
            string place = Directory.CreateDirectory(Path.Combine(folder, pictures.Key)).FullName;
            File.WriteAllText(Path.Combine(place, "sprites.json"), notes.ToJsonString());
        }
    }

    static JsonObject NoteOf(Picture picture)
    {
        JsonObject note = new();
        if (picture.Border is { } border) note["border"] = new JsonArray(border.Left, border.Top, border.Right, border.Bottom);
        if (picture.Pivot is { } pivot) note["pivot"] = new JsonArray(MathF.Round(pivot.X, 5), MathF.Round(pivot.Y, 5));
        if (picture.PerUnit is { } perUnit) note["perUnit"] = perUnit;
        if (picture.Cuts is { } cuts) note["cuts"] = new JsonArray([.. cuts.Select(cut => NoteOf(cut.Key, cut.Value, picture.Height))]);
        return note;
    }

    /// <summary>Its place is counted from the lower left.</summary>
    static JsonObject NoteOf(string name, SKRectI cut, int height) => new()
    {
        ["name"] = name, ["x"] = cut.Left, ["y"] = height - cut.Bottom, ["w"] = cut.Width, ["h"] = cut.Height,
    };

    static string[] FilesOf(Picture picture) =>
        picture.IsIcon ? [picture.Path + PictureEnd, picture.Path + IconEnd] : [picture.Path + PictureEnd];

    static bool IsMade(Family family, string folder, string state)
    {
        string entry = Entry(family, folder);
        return File.Exists(entry) && File.ReadLines(entry).First() == state;
    }

    /// <summary>Deletes the file: a picture without a painter must not ship.</summary>
    static void Forget(string entry, string folder)
    {
        foreach (string made in File.ReadLines(entry).Skip(1)) File.Delete(Path.Combine(folder, made));
        File.Delete(entry);
    }

    static string Entry(Family family, string folder) => Path.Combine(folder, Ledger, family.Name);

    /// <summary>A hash of all sources that its pictures depend on, and how many there are: without fonts some cannot be painted.</summary>
    static string StateOf(Family family, string sources)
    {
        using IncrementalHash sum = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        foreach (string name in new[] { "Kit", family.Name }.Concat(family.Uses))
        {
            string[] files = Directory.GetFiles(Path.Combine(sources, name), "*", SearchOption.AllDirectories);
            foreach (string file in files.Order(StringComparer.Ordinal)) sum.AppendData(File.ReadAllBytes(file));
        }

        return $"{family.Pictures.Count()} {Convert.ToHexString(sum.GetHashAndReset())}";
    }
}
