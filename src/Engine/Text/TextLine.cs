namespace Engine;

/// <summary>A line's letters: from Start to before End. The next line starts at Next: what lies between takes no room.</summary>
readonly record struct TextLine(int Start, int End, int Next)
{
    // Signs that Chinese typesetting never puts at the start of a line, and those never at its end.
    const string Closing = "，。、；：！？）】》〉」』〕”’…—～·％℃,.;:!?)]}%'\"";
    const string Opening = "（【《〈「『〔“‘([{$￥'\"";

    /// <summary>The line that starts there. A word that is too wide for any line sticks out.</summary>
    public static TextLine From(List<Letter> letters, int start, float width)
    {
        // Rounding on the way from a measured width to a box must not break the line.
        float room = width * 1.0001f, reached = 0;
        int canBreak = start;
        for (int i = start; ; i++)
        {
            Letter letter = letters[i];
            if (letter.Character == '\n') return new TextLine(start, i, i + 1);
            if (i > start && MayBreak(letters[i - 1].Character, letter.Character)) canBreak = i;
            reached += letter.Width;
            if (reached > room && canBreak > start && !IsBlank(letter.Character)) return BrokenAt(letters, start, canBreak);
        }
    }

    static TextLine BrokenAt(List<Letter> letters, int start, int next)
    {
        int end = next;
        while (end > start && IsBlank(letters[end - 1].Character)) end--;
        return new TextLine(start, end, next);
    }

    static bool MayBreak(int before, int after)
    {
        if (IsBlank(after)) return false;
        if (IsBlank(before)) return true;
        return (IsChinese(before) || IsChinese(after)) && !Contains(Opening, before) && !Contains(Closing, after);
    }

    static bool IsBlank(int character) => character is ' ' or '\u3000';

    /// <summary>Written without blanks between the words.</summary>
    static bool IsChinese(int character) => character >= 0x2E80;

    static bool Contains(string signs, int character) => character <= char.MaxValue && signs.Contains((char)character);
}
