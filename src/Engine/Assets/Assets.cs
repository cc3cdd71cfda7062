namespace Engine;

/// <summary>All that ships with the program, by path below one root and without ending: the kind asked for chooses the file.</summary>
public static class Assets
{
    /// <summary>
    /// How assets of one type are read, and those already read. Where files of several endings exist, the first ending wins.
    /// </summary>
    /// <param name="Read">Gets the file's name and the path that was asked for; null when the file is broken.</param>
    sealed record Kind(string[] Endings, Func<string, string, object?> Read)
    {
        /// <summary>By path. Null is kept too: then there is no such asset.</summary>
        public readonly Dictionary<string, object?> Loaded = [];
        public readonly Dictionary<string, object> Lists = [];

        /// <summary>Paths that were needed in vain: one warning for each is enough.</summary>
        public readonly HashSet<string> Missed = [];

        /// <summary>Below the root; null: there is none.</summary>
        public string? FileOf(string path)
        {
            foreach (string ending in Endings)
                if (Files.Contains(path + ending)) return path + ending;
            return null;
        }
    }

    static readonly Dictionary<Type, Kind> kinds = new()
    {
        [typeof(string)] = new([".json", ".txt"], (file, _) => File.ReadAllText(file)),
        [typeof(Dictionary<string, SpriteNote>)] = new([".json"],
            (file, _) => Json.Read<Dictionary<string, SpriteNote>>(File.ReadAllText(file))),
        [typeof(Texture)] = new([".png"], ReadTexture),
        [typeof(Sprite)] = new([".png"], MakeSprite),
        [typeof(Font)] = new([".ttf", ".otf", ".font.json"], FontNote.Read),
        [typeof(Sound)] = new([".qoa", ".ogg", ".wav"],
            (file, path) => Sound.Decode(File.ReadAllBytes(file), Path.GetExtension(file), Path.GetFileName(path))),
        [typeof(Shader)] = new([".shader.json"], (file, _) => ShaderNote.Read(file)),
        [typeof(Material)] = new([".material.json"], MaterialNote.Read),
        [typeof(PanelSettings)] = new([".panel.json"], (file, _) => Json.Read<PanelSettings>(File.ReadAllText(file))),
        [typeof(Document)] = new([".ui.json"], (file, _) => Document.Read(File.ReadAllText(file))),
        [typeof(Sheet)] = new([".style.json"], (file, _) => Sheet.Read(File.ReadAllText(file))),
    };

    static string root = Folders.Assets;

    /// <summary>
    /// All files below the root, with '/' between folders. So a miss never touches the disk, upper and lower case differ on every system,
    /// and no path leads out of the root.
    /// </summary>
    static HashSet<string>? files;

    /// <summary>For what must be there. Null, and one warning, when it is not.</summary>
    public static T? Need<T>(string path) where T : class
    {
        if (Load<T>(path) is { } asset) return asset;
        Kind kind = kinds[typeof(T)];
        // When the file is there but cannot be used, Load has already warned of it.
        if (kind.FileOf(path) == null && kind.Missed.Add(path))
            Log.Warn($"{path} is missing: nothing of that name ends with {string.Join(" or ", kind.Endings)}");
        return null;
    }

    /// <summary>
    /// For what may be missing: null then, without a warning. Every call returns the same object, so there is no need to keep it.
    /// </summary>
    public static T? Load<T>(string path) where T : class
    {
        Kind kind = kinds[typeof(T)];
        if (kind.Loaded.TryGetValue(path, out object? asset)) return (T?)asset;
        kind.Loaded[path] = null; // A note that names itself, perhaps through others, finds null instead of looping.
        kind.Loaded[path] = asset = Read(kind, path);
        return (T?)asset;
    }

    /// <summary>All of a folder, or the sprites inside one picture, in the order of their names.</summary>
    public static IReadOnlyList<T> All<T>(string folder) where T : class
    {
        Kind kind = kinds[typeof(T)];
        if (!kind.Lists.TryGetValue(folder, out object? list))
            kind.Lists[folder] = list = typeof(T) == typeof(Sprite) && Load<Texture>(folder) is { } texture
                ? SpriteNote.Of(folder).Cut(texture)
                : PathsIn(folder, kind.Endings).Select(Load<T>).OfType<T>().ToArray();
        return (T[])list;
    }

    /// <summary>Forgets everything and looks into another folder.</summary>
    internal static void Open(string folder)
    {
        root = folder;
        files = null;
        foreach (Kind kind in kinds.Values)
        {
            kind.Loaded.Clear();
            kind.Lists.Clear();
            kind.Missed.Clear();
        }
    }

    static HashSet<string> Files => files ??= !Directory.Exists(root) ? [] : [.. Directory
        .EnumerateFiles(root, "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'))];

    static IEnumerable<string> PathsIn(string folder, string[] endings) => endings
        .SelectMany(ending => Files
            .Where(file => file.StartsWith(folder + "/") && file.LastIndexOf('/') == folder.Length && file.EndsWith(ending))
            .Select(file => file[..^ending.Length]))
        .Distinct().Order(StringComparer.Ordinal);

    static object? Read(Kind kind, string path)
    {
        if (kind.FileOf(path) is not { } file) return null;
        // A sprite is read by way of its texture, which has already warned of a bad file.
        string? problem = kind == kinds[typeof(Sprite)] ? null : "it is damaged, too large, or not what its ending says";
        try
        {
            if (kind.Read(Path.Combine(root, file), path) is { } asset) return asset;
        }
        catch (Exception e)
        {
            problem = e.Message;
        }
        if (problem != null) Log.Warn($"{file} cannot be used: {problem}");
        return null;
    }

    static Texture? ReadTexture(string file, string path)
    {
        Texture? texture = Texture.Decode(File.ReadAllBytes(file), Path.GetFileName(path));
        if (texture != null) SpriteNote.Of(path).Apply(texture);
        return texture;
    }

    static Sprite? MakeSprite(string file, string path) => Load<Texture>(path) is { } texture ? SpriteNote.Of(path).Whole(texture) : null;
}
