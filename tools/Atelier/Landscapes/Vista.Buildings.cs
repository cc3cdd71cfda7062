/*
 * Draws walls, towers, houses, temples, palisades and tents onto the cutout, each from a few
 * simple shapes. Bigger things are put together from smaller ones: a tower is two walls and
 * perhaps a roof, a temple uses columns and an arch. Pieces are added from back to front, and many
 * overlap by a few units so that the later one hides the seam; reordering calls uncovers those
 * seams. Most measures are shares of width or height, so a thing keeps its proportions at other
 * sizes.
 */
using static Atelier.Shape;

namespace Atelier;

// What people built.
sealed partial class Vista
{
    /// <param name="merlon">Width of a tooth of its battlements; 0: it ends straight.</param>
    /// <param name="shade">Share of its width that lies in shade.</param>
    public void Wall(float x, float y, float width, float height, Tone tone, float merlon = 0, float shade = 0.16f, uint seed = 1)
    {
        float left = x - width / 2, top = y - height;
        List<SKPoint> outline = new() { new(left, y) };
        // Counts the gaps, not the raised teeth, which are one more, so that both corners are
        // raised. Width 100 and merlon 20 give (5 - 1) / 2 = 2 gaps, thus five steps of 20, three
        // of them raised by 14.4. The pitch then stretches to fill the width exactly. Without
        // battlements a single step spans the wall.
        int teeth = merlon == 0 ? 0 : Math.Max(1, (int)MathF.Round((width / merlon - 1) / 2));
        float pitch = width / (2 * teeth + 1);
        for (int i = 0; i <= 2 * teeth; i++)
        {
            float edge = top - (i % 2 == 0 ? merlon * 0.72f : 0);
            outline.Add(new SKPoint(left + i * pitch, edge));
            outline.Add(new SKPoint(left + (i + 1) * pitch, edge));
        }
        outline.Add(new SKPoint(left + width, y));
        // The shade is laid down before the stones, and both use the dark tone: stones vanish in
        // the shaded strip. They start from the top without teeth, so battlements stay plain.
        Add(new Shape([.. outline]), tone, right: width * shade, light: 3, inside: canvas =>
            PaintStones(canvas, left, top, width, height, tone, seed));
    }

    static void PaintStones(SKCanvas canvas, float left, float top, float width, float height, Tone tone, uint seed)
    {
        // Walls lower than 60 get smaller stones, closer together: at height 30 all measures but
        // the left margin halve. The counter rises for every place in the grid, painted or not, so
        // each place draws its own share.
        float size = MathF.Min(1, height / 60);
        int stone = (int)seed;
        for (float y = top + 12 * size; y < top + height - 6 * size; y += 13 * size)
            for (float x = left + 6; x < left + width; x += 24 * size)
                if (Noise.Share(++stone, seed) < 0.34f)
                    canvas.Fill(RoundBox(x + Noise.Share(stone, 3) * 12 * size, y, 13 * size, 3.4f * size, 1.6f * size), tone.Dark);
    }

    /// <summary>A dark gate or window, round above.</summary>
    public void Arch(float x, float y, float width, float height)
    {
        // The half circle takes up the upper half-width of the height: 20 wide and 30 high, the
        // sides are straight for 20. The height should therefore be at least half the width.
        float half = width / 2, left = x - half, right = x + half, spring = y - height + half;
        cutout.AddSpot(Drawn($"M{left} {y} L{left} {spring} A{half} {half} 0 0 1 {right} {spring} L{right} {y} Z"), Palette.Ink);
    }

    /// <param name="roof">Null: battlements.</param>
    public void Tower(float x, float y, float width, float height, Tone tone, Tone? roof = null, uint seed = 2, bool window = true)
    {
        float top = y - height;
        Wall(x, y, width, height, tone, shade: 0.26f, seed: seed);
        if (window)
            cutout.AddSpot(RoundBox(x - width * 0.09f, top + height * 0.3f, width * 0.18f, width * 0.34f, width * 0.09f), Palette.Ink);
        // The crown overlaps the shaft by 4 to hide its upper edge, and rises above the given
        // height. Its width and merlon both follow the tower's width, so it has three raised teeth
        // at any size. They are there under a roof too, which is drawn over them.
        Wall(x, top + 4, width * 1.26f, width * 0.3f, tone, width * 0.22f, 0.22f, seed + 5);
        if (roof is { } tiles) PointedRoof(x, top - width * 0.3f, width * 1.4f, width * 0.86f, tiles);
    }

    public void PointedRoof(float x, float y, float width, float height, Tone tone)
    {
        float left = x - width / 2, right = x + width / 2;
        Add(Drawn($"M{left} {y} L{x} {y - height} L{right} {y} Q{x} {y + width * 0.12f} {left} {y} Z"), tone, right: width * 0.2f);
    }

