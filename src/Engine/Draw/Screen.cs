namespace Engine;

/// <summary>The drawn picture, in its own pixels, however large the monitor shows it.</summary>
public static class Screen
{
    /// <summary>Pixels: no monitor has more on a side, and every graphics card can draw them.</summary>
    const int Longest = 8192;

    static (int Width, int Height)? wanted;
    static string? capture;

    public static int Width { get; internal set; } = 1080;
    public static int Height { get; internal set; } = 1920;

    /// <summary>0: unknown.</summary>
    public static float Dpi { get; internal set; }

    /// <summary>The picture's width is at most this many times its height. In a wider window it stands in the middle.</summary>
    public static float Widest { get; set; } = float.PositiveInfinity;
    public static Rect Safe => new(0, 0, Width, Height);

    /// <summary>Players see it, and no graphics card helps: every pixel that changes costs the processor's time.</summary>
    public static bool DrawnByProcessor { get; internal set; }

    /// <summary>Seen from the next frame on.</summary>
    public static void Resize(int width, int height) => wanted = (Math.Clamp(width, 1, Longest), Math.Clamp(height, 1, Longest));

    /// <summary>Writes this frame, once it is finished, as a PNG; missing folders are made. One a frame: the last path wins.</summary>
    public static void Capture(string path) => capture = path;

    /// <summary>What was asked for before is forgotten.</summary>
    internal static void Reset(int width, int height)
    {
        Width = width;
        Height = height;
        Widest = float.PositiveInfinity;
        DrawnByProcessor = false;
        wanted = null;
        capture = null;
    }

    /// <summary>The asked size becomes the real one. False: none was asked for.</summary>
    internal static bool TakeSize()
    {
        if (wanted is not { } size) return false;
        (Width, Height) = size;
        wanted = null;
        return true;
    }

    internal static bool CaptureAsked => capture != null;

    /// <summary>Belongs to the very end of a frame, after the routines that wait for it: they may ask for a capture too.</summary>
    internal static void SaveCapture(byte[] png)
    {
        string path = capture!;
        capture = null;
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
            File.WriteAllBytes(path, png);
        }
        catch (Exception e) when (SafeFile.IsOfDisk(e))
        {
            Log.Error($"the screen could not be saved to \"{path}\"", e);
            if (Captures.Asked) App.Quit(1);
        }
    }
}
