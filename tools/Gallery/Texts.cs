namespace Gallery;

/// <summary>Everything a text can do.</summary>
static class Texts
{
    static readonly (string Text, Action<Style> Look)[] samples =
    [
        ("Plain, 罗马防线, 羅馬防線", _ => { }),
        ("<b>Bold</b>, <size=60>large</size>, <color=#f2ab29>gold</color>, <alpha=#60>faint", _ => { }),
        ("A line that is too long for its box breaks at blanks; 中文在任意两个字之间换行", style => style.Wrap = true),
        ("<line-height=67%>Two lines\nclose together</line-height>", _ => { }),
        ("Outline and shadow", style =>
        {
            (style.Outline, style.OutlineColor) = (8, Color.Parse("#1a1417"));
            (style.Shadow, style.ShadowColor) = (new Vector2(0, 6), Color.Parse("#1a1417"));
        }),
    ];

    public static void Show(Node root)
    {
        Panel panel = root.Add<Panel>();
        panel.Root.Style.Fill = Color.Parse("#5c7391");
        for (int i = 0; i < samples.Length; i++)
        {
            var label = new Label { Text = samples[i].Text };
            (label.Style.Absolute, label.Style.Left, label.Style.Right, label.Style.Top) = (true, 60, 60, 60 + i * 200);
            (label.Style.FontSize, label.Style.TextColor) = (40, Color.White);
            samples[i].Look(label.Style);
            panel.Root.Add(label);
        }
        Captures.Begin(panel);
    }
}
