using System.Globalization;

namespace VessarkQV.Core;

/// <summary>The switches in the page address: "?exp=b1&amp;dev=1".</summary>
public static class QVUrl
{
    /// <inheritdoc cref="PageQuery.GetParam"/>
    public static string? GetParam(string? url, string? key) => PageQuery.GetParam(url, key);

    /// <summary>-1 when it is missing or no valid duration.</summary>
    public static float ParseSecondsParam(string? url, string name) =>
        float.TryParse(GetParam(url, name), NumberStyles.Float, CultureInfo.InvariantCulture, out float seconds)
        && float.IsFinite(seconds) && seconds >= 0 ? seconds : -1;
}
