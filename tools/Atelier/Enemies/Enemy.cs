namespace Atelier;

/// <summary>What the game has to know of an enemy, and his painters.</summary>
/// <param name="Walk">The folder of his steps.</param>
/// <param name="Width">Cells; the game draws him that wide.</param>
/// <param name="Top">Units from the ground to the highest point of all steps: health bars lie on the upper edge.</param>
/// <param name="Paint">One of the eight frames of a step, standing on (0, 0).</param>
/// <param name="Fall">One of the twelve frames of his end.</param>
sealed record Enemy(string Id, string Walk, float Width, float Top, Action<SKCanvas, int> Paint, Action<SKCanvas, int> Fall)
{
    /// <summary>The game holds every enemy that many units above his feet.</summary>
    const float Hold = 19.22f;

    /// <summary>Fewer pixels for what is large or seen briefly: its frames fill the memory.</summary>
    const float Fine = 256, Coarse = 192;

    public Picture Picture(string path, Action<SKCanvas> paint) =>
        Held(path, Width, Top, Width > 1.5f ? 13 : 9.5f, paint, Width > 3 ? Coarse : Fine);

    /// <summary>A picture of his fall, for which the game wants twice the width.</summary>
    public Picture FallPicture(string path, Action<SKCanvas> paint) => Held(path, Width * 2, Top + 20, 18, paint, Coarse);

    /// <param name="width">Cells.</param>
    public static Picture Held(string path, float width, float top, float bottom, Action<SKCanvas> paint, float perCell = Fine)
    {
        SKRect box = new(-width * 50, -top, width * 50, bottom);
        return Atelier.Picture.OfThing(path, box, paint, perCell) with { Pivot = new SKPoint(0.5f, (bottom + Hold) / box.Height) };
    }
}
