using System.Globalization;

namespace VessarkQV.Game;

/// <summary>
/// Pins the wave from which it rains, 0 for never, in every battle of a run: "rain" in the page address, or the option "-rain".
/// </summary>
public static class QVRainOverride
{
    const int Unpinned = -1;

    public static int Value => Parse(App.PageUrl, App.Args);

    public static bool IsPinned => Value >= 0;

    public static int Parse(string? url, IReadOnlyList<string> args) =>
        TryWave(QVUrl.GetParam(url, "rain"), out int wave) ? wave : App.Number("-rain", least: 0, args) ?? Unpinned;

    public static bool TryWave(string? raw, out int wave)
    {
        if (int.TryParse(raw, NumberStyles.Integer, CultureInfo.InvariantCulture, out wave) && wave >= 0) return true;
        wave = Unpinned;
        return false;
    }

    /// <summary>Writes into the numbers of a battle.</summary>
    public static void ApplyTo(QVConfigData cfg)
    {
        if (!IsPinned) return;
        cfg.rainStartWave = Value;
        cfg.endlessWeatherSeed = 0;
    }
}
