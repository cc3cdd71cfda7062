using System.Text;

namespace Engine;

/// <summary>A long text, cut into lines once and kept.</summary>
sealed class Page
{
    public readonly List<string> Lines = [];
    (Font? Font, float Size, float Width) shape;

    public string Text { get; private set; } = "";

    /// <summary>How far a text that scrolls by itself has moved.</summary>
    public Vector2 Offset;

    /// <summary>A guess until the text was drawn once.</summary>
    public float Width = 300;

    public void Set(string text, Font font, float size)
    {
        if (text == Text && shape == (font, size, Width)) return;
        Text = text;
        shape = (font, size, Width);
        Lines.Clear();
        foreach (string line in text.Split('\n')) Cut(line);
    }

    /// <summary>Breaks a line between any two letters: numbers and data have few blanks.</summary>
    void Cut(string line)
    {
        int start = 0, at = 0;
        float reached = 0;
        foreach (Rune letter in line.EnumerateRunes())
        {
            float width = shape.Font!.Glyph(letter.Value, bold: false).Width * shape.Size;
            reached += width;
            if (reached > shape.Width && at > start)
            {
                Lines.Add(line[start..at]);
                start = at;
                reached = width;
            }
            at += letter.Utf16SequenceLength;
        }
        Lines.Add(line[start..]);
    }
}
