using static Atelier.Shape;

namespace Atelier;

/// <summary>The city's houses, block by block, between streets that bend a little.</summary>
static class Streets
{
    const int Columns = 12, Rows = 14;

    public static void Paint(SKCanvas canvas)
    {
        for (int row = 0; row < Rows; row++)
            for (int column = 0; column < Columns; column++)
            {
                var block = new Plot(Corner(column, row), Corner(column + 1, row), Corner(column + 1, row + 1), Corner(column, row + 1));
                PaintBlock(canvas, block, (uint)(row * Columns + column));
            }
    }

    static SKPoint Corner(int column, int row)
    {
        float x = column * 118 - 180 + 12 * Noise.Of(column, 3) + 16 * MathF.Sin(row * 0.55f);
        float y = row * 102 - 160 + 12 * Noise.Of(row, 5) + 14 * MathF.Sin(column * 0.7f + 1);
        return SKMatrix.CreateRotationDegrees(-11, 540, 560).MapPoint(x, y);
    }

    static void PaintBlock(SKCanvas canvas, Plot block, uint seed)
    {
        Shape walls = block.Part(0.07f, 0.08f, 0.93f, 0.92f);
        canvas.Fill(walls, Plan.Roof);
        Divide(canvas, block, 0.07f, 0.08f, 0.93f, 0.92f, seed);
        canvas.Line(walls, Plan.Wall, 3, seed);
    }

    /// <summary>A block is cut in two, and the halves again, until each part is a house.</summary>
    static void Divide(SKCanvas canvas, Plot block, float left, float top, float right, float bottom, uint seed)
    {
        float width = right - left, height = bottom - top;
        if (width * height < 0.16f)
        {
            PaintHouse(canvas, block, left, top, right, bottom, seed);
            return;
        }

        float share = 0.5f + 0.14f * Noise.Of(1, seed);
        if (width > height)
        {
            float cut = left + width * share;
            canvas.Line(block.Way(cut, top, cut, bottom), Plan.Wall, 2.2f, seed);
            Divide(canvas, block, left, top, cut, bottom, seed * 2 + 1001);
            Divide(canvas, block, cut, top, right, bottom, seed * 2 + 1002);
        }
        else
        {
            float cut = top + height * share;
            canvas.Line(block.Way(left, cut, right, cut), Plan.Wall, 2.2f, seed);
            Divide(canvas, block, left, top, right, cut, seed * 2 + 1001);
            Divide(canvas, block, left, cut, right, bottom, seed * 2 + 1002);
        }
    }

    static void PaintHouse(SKCanvas canvas, Plot block, float left, float top, float right, float bottom, uint seed)
    {
        float width = right - left, height = bottom - top, chance = Noise.Of(2, seed);
        if (chance < -0.5f) return;
        if (chance < 0.35f)
        {
            // An atrium: rooms round a small court that is open to the sky.
            Shape court = block.Part(left + width * 0.32f, top + height * 0.32f, right - width * 0.32f, bottom - height * 0.32f);
            canvas.Fill(court, Plan.Ground);
            canvas.Line(court, Plan.Wall, 1.8f, seed);
        }
        else if (chance < 0.7f)
        {
            // Shops along the street.
            for (int i = 1; i < 4; i++)
                canvas.Line(block.Way(left + width * i / 4, top, left + width * i / 4, top + height * 0.4f), Plan.Wall, 1.8f, seed);
            canvas.Line(block.Way(left, top + height * 0.4f, right, top + height * 0.4f), Plan.Wall, 1.8f, seed);
        }
        else
        {
            // A garden with its trees.
            for (int i = 0; i < 6; i++)
            {
                SKPoint tree = block.At(left + width * (0.25f + i % 3 * 0.25f), top + height * (0.33f + i / 3 * 0.34f));
                canvas.Fill(Oval(tree.X, tree.Y, 2.6f, 2.6f), Plan.Wall);
            }
        }
    }

    /// <summary>Four corners in any place; (0, 0) to (1, 1) is the ground between them.</summary>
    readonly record struct Plot(SKPoint A, SKPoint B, SKPoint C, SKPoint D)
    {
        public SKPoint At(float u, float v) => Between(Between(A, B, u), Between(D, C, u), v);

        public Shape Way(float u0, float v0, float u1, float v1) => new([At(u0, v0), At(u1, v1)], closed: false);

        public Shape Part(float left, float top, float right, float bottom) =>
            new([At(left, top), At(right, top), At(right, bottom), At(left, bottom)]);
    }
}
