using System.Globalization;
using System.Text;

namespace Basics;

/// <summary>
/// One JSON object of texts: a strings file. Strict, since half a file would leave half a screen in the wrong words; a refusal names the
/// place by its index in the text.
/// </summary>
public static class FlatJson
{
    /// <summary>The later of two equal keys wins.</summary>
    public static Dictionary<string, string> Parse(string? text)
    {
        if (text == null) throw new FormatException("null json");
        int at = text.StartsWith('\uFEFF') ? 1 : 0;
        Dictionary<string, string> texts = [];
        Expect('{', text, ref at);
        if (Next(text, ref at) == '}') return texts;
        char? next;
        do
        {
            string key = Quoted(text, ref at);
            Expect(':', text, ref at);
            texts[key] = Quoted(text, ref at);
            next = Next(text, ref at);
            if (next is not (',' or '}'))
                throw new FormatException(next == null ? "unterminated object" : $"unexpected '{next}' at {at}");
            at++;
        }
        while (next == ',');

        return Next(text, ref at) == null ? texts : throw new FormatException("trailing content after object");
    }

    /// <summary>A pair a line, in the order of the keys.</summary>
    public static string Write(IReadOnlyDictionary<string, string> texts)
    {
        IEnumerable<string> lines = texts.OrderBy(pair => pair.Key, StringComparer.Ordinal)
            .Select(pair => $"    {Quote(pair.Key)}: {Quote(pair.Value)}");
        return "{\n" + string.Join(",\n", lines) + (texts.Count > 0 ? "\n}\n" : "}\n");
    }

    /// <summary>What follows the blanks; null: nothing.</summary>
    static char? Next(string text, ref int at)
    {
        while (at < text.Length && text[at] is ' ' or '\t' or '\n' or '\r') at++;
        return at < text.Length ? text[at] : null;
    }

    static void Expect(char sign, string text, ref int at)
    {
        if (Next(text, ref at) != sign) throw new FormatException($"expected '{sign}' at {at}");
        at++;
    }

    static string Quoted(string text, ref int at)
    {
        Expect('"', text, ref at);
        StringBuilder quoted = new();
        while (at < text.Length)
        {
            char unit = text[at++];
            if (unit == '"') return quoted.ToString();
            quoted.Append(unit == '\\' ? Escaped(text, ref at) : unit);
        }

        throw new FormatException("unterminated string");
    }

    static char Escaped(string text, ref int at)
    {
        if (at == text.Length) throw new FormatException("dangling escape");
        char sign = text[at++];
        return sign switch
        {
            '"' or '/' or '\\' => sign,
            'b' => '\b',
            'f' => '\f',
            'n' => '\n',
            'r' => '\r',
            't' => '\t',
            'u' => Unit(text, ref at),
            _ => throw new FormatException($"bad escape '\\{sign}'"),
        };
    }

    static char Unit(string text, ref int at)
    {
        if (at + 4 > text.Length) throw new FormatException("bad \\u escape");
        at += 4;
        return (char)ushort.Parse(text.AsSpan(at - 4, 4), NumberStyles.AllowHexSpecifier);
    }

    /// <summary>The text between quotes, as a file of ours has it.</summary>
    public static string Quote(string text)
    {
        StringBuilder quoted = new("\"");
        foreach (char unit in text)
            quoted.Append(unit switch
            {
                '"' => "\\\"",
                '\\' => "\\\\",
                '\t' => "\\t",
                '\n' => "\\n",
                '\r' => "\\r",
                < ' ' => $"\\u{(int)unit:x4}",
                _ => unit.ToString(),
            });
        return quoted.Append('"').ToString();
    }
}
