/*
 * Compares a frame in which the shapes drift with one in which they stand still, first with the
 * page kept, then without. Run builds the shapes before the page, and its local Frame places them
 * from a running frame count, then steps the game once. Cards and positions come from PanelFrames.
 */
namespace Bench;

/// <summary>200 painted shapes drift behind a page of 300 elements that rests. What rests should cost nothing.</summary>
static class BackdropFrames
{
    const int Shapes = 200, Cards = 60;
    const float Side = 106;

    public static void Run()
    {
        using Headless game = new(graphics: true);
        Element root = game.Root.Add<Panel>().Root;
        Element[] shapes = [.. Enumerable.Range(0, Shapes).Select(_ => MakeShape(root))];
        Element page = PanelFrames.Add(root, new Element { Kept = true }, 0, 0, 1080, 1920);
        for (int i = 0; i < Cards; i++) PanelFrames.MakeCard(page, i);

        int frame = 0;
        void Frame(int moves)
        {
            frame += moves;
            // With moves at 0 the count stands still, and the loop writes the values of the frame
            // before again, so both cases bear its cost.
            for (int i = 0; i < Shapes; i++) Place(shapes[i].Style, i, frame / 60f);
            game.Step();
        }
        foreach (bool kept in (bool[])[true, false])
        {
            page.Kept = kept;
            Turns.Compare($"{Shapes} shapes behind {Cards} cards, {(kept ? "kept" : "not kept")}",
                ("shapes move", () => Frame(1)), ("nothing moves", () => Frame(0)));
        }
    }

    static void Place(Style style, int i, float time)
    {
        // Twelve columns 100 apart, rows 115 apart: shape 13 starts at x = 100 - 110 = -10. x
        // wraps from 1090 to -110, where an upright shape 106 wide lies outside the page's 1080.
        style.Move = new Vector2((i % 12 * 100 + time * 40) % 1200 - 110, i / 12 * 115 - 60 + 9 * MathF.Sin(time + i));
        style.Turn = 20 * MathF.Sin(time * 0.7f + i);
        style.Scale = new Vector2(1 + 0.1f * MathF.Sin(time * 1.3f + i));
    }

    static Element MakeShape(Element root)
    {
        Element shape = PanelFrames.Add(root, new Element { Paint = DrawMeander }, 0, 0, Side, Side);
        shape.Style.Fill = Color.Parse("#183766");
        shape.Style.Radius = 17;
        return shape;
    }

    static void DrawMeander(Painter pen)
    {
        ReadOnlySpan<Vector2> corners =
            [new(23, 81), new(23, 26), new(81, 26), new(81, 81), new(46, 81), new(46, 48), new(62, 48), new(62, 63)];
        pen.MoveTo(corners[0]);
        foreach (Vector2 corner in corners[1..]) pen.LineTo(corner);
        pen.Color = Color.Parse("#255398");
        pen.Width = 8.8f;
        pen.Stroke();
    }
}
