namespace Engine;

/// <summary>The running program and the machine round it.</summary>
public static class App
{
    /// <summary>Chosen with --url; empty otherwise. Games read their switches from its query.</summary>
    public static string PageUrl { get; private set; } = "";
    public static IReadOnlyList<string> Args { get; private set; } = [];

    /// <summary>Files that ship with the program and may be replaced: numbers, levels, texts.</summary>
    public static string DataFolder => Path.Combine(Folders.Assets, "data");
    public static string SaveFolder { get; internal set; } = "";
    public static Language Language { get; private set; }

    /// <summary>Engine and games ship together, under one version.</summary>
    public static string Version => EngineVersion;
    public static string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";
    public static string EngineName => "Vessark Engine";
    public static string EngineVersion { get; } = typeof(App).Assembly.GetName().Version!.ToString(3);

    /// <summary>A build for those who work on the games.</summary>
#if DEBUG
    public static bool Development => true;
#else
    public static bool Development => false;
#endif
    public static bool Headless { get; internal set; }

    /// <summary>Frames a second, also on faster monitors.</summary>
    public static int FrameRate { get; set; } = 60;

    internal static int? QuitCode { get; private set; }

    // The window's clipboard and the system's browser; tests only take notes.
    internal static Action<string> CopyText = _ => { };
    internal static Func<string> PasteText = () => "";
    internal static Action<string> OpenLink = _ => { };

    /// <summary>After this frame. The code of the first call is the process's.</summary>
    public static void Quit(int code = 0) => QuitCode ??= code;

    /// <summary>In the system's browser; http and https only.</summary>
    public static void Open(string link)
    {
        if (Uri.TryCreate(link, UriKind.Absolute, out Uri? address) && address.Scheme is "http" or "https") OpenLink(address.AbsoluteUri);
        else Log.Warn($"\"{link}\" is no web address and was not opened");
    }

    public static void Copy(string text) => CopyText(text);

    internal static void Begin(IReadOnlyList<string> args, string saveFolder, Language language)
    {
        (Args, SaveFolder, Language) = (args, saveFolder, language);
        PageUrl = Option("--url") ?? "";
        if (PageUrl != "" && !PageUrl.Contains('?')) PageUrl = "?" + PageUrl;
        (FrameRate, QuitCode) = (60, null);
    }

    /// <summary>An option is one whole argument, its value the next one.</summary>
    internal static string? Option(string name)
    {
        for (int i = 0; i + 1 < Args.Count; i++)
            if (Args[i] == name) return Args[i + 1];
        return null;
    }
}
