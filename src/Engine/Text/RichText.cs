using System.Buffers;
using System.Text;

namespace Engine;

/// <summary>How a stretch of a text looks where its tags say so.</summary>
/// <param name="Color">Null: that of the whole text.</param>
/// <param name="Alpha">Fades outline and shadow too, and whatever colour is in force.</param>
/// <param name="LineHeight">A share of what the face asks for.</param>
internal readonly record struct TextStyle(float Size, bool Bold, Color? Color = null, float Alpha = 1, float LineHeight = 1);

/// <summary>One character, ready to be placed.</summary>
internal readonly record struct Letter(int Character, Glyph Glyph, TextStyle Style)
{
    public float Width => Glyph.Width * Style.Size;
}

/// <summary>Turns a text into letters and obeys its tags on the way.</summary>
internal sealed class RichText
{
    readonly TextShape shape;
    readonly List<Letter> letters;
    readonly List<(string Name, string Value)> openTags = [];
    TextStyle style;

    /// <summary>The last letter is a line feed, so that every line ends with one.</summary>
    public static List<Letter> Read(string text, in TextShape shape)
    {
        var reader = new RichText(text.Length, shape);
        for (int at = 0; at < text.Length;)
        {
            if (shape.Rich && text[at] == '<' && reader.TryTag(text, at, out int next))
            {
                at = next;
                continue;
            }

            // Half a surrogate pair is left out: a text that is revealed unit by unit has one for a moment.
            if (Rune.DecodeFromUtf16(text.AsSpan(at), out var character, out int units) == OperationStatus.Done) reader.Add(character.Value);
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
        else if (character >= ' ') letters.Add(new Letter(character, shape.Font.Glyph(character, style.Bold), style));
    }

    bool TryTag(string text, int start, out int next)
    {
        next = text.IndexOf('>', start) + 1;
        if (next == 0) return false;
        string tag = text[(start + 1)..(next - 1)];
        if (tag is "/b" or "/size" or "/color" or "/alpha" or "/line-height")
        {
            int opened = openTags.FindLastIndex(open => open.Name == tag[1..]);
            if (opened >= 0) openTags.RemoveAt(opened);
            style = new TextStyle(shape.Size, shape.Bold);
            foreach (var (openName, openValue) in openTags) style = Apply(openName, openValue, style)!.Value;
            return true;
        }

        int equals = tag.IndexOf('=');
        var (name, value) = equals < 0 ? (tag, "") : (tag[..equals], tag[(equals + 1)..]);
        if (Apply(name, value, style) is not { } changed) return false;
        openTags.Add((name, value));
        style = changed;
        return true;
    }

    /// <summary>Null: that is no tag of ours.</summary>
    static TextStyle? Apply(string name, string value, TextStyle style) => name switch
    {
        "b" when value == "" => style with { Bold = true },
        "size" when float.TryParse(value, out float size) && size > 0 => style with { Size = size },
        "color" when IsHex(value, 6) || IsHex(value, 8) => style with { Color = Color.Parse(value) },
        "alpha" when IsHex(value, 2) => style with { Alpha = Color.Parse("#000000" + value[1..]).A },
        "line-height" when value.EndsWith('%') && float.TryParse(value[..^1], out float percent) && percent > 0 =>
            style with { LineHeight = percent / 100 },
        _ => null,
    };

    static bool IsHex(string value, int digits) =>
        value.Length == digits + 1 && value[0] == '#' && value.Skip(1).All(char.IsAsciiHexDigit);
}
