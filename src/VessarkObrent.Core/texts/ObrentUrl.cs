namespace VessarkObrent.Core;

/// <summary>The game's switches in the page address: "?lang=en&amp;layout=b169". Names ignore case.</summary>
public static class ObrentUrl
{
    /// <inheritdoc cref="PageQuery.GetParam"/>
    public static string? GetParam(string? url, string? key) => PageQuery.GetParam(url, key);

    /// <summary>The player's name in the play log.</summary>
    public static string Pid(string? url) => GetParam(url, "p") is { Length: > 0 } player ? player : "organic";

    /// <summary>"off": damage does not outlast a segment. Else "on".</summary>
    public static string Variant(string? url) => Is(url, "v", "off") ? "off" : "on";

    public static bool IsLayoutB169(string? url) => Is(url, "layout", "b169");

    static bool Is(string? url, string key, string value) => value.Equals(GetParam(url, key), StringComparison.OrdinalIgnoreCase);
}
