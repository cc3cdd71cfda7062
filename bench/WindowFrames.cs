/*
 * Times one game step while a panel shows 0, 1 or 10 changing texts. The three ways share one
 * game, so Frame sets the count anew before each step, and Tools.DrawGui reads it.
 */
namespace Bench;

/// <summary>A developer panel of 100 controls and a long text: it should not be what makes a game slow.</summary>
static class WindowFrames
{
    public static void Run()
    {
        using Headless game = new(graphics: true);
        Tools tools = game.Root.Add<Tools>();
        Turns.Compare("A panel of 100 controls",
            ("nothing changes", () => Frame(0)),
            ("a text changes", () => Frame(1)),
            ("10 texts change", () => Frame(10)));

        void Frame(int changing)
        {
            tools.Changing = changing;
            game.Step();
        }
    }

    sealed class Tools : Component
    {
        static readonly string export = string.Join("\n", Enumerable.Range(0, 2000).Select(i => $"  \"value{i}\": {i * 0.25},"));
        /// <summary>
        /// Built once, so that rows without a change format no text while drawing.
        /// </summary>
        static readonly string[] names = [.. Enumerable.Range(0, 100).Select(i => "控件 control " + i)];
        Vector2 scroll;
        public int Changing;

        protected override void DrawGui()
        {
            Gui.Scale = 1.7f;
            using Group area = Gui.Area(new Rect(8, 8, 340, 1100));
            using Group all = Gui.Scroll(ref scroll);
            Gui.Text(export, 140);
            for (int i = 0; i < 100; i += 4)
            {
                using Group row = Gui.Row();
                // Rows start at multiples of 4: with Changing = 10, i from 0 to 36 passes, which
                // is ten labels. The frame number makes their text differ each frame.
                Gui.Label(i < Changing * 4 ? $"frame {Clock.Frame}, {i}" : names[i], 100);
                for (int k = 1; k < 4; k++) Gui.Button(names[i + k]);
            }
        }
    }
}
