using System.Globalization;
using System.Text;

namespace Tamsorel.Core;

/// <summary>The screen's texts by key, from a strings file. A text that the file lacks reads as its key, with one warning.</summary>
public sealed class TamsStrings
{
    readonly Phrasebook? book;

    /// <param name="file">The strings file; null: there is none.</param>
    public TamsStrings(string? file)
    {
        Dictionary<string, string> texts = ParseFlatJson(file);
        if (texts.Count > 0) book = new Phrasebook("[Tamsorel]", "", _ => texts);
        else Log.Warn("[Tamsorel] the strings file is missing or holds no texts: labels show their keys");
    }

    public string S(string key) => book?.Text(key) ?? key;

    /// <summary>The text with its "{0}" filled in. One that does not work as a pattern is shown as it stands.</summary>
    public string SF(string key, object value) => book?.Filled(key, value) ?? key;

    public string Price(double amount) => S("money_prefix") + NumFmt.Fmt(amount);

    public string Level(int level) => level > 0 ? SF("lv", level) : S("unbuilt_hint");

    /// <summary>
    /// One object of texts. Forgiving on purpose, since translators edit these files by hand: whatever is not between quotes is skipped,
    /// so a missing comma or brace costs nothing.
    /// </summary>
    public static Dictionary<string, string> ParseFlatJson(string? text)
    {
        Dictionary<string, string> table = new();
        if (text == null) return table;
        int at = 0;
        while (at < text.Length)
        {
            if (text[at] != '"')
            {
                at++;
                continue;
            }

            string key = Quoted(text, ref at);
            while (at < text.Length && text[at] is not ('"' or '}')) at++;
            if (at < text.Length && text[at] == '"') table[key] = Quoted(text, ref at);
        }

        return table;
    }

    /// <summary>From the opening quote to just behind the closing one, or to the end of the text.</summary>
    static string Quoted(string text, ref int at)
    {
        StringBuilder quoted = new();
        for (at++; at < text.Length && text[at] != '"'; at++)
        {
            bool escaped = text[at] == '\\' && at + 1 < text.Length;
            if (escaped) at++;
            quoted.Append(escaped ? Unescaped(text, ref at) : text[at]);
        }

        at++;
        return quoted.ToString();
    }

    /// <summary>The character behind a backslash; the four hexadecimal digits of a "u" are taken with it.</summary>
    static char Unescaped(string text, ref int at)
    {
        if (text[at] == 'u' && at + 4 < text.Length
            && ushort.TryParse(text.AsSpan(at + 1, 4), NumberStyles.AllowHexSpecifier, null, out ushort unit))
        {
            at += 4;
            return (char)unit;
        }

        return text[at] switch { 't' => '\t', 'n' => '\n', char other => other };
    }
}
