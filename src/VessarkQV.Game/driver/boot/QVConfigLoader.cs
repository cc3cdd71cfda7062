using System.Collections;

namespace VessarkQV.Game;

/// <summary>Fetches the numbers file of the experiment that is played.</summary>
public static class QVConfigLoader
{
    public const string FileName = "numbers_qv.json";

    static readonly OverrideFile file = new(FileName, "using defaults", Apply);

    /// <summary>The levels that the file's numbers do not suit, by id, and why.</summary>
    static readonly Dictionary<string, string> misfits = [];

    /// <summary>Set it before a load.</summary>
    public static string ActiveFileName
    {
        get => file.Name;
        set
        {
            file.Name = value;
            misfits.Clear();
        }
    }

    public static string LastStatus => file.LastStatus;

    /// <summary>The last load replaced the numbers. <see cref="QVGame.TryHotSwapConfig"/> hands them to a running battle.</summary>
    public static bool LastApplied => file.LastApplied;

    public static string BuildUrl(bool cacheBust) => file.BuildUrl(cacheBust);
    public static IEnumerator LoadAsync(bool cacheBust) => file.LoadAsync(cacheBust);

    /// <summary>The numbers by which a level is played: those in force, or the built-in ones where these do not suit it.</summary>
    /// <param name="level">Null: the numbers' own board.</param>
    public static QVConfigData NumbersFor(QVLevelDef? level) =>
        level != null && misfits.ContainsKey(level.id) ? QVDefaults.Create() : QVConfig.Data;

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
    /// Numbers may keep every rule and still not suit a level, as those without ships suit no harbour. They are dropped when they suit
    /// none, as those without "flow" suit no drawn road.
    /// </summary>
    internal static void TryLevels()
    {
        misfits.Clear();
        foreach (QVLevelDef level in QVCampaignConfig.Data.levels) TryLevel(level);
        if (misfits.Count < QVCampaignConfig.LevelCount)
        {
            foreach (string why in misfits.Values)
                Log.Warn($"[QVConfig] {ActiveFileName} does not suit one level, using defaults there: {why}");
            return;
        }
        Log.Warn($"[QVConfig] {ActiveFileName} rejected, using defaults: {misfits.Values.First()}");
        misfits.Clear();
        QVConfig.ResetToDefault();
        file.Refuse();
    }

    static void TryLevel(QVLevelDef level)
    {
        try
        {
            QVCampaign.BuildConfig(QVConfig.Data, level);
        }
        catch (ArgumentException error)
        {
            misfits[level.id] = error.Message;
        }
    }
}
