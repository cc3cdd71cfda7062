/*
 * Fills one panel: a row of three chips for each value of Along, a row whose parts share the
 * width, a volume slider, and a list of 30 buttons to scroll. Plate is the common base of the
 * rows. Show builds everything once and hands the panel to Captures; after that the handlers of
 * slider and buttons change the texts.
 */
namespace Gallery;

/// <summary>Rows and columns, and what can be dragged.</summary>
static class Controls
{
    static readonly Color ground = Color.Parse("#2d2733"), plate = Color.Parse("#43394d"), gold = Color.Parse("#e8bb45");

    public static void Show(Node root)
    {
        Panel panel = root.Add(new Panel());
        Style page = panel.Root.Style;
        page.Fill = ground;
        page.Padding = 40;
        page.TextColor = Color.White;
        page.FontSize = 32;
        foreach (Along along in Enum.GetValues<Along>()) panel.Root.Add(NewRow(along));
        panel.Root.Add(new Shares(), new Volume(), NewList());
        Captures.Begin(panel);
    }

    static Plate NewRow(Along along)
    {
        string name = along.ToString();
        return new Plate { Style = { Along = along }, Children = [new Chip(name), new Chip(name), new Chip(name)] };
    }

    static Scroll NewList()
    {
        // Basis 0 with Grow 1 gives the list the height that the plates leave, however much its 30
        // rows need; the rest is reached by scrolling.
        Scroll list = new() { Elastic = true, Bar = true, Style = { Basis = 0, Grow = 1, Fill = plate, Radius = 12 } };
        list.Content.Style.Padding = 20;
        for (int i = 1; i <= 30; i++)
        {
            Button row = new()
            {
                Text = "Row " + i,
                Tints = new Tints(Hover: 1.2f),
                Style = { Padding = 16, Margin = new(Bottom: 10), Fill = ground, Radius = 8 },
            };
            // The row is declared inside the loop, so each handler changes its own; every click
            // appends the words once more.
            row.Clicked += () => row.Text += " was clicked";
            list.Add(row);
        }
        return list;
    }

    /// <summary>Holds what lies side by side.</summary>
    class Plate : Element
    {
        /// <summary>
        /// Shrink 0 keeps a plate's height when the page is full, so the list gives way instead.
        /// </summary>
        public Plate()
        {
            Style.Fill = plate;
            Style.Radius = 12;
            Style.Padding = 16;
            Style.Row = true;
            Style.Margin = new(Bottom: 16);
            Style.Shrink = 0;
        }
    }

    sealed class Chip : Label
    {
        public Chip(string text)
        {
            Text = text;
            Style.Fill = ground;
            Style.Radius = 8;
            Style.Padding = new(20, 6, 20, 6);
        }
    }

    /// <summary>An icon that keeps its size, a text that takes the rest and breaks, a number that is as wide as it needs.</summary>
    sealed class Shares : Plate
    {
        public Shares()
        {
            Style.Across = Across.Center;
            // Shrink 0 on icon and number leaves the text as the part that narrows and breaks. The
            // icon's radius is half its side, 36 of 72, which makes it a circle.
            Children =
            [
                new Element { Style = { Width = 72, Height = 72, Shrink = 0, Fill = gold, Radius = 36 } },
                new Label
                {
                    Text = "A text takes the room that icon and number leave, and breaks where that ends: 图标和数字不会被挤走",
                    Style = { Grow = 1, Margin = new(Left: 20, Right: 20) },
                },
                new Chip("1250") { Style = { Shrink = 0 } },
            ];
        }
    }

    sealed class Volume : Plate
    {
        /// <summary>
        /// A fixed width, so the slider keeps its length while the text goes from 0% to 100%.
        /// </summary>
        readonly Label percent = new() { Style = { Width = 120, TextAlign = Align.Right } };

        public Volume()
        {
            Style.Across = Across.Center;
            Slider slider = new()
            {
                High = 100,
                Tooltip = "Drag me, or press where I shall go",
                Style = { Grow = 1, Height = 60 },
                Track = { Style = { Height = 8, Radius = 4, Fill = ground } },
                Thumb = { Style = { Width = 38, Height = 38, Radius = 19, Fill = gold } },
            };
            // Subscribed before Value is set, so that a change raised by setting 38 already writes
            // the label.
            slider.Changed += value => percent.Text = $"{value:0}%";
            slider.Value = 38;
            Children = [slider, percent];
        }
    }
}
