namespace VessarkQV.Core;

// The built-in texts, read from the files that translators edit. That takes 2 ms at the start; compiled tables took 1 to 5.
static partial class QVLoc
{
    // Every call gives a table of its own.
    public static Dictionary<string, string> BakedZhCN() => Read(ZhCN);
    public static Dictionary<string, string> BakedZhTW() => Read(ZhTW);
    public static Dictionary<string, string> BakedEn() => Read(En);

    static Dictionary<string, string> BuiltIn(string language) => language switch
    {
        En => BakedEn(),
        ZhTW => BakedZhTW(),
        _ => BakedZhCN(),
    };

    static Dictionary<string, string> Read(string language) => BuiltInTexts.Read(typeof(QVLoc).Assembly, $"{language}.ini", Marked);

    /// <summary>Translators name a colour by what it stands for.</summary>
    static string Marked(string text)
    {
        // "Pays <gold>20 gold</gold> a day" comes apart into "Pays ", "gold", "20 gold", "/gold" and " a day".
        string[] parts = text.Split('<', '>');
        string marked = parts[0];
        for (int i = 1; i + 3 < parts.Length; i += 4) marked += Keyword(parts[i], parts[i + 1]) + parts[i + 3];
        return marked;
    }
}
