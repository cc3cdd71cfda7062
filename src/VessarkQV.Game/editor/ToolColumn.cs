namespace VessarkQV.Game;

/// <summary>A column of tools at the left or the right edge. It can scroll; presses between the tools do not reach the map.</summary>
sealed class ToolColumn : Scroll
{
    /// <summary>With room for the scroll bar, which must not lie on the next column.</summary>
    const float Width = 282;

    public ToolColumn(string name, float? left = null, float? right = null)
    {
        Name = name;
        Bar = true;
        Style.Absolute = true;
        Style.Left = left;
        Style.Right = right;
        Style.Width = Width;
        Content.Style.Width = EditorChip.Width;
    }

    /// <param name="flat">Low chips, so that all tools have room on a low screen.</param>
    public void LayOut(bool flat, Length top, float bottom)
    {
        Style.Top = top;
        Style.Bottom = bottom;
        foreach (EditorChip tool in All<EditorChip>())
        {
            if (tool.Parent == this) tool.Stack(flat);
            else tool.Style.Height = (flat ? 0.45f : 0.66f) * EditorChip.Height;
        }
    }

    public static Label Header(string text)
    {
        Label label = new() { Name = $"Header_{text}", Text = text, TakesPointer = false };
        label.Style.FontSize = 39;
        label.Style.TextColor = new Color(0.85f, 0.80f, 0.65f);
        label.Style.TextAlign = Align.Middle;
        label.Style.Fill = EditorChip.Ground;
        label.Style.Radius = 12;
        label.Style.Height = 52;
        label.Style.Shrink = 0;
        label.Style.Margin = new Insets(Bottom: 8);
        QVTypography.Subheading(label);
        return label;
    }

    /// <summary>Two small chips side by side.</summary>
    public static Element Pair(EditorChip first, EditorChip second)
    {
        foreach (EditorChip chip in (EditorChip[])[first, second])
            chip.Style.Width = (EditorChip.Width - EditorChip.Gap) / 2;
        return new Element
        {
            TakesPointer = false,
            Style = { Row = true, Along = Along.Between, Shrink = 0, Margin = new(Bottom: EditorChip.Gap) },
            Children = [first, second],
        };
    }
}
