using System.Collections;

namespace Engine;

/// <summary>
/// Runs that nobody watches: they save the screen and end by themselves. "-captureShot file.png" saves one picture;
/// "-captureSequence folder" saves "-captureFrames" (90) of them, "-captureFps" (30) for each second of the game.
/// </summary>
public static class Captures
{
    /// <summary>The first frames still load pictures and settle.</summary>
    const int ShotAfter = 10, SequenceAfter = 20;

    /// <summary>Such a run needs no display.</summary>
    internal static bool Asked => App.Option("-captureShot") != null || App.Option("-captureSequence") != null;

    /// <summary>Does what the command line asks for, which may be nothing. A game calls it when it is ready to be seen.</summary>
    public static void Begin(Component ready)
    {
        if (App.Option("-captureShot") is { Length: > 0 } file) ready.Run(Shot(file));
        if (App.Option("-captureSequence") is { Length: > 0 } folder) ready.Run(Sequence(folder, Number("-captureFrames", 90), Number("-captureFps", 30)));
    }

    static IEnumerator Shot(string file)
    {
        for (int i = 0; i < ShotAfter; i++) yield return null;
        Screen.Capture(file);
        yield return null;
        Log.Info($"captured {file} at {Screen.Width}x{Screen.Height}");
        App.Quit();
    }

    static IEnumerator Sequence(string folder, int frames, int fps)
    {
        Clock.FixedRate = fps;
        for (int i = 0; i < SequenceAfter; i++) yield return null;
        for (int i = 0; i < frames; i++)
        {
            Screen.Capture(Path.Combine(folder, $"f_{i:D4}.png"));
            yield return null;
        }
        Log.Info($"captured {frames} frames at {fps}fps into {folder} at {Screen.Width}x{Screen.Height}");
        App.Quit();
    }

    static int Number(string option, int otherwise) => int.TryParse(App.Option(option), out int number) && number > 0 ? number : otherwise;
}
