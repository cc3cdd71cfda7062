using System.Collections;

namespace Engine;

/// <summary>
/// Unattended runs: they save the screen and end by themselves. "-captureShot file.png" saves one picture;
/// "-captureSequence folder" saves "-captureFrames" (90) of them, "-captureFps" (30) for each second of the game.
/// </summary>
public static class Captures
{
    /// <summary>Frames before the first picture, while other components still load, and after the last one.</summary>
    const int ShotAfter = 10, ShotBeforeEnd = 2, SequenceAfter = 20, SequenceBeforeEnd = 6;

    /// <summary>Seconds in which a game may become ready in spite of an error.</summary>
    const double Patience = 15;

    static bool begun;

    /// <summary>Such a run needs no display, and its pictures have the same size with any.</summary>
    internal static bool Asked => ShotFile != "" || SequenceFolder != "";

    static string ShotFile => App.Option("-captureShot") ?? "";
    static string SequenceFolder => App.Option("-captureSequence") ?? "";

    /// <summary>Does what the command line asks for, which may be nothing. A game calls it when it is ready to be seen.</summary>
    /// <param name="tag">Stands before what it writes to the log.</param>
    public static void Begin(Component ready, string tag = "")
    {
        begun = true;
        if (ShotFile != "") ready.Run(Shot(tag, ShotFile));
        if (SequenceFolder == "") return;
        ready.Run(Sequence(tag, SequenceFolder, App.Number("-captureFrames", 1) ?? 90, App.Number("-captureFps", 1) ?? 30));
    }

    internal static void Reset() => begun = false;

    /// <summary>Nobody is there to close a game that an error has kept from becoming ready.</summary>
    internal static void EndHopeless()
    {
        if (begun || !Errors.Any || Clock.Real < Patience || !Asked) return;
        Log.Error("There is no picture: an error has stopped the game before it was ready.");
        App.Quit(1);
    }

    static IEnumerator Shot(string tag, string file)
    {
        for (int i = 0; i < ShotAfter; i++) yield return null;
        Screen.Capture(file);
        for (int i = 0; i < ShotBeforeEnd; i++) yield return null;
        Log.Info($"{tag}captured {file} at {Screen.Width}x{Screen.Height}");
        App.Quit();
    }

    static IEnumerator Sequence(string tag, string folder, int frames, int fps)
    {
        Clock.FixedRate = fps;
        for (int i = 0; i < SequenceAfter; i++) yield return null;
        for (int i = 0; i < frames; i++)
        {
            if (i > 0) yield return null;
            Screen.Capture(Path.Combine(folder, $"f_{i:D4}.png"));
        }
        for (int i = 0; i < SequenceBeforeEnd; i++) yield return null;
        Log.Info($"{tag}captured {frames} frames at {fps}fps into {folder} at {Screen.Width}x{Screen.Height}");
        App.Quit();
    }
}
