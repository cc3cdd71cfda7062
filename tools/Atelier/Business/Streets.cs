/*
 * Fills a bent grid with houses. Paint takes the corners of each block from Corner, so that
 * neighbours share them, and shrinks the block to leave the streets free. Divide halves it again
 * and again, and PaintHouse gives each last piece its look, chosen by Noise from a seed handed
 * down from the block.
 */
namespace Atelier;

/// <summary>The city's houses, block by block, between streets that bend a little.</summary>
static class Streets
{
    /// <summary>
    /// Before the turn the grid goes from about -180 to 1236 across, well past the plan's 1080. It
    /// ends near 1268 downwards, where Plan later paints land and sea.
    /// </summary>
    const int Columns = 12, Rows = 14;

    public static void Paint(SKCanvas canvas)
    {
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
            {
                Plot ground = new(Corner(column, row), Corner(column + 1, row), Corner(column + 1, row + 1), Corner(column, row + 1));
                // Leaves 14% of the width and 16% of the height open, about 16 units each way in a
                // usual cell of 118 by 102.
                PaintBlock(canvas, ground.Part(0.07f, 0.08f, 0.93f, 0.92f), (uint)(row * Columns + column));
            }
    }

    /// <summary>Where the streets cross.</summary>
    static SKPoint Corner(int column, int row)
    {
        float x = column * 118 - 180 + 12 * Noise.Of(column, 3) + 16 * MathF.Sin(row * 0.55f);
        float y = row * 102 - 160 + 12 * Noise.Of(row, 5) + 14 * MathF.Sin(column * 0.7f + 1);
        return SKMatrix.CreateRotationDegrees(-11, 540, 560).MapPoint(x, y);
    }

    static void PaintBlock(SKCanvas canvas, Plot block, uint seed)
    {
        Divide(canvas, block, seed);
        canvas.Stroke(block.Outline, Pigment.Street, 3, seed);
    }

    /// <summary>Cut in two across the longer side, and each half again, until the parts are houses.</summary>
    static void Divide(SKCanvas canvas, Plot plot, uint seed)
    {
        // A usual block of about 101 by 86 takes three rounds of cuts: 8700, 4350, 2170, then
        // about 1090, which is under the limit.
        if (plot.Width * plot.Height < 1900)
        {
            PaintHouse(canvas, plot, seed);
            return;
        }

        float cut = 0.5f + 0.14f * Noise.Of(1, seed);
        bool wide = plot.Width > plot.Height;
        // The two sums give the halves different seeds, so that they are not cut and roofed alike:
        // 5 leads to 1011 and 1012.
        Divide(canvas, wide ? plot.Part(0, 0, cut, 1) : plot.Part(0, 0, 1, cut), seed * 2 + 1001);
        Divide(canvas, wide ? plot.Part(cut, 0, 1, 1) : plot.Part(0, cut, 1, 1), seed * 2 + 1002);
        // Drawn after both halves, or their roofs would cover it.
        canvas.Stroke(wide ? plot.Way(cut, 0, cut, 1) : plot.Way(0, cut, 1, cut), Pigment.Street, 2.2f, seed);
    }

    static void PaintHouse(SKCanvas canvas, Plot house, uint seed)
    {
        float kind = Noise.Of(2, seed);
        if (kind > 0.7f)
        {
            PaintGarden(canvas, house);
            return;
        }
        // Even a share of 1 gives 3, the last of the four roofs; if their number changes, 3.99
        // must follow.
        canvas.Fill(house.Outline, Pigment.Roofs[(int)(Noise.Share(3, seed) * 3.99f)]);
        // Above 0.35 come shops, down to -0.5 a court, and from there on the roof stays plain.
        if (kind > 0.35f) PaintShops(canvas, house, seed);
        else if (kind > -0.5f) PaintAtrium(canvas, house, seed);
    }

    /// <summary>Rooms round a small court that is open to the sky.</summary>
    static void PaintAtrium(SKCanvas canvas, Plot house, uint seed)
    {
        Shape court = house.Part(0.32f, 0.32f, 0.68f, 0.68f).Outline;
        canvas.Fill(court, Pigment.Shore);
        canvas.Stroke(court, Pigment.Street, 1.8f, seed);
    }

    /// <summary>A row of them along the street.</summary>
    static void PaintShops(SKCanvas canvas, Plot house, uint seed)
    {
        canvas.Stroke(house.Way(0, 0.4f, 1, 0.4f), Pigment.Street, 1.8f, seed);
        for (int wall = 1; wall < 4; wall++) canvas.Stroke(house.Way(wall / 4f, 0, wall / 4f, 0.4f), Pigment.Street, 1.8f, seed);
    }

    static void PaintGarden(SKCanvas canvas, Plot house)
    {
        canvas.Fill(house.Outline, Pigment.Meadow);
        for (int i = 0; i < 6; i++)
        {
            SKPoint tree = house.At(0.25f + i % 3 * 0.25f, i < 3 ? 0.33f : 0.67f);
            canvas.Fill(Shape.Oval(tree.X, tree.Y, 3.6f, 3.6f), Pigment.Tree);
        }
    }
}
