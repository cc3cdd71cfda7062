namespace VessarkQV.Game;

/// <summary>
/// What the command line asks of unattended runs, which save the screen and end by themselves. The engine takes the pictures:
/// see <see cref="Captures"/> for "-captureShot", "-captureSequence" and the options that belong to them.
/// </summary>
public static class QVDevCaptureShot
{
    /// <summary>The file of a single picture.</summary>
    public static string? RequestedPath => App.Option("-captureShot");

    /// <summary>The folder for a sequence of them.</summary>
    public static string? SequenceDir => App.Option("-captureSequence");

    public static bool IsRequested => !string.IsNullOrEmpty(RequestedPath) || !string.IsNullOrEmpty(SequenceDir);

    /// <summary>The level to open at once, counted from 1.</summary>
    public static int? CaptureLevel(IReadOnlyList<string> args) => App.Number("-captureLevel", least: 1, args);

    /// <summary>How fast the battle runs in a single picture; 0: it stands still.</summary>
    public static int? SimSpeed(IReadOnlyList<string> args) => App.Number("-simSpeed", least: int.MinValue, args);

    // A screen with a notch can be tried out on one without: what its edges take away, in points of QVLayout.
    public static double? SimSafeTopPt => App.Number("-simSafeTop", least: double.MinValue);
    public static double? SimSafeBotPt => App.Number("-simSafeBot", least: double.MinValue);

    /// <summary>Does what was asked for, which may be nothing.</summary>
    public static void Begin(Component ready) => Captures.Begin(ready, "[QVDevCaptureShot] ");
}
