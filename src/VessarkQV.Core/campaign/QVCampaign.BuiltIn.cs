namespace VessarkQV.Core;

/// <summary>The campaign that ships with the game. Each level is a text in levels/, for people to edit.</summary>
public static partial class QVCampaign
{
    /// <summary>By name, in the order in which they are played.</summary>
    internal static readonly string[] BuiltInLevels =
    [
        "palatine", "capitoline", "ostia", "hannibal", "alesia", "rubicon",
        "vallum", "aurelian", "catalaunum", "aquileia", "campania", "vessa476",
    ];

    /// <summary>New records each time, so callers may change them.</summary>
    public static QVCampaignData CreateDefault() => new() { levels = Array.ConvertAll(BuiltInLevels, ReadBuiltIn) };

    internal static QVLevelDef ReadBuiltIn(string id)
    {
        string file = $"{id}.txt";
        using StreamReader text = new(typeof(QVCampaign).Assembly.GetManifestResourceStream(file)!);
        QVLevelDef level = new LevelText(file, text).Read();
        level.id = id;
        return level;
    }
}
