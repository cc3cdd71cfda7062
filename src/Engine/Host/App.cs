using System.Globalization;

namespace Engine;

/// <summary>The running program and the machine round it.</summary>
public static class App
{
    /// <summary>Chosen with --url; empty otherwise. Games read their switches from its query.</summary>
    public static string PageUrl { get; private set; } = "";
    public static IReadOnlyList<string> Args { get; private set; } = [];

    /// <summary>Files that ship with the program and may be replaced.</summary>
    public static string DataFolder => Path.Combine(Folders.Assets, "data");
    public static string SaveFolder { get; internal set; } = "";
    public static Language Language { get; private set; }

    /// <summary>Engine and games ship together, under one version.</summary>
    public static string Version => EngineVersion;
    public static string Platform => OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "macOS" : "Linux";
    public static string EngineName => "Vessark Engine";
    public static string EngineVersion { get; } = typeof(App).Assembly.GetName().Version!.ToString(3);

    /// <summary>True in debug builds, made for work on the games.</summary>
#if DEBUG
    public static bool Development => true;
#else
    public static bool Development => false;
#endif
    public static bool Headless { get; internal set; }

    /// <summary>Frames a second, also on faster monitors.</summary>
    public const int FrameRate = 60;

    internal static int? QuitCode { get; private set; }

    // The window's clipboard and the system's browser; tests only take notes.
    internal static Action<string> CopyText = _ => { };
    internal static Func<string> PasteText = () => "";
    internal static Action<string> OpenLink = _ => { };

    /// <summary>Ends the program after this frame. After several calls the first one's code counts.</summary>
    public static void Quit(int code = 0) => QuitCode ??= code;

    /// <summary>Opens a page in the system's browser; http and https only.</summary>
    public static void Open(string link)
    {
        if (Uri.TryCreate(link, UriKind.Absolute, out Uri? address) && address.Scheme is "http" or "https") OpenLink(address.AbsoluteUri);
        else Log.Warn($"\"{link}\" is no web address and was not opened");
    }

    public static void Copy(string text) => CopyText(text);

    internal static void Begin(IReadOnlyList<string> args, string saveFolder, Language language)
    {
        Args = args;
        SaveFolder = saveFolder;
        Language = language;
        PageUrl = Option("--url") ?? "";
        if (PageUrl != "" && !PageUrl.Contains('?')) PageUrl = "?" + PageUrl;
        QuitCode = null;
        Captures.Reset();
    }

    /// <summary>What the page address says for a name, as "3" for "level" in "?level=3"; empty: nothing. Names ignore case.</summary>
    public static string Asked(string name) => PageQuery.GetParam(PageUrl, name) ?? "";

    /// <summary>The same for a number. Where there is none, the other counts.</summary>
    public static T Asked<T>(string name, T otherwise) where T : struct, INumber<T> => Parse<T>(Asked(name)) ?? otherwise;

    /// <summary>The page address has it set to 1, as "dev" in "?dev=1".</summary>
    public static bool Switch(string name) => Asked(name) == "1";

    /// <summary>An option is one whole argument, its value the next one. The first one counts; null: it is not there.</summary>
    /// <param name="args">Null: those of this program.</param>
    public static string? Option(string name, IReadOnlyList<string>? args = null)
    {
        args ??= Args;
        for (int i = 0; i + 1 < args.Count; i++)
            if (args[i] == name) return args[i + 1];
        return null;
    }

    /// <summary>The first value that is a number and not too small, however often the option is given. "1,5" is none, not 15.</summary>
    public static T? Number<T>(string name, T least, IReadOnlyList<string>? args = null) where T : struct, INumber<T>
    {
        args ??= Args;
        for (int i = 0; i + 1 < args.Count; i++)
            if (args[i] == name && Parse<T>(args[i + 1]) is { } number && number >= least) return number;
        return null;
    }

    static T? Parse<T>(string text) where T : struct, INumber<T>
    {
        NumberStyles style = default(T) is int ? NumberStyles.Integer : NumberStyles.Float;
        return T.TryParse(text, style, CultureInfo.InvariantCulture, out T number) ? number : null;
    }
}
