namespace Engine;

/// <summary>The drawn picture, in its own pixels, however large the monitor shows it.</summary>
public static class Screen
{
    public static int Width { get; internal set; } = 1080;
    public static int Height { get; internal set; } = 1920;

    /// <summary>0: unknown.</summary>
    public static float Dpi { get; internal set; }
    public static Rect Safe => new(0, 0, Width, Height);

    /// <summary>False in tests that only paint the user interface.</summary>
    public static bool HasGraphics { get; internal set; }

    /// <summary>Seen from the next frame on.</summary>
    public static void Resize(int width, int height) => throw new NotImplementedException();

    /// <summary>Writes the finished frame as a PNG; missing folders are made.</summary>
    public static void Capture(string path) => throw new NotImplementedException();
}
