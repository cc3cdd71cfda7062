namespace Atelier;

/// <summary>The Greek key, the mark of the games' frames.</summary>
public static class Meander
{
    /// <param name="step">Width of the line and of the gap beside it: a cell is eight steps wide and seven high.</param>
    public static void Paint(SKCanvas canvas, float x, float y, float step, int cells, SKColor color)
    {
        using SKPaint paint = new() { Color = color };
        for (int cell = 0; cell < cells; cell++, x += 8 * step)
        {
            Bar(0, 0, 1, 7);
            Bar(0, 0, 7, 1);
            Bar(6, 0, 1, 5);
            Bar(2, 4, 5, 1);
            Bar(2, 2, 1, 3);
            Bar(2, 2, 3, 1);
            Bar(0, 6, 8, 1);
        }

        void Bar(float left, float top, float width, float height) =>
            canvas.DrawRect(x + left * step, y + top * step, width * step, height * step, paint);
    }
}
