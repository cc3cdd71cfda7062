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
        Stream written = typeof(QVCampaign).Assembly.GetManifestResourceStream(file)
            ?? throw new BrokenDataException($"QVCampaign.BuiltIn.cs names a level \"{id}\", but levels/ has no {file}");
        using StreamReader text = new(written);
        QVLevelDef level = new LevelText(file, text).Read();
        level.id = id;
        return level;
    }

    /// <summary>Built-in levels are tried when they are played, all others when their file is read.</summary>
    public static void ValidateBuiltIn(QVLevelDef? level)
    {
        if (level is { file: not "" }) Validate(new() { levels = [level] });
    }

    /// <summary>What a level's author will want to change, even where it can be played; null: nothing.</summary>
    public static string? Oddity(QVLevelDef level, QVSim battle)
    {
        if (QVMapWays.Gap(battle) is { } gap) return gap;
        string names = level.enemyNameSet;
        bool hasNames = names == "" || battle.Cfg.enemies.Any(enemy => QVLoc.TOr($"enemy.name.{names}.{enemy.id}", "") != "");
        return hasNames ? null : $"no enemy has a name in the enemyNameSet \"{names}\"";
    }

    /// <summary>A rule that a level breaks, and where its author finds it. The line is known of waves alone: they have no names.</summary>
    /// <param name="level">Null: the numbers' own board.</param>
    public static BrokenDataException Located(QVLevelDef? level, ArgumentException broken)
    {
        string place = level?.file ?? "";
        if (place == "") return new(broken.Message, broken);
        if (broken.GetBaseException().Data[QVValidate.BrokenWave] is QVWaveDef { line: > 0 and int line }) place += $"({line})";
        return new($"{place}: {broken.Message}", broken);
    }
}
