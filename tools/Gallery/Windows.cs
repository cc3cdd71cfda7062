/*
 * Shows the developer controls in two ways: Column registers its rows once in its constructor and
 * is a full-height list, while Tuning draws a movable window anew in each DrawGui. Controls keep
 * no state of their own here: each call takes the present value and returns the new one, or
 * changes it by ref, and the fields hold it until the next drawing. Show adds both above a plain
 * ground and starts the capture with Tuning.
 */
namespace Gallery;

/// <summary>Every control of the developer windows: a panel that fills its column, and a window to drag about.</summary>
static class Windows
{
    public static void Show(Node root)
    {
        Panel ground = root.Add(new Panel());
        ground.Root.Style.Fill = Color.Parse("#7fb24a");
        root.Add(new Column());
        Captures.Begin(root.Add(new Tuning()));
    }

    sealed class Column : DeveloperColumn
    {
        static readonly string[] modes = ["all", "module", "text"];
        /// <summary>
        /// Two thousand lines, far more than the 140 high scroll area can show at once.
        /// </summary>
        static readonly string export = string.Join("\n", Enumerable.Range(0, 2000).Select(i => $"  \"value{i}\": {i * 0.25},"));

        Vector2 exportScroll;
        string filter = "塔 tower", said = Saying("nothing yet");
        int mode;

        public Column() : base("<b>PANEL 面板</b> <size=9>small</size>", width: 280)
        {
            // Passed as a function, so that the line shows the present text. The string itself
            // would stay at "nothing yet".
            Line(() => said);
            Buttons("+100", "+500", "+2000");
            Row(ChooseMode);
            Buttons("a button", "among many", "in a row", "that is narrow");
            Gap(6);
            Row(ShowTexts);
            for (int i = 1; i <= 40; i++) Buttons("below " + i);
        }

        /// <summary>
        /// Registers one row. The function keeps the names and runs at each drawing, when a press
        /// replaces the text of the first line.
        /// </summary>
        void Buttons(params string[] names) => Row(() =>
        {
            using (Gui.Row())
                foreach (string name in names)
                    if (Gui.Button(name)) said = Saying(name);
        });

        static string Saying(string pressed) => $"Last pressed: {pressed}. Long lines wrap, and 中文也会换行。";

        void ChooseMode()
        {
            // A press changes mode in the middle of the row, so buttons already drawn show the new
            // choice only at the next drawing.
            using (Gui.Row())
                for (int i = 0; i < modes.Length; i++)
                    if (Gui.Button(modes[i], active: mode == i)) mode = i;
        }

        void ShowTexts()
        {
            using (Gui.Row())
            {
                Gui.Label("filter", 48);
                filter = Gui.Field(filter);
            }
            using (Gui.Scroll(ref exportScroll, 140)) Gui.Text(export);
            Gui.Label("this bar = 50 units:");
            Gui.Box(50, 10);
        }
    }

    sealed class Tuning : Component
    {
        readonly float[] values = [340, 0.25f, 8, 0.18f, 0.09f, 1.2f];
        /// <summary>
        /// Made once in the constructor, so that drawing does not create a new delegate each time.
        /// </summary>
        readonly Action body;
        Rect window = new(300, 60, 330, 340);
        Vector2 scroll;
        bool aims = true, folded;

        public Tuning() => body = DrawBody;

        protected override void DrawGui()
        {
            // Grows with the screen but never falls below 1: a width of 1920 gives 3.
            Gui.Scale = Math.Max(1, Screen.Width / 640f);
            // The returned rectangle is stored because it carries the place to which the window
            // was dragged. Only the height is set anew, 24 when folded, which leaves just the
            // title bar.
            window = Gui.Window(1, window with { Height = folded ? 24 : 340 }, "Window 窗口", body);
        }

        void DrawBody()
        {
            if (Gui.Button(new Rect(window.Width - 26, 2, 22, 18), folded ? "+" : "-")) folded = !folded;
            if (!folded) DrawControls();
            // The grip ends 30 before the right edge, while the fold button begins at 26, so a
            // press on the button does not drag the window.
            Gui.Grip(new Rect(0, 0, window.Width - 30, 20));
        }

        void DrawControls()
        {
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
            // Of the height of 340 the list gets 208; the other 132 are for the rows above and
            // below it, so a new row needs a larger number here. The first value may go up to 720,
            // the others to 10.
            using (Gui.Scroll(ref scroll, window.Height - 132))
                for (int i = 0; i < values.Length; i++) values[i] = DrawValue("value " + i, values[i], i == 0 ? 720 : 10);
            using (Gui.Row())
            {
                Gui.Button("save");
                Gui.Button("export");
                Gui.Button("reset");
            }
            Gui.Label("active: built-in");
            Gui.Label("saved");
        }

        /// <summary>
        /// Returns the changed value, which the caller must store.
        /// </summary>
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
            // The buttons step by 1 without looking at the limits, so the result is clamped: 0.25
            // minus 1 becomes 0, not -0.75.
            return Math.Clamp(value, 0, most);
        }
    }
}
