using System.Text.RegularExpressions;

namespace Basics;

/// <summary>
/// Texts like "Wave {0} of {1}", which translators write and the program fills in. English ones are written for many:
/// "{0} waves" becomes "1 wave".
/// </summary>
public static partial class Pattern
{
    /// <summary>Null when the text asks for a value that is not there, or is no pattern.</summary>
    public static string? Fill(string text, params ReadOnlySpan<object?> values)
    {
        if (Endless.IsMatch(text)) return null;
        try
        {
            return One.Replace(string.Format(text, values), static one => one.Value == "1 lives" ? "1 life" : one.Value[..^1]);
        }
        catch (FormatException)
        {
            return null;
        }
    }

    /// <summary>Formats with 100 or more digits or columns: "{0:F999999}" would make a huge text.</summary>
    [GeneratedRegex(@"\{\d+\s*(,\s*-?\d{3}|(,[^:}]*)?:[A-Za-z]\d{3})")]
    private static partial Regex Endless { get; }

    /// <summary>All that English texts count.</summary>
    [GeneratedRegex(@"\b1 (farms|kills|lives|pts|stages|waves)\b")]
    private static partial Regex One { get; }
}
