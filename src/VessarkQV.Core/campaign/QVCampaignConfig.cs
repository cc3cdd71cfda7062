namespace VessarkQV.Core;

/// <summary>The campaign in force. Ask for a level each time it is needed: another campaign replaces all of them at once.</summary>
public static class QVCampaignConfig
{
    const string BuiltIn = "default (baked-in)";

    static string[] names = QVCampaign.BuiltInLevels;
    static Func<string, QVLevelDef> readLevel = QVCampaign.ReadBuiltIn;

    /// <summary>Built-in levels are null until they are needed, so that the game does not read twelve boards when it starts.</summary>
    static QVCampaignData data = Unread();

    public static QVCampaignData Data
    {
        get
        {
            for (int i = 0; i < LevelCount; i++) Level(i);
            return data;
        }
    }

    /// <summary>Where it comes from, for people.</summary>
    public static string Source { get; private set; } = BuiltIn;

    public static int LevelCount => data.levels.Length;

    /// <summary>Null when there is no such level. Only the map editor may change the record.</summary>
    public static QVLevelDef? Level(int index) =>
        index >= 0 && index < LevelCount ? data.levels[index] ??= readLevel(names[index]) : null;

    /// <summary>Where the level is in the campaign; -1: it is not there.</summary>
    public static int IndexOf(string id)
    {
        for (int i = 0; i < LevelCount; i++)
            if ((data.levels[i]?.id ?? names[i]) == id) return i;
        return -1;
    }

    /// <summary>
    /// Takes a whole levels file, or nothing of it: false when there is no text, or when one level breaks a rule (then the log says which).
    /// The levels are tried with the numbers in force, so these come first.
    /// </summary>
    public static bool ApplyJson(string? json, string sourceName)
    {
        if (string.IsNullOrWhiteSpace(json)) return false;
        try
        {
            if (Json.Read<QVCampaignData>(json) is not { } campaign) return false;
            QVCampaign.Validate(campaign);
            Finite.Require(campaign, QVValidate.MaxNumber);
            foreach (QVLevelDef level in campaign.levels) QVCampaign.BuildConfig(QVConfig.Data, level);
            data = campaign;
            Source = $"{sourceName} ({json.Length} bytes)";
            return true;
        }
        catch (Exception error)
        {
            Log.Warn($"[QVCampaignConfig] {sourceName} rejected, keeping previous campaign: {error.Message}");
            return false;
        }
    }

    public static void ResetToDefault()
    {
        data = Unread();
        Source = BuiltIn;
    }

    /// <summary>Tests have levels of their own in place of the built-in ones.</summary>
    internal static void ResetTo(string[] levels, Func<string, QVLevelDef> reader)
    {
        names = levels;
        readLevel = reader;
        ResetToDefault();
    }

    public static string ToJson() => Json.Write(Data, pretty: true);

    static QVCampaignData Unread() => new() { levels = new QVLevelDef[names.Length] };
}
