namespace Engine;

/// <summary>A line's letters: from Start to before End. The next line starts at Next: what lies between takes no room.</summary>
readonly record struct TextLine(int Start, int End, int Next)
{
    // Signs that Chinese typesetting never puts at the start of a line, and those never at its end.
    const string Closing = "，。、；：！？）】》〉」』〕”’…—⸺～·％℃,.;:!?)]}%'\"";
    const string Opening = "（【《〈「『〔“‘([{$￥'\"";

    /// <summary>The line that starts there. A word that is too wide for any line sticks out.</summary>
    public static TextLine From(List<Letter> letters, int start, float width)
    {
        // Rounding on the way from a measured width to a box must not break the line.
        float room = width * 1.0001f, reached = 0;
        int canBreak = start, couldBreak = start; // The last place for it, and the one before.
        for (int i = start; ; i++)
        {
            Letter letter = letters[i];
            if (letter.Character == '\n') return new TextLine(start, i, i + 1);
            if (i > start && MayBreak(letters, i))
            {
                couldBreak = canBreak;
                canBreak = i;
            }
            reached += letter.Width;
            if (reached <= room || canBreak == start || IsBlank(letter.Character)) continue;
            return BrokenAt(letters, start, couldBreak > start && IsLone(letters, canBreak) ? couldBreak : canBreak);
        }
    }

    /// <summary>One Chinese character, perhaps with a full stop, is all that would be left for the last line.</summary>
    static bool IsLone(List<Letter> letters, int at)
    {
        if (!IsChinese(letters[at].Character)) return false;
        while (Contains(Closing, letters[++at].Character)) { }
        return letters[at].Character == '\n';
    }

    static TextLine BrokenAt(List<Letter> letters, int start, int next)
    {
        int end = next;
        while (end > start && IsBlank(letters[end - 1].Character)) end--;
        return new TextLine(start, end, next);
    }

    static bool MayBreak(List<Letter> letters, int at)
    {
        int before = letters[at - 1].Character, after = letters[at].Character;
        if (IsBlank(after)) return false;
        bool blank = IsBlank(before);
        if (blank && at > 1) before = letters[at - 2].Character;
        if (IsChinese(after) && IsDigit(before) || before == '第' && IsDigit(after)) return false;
        if (blank) return true;
        return (IsChinese(before) || IsChinese(after)) && !Contains(Opening, before) && !Contains(Closing, after)
            && !IsInName(letters, at);
    }

    /// <summary>Between 「 and 」, where these are so near each other that a line can spare the room.</summary>
    static bool IsInName(List<Letter> letters, int at)
    {
        const int longest = 4;
        int start = at - 1, end = at;
        while (start >= 0 && at - start <= longest && letters[start].Character is not ('「' or '」' or '\n')) start--;
        if (start < 0 || letters[start].Character != '「') return false;
        while (end - start <= longest && letters[end].Character is not ('」' or '\n')) end++;
        return letters[end].Character == '」';
    }

    static bool IsDigit(int character) => character is >= '0' and <= '9';

    static bool IsBlank(int character) => character is ' ' or '\u3000';

    /// <summary>Written without blanks between the words.</summary>
    static bool IsChinese(int character) => character >= 0x2E80;

    static bool Contains(string signs, int character) => character <= char.MaxValue && signs.Contains((char)character);
}