    /// <summary>A low house under a tiled roof.</summary>
    public void House(float x, float y, float width, float height, Tone wall, Tone tiles, bool door = true)
    {
        Wall(x, y, width, height, wall, shade: 0.22f);
        if (door) Arch(x - width * 0.05f, y, width * 0.2f, height * 0.62f);
        // The eave hangs 3 below the top of the wall and so covers its edge.
        float eave = y - height + 3, ridge = y - height * 1.62f;
        Shape roof = Poly(x - width * 0.6f, eave, x - width * 0.4f, ridge, x + width * 0.4f, ridge, x + width * 0.6f, eave);
        cutout.Add(roof, tiles, 3, 4, inside: canvas =>
        {
            int rows = Math.Max(3, (int)(width / 13));
            for (int i = 1; i < rows; i++)
            {
                // Runs between -0.5 and 0.5 without reaching either, as the roof's own sides are
                // there already. Multiplied by 0.8 at the ridge and 1.2 at the eave, the lines fan
                // out like those sides. A width of 74 gives 5 rows and 4 lines, at -0.3, -0.1, 0.1
                // and 0.3.
                float across = i / (float)rows - 0.5f;
                canvas.Pen(Line(x + across * width * 0.8f, ridge, x + across * width * 1.2f, eave), tiles.Dark, 2.6f);
            }
        });
    }

    /// <summary>
    /// The slabs reach past the given height: the upper one by 0.3 of the width, the lower one by
    /// 0.1 below the foot. Whatever rests on a column has to cover that.
    /// </summary>
    public void Column(float x, float y, float width, float height, Tone tone)
    {
        Add(Box(x - width / 2, y - height, width, height), tone, right: width * 0.3f);
        cutout.Add(RoundBox(x - width * 0.72f, y - height - width * 0.3f, width * 1.44f, width * 0.42f, 2), tone, 0, 2);
        cutout.Add(RoundBox(x - width * 0.72f, y - width * 0.3f, width * 1.44f, width * 0.4f, 2), tone, 0, 2);
    }

    public void Temple(float x, float y, float width, float height)
    {
        const int columns = 4;
        Tone marble = Livery.Marble;
        for (int step = 0; step < 2; step++)
            cutout.Add(RoundBox(x - width * (0.58f - step * 0.04f), y - 9 - step * 8, width * (1.16f - step * 0.08f), 10, 2), marble, 2, 3);
        // The foot is the top of the second step, 17 up. At height 120 the shaft is 62.4, the
        // beam's top lies 92.6 above y and the gable ends at 125, so the height given is not quite
        // the full one.
        float foot = y - 17, shaft = height * 0.52f, beam = foot - shaft - height * 0.11f;
        // The dark back wall goes first, so that the gaps between the columns look deep.
        cutout.AddSpot(Box(x - width * 0.46f, foot - shaft, width * 0.92f, shaft), Palette.Rgb(0x5A4A52));
        Arch(x, foot, width * 0.17f, shaft * 0.84f);
        for (int i = 0; i < columns; i++) Column(x + width * (-0.42f + 0.84f * i / (columns - 1)), foot, width * 0.082f, shaft, marble);
        cutout.Add(RoundBox(x - width * 0.53f, beam, width * 1.06f, height * 0.11f, 2), marble, 2, 3);
        // The smaller marble gable that follows leaves a rim of this one visible as the roof.
        cutout.Add(Poly(x - width * 0.57f, beam, x, beam - height * 0.27f, x + width * 0.57f, beam), Livery.Terracotta.Base);
        cutout.Add(Poly(x - width * 0.4f, beam - 2, x, beam - height * 0.19f, x + width * 0.4f, beam - 2), marble, 0, 3, 3.4f);
        Ornament.Stud(cutout, x, beam - height * 0.075f, height * 0.038f, Livery.Gold, 2.6f);
    }

    /// <summary>Pointed stakes side by side.</summary>
    public void Palisade(float from, float to, float y, float height, float pitch = 13)
    {
        // Fits whole stakes into the span: 100 at pitch 13 gives 8 stakes of 12.5. A span of half
        // a pitch or less rounds to none and draws nothing.
        int count = (int)MathF.Round((to - from) / pitch);
        pitch = (to - from) / count;
        for (int i = 0; i < count; i++)
        {
            float x = from + i * pitch, top = y - height + (Noise.Share(i, 4) - 0.5f) * height * 0.14f;
            Add(Poly(x, y, x, top + pitch * 0.6f, x + pitch / 2, top, x + pitch, top + pitch * 0.6f, x + pitch, y), Livery.Wood,
                right: pitch * 0.34f, line: 3.8f);
        }
    }

    public void Tent(float x, float y, float width, float height, Tone cloth)
    {
        // The side reaches under the front, which is drawn over it and shares its left slope's two
        // ends; only the part to the right remains visible, in a darker mix.
        Shape side = Poly(x - width / 2, y, x - width * 0.08f, y - height, x + width * 0.3f, y - height, x + width / 2, y);
        Shape front = Drawn($"""
            M{x - width / 2} {y} Q{x - width * 0.2f} {y - height * 0.45f} {x - width * 0.08f} {y - height}
            Q{x + width * 0.04f} {y - height * 0.45f} {x + width * 0.2f} {y} Z
            """);
        cutout.Add(side, Palette.Mix(cloth.Base, cloth.Dark, 0.45f));
        cutout.Add(front, cloth, 3);
        cutout.AddSpot(Poly(x - width * 0.15f, y, x - width * 0.08f, y - height * 0.66f, x + 0.01f * width, y), Palette.Ink);
    }
}
