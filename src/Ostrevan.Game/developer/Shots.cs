using System.Collections;

namespace Ostrevan.Game;

/// <summary>The pictures of a run that films itself: numbered frames, and stills with a name.</summary>
sealed class Shots
{
    readonly string folder;

    /// <summary>The last frame with a picture: the engine takes only one of each.</summary>
    int takenIn;

    /// <param name="name">Folder for the pictures beside the saved game; the variable OZ_SHOTS can name another one.</param>
    /// <param name="tag">Stands before what it writes to the log.</param>
    public Shots(string name, string tag)
    {
        string? asked = Environment.GetEnvironmentVariable("OZ_SHOTS");
        folder = string.IsNullOrEmpty(asked) ? Path.Combine(App.SaveFolder, name) : asked;
        Screen.Resize(1080, 1920);
        Log.Info($"{tag} capturing to {folder}");
    }

    /// <summary>Numbered frames so far.</summary>
    public int Count { get; private set; }

    /// <summary>This frame, with the next number.</summary>
    public void Take()
    {
        Screen.Capture(Path.Combine(folder, $"f_{Count++:D4}.png"));
        takenIn = Clock.Frame;
    }

    /// <summary>A whole frame for the next number.</summary>
    public IEnumerator Cap()
    {
        yield return Wait.FrameEnd;
        Take();
        yield return null;
    }

    public IEnumerator Cap(int frames)
    {
        for (int i = 0; i < frames; i++) yield return Cap();
    }

    /// <summary>Saves the next frame: the first one that shows what was just done.</summary>
    public IEnumerator Stage(string name)
    {
        yield return null;
        do yield return Wait.FrameEnd;
        while (takenIn == Clock.Frame);
        Screen.Capture(Path.Combine(folder, $"stage_{name}.png"));
    }
}
