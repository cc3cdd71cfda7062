/*
 * Lays nine labelled samples in a grid over a backdrop of swaying squares. Show adds the squares
 * first and the page last, so that the page lies on top. The samples either draw with a Painter,
 * through Go and Direction, or set styles; four of them share the one texture from MakeTile. The
 * squares keep moving by a repeated callback of their own, while the page is kept.
 */
namespace Gallery;

/// <summary>What an element can show without a picture file, and how pictures fill a box.</summary>
static class Paintings
{
    /// <summary>
    /// The points of star and spiral reach at most 134 from the middle, within the half side of
    /// 140.
    /// </summary>
    const float Side = 280;
    static readonly Color
        ink = Color.Parse("#1a1417"), gold = Color.Parse("#d5ba71"), sea = Color.Parse("#255398"), night = Color.Parse("#183766");

    public static void Show(Node root)
    {
        Panel panel = root.Add(new Panel());
        panel.Root.Style.Fill = sea;
        for (int i = 0; i < 198; i++) panel.Root.Add(new Drifter(i));

        Texture tile = MakeTile();
        (string Name, Element Box)[] samples =
        [
            ("Even-odd", new() { Paint = pen => FillStar(pen, evenOdd: true) }),
            ("Not even-odd", new() { Paint = pen => FillStar(pen, evenOdd: false) }),
            ("4,500 points", new() { Paint = DrawSpiral }),
            ("Stretched frame", new() { Style = { Sprite = tile, Slice = 16, SliceScale = 2 } }),
            ("Tiled frame", new() { Style = { Sprite = tile, Slice = 16, SliceScale = 2, SliceTiled = true } }),
            ("Repeated", new() { Style = { Sprite = tile, Window = new(0, 0, 3.5f, 3.5f) } }),
            ("Mirrored quarter", new() { Style = { Sprite = tile, Window = new(0.5f, 0, -0.5f, 0.5f) } }),
            ("Turned in a clip", new()
            {
                Style = { Clip = true, Border = 6, BorderColor = ink },
                Children = [new Element { Pin = Pin.FromTop(66, 66, Side, Side), Style = { Fill = gold, Turn = 30 } }],
            }),
            ("One border, round", new() { Style = { Fill = night, Border = new(Bottom: 12), BorderColor = gold, Radius = 60 } }),
        ];
        // The page rests, so only the backdrop is painted anew in every frame.
        Element page = new() { Pin = Pin.Whole(), Kept = true };
        for (int i = 0; i < samples.Length; i++)
        {
            (string name, Element box) = samples[i];
            // Three columns 330 apart and rows 500 apart: sample 4 is in column 1 of row 1, so it
            // lies at 400, 700.
            float x = 70 + i % 3 * 330, y = 200 + i / 3 * 500;
            box.Pin = Pin.FromTop(x, y, Side, Side);
            page.Add(box, new Label
            {
                Text = name,
                Pin = Pin.FromTop(x, y + Side + 20, Side, 40),
                Style = { FontSize = 32, TextColor = Color.White, TextAlign = Align.Upper },
            });
        }
        panel.Root.Add(page);
        Captures.Begin(panel);
    }

    static void FillStar(Painter pen, bool evenOdd)
    {
        // Each corner is two fifths of a turn after the last: 0, 144, 288, 72 and 216 degrees. The
        // lines therefore cross and go twice round the middle, which even-odd filling leaves open
        // and the other rule fills.
        for (int i = 0; i < 5; i++) Go(pen, i, pen.Size / 2 + 130 * Direction(i * 0.4f));
        pen.Close();
        pen.Color = gold;
        pen.Fill(evenOdd);
        pen.Color = ink;
        pen.Width = 6;
        pen.Stroke();
    }

    static void DrawSpiral(Painter pen)
    {
        const int points = 4500;
        // The radius grows from 0 to almost 130 over some 27 turns (4500 * 0.0061). The second
        // term adds a small circle of radius 4 about every 8 points, which curls the line.
        for (int i = 0; i < points; i++) Go(pen, i, pen.Size / 2 + 130f * i / points * Direction(i * 0.0061f) + 4 * Direction(i * 0.13f));
        pen.Color = ink;
        pen.Width = 3;
        pen.Stroke();
    }

    static void Go(Painter pen, int i, Vector2 to)
    {
        if (i == 0) pen.MoveTo(to);
        else pen.LineTo(to);
    }

    /// <summary>
    /// Turns run clockwise from the top, with y growing downwards: 0 gives (0, -1), a quarter gives
    /// (1, 0).
    /// </summary>
    static Vector2 Direction(float turns) => new(MathF.Sin(turns * MathF.Tau), -MathF.Cos(turns * MathF.Tau));

    /// <summary>48 pixels wide: a dark rim, and an arrow that shows which way is up.</summary>
    static Texture MakeTile()
    {
        const int side = 48;
        Texture texture = new(side, side);
        texture.Write([.. Enumerable.Range(0, side * side).Select(i =>
        {
            int x = i % side, y = i / side;
            int rim = Math.Min(Math.Min(x, side - 1 - x), Math.Min(y, side - 1 - y));
            // The arrow narrows as y grows: 20 pixels wide at row 14, 2 at row 32. Rows count from
            // the bottom, so it points up; 23.5 is the middle of the columns 0 to 47.
            bool arrow = y is >= 14 and < 34 && Math.Abs(x - 23.5f) < (34 - y) / 2f;
            return rim < 4 ? ink : arrow ? night : gold;
        })]);
        return texture;
    }

    /// <summary>One of the squares behind the page.</summary>
    sealed class Drifter : Element
    {
        public Drifter(int number)
        {
            // 198 squares make 18 rows of 11. Number 12 is in column 1 of row 1, at 60, 55; the
            // first row and column start at -60, partly outside the panel.
            Pin = Pin.FromTop(number % 11 * 120 - 60, number / 11 * 115 - 60, 106, 106);
            Style.Fill = night;
            Style.Radius = 17;
            Paint = DrawMeander;
            // Swings 15 degrees to either side. The number shifts the phase by one radian from
            // square to square, so neighbours do not move in step.
            Later(() => Style.Turn = 15 * MathF.Sin((float)Clock.Now + number), every: 0.001f);
        }

        static void DrawMeander(Painter pen)
        {
            // The path is not closed: it runs round the square and ends inside, as a hook.
            ReadOnlySpan<Vector2> corners =
                [new(23, 81), new(23, 26), new(81, 26), new(81, 81), new(46, 81), new(46, 48), new(62, 48), new(62, 63)];
            for (int i = 0; i < corners.Length; i++) Go(pen, i, corners[i]);
            pen.Color = sea;
            pen.Width = 8.8f;
            pen.Stroke();
        }
    }
}
