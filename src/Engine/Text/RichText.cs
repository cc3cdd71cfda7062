using System.Buffers;
using System.Text;

namespace Engine;

/// <summary>How a stretch of a text looks where its tags say so.</summary>
/// <param name="Color">Null: that of the whole text.</param>
/// <param name="Alpha">Fades outline and shadow too, and whatever colour is in force.</param>
/// <param name="LineHeight">A share of what the face asks for.</param>
readonly record struct TextStyle(float Size, bool Bold, Color? Color = null, float Alpha = 1, float LineHeight = 1)
{
    /// <summary>The line height that it needs, for a face whose lines are 1 high at size 1.</summary>
    public float Height => Size * LineHeight;
}

/// <summary>One character, ready to be placed.</summary>
readonly record struct Letter(int Character, Glyph Glyph, TextStyle Style)
{
    public float Width => Glyph.Width * Style.Size;

    public bool LooksLike(in Letter other) => Glyph.Face == other.Glyph.Face && Style == other.Style;
}

/// <summary>Turns a text into letters and obeys its tags on the way.</summary>
sealed class RichText
{
    const char LongDash = '⸺';

    readonly TextShape shape;
    readonly List<Letter> letters;

    /// <summary>The styles before the tags that are still open, by the tags' names. No two names change the same thing.</summary>
    readonly Dictionary<string, Stack<TextStyle>> before = [];
    TextStyle style;

    /// <summary>The last letter is a line feed, so that every line ends with one.</summary>
    public static List<Letter> Read(string text, in TextShape shape)
    {
        RichText reader = new(text.Length, shape);
        for (int at = 0; at < text.Length;)
        {
            if (shape.Rich && text[at] == '<' && reader.TryTag(text, at, out int next))
            {
                at = next;
                continue;
            }

            // Half a surrogate pair is left out: a text that is revealed unit by unit has one for a moment.
            bool whole = Rune.DecodeFromUtf16(text.AsSpan(at), out Rune character, out int units) == OperationStatus.Done;
            if (whole) reader.Add(character.Value);
            at += units;
        }
        reader.Add('\n');
        return reader.letters;
    }

    RichText(int length, in TextShape shape)
    {
        this.shape = shape;
        letters = new List<Letter>(length + 1);
        style = new TextStyle(shape.Size, shape.Bold);
    }

    void Add(int character)
    {
        if (character == '\t') character = ' ';
        if (character == '\n') letters.Add(new Letter(character, default, style));
        else if (!Rune.IsControl((Rune)character)) Set(new Letter(character, shape.Font.Glyph(character, style.Bold), style));
    }

    /// <summary>
    /// As Chinese is set: a dash of two characters is one stroke, and a dot as wide as a character brings the room of a blank with it.
    /// </summary>
    void Set(Letter letter)
    {
        Letter last = letters.Count > 0 ? letters[^1] : default;
        if (letter.Character == '—' && last.Character == '—'
            && shape.Font.Glyph(LongDash, last.Style.Bold) is var dash && dash.Face == last.Glyph.Face)
        {
            letters[^1] = last with { Character = LongDash, Glyph = dash };
            return;
        }
        if (letter.Character == ' ' && IsWideDot(last)) letter = Narrowed(letter);
        if (last.Character == ' ' && IsWideDot(letter)) letters[^1] = Narrowed(last);
        letters.Add(letter);

        static bool IsWideDot(in Letter letter) => letter.Character == '·' && letter.Glyph.Width > 0.9f;
        static Letter Narrowed(in Letter blank) => blank with { Glyph = blank.Glyph with { Width = 0 } };
    }

    bool TryTag(string text, int start, out int next)
    {
        next = start + 1;
        int length = text.AsSpan(next).IndexOfAny('<', '>');
        if (length < 0 || text[next + length] == '<') return false;
        string tag = text.Substring(next, length);
        next += length + 1;
        if (tag is "/b" or "/size" or "/color" or "/alpha" or "/line-height")
        {
            Close(tag[1..]);
            return true;
        }
        if (Apply(tag, style) is not { } changed) return false;
        string name = tag.Split('=')[0];
        if (!before.TryGetValue(name, out Stack<TextStyle>? styles)) before[name] = styles = [];
        styles.Push(style);
        style = changed;
        return true;
    }

    void Close(string name)
    {
        if (!before.TryGetValue(name, out Stack<TextStyle>? styles) || !styles.TryPop(out TextStyle old)) return;
        style = name switch
        {
            "b" => style with { Bold = old.Bold },
            "size" => style with { Size = old.Size },
            "color" => style with { Color = old.Color },
            "alpha" => style with { Alpha = old.Alpha },
            _ => style with { LineHeight = old.LineHeight },
        };
    }

    /// <summary>Null: that is no tag of ours.</summary>
    static TextStyle? Apply(string tag, TextStyle style)
    {
        string[] parts = tag.Split('=', 2);
        string value = parts[^1];
        return parts[0] switch
        {
            "b" when parts.Length == 1 => style with { Bold = true },
            "size" when float.TryParse(value, out float size) && size > 0 => style with { Size = size },
            "color" when IsHex(value, 6) || IsHex(value, 8) => style with { Color = Color.Parse(value) },
            "alpha" when IsHex(value, 2) => style with { Alpha = Color.Parse("#000000" + value[1..]).A },
            "line-height" when value.EndsWith('%') && float.TryParse(value[..^1], out float percent) && percent > 0 =>
                style with { LineHeight = percent / 100 },
            _ => null,
        };
    }

    static bool IsHex(string value, int digits) =>
        value.Length == digits + 1 && value[0] == '#' && value.Skip(1).All(char.IsAsciiHexDigit);
}
