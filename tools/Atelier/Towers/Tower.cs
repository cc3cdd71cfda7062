namespace Atelier;

/// <summary>What the pictures of all towers have in common.</summary>
static class Tower
{
    public const string Folder = "VessarkQVArt/Towers/";

    /// <summary>Degrees that free-standing ones are turned, to show their lit front and their dark right side.</summary>
    public const float Yaw = -25;

    /// <summary>The games draw siege engines smaller than their pictures say.</summary>
    public const float EngineSize = 0.75f;

    /// <param name="paint">Gets the ground, for the shadow, and the cut-out for all that stands on it.</param>
    /// <param name="drawnAt">By how much the games scale the picture; it has as many more pixels as they take away.</param>
    public static Picture Standing(string path, float halfWidth, float height, Action<SKCanvas, Cutout> paint, float drawnAt = 1)
    {
        Picture picture = Picture.OfThing(path, new SKRect(-halfWidth, -height, halfWidth, 0), canvas => Paint(canvas, paint));
        return picture with { PerUnit = picture.PerUnit * drawnAt };
    }

    public static void Paint(SKCanvas canvas, Action<SKCanvas, Cutout> paint)
    {
        Cutout cutout = new(3.2f, 1.5f);
        paint(canvas, cutout);
        cutout.Paint(canvas);
    }
}
