namespace VessarkQV.Core;

/// <summary>The campaign that ships with the game. Each level is a text in levels/, for people to edit.</summary>
public static partial class QVCampaign
{
    static readonly string[] builtInLevels =
    [
        "palatine", "capitoline", "ostia", "hannibal", "alesia", "rubicon",
        "vallum", "aurelian", "catalaunum", "aquileia", "campania", "vessa476",
    ];

    /// <summary>New records each time, so callers may change them.</summary>
    public static QVCampaignData CreateDefault()
    {
        QVCampaignData campaign = Unread();
        for (int i = 0; i < campaign.levels.Length; i++) campaign.levels[i] = ReadBuiltIn(i);
        return campaign;
    }

    /// <summary>All levels still null: <see cref="ReadBuiltIn"/> reads each one when it is needed.</summary>
    internal static QVCampaignData Unread() => new() { levels = new QVLevelDef[builtInLevels.Length] };

    internal static QVLevelDef ReadBuiltIn(int index)
    {
        string id = builtInLevels[index], file = $"{id}.txt";
        using StreamReader text = new(typeof(QVCampaign).Assembly.GetManifestResourceStream(file)!);
        QVLevelDef level = new LevelText(file, text).Read();
        level.id = id;
        return level;
    }
}
