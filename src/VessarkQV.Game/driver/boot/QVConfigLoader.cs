using System.Collections;

namespace VessarkQV.Game;

/// <summary>Fetches the numbers file of the experiment that is played.</summary>
public static class QVConfigLoader
{
    public const string FileName = "numbers_qv.json";

    static readonly OverrideFile file = new(FileName, "using defaults", Apply);

    /// <summary>Set it before a load.</summary>
    public static string ActiveFileName { get => file.Name; set => file.Name = value; }
    public static string LastStatus => file.LastStatus;

    /// <summary>The last load replaced the numbers. <see cref="QVGame.TryHotSwapConfig"/> hands them to a running battle.</summary>
    public static bool LastApplied => file.LastApplied;

    public static string BuildUrl(bool cacheBust) => file.BuildUrl(cacheBust);
    public static IEnumerator LoadAsync(bool cacheBust) => file.LoadAsync(cacheBust);

    internal static bool Apply(string text, string name) => QVConfig.ApplyJson(WholeOf(text), name);

    /// <summary>The ballista's window exports one member of the file. Alone in it, that changes the numbers in force.</summary>
    static string WholeOf(string text)
    {
        string start = text.TrimStart();
        if (!start.TrimStart('{').TrimStart().StartsWith("\"ballistaFeel\"")) return text;
        try
        {
            string file = start[0] == '{' ? text : $"{{{text}}}";
            if (Json.Read<QVConfigData>(file) is not { towers: null or [], ballistaFeel: var feel }) return text;
            QVConfigData whole = QVConfig.Data.ShallowCopy();
            whole.ballistaFeel = feel;
            return Json.Write(whole);
        }
        catch (Exception)
        {
            // Whoever applies the text says what is wrong with it.
            return text;
        }
    }

    /// <summary>
    /// Drops the numbers in force when they keep every rule and still do not suit the levels, as those without "flow" suit no drawn road.
    /// </summary>
    internal static void TryLevels()
    {
        try
        {
            foreach (QVLevelDef level in QVCampaignConfig.Data.levels) QVCampaign.BuildConfig(QVConfig.Data, level);
        }
        catch (ArgumentException error)
        {
            QVConfig.ResetToDefault();
            file.Refuse();
            Log.Warn($"[QVConfig] {ActiveFileName} rejected, using defaults: {error.Message}");
        }
    }
}
