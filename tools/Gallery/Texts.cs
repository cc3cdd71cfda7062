/*
 * Shows five labels below each other, each with other features of text: mixed scripts, inline
 * tags, wrapping, line height, outline and shadow. The samples carry only what is special to them,
 * and the loop in Show adds the common place, size and colour before the capture begins.
 */
namespace Gallery;

/// <summary>Everything a text can do.</summary>
static class Texts
{
    static readonly Color ink = Color.Parse("#1a1417");

    public static void Show(Node root)
    {
        Panel panel = root.Add(new Panel());
        panel.Root.Style.Fill = Color.Parse("#5c7391");
        Label[] samples =
        [
            new() { Text = "Plain, 罗马防线, 羅馬防線" },
            new() { Text = "<b>Bold</b>, <size=60>large</size>, <color=#f2ab29>gold</color>, <alpha=#60>faint" },
            new()
            {
                Text = "A line that is too long for its box breaks at blanks; 中文在任意两个字之间换行",
                Style = { Wrap = true },
            },
            new() { Text = "<line-height=67%>Two lines\nclose together</line-height>" },
            new()
            {
                Text = "Outline and shadow",
                Style = { Outline = 8, OutlineColor = ink, Shadow = new(0, 6), ShadowColor = ink },
            },
        ];
        for (int i = 0; i < samples.Length; i++)
        {
            // Style is changed in place, so what a sample has set for itself, such as Wrap, stays.
            Style style = samples[i].Style;
            style.Absolute = true;
            style.Left = 60;
            style.Right = 60;
            // Fixed steps from 60 to 860, whatever a label's height: a sample taller than 200
            // would run into the next.
            style.Top = 60 + i * 200;
            style.FontSize = 40;
            style.TextColor = Color.White;
            panel.Root.Add(samples[i]);
        }
        Captures.Begin(panel);
    }
}
