using System.Globalization;

namespace VessarkQV.Game;

/// <summary>
/// What the command line asks of runs that nobody watches: they save the screen and end by themselves. The engine takes the pictures:
/// see <see cref="Captures"/> for "-captureShot", "-captureSequence" and the options that belong to them.
/// </summary>
public static class QVDevCaptureShot
{
    /// <summary>The file of a single picture.</summary>
    public static string? RequestedPath => Option.After(App.Args, "-captureShot");

    /// <summary>The folder for a sequence of them.</summary>
    public static string? SequenceDir => Option.After(App.Args, "-captureSequence");

    public static bool IsRequested => !string.IsNullOrEmpty(RequestedPath) || !string.IsNullOrEmpty(SequenceDir);

    /// <summary>The level to open at once, counted from 1.</summary>
    public static int? CaptureLevel(IReadOnlyList<string> args) => Integer(args, "-captureLevel", least: 1);

    /// <summary>How fast the battle runs in a single picture; 0: it stands still.</summary>
    public static int? SimSpeed(IReadOnlyList<string> args) => Integer(args, "-simSpeed", least: int.MinValue);

    // A screen with a notch can be tried out on one without: what its edges take away, in points of QVLayout.
    public static double? SimSafeTopPt => Points("-simSafeTop");
    public static double? SimSafeBotPt => Points("-simSafeBot");

    /// <summary>Does what was asked for, which may be nothing.</summary>
    public static void Begin(Component ready) => Captures.Begin(ready, "[QVDevCaptureShot] ");

    /// <summary>The first value that fits, however often the option is given.</summary>
    static int? Integer(IReadOnlyList<string> args, string name, int least)
    {
        for (int i = 0; i + 1 < args.Count; i++)
            if (args[i] == name && int.TryParse(args[i + 1], CultureInfo.InvariantCulture, out int value) && value >= least) return value;
        return null;
    }

    static double? Points(string name)
    {
        for (int i = 0; i + 1 < App.Args.Count; i++)
            if (App.Args[i] == name && double.TryParse(App.Args[i + 1], NumberStyles.Float, CultureInfo.InvariantCulture, out double points))
                return points;
        return null;
    }
}
