using System.Collections;

namespace VessarkQV.Game;

/// <summary>The speakers' portraits. They lie in the data folder, and are loaded while the player still looks at the menu.</summary>
static class QVCampaignPortraitArt
{
    const string Folder = "portraits";

    /// <summary>All who have a portrait. Whoever lets somebody else speak adds him here.</summary>
    public static readonly string[] AllIds =
    [
        "legate", "scout", "romulus", "brennus", "hannibal", "caesar", "vercingetorix", "warlord", "aurelian", "aetius", "attila",
        "majorian", "vandal", "odoacer",
    ];

    static readonly Dictionary<string, Texture> cache = [];

    public static bool IsKnown(string id) => AllIds.Contains(id);

    /// <summary>Relative to the data folder.</summary>
    public static string PathFor(string id) => $"{Folder}/portrait_{id}.png";

    /// <summary>Null: there is no such portrait.</summary>
    public static Texture? Texture(string id)
    {
        if (!IsKnown(id)) return null;
        if (Cached(id) is { } known) return known;
        string file = Path.Combine(App.DataFolder, PathFor(id));
        return File.Exists(file) ? Keep(id, File.ReadAllBytes(file)) : null;
    }

    /// <summary>Loads all portraits in the background, one after the other.</summary>
    public static IEnumerator LoadAsync()
    {
        foreach (string id in AllIds)
        {
            if (Cached(id) != null) continue;
            using Request request = Web.Get(DataFile.Address(PathFor(id)));
            yield return request;
            if (!request.Ok) Log.Warn($"portrait {id} failed to load: {request.Error}");
            else if (Keep(id, request.Bytes) == null) Log.Warn($"portrait {id} failed to load: it is no picture");
        }
    }

    static Texture? Cached(string id) => cache.TryGetValue(id, out Texture? picture) && !picture.Gone ? picture : null;

    static Texture? Keep(string id, byte[] file)
    {
        if (Engine.Texture.Decode(file, "portrait_" + id) is not { } picture) return null;
        return cache[id] = picture;
    }
}
