namespace Basics;

/// <summary>The switches in a page address: "?lang=en&amp;dev=1".</summary>
public static class PageQuery
{
    /// <summary>
    /// The first value of that name as it stands, with nothing decoded. Empty for a name without a value, null when it is missing.
    /// </summary>
    public static string? GetParam(string? url, string? key)
    {
        if (string.IsNullOrEmpty(url) || string.IsNullOrEmpty(key)) return null;
        int question = url.IndexOf('?');
        if (question < 0) return null;
        foreach (string pair in url[(question + 1)..].Split('#')[0].Split('&'))
        {
            string[] parts = pair.Split('=', 2);
            if (parts[0].Equals(key, StringComparison.OrdinalIgnoreCase)) return parts.Length == 2 ? parts[1] : "";
        }
        return null;
    }
}
