namespace Engine;

public enum Language { Other, Chinese, SimplifiedChinese, TraditionalChinese }

/// <summary>The running program and the machine round it.</summary>
public static class App
{
    /// <summary>Chosen with --url; empty otherwise. Games read their switches from its query.</summary>
    public static string PageUrl { get; internal set; } = "";
    public static IReadOnlyList<string> Args { get; internal set; } = [];

    /// <summary>Files that ship with the program and may be replaced: numbers, levels, texts.</summary>
    public static string DataFolder { get; internal set; } = "";
    public static string SaveFolder { get; internal set; } = "";
    public static Language Language { get; internal set; }
    public static string Version => throw new NotImplementedException();
    public static string Platform => throw new NotImplementedException();
    public static string EngineName => "Vessark Engine";
    public static string EngineVersion => throw new NotImplementedException();
    public static bool Development => throw new NotImplementedException();
    public static bool Headless { get; internal set; }

    /// <summary>Frames a second, also on faster monitors.</summary>
    public static int FrameRate { get; set; } = 60;

    public static void Quit(int code = 0) => throw new NotImplementedException();

    /// <summary>In the system's browser; http and https only.</summary>
    public static void Open(string link) => throw new NotImplementedException();
    public static void Copy(string text) => throw new NotImplementedException();
}
