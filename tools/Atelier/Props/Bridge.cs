using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// Planks over one or two cells of water, with a little of both banks. The game lays the painted part over the gap by its edges, so it
/// fills exactly the rectangle that is given here, in a square picture.
/// </summary>
sealed class Bridge(SKRectI painted, int cells)
{
    const int Side = 512;

    /// <summary>How much of both banks it covers, in hundredths of a cell.</summary>
    const float Banks = 59.375f;

    /// <summary>From the painted edge to the shapes: there lies the contour.</summary>
    const float Margin = 3.2f;

    public static IEnumerable<Picture> All =>
    [
        Of("bridge_1x1", 1, SKRectI.Create(16, 139, 472, 232), (bridge, cutout) => bridge.AddAcross(cutout)),
        Of("bridge_1x1_v", 1, SKRectI.Create(164, 20, 183, 471), (bridge, cutout) => bridge.AddUpright(cutout)),
        Of("bridge_1x2", 2, SKRectI.Create(20, 188, 472, 136), (bridge, cutout) => bridge.AddAcross(cutout)),
        Of("bridge_1x2_v", 2, SKRectI.Create(177, 20, 158, 472), (bridge, cutout) => bridge.AddUpright(cutout)),
    ];

    static Picture Of(string name, int cells, SKRectI painted, Action<Bridge, Cutout> add) =>
        new("VessarkQVArt/Props/" + name, Side, Side, canvas =>
        {
            Bridge bridge = new(painted, cells);
            canvas.Translate(painted.Left, painted.Top);
            canvas.Scale(bridge.Scale);
            Cutout cutout = new(2.6f, 1.3f);
            add(bridge, cutout);
            cutout.Paint(canvas);
        });

    /// <summary>In hundredths of a cell from here on.</summary>
    float Length => cells * 100 + Banks;
    float Scale => MathF.Max(painted.Width, painted.Height) / Length;
    float Width => MathF.Min(painted.Width, painted.Height) / Scale;

    /// <summary>From left to right: the far rail stands behind the deck, and its near edge shows the beam below.</summary>
    void AddAcross(Cutout cutout)
    {
        const float top = 15.3f;
        float bottom = Width - Margin - 12;
        cutout.Add(Box(Margin + 1, bottom - 2, Length - 2 * Margin - 2, 13), Palette.DarkWood.Dark);
        AddPlanks(Margin + 3, (at, pitch, plank) =>
        {
            Shape board = Box(at, top + 0.8f * Noise.Of(plank, 3), pitch, bottom - top - 4);
            AddPlank(cutout, board, plank, Box(at + pitch * 0.8f, 0, pitch, Width));
        });
        foreach (float rail in new[] { top + 1, bottom + 2 })
        {
            cutout.Add(Rod(Margin + 8, rail - 6, Length - Margin - 8, rail - 6, 5), Palette.Wood, 1.2f, 1.8f);
            AddPosts(4.5f, (at, tone) => cutout.Add(RoundBox(at - 4.5f, rail - 13, 9, 20, 2), tone, 1.4f, 2.4f));
        }
    }

    /// <summary>Away from the viewer.</summary>
    void AddUpright(Cutout cutout)
    {
        const float left = 9;
        float right = Width - 9;
        AddPlanks(Margin + 4, (at, pitch, plank) =>
        {
            Shape board = Box(left + 0.8f * Noise.Of(plank, 3), at, right - left + 1.2f * Noise.Of(plank, 7), pitch);
            AddPlank(cutout, board, plank, Box(0, at + pitch * 0.8f, Width, pitch));
        });
        foreach (float rail in new[] { left - 1, right + 1 })
        {
            cutout.Add(Rod(rail, Margin + 8, rail, Length - Margin - 8, 5), Palette.Wood, 1.2f, 1.8f);
            AddPosts(6.5f, (at, tone) => cutout.Add(RoundBox(rail - 4.4f, at - 6.5f, 8.8f, 13, 2), tone, 1.4f, 2.4f));
        }
    }

    /// <param name="add">Gets where a plank begins, how wide it is, and its number.</param>
    void AddPlanks(float start, Action<float, float, int> add)
    {
        int count = (int)MathF.Round(Length / 13);
        float pitch = (Length - 2 * start) / count;
        for (int i = 0; i < count; i++) add(start + i * pitch, pitch, i);
    }

    /// <summary>Two for each cell; those on the banks are of stone.</summary>
    /// <param name="half">Of a post's size along the bridge: the outer ones end with it.</param>
    void AddPosts(float half, Action<float, Tone> add)
    {
        int last = cells * 2 + 1;
        for (int i = 0; i <= last; i++)
            add(Margin + half + i * (Length - 2 * (Margin + half)) / last, i == 0 || i == last ? Palette.Stone : Palette.DarkWood);
    }

    /// <summary>Some are lighter than others.</summary>
    static void AddPlank(Cutout cutout, Shape board, int number, Shape shade)
    {
        SKColor color = Noise.Of(number, 5) > 0.2f ? Palette.Wood.Light : Palette.Wood.Base;
        cutout.Add(board, color, line: 1.1f, inside: canvas => canvas.Fill(shade, Palette.Wood.Base));
    }
}
