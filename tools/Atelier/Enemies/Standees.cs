using static Atelier.Shape;

namespace Atelier;

/// <summary>Enemies without animation: painted card on a wooden foot, pushed over the board like pieces of a game.</summary>
static class Standees
{
    static readonly SKColor card = Palette.Rgb(0xFFFAEC);

    /// <param name="width">Cells; the figure ends <paramref name="top"/> units above the ground.</param>
    public static Picture Of(string path, float width, float top, Fighter fighter) => Enemy.Held(path, width, top, 15, canvas =>
    {
        float size = MathF.Sqrt(fighter.Size);
        Cutout figure = Fighter.NewCutout(fighter.Size);
        figure.At(-2, -5 * size, () => fighter.AddTo(figure, 0), scale: 0.86f);
        canvas.Shadow(4, 2, 30 * size * size, 8 * size);
        AddFoot(canvas, 24 * size * size, 5 * size);
        foreach ((float edge, SKColor color) in new[] { (8f, Palette.Ink), (6.4f, card) })
            foreach (Shape contour in figure.Contours) canvas.Stroke(contour, color, 2 * edge);
        figure.Paint(canvas);
    });

    static void AddFoot(SKCanvas canvas, float radius, float height)
    {
        Cutout foot = new(2.4f, 1.3f);
        foot.Add(Oval(0, height * 0.4f, radius, height * 1.1f), Palette.DarkWood);
        foot.Add(Oval(0, -height * 0.2f, radius, height), Palette.Wood, 1.4f, 2.4f);
        foot.Paint(canvas);
    }
}
