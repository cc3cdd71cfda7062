namespace Gallery;

/// <summary>Rows and columns, and what can be dragged.</summary>
static class Controls
{
    static readonly Color ground = Color.Parse("#2d2733"), plate = Color.Parse("#43394d"), gold = Color.Parse("#e8bb45");

    public static void Show(Node root)
    {
        Panel panel = root.Add<Panel>();
        Style page = panel.Root.Style;
        (page.Fill, page.Padding, page.TextColor, page.FontSize) = (ground, 40, Color.White, 32);

        foreach (Along along in Enum.GetValues<Along>()) panel.Root.Add(Row(along));
        panel.Root.Add(Shares());
        panel.Root.Add(Volume());
        panel.Root.Add(List());
        Captures.Begin(panel);
    }

    static Element Row(Along along)
    {
        Element row = Plate();
        (row.Style.Row, row.Style.Along) = (true, along);
        for (int i = 0; i < 3; i++) row.Add(Chip(along.ToString()));
        return row;
    }

    /// <summary>An icon that keeps its size, a text that takes the rest and breaks, a number that is as wide as it needs.</summary>
    static Element Shares()
    {
        Element row = Plate(), icon = new();
        (row.Style.Row, row.Style.Across) = (true, Across.Center);
        (icon.Style.Width, icon.Style.Height, icon.Style.Shrink, icon.Style.Fill, icon.Style.Radius) = (72, 72, 0, gold, 36);
        var text = new Label { Text = "A text takes the room that icon and number leave, and breaks where that ends: 图标和数字不会被挤走" };
        (text.Style.Grow, text.Style.Margin) = (1, new Insets(20, 0, 20, 0));
        row.Add(icon);
        row.Add(text);
        Label number = Chip("1250");
        number.Style.Shrink = 0;
        row.Add(number);
        return row;
    }

    static Element Volume()
    {
        Element row = Plate();
        (row.Style.Row, row.Style.Across) = (true, Across.Center);
        var percent = new Label();
        (percent.Style.Width, percent.Style.TextAlign) = (120, Align.Right);
        var slider = new Slider { High = 100, Tooltip = "Drag me, or press where I shall go" };
        (slider.Style.Grow, slider.Style.Height) = (1, 60);
        (slider.Track.Style.Height, slider.Track.Style.Radius, slider.Track.Style.Fill) = (8, 4, ground);
        (slider.Thumb.Style.Width, slider.Thumb.Style.Height, slider.Thumb.Style.Radius, slider.Thumb.Style.Fill) = (38, 38, 19, gold);
        slider.Changed += value => percent.Text = $"{value:0}%";
        slider.Value = 38;
        row.Add(slider);
        row.Add(percent);
        return row;
    }

    static Scroll List()
    {
        var list = new Scroll { Elastic = true, Bar = true };
        (list.Style.Basis, list.Style.Grow, list.Style.Fill, list.Style.Radius) = (0, 1, plate, 12);
        list.Content.Style.Padding = 20;
        for (int i = 1; i <= 30; i++)
        {
            var row = new Button { Text = "Row " + i, Tints = new Tints(Hover: 1.2f) };
            row.Clicked += () => row.Text += " was clicked";
            (row.Style.Padding, row.Style.Margin, row.Style.Fill, row.Style.Radius) = (16, new Insets(0, 0, 0, 10), ground, 8);
            list.Add(row);
        }
        return list;
    }

    static Element Plate()
    {
        var element = new Element();
        (element.Style.Fill, element.Style.Radius, element.Style.Padding) = (plate, 12, 16);
        (element.Style.Margin, element.Style.Shrink) = (new Insets(0, 0, 0, 16), 0);
        return element;
    }

    static Label Chip(string text)
    {
        var chip = new Label { Text = text };
        (chip.Style.Fill, chip.Style.Radius, chip.Style.Padding) = (ground, 8, new Insets(20, 6, 20, 6));
        return chip;
    }
}
