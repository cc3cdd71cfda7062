using System.Buffers;
using System.Globalization;

namespace VessarkQV.Game;

/// <summary>Finds single values in well-formed JSON by their key, at any depth. It does not know escapes.</summary>
static class QVMiniJson
{
    static readonly SearchValues<char> digits = SearchValues.Create("0123456789.-+eE");

    /// <summary>Index of the key's opening quote; -1: there is no such key.</summary>
    public static int IndexOfKey(string json, string key, int from = 0)
    {
        string quoted = $"\"{key}\"";
        int at = json.IndexOf(quoted, from, StringComparison.Ordinal);
        while (at >= 0 && !json.AsSpan(at + quoted.Length).TrimStart().StartsWith(":"))
            at = json.IndexOf(quoted, at + 1, StringComparison.Ordinal);
        return at;
    }

    /// <summary>The number must begin on the line of its key.</summary>
    public static float Number(string json, string key, float fallback)
    {
        int at = IndexOfKey(json, key);
        if (at < 0) return fallback;
        ReadOnlySpan<char> rest = json.AsSpan(json.IndexOf(':', at + key.Length + 2) + 1).TrimStart(" \t");
        int end = rest.IndexOfAnyExcept(digits);
        if (end >= 0) rest = rest[..end];
        return float.TryParse(rest, NumberStyles.Float, CultureInfo.InvariantCulture, out float number) ? number : fallback;
    }

    /// <summary>The members of the object under a key, all of them objects too.</summary>
    public static IEnumerable<(string Name, string Text)> Objects(string json, string key)
    {
        int at = IndexOfKey(json, key);
        if (at >= 0) at = json.IndexOf('{', at);
        while (at >= 0)
        {
            int name = json.AsSpan(at + 1).IndexOfAny('"', '}') + at + 1;
            if (name == at || json[name] == '}') yield break;
            int nameEnd = json.IndexOf('"', name + 1), open = nameEnd < 0 ? -1 : json.IndexOf('{', nameEnd);
            int close = open < 0 ? -1 : MatchBrace(json, open);
            if (close < 0) yield break;
            yield return (json[(name + 1)..nameEnd], json[open..(close + 1)]);
            at = close;
        }
    }

    /// <summary>The brace that closes the one at <paramref name="open"/>; -1: none does.</summary>
    public static int MatchBrace(string json, int open)
    {
        int depth = 0;
        bool quoted = false;
        for (int i = open; i < json.Length; i++)
        {
            char c = json[i];
            if (c == '"') quoted = !quoted;
            else if (quoted && c == '\\') i++;
            else if (!quoted && c == '{') depth++;
            else if (!quoted && c == '}' && --depth == 0) return i;
        }
        return -1;
    }
}
