namespace Engine;

/// <summary>
/// Numbers, levels and texts in <see cref="Folders.Written"/> replace built-in ones; pictures lie in <see cref="App.DataFolder"/>. Ask
/// <see cref="Web"/> for them.
/// </summary>
public static class DataFile
{
    /// <param name="cacheBust">A web server's caches must fetch the file anew.</param>
    public static string Address(string file, bool cacheBust = false) =>
        Address(file.EndsWith(".json") ? Folders.Written : App.DataFolder, file, cacheBust ? Clock.Wall.UtcTicks : null);

    internal static string Address(string folder, string file, long? version)
    {
        string address = Path.Combine(folder, file);
        if (!address.Contains("://")) return "file://" + address;
        bool web = address.StartsWith("http://") || address.StartsWith("https://");
        return web && version != null ? $"{address}{(address.Contains('?') ? '&' : '?')}v={version}" : address;
    }
}
