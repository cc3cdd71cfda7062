namespace VessarkQV.Game;

/// <summary>Numbers, levels and texts in the data folder replace built-in ones. This is the address to ask for them.</summary>
static class DataFile
{
    /// <param name="cacheBust">A web server's caches must fetch the file anew.</param>
    public static string Address(string file, bool cacheBust) => Address(App.DataFolder, file, cacheBust ? Clock.Wall.UtcTicks : null);

    internal static string Address(string folder, string file, long? version)
    {
        string address = Path.Combine(folder, file);
        if (!address.Contains("://")) return "file://" + address;
        bool web = address.StartsWith("http://") || address.StartsWith("https://");
        return web && version != null ? $"{address}{(address.Contains('?') ? '&' : '?')}v={version}" : address;
    }
}
