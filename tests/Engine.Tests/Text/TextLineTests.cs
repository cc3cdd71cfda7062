/*
 * Reads marked-up text into letters with RichText.Read, then checks the style each letter carries
 * and the places where TextLine.From ends a line. Lines walks the letters from one line's Next to
 * the following line and joins the results with bars; Describe turns a style into words. Read
 * closes the list with one extra letter, so even an empty text yields a line. Widths are given in
 * multiples of the text size, which is 10 here.
 */
namespace Engine.Tests;

/// <summary>What a text says once its tags are obeyed, and where its lines end. A Chinese character is as wide as the size.</summary>
public class TextLineTests
{
    /// <summary>
    /// Widths count in Chinese characters. In the second case four would fit, but "防。" would then
    /// be left with a single character, so the line ends after three. In "防线，防线" two fit, but the
    /// comma may not begin a line and takes "线" along. A blank at a wrap is dropped, while one
    /// before a line feed stays.
    /// </summary>
    [TestCase("防线防线防线", 4, "防线防线|防线", TestName = "Between any two Chinese characters")]
    [TestCase("防线防线防。", 4, "防线防|线防。", TestName = "Not so that a last character stands alone")]
    [TestCase("守到第 9 波为止", 4.5f, "守到|第 9 波|为止", TestName = "Not between a number and what it counts")]
    [TestCase("解锁「兵役」，再来", 3.5f, "解锁|「兵役」，|再来", TestName = "Not in a name")]
    [TestCase("「防线防线防线」", 3.5f, "「防线|防线|防线」", TestName = "But in a quoted sentence")]
    [TestCase("防线，防线", 2, "防|线，|防线", TestName = "Not before closing punctuation")]
    [TestCase("防线“防”线", 3, "防线|“防”|线", TestName = "Not after opening punctuation")]
    [TestCase("防线 Wave 12", 5, "防线 Wave|12", TestName = "At blanks, which take no room there")]
    [TestCase("a  b", 0.6f, "a|b", TestName = "At several blanks at once")]
    [TestCase("防Wave线", 3, "防|Wave|线", TestName = "Between Chinese and Latin")]
    [TestCase("Incomprehensible, no", 2, "Incomprehensible,|no", TestName = "A long word sticks out")]
    [TestCase("防\n\n线 \n", 1, "防||线 |", TestName = "At line feeds, empty lines included")]
    [TestCase("防线防线\n防", float.PositiveInfinity, "防线防线|防", TestName = "Only at line feeds without a width")]
    [TestCase("", 5, "", TestName = "An empty text is one empty line")]
    public void Lines_end(string text, float width, string lines) => Assert.That(Lines(text, width), Is.EqualTo(lines));

    /// <summary>
    /// Hides the rest of the text from each possible position on, also within words. Hidden letters
    /// must keep their room and the tag must take none, or the lines would jump while the text
    /// appears.
    /// </summary>
    [Test]
    public void A_text_that_is_revealed_keeps_its_lines()
    {
        const string Line = "The last bridge fell at dawn. 最后一座桥在黎明时倒塌了。";
        string whole = Lines(Line, 8);
        for (int shown = 0; shown <= Line.Length; shown++)
            Assert.That(Lines(Line[..shown] + "<alpha=#00>" + Line[shown..], 8), Is.EqualTo(whole));
    }

