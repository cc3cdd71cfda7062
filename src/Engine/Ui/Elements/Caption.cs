namespace Engine;

/// <summary>A text that never wraps and may be larger than its box. Presses go through it.</summary>
public class Caption : Label
{
    /// <param name="outline">Black round the glyphs, half of it under them: for texts that lie on a picture.</param>
    public Caption(string name, float size, Color color, Align align = Align.Middle, float outline = 0)
    {
        Name = name;
        TakesPointer = false;
        Style.FontSize = size;
        Style.TextColor = color;
        Style.TextAlign = align;
        Style.Wrap = false;
        if (outline > 0)
        {
            Style.Outline = outline;
            Style.OutlineColor = Color.Black;
        }
    }
}
