namespace Atelier;

/// <summary>What the game knows of an enemy, and who paints him.</summary>
/// <param name="Walk">The folder of his steps.</param>
/// <param name="Width">Cells; the game draws him that wide.</param>
/// <param name="Top">Units from the ground to the highest point of all steps. Health bars lie on the upper edge, so nothing is empty below it.</param>
/// <param name="Paint">One of the eight frames of a step, standing on (0, 0).</param>
sealed record Enemy(string Id, string Walk, float Width, float Top, Action<SKCanvas, float> Paint)
{
    /// <summary>The game holds every enemy that many units above his feet.</summary>
    const float Hold = 19.22f;

    public Picture Picture(string path, Action<SKCanvas> paint)
    {
        float bottom = Width > 1.5f ? 13 : 9.5f;
        var box = new SKRect(-Width * 50, -Top, Width * 50, bottom);
        return Atelier.Picture.OfThing(path, box, paint) with { Pivot = new SKPoint(0.5f, (bottom + Hold) / box.Height) };
    }
}
