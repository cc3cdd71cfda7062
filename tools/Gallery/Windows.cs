namespace Gallery;

/// <summary>Every control of the developer windows: a panel that fills its column, and a window to drag about.</summary>
sealed class Windows : Component
{
    static readonly string[] modes = ["all", "module", "text"];
    static readonly string export = string.Join("\n", Enumerable.Range(0, 2000).Select(i => $"  \"value{i}\": {i * 0.25},"));

    readonly float[] values = [340, 0.25f, 8, 0.18f, 0.09f, 1.2f];
    readonly Action body;
    Rect window = new(300, 60, 330, 340);
    Vector2 panelScroll, exportScroll, windowScroll;
    string filter = "塔 tower", pressed = "nothing yet";
    bool aims = true;
    int mode;

    public Windows() => body = DrawWindow;

    public static void Show(Node root)
    {
        Panel panel = root.Add<Panel>();
        panel.Root.Style.Fill = Color.Parse("#7fb24a");
        Captures.Begin(root.Add<Windows>());
    }

    protected override void DrawGui()
    {
        Gui.Scale = Math.Max(1, Screen.Width / 640f);
        DrawPanel();
        window = Gui.Window(1, window, "Window 窗口", body);
    }

    void DrawPanel()
    {
        using var area = Gui.Area(new Rect(8, 8, 280, Screen.Height / Gui.Scale - 16));
        using var scroll = Gui.Scroll(ref panelScroll);
        using (Gui.Row())
        {
            Gui.Label("<b>PANEL 面板</b> <size=9>small</size>");
            Gui.Spring();
            if (Gui.Button("<", 34)) pressed = "<";
        }
        Gui.Label($"Last pressed: {pressed}. Long lines wrap, and 中文也会换行。");
        using (Gui.Row())
            foreach (string gold in (string[])["+100", "+500", "+2000"])
                if (Gui.Button(gold)) pressed = gold;
        using (Gui.Row())
            for (int i = 0; i < modes.Length; i++)
                if (Gui.Button(modes[i], active: mode == i)) mode = i;
        using (Gui.Row())
            foreach (string name in (string[])["a button", "among many", "in a row", "that is narrow"]) Gui.Button(name);
        Gui.Gap(6);
        using (Gui.Row())
        {
            Gui.Label("filter", 48);
            filter = Gui.Field(filter);
        }
        using (Gui.Scroll(ref exportScroll, 140)) Gui.Text(export);
        Gui.Label("this bar = 50 units:");
        Gui.Box(50, 10);
        for (int i = 1; i <= 40; i++) Gui.Button("below " + i);
    }

    void DrawWindow()
    {
        if (Gui.Button(new Rect(window.Width - 26, 2, 22, 18), "-")) pressed = "-";
        Gui.Gap(2);
        using (Gui.Row())
        {
            Gui.Label("preset:", 48);
            Gui.Button("smooth");
            Gui.Button("heavy");
        }
        using (Gui.Row())
        {
            aims = Gui.Toggle(aims, " aim tracking");
            Gui.Spring();
            Gui.Label("off-axis 0.5deg");
        }
        using (Gui.Scroll(ref windowScroll, window.Height - 132))
            for (int i = 0; i < values.Length; i++) values[i] = DrawValue("value " + i, values[i], i == 0 ? 720 : 10);
        using (Gui.Row())
        {
            Gui.Button("save");
            Gui.Button("export");
            Gui.Button("reset");
        }
        Gui.Label("active: built-in");
        Gui.Label("saved");
        Gui.Grip(new Rect(0, 0, window.Width - 30, 20));
    }

    static float DrawValue(string name, float value, float most)
    {
        using (Gui.Row())
        {
            Gui.Label(name, 150);
            Gui.Spring();
            Gui.Label(value.ToString("0.00"), 52);
        }
        using (Gui.Row())
        {
            if (Gui.Button("-", 30)) value--;
            value = Gui.Slider(value, 0, most);
            if (Gui.Button("+", 30)) value++;
        }
        return Math.Clamp(value, 0, most);
    }
}
