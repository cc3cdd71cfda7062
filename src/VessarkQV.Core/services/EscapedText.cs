using System.Text;

namespace VessarkQV.Core;

/// <summary>Texts between the quotes of lines that are written by hand, because their readers count on every character.</summary>
static class EscapedText
{
    /// <param name="withLetters">A line end is \n and a tab \t, and not \u000a and \u0009.</param>
    public static StringBuilder AppendEscaped(this StringBuilder line, string? text, bool withLetters)
    {
        foreach (char c in text ?? "")
        {
            int letter = withLetters ? "\b\t\n\f\r".IndexOf(c) : -1;
            if (c is '"' or '\\') line.Append('\\').Append(c);
            else if (letter >= 0) line.Append('\\').Append("btnfr"[letter]);
            else if (c < ' ') line.Append("\\u").Append(((int)c).ToString("x4"));
            else line.Append(c);
        }
        return line;
    }
}
