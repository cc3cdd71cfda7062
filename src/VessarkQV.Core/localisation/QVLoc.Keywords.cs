namespace VessarkQV.Core;

// Words that say what a tower does have the same colour everywhere.
static partial class QVLoc
{
    public const string PenHex = "#A62C21", SplashHex = "#B25A12", SlowHex = "#1F5C8C", BurnHex = "#6E3B8F",
        BuffHex = "#2F6B2F", GoldHex = "#8A6A12", SingleHex = "#1E6B5E";

    public static string Kw(string hex, string word) => $"<color={hex}>{word}</color>";

    /// <summary>What pierces armour.</summary>
    public static string KwPen(string word) => Kw(PenHex, word);

    /// <summary>What hits all enemies in an area.</summary>
    public static string KwSplash(string word) => Kw(SplashHex, word);
    public static string KwSlow(string word) => Kw(SlowHex, word);
    public static string KwBurn(string word) => Kw(BurnHex, word);

    /// <summary>What makes a tower better.</summary>
    public static string KwBuff(string word) => Kw(BuffHex, word);
    public static string KwGold(string word) => Kw(GoldHex, word);

    /// <summary>What hits one enemy, or those in one line.</summary>
    public static string KwSingle(string word) => Kw(SingleHex, word);

    static string Keyword(string kind, string word) => kind switch
    {
        "pen" => KwPen(word),
        "splash" => KwSplash(word),
        "slow" => KwSlow(word),
        "burn" => KwBurn(word),
        "buff" => KwBuff(word),
        "gold" => KwGold(word),
        "single" => KwSingle(word),
        _ => word,
    };
}