    /// <summary>What a tag changes is written before the letters that it changes, in braces.</summary>
    [TestCase("a<b>b</b>c", "a{bold}b{}c")]
    [TestCase("<size=9>a<size=12.5>b</size>c</size>d", "{9}a{12.5}b{9}c{}d")]
    [TestCase("<color=#FF0000>a<b>b</color>c</b>d", "{#FF0000}a{bold #FF0000}b{bold}c{}d")]
    [TestCase("<color=#ff000080>a", "{#FF000080}a")]
    [TestCase("a<alpha=#00>b<color=#FF0000>c<alpha=#FF>d", "a{alpha 0}b{#FF0000 alpha 0}c{#FF0000}d")]
    [TestCase("<line-height=83.75%>A\nB</line-height>C", "{lines 0.8375}A\nB{}C")]
    [TestCase("a</b>b", "ab")]
    [TestCase("1 < 2 <i>x</i> <color=red> <size=-1> <alpha=#0> <b", "1 < 2 <i>x</i> <color=red> <size=-1> <alpha=#0> <b")]
    public void Tags_change_what_follows(string text, string expected)
    {
        // The style last written; empty is the plain style, so a return to it shows as {}. Styles
        // nest: in "<size=9>a<size=12.5>b</size>c" the inner end brings back 9. A closing tag
        // without a partner vanishes, while unknown or malformed tags stay as text.
        string result = "", now = "";
        foreach (Letter letter in Read(text).SkipLast(1))
        {
            string style = Describe(letter.Style);
            if (style != now) result += "{" + style + "}";
            result += char.ConvertFromUtf32(letter.Character);
            now = style;
        }
        Assert.That(result, Is.EqualTo(expected));
    }

    /// <summary>
    /// Guards against quadratic cost: copying the open tags at each of 32,000 levels would touch
    /// about 512 million entries, far beyond the limit. The counter includes what is already
    /// garbage, and the text itself is built before it is read.
    /// </summary>
    [TestCase("<", "")]
    [TestCase("<b>", "</b>")]
    [TestCase("<b><size=9>", "</b>")]
    public void Tags_without_end_take_little_memory(string opening, string closing)
    {
        string text = string.Concat(Enumerable.Repeat(opening, 32_000).Concat(Enumerable.Repeat(closing, 32_000)));
        long before = GC.GetAllocatedBytesForCurrentThread();
        Read(text);
        Assert.That(GC.GetAllocatedBytesForCurrentThread() - before, Is.LessThan(50_000_000));
    }

    /// <summary>
    /// Halves of surrogate pairs, the delete character and the carriage return are dropped, while
    /// the whole pair stays. The line feed opens a last, empty line.
    /// </summary>
    [Test]
    public void Only_whole_characters_are_written() =>
        Assert.That(Lines("a\uD83D\uDE00b\uD83Dc\uDE00\u007F\r\n", 100), Is.EqualTo("a\uD83D\uDE00bc|"));

    /// <summary>
    /// Names only what differs from the plain style, in a fixed order that the expected texts rely
    /// on. Opacity in the colour is written only below 1; Alpha is a value of its own.
    /// </summary>
    static string Describe(TextStyle style)
    {
        List<string> words = new();
        if (style.Bold) words.Add("bold");
        if (style.Size != 10) words.Add($"{style.Size}");
        if (style.Color is { } color) words.Add($"#{Hex(color.R)}{Hex(color.G)}{Hex(color.B)}{(color.A < 1 ? Hex(color.A) : "")}");
        if (style.Alpha != 1) words.Add($"alpha {style.Alpha}");
        if (style.LineHeight != 1) words.Add($"lines {style.LineHeight}");
        return string.Join(' ', words);
    }

    /// <summary>
    /// Takes a share from 0 to 1: 128 / 255 comes back as 80.
    /// </summary>
    static string Hex(float share) => $"{(int)MathF.Round(share * 255):X2}";

    static List<Letter> Read(string text) => RichText.Read(text, new TextShape(Font.Default, 10, Rich: true));

    static string Lines(string text, float width)
    {
        List<Letter> letters = Read(text);
        List<string> lines = new();
        for (int at = 0; at < letters.Count;)
        {
            TextLine line = TextLine.From(letters, at, width * 10);
            lines.Add(string.Concat(letters[line.Start..line.End].Select(letter => char.ConvertFromUtf32(letter.Character))));
            // Next can lie beyond End, which is how blanks and line feeds at a break are left out
            // of both lines.
            at = line.Next;
        }
        return string.Join('|', lines);
    }
}
