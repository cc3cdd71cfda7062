namespace VessarkQV.Core;

/// <summary>The switches in the page address: "?exp=b1&amp;dev=1".</summary>
public static class QVUrl
{
    /// <inheritdoc cref="PageQuery.GetParam"/>
    public static string? GetParam(string? url, string? key) => PageQuery.GetParam(url, key);
}
