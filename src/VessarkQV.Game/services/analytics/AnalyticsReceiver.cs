/*
 * Works out where analytics events go and which environment and channel they carry. Read takes the
 * fetched settings file, Apply parses it and fills the properties, and ApplyUrlOverrides then lays
 * page parameters over them. That order matters, because Apply overwrites the app id, server, path
 * and off switch. Both call Resolve, which derives Env and Channel from the raw values in the
 * private fields. QVAnalytics holds events back until both steps are done, then goes by
 * Configured.
 */
using System.Text.Json;

namespace VessarkQV.Game;

/// <summary>
/// The server that gets the events, and what they say about this copy of the game. Without a settings file nothing is sent. The page
/// address may change single settings.
/// </summary>
/// <param name="development">This is a developer's build.</param>
sealed class AnalyticsReceiver(bool development)
{
    public const string ConfigFileName = "thinkingdata_qv.json";
    const string DefaultPath = "/sync_json", DefaultChannel = "android";
    const string EnvProd = "prod", EnvInternal = "internal", EnvCi = "ci";

    string configEnv = "", urlEnv = "", configChannel = "";

    public string AppId { get; private set; } = "";
    public string ServerUrl { get; private set; } = "";
    public string ReceiverPath { get; private set; } = DefaultPath;
    public bool Disabled { get; private set; }
    public string Env { get; private set; } = EnvInternal;
    public string Channel { get; private set; } = "";

    /// <summary>The outcome of reading the settings, in words.</summary>
    public string LastStatus { get; private set; } = "not loaded yet";

    public bool Configured => !Disabled && AppId != "" && ServerUrl != "";

    public void Read(Request file)
    {
        if (file.Ok) Apply(file.Text);
        else LastStatus = $"off (no {ConfigFileName}: {file.Error})";
    }

    /// <summary>
    /// Blank or malformed text changes only LastStatus, so on a fresh object AppId and ServerUrl
    /// stay empty and Configured stays false.
    /// </summary>
    public void Apply(string text)
    {
        if (string.IsNullOrWhiteSpace(text))
        {
            LastStatus = $"off ({ConfigFileName} empty)";
            return;
        }
        try
        {
            if (Json.Read<ConfigJson>(text) is { } settings) Apply(settings);
            else LastStatus = $"off ({ConfigFileName} parse failed)";
        }
        catch (JsonException error)
        {
            LastStatus = $"off ({ConfigFileName} parse failed: {error.Message})";
        }
    }

    void Apply(ConfigJson settings)
    {
        string server = settings.serverUrl.Trim().TrimEnd('/');
        bool safe = IsSafe(server);
        AppId = settings.appid.Trim();
        ServerUrl = safe ? server : "";
        Disabled = settings.disabled;
        ReceiverPath = settings.path.Trim() is { Length: > 0 } path ? Rooted(path) : DefaultPath;
        configEnv = settings.env.Trim();
        configChannel = settings.channel.Trim();
        Resolve();
        // The first reason that holds is told. The empty server comes before the unsafe one, since
        // IsSafe refuses empty text too.
        LastStatus = Disabled ? $"off (disabled in {ConfigFileName})"
            : AppId == "" ? $"off (no appid yet — fill in {ConfigFileName})"
            : server == "" ? "off (no serverUrl)"
            : !safe ? "off (serverUrl must begin with https://)"
            : $"on ({ServerUrl}{ReceiverPath}, appid {Mask(AppId)})";
    }

    public void ApplyUrlOverrides(string pageUrl)
    {
        if (Asked("ta_appid") is { } appId)
        {
            AppId = appId;
            LastStatus += " +url appid";
        }
        // IsSafe runs first, so the Uri constructor only gets text that has already parsed. A
        // refused server leaves the one from the settings in place.
        if (Asked("ta_server")?.TrimEnd('/') is { } server)
        {
            // A link could send a player's events to a stranger: only developers may name any server.
            bool allowed = IsSafe(server) && (development || new Uri(server).IsLoopback);
            if (allowed) ServerUrl = server;
            LastStatus += allowed ? " +url server" : " (url server refused)";
        }
        if (Asked("ta_path") is { } path)
        {
            ReceiverPath = Rooted(path);
            LastStatus += " +url path";
        }
        // Can only switch sending off: any value but 1 leaves Disabled as the settings had it. The
        // new status replaces the notes gathered so far.
        if (Asked("ta_off") == "1")
        {
            Disabled = true;
            LastStatus = "off (?ta_off=1)";
        }
        if (Asked("ta_env") is { } env)
        {
            urlEnv = env;
            LastStatus += " +url env";
        }
        Resolve();

        string? Asked(string name) => QVUrl.GetParam(pageUrl, name) is { Length: > 0 } value ? Uri.UnescapeDataString(value) : null;
    }

    void Resolve()
    {
        // The page wins, then the kind of build, then the settings: a developer's build stays
        // internal even if the file says prod.
        Env = urlEnv != "" ? NormalizeEnv(urlEnv) : development ? EnvInternal : NormalizeEnv(configEnv);
        Channel = configChannel != "" ? configChannel : DefaultChannel;
    }

    /// <summary>
    /// Unknown or empty names count as internal, so a typing error never lands among the prod
    /// events: " PROD " gives prod, "prd" gives internal.
    /// </summary>
    static string NormalizeEnv(string env) => env.Trim().ToLowerInvariant() is (EnvProd or EnvCi) and var known ? known : EnvInternal;

    /// <summary>Events about players travel encrypted, or do not leave this machine.</summary>
    static bool IsSafe(string server) => Uri.TryCreate(server, UriKind.Absolute, out Uri? address) && address.UserInfo == ""
        && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp && address.IsLoopback);

    static string Rooted(string path) => path.StartsWith('/') ? path : "/" + path;

    /// <summary>
    /// Shows six characters at most, so a shorter id than seven would be shown whole: "abcdefgh"
    /// gives "abcd…gh".
    /// </summary>
    static string Mask(string appId) => appId.Length < 7 ? "***" : $"{appId[..4]}…{appId[^2..]}";

    /// <summary>
    /// The empty defaults let Apply trim members that the file leaves out.
    /// </summary>
    internal sealed class ConfigJson
    {
        public string appid = "", serverUrl = "", path = "", env = "", channel = "";
        public bool disabled;
    }
}
