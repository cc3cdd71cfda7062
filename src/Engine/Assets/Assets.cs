namespace Engine;

/// <summary>All that ships with the program, by path below one root and without ending: the kind asked for chooses the file.</summary>
public static class Assets
{
    /// <summary>How each kind is read from a file. Where several endings fit, the first that exists wins.</summary>
    static readonly Dictionary<Type, (string[] Endings, Func<string, string, object?> Read)> kinds = new()
    {
        [typeof(string)] = ([".json", ".txt"], (file, _) => File.ReadAllText(file)),
        [typeof(Texture)] = ([".png"], ReadTexture),
        [typeof(Font)] = ([".ttf", ".otf"], (file, path) => Font.Decode(File.ReadAllBytes(file), path)),
        [typeof(Sound)] = ([".qoa", ".ogg", ".wav"],
            (file, path) => Sound.Decode(File.ReadAllBytes(file), Path.GetExtension(file), Path.GetFileName(path))),
        [typeof(Dictionary<string, SpriteNote>)] = ([".json"],
            (file, _) => Json.Read<Dictionary<string, SpriteNote>>(File.ReadAllText(file))),
    };

    /// <summary>By kind and path; a miss is remembered as null.</summary>
    static readonly Dictionary<(Type, string), object?> loaded = [];
    static readonly Dictionary<(Type, string), object> lists = [];

    static string root = Folders.Assets;

    /// <summary>
    /// All files below the root, with '/' between folders. So a miss never touches the disk, upper and lower case differ on every system,
    /// and no path leads out of the root.
    /// </summary>
    static HashSet<string>? files;

    /// <summary>Null when there is none. Ask again as often as you like: it is the same object every time.</summary>
    public static T? Load<T>(string path) where T : class
    {
        if (!loaded.TryGetValue((typeof(T), path), out object? asset))
            loaded[(typeof(T), path)] = asset = typeof(T) == typeof(Sprite) ? MakeSprite(path) : Read(typeof(T), path);
        return (T?)asset;
    }

    /// <summary>All of a folder, or the sprites inside one picture, in the order of their names.</summary>
    public static IReadOnlyList<T> All<T>(string folder) where T : class
    {
        if (!lists.TryGetValue((typeof(T), folder), out object? list))
            lists[(typeof(T), folder)] = list = typeof(T) == typeof(Sprite) && Load<Texture>(folder) is { } texture
                ? SpriteNote.Of(folder).Cut(texture)
                : PathsIn(folder, EndingsOf(typeof(T))).Select(Load<T>).OfType<T>().ToArray();
        return (T[])list;
    }

    /// <summary>Forgets everything and looks into another folder.</summary>
    internal static void Open(string folder)
    {
        (root, files) = (folder, null);
        loaded.Clear();
        lists.Clear();
    }

    static HashSet<string> Files => files ??= !Directory.Exists(root) ? [] : [.. Directory
        .EnumerateFiles(root, "*", SearchOption.AllDirectories)
        .Select(file => Path.GetRelativePath(root, file).Replace('\\', '/'))];

    static string[] EndingsOf(Type kind) => kinds[kind == typeof(Sprite) ? typeof(Texture) : kind].Endings;

    static IEnumerable<string> PathsIn(string folder, string[] endings) => Files
        .Where(file => file.StartsWith(folder + "/", StringComparison.Ordinal) && file.LastIndexOf('/') == folder.Length)
        .Where(file => endings.Contains(Path.GetExtension(file)))
        .Select(file => Path.ChangeExtension(file, null)).Distinct().Order(StringComparer.Ordinal);

    static object? Read(Type kind, string path)
    {
        if (Array.Find(EndingsOf(kind), ending => Files.Contains(path + ending)) is not { } found) return null;
        string problem = "not the format that its name says";
        try
        {
            if (kinds[kind].Read(Path.Combine(root, path + found), path) is { } asset) return asset;
        }
        catch (Exception e)
        {
            problem = e.Message;
        }
        Log.Warn($"{path}{found} cannot be used: {problem}");
        return null;
    }

    static Texture? ReadTexture(string file, string path)
    {
        var texture = Texture.Decode(File.ReadAllBytes(file), Path.GetFileName(path));
        if (texture != null) SpriteNote.Of(path).Apply(texture);
        return texture;
    }

    static Sprite? MakeSprite(string path) => Load<Texture>(path) is { } texture ? SpriteNote.Of(path).Whole(texture) : null;
}
