/*
 * Paints the torch at one moment of its flickering; the still picture is the moment 0, and the
 * burning ones differ from it only in the flame.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>A bowl of fire on a pole.</summary>
static class Torch
{
    const int Frames = 8;

    public static Picture Still => Of("prop_torch_1x1", 0);

    /// <summary>
    /// Phases run from 0 to 7/8. Phase 1 is left out, for it would repeat frame 0 when the loop
    /// starts again.
    /// </summary>
    public static IEnumerable<Picture> Burning =>
        Enumerable.Range(0, Frames).Select(frame => Of($"TorchFire8fps/{frame:00}", frame / (float)Frames));

    static Picture Of(string name, float phase) => Picture.OfThing("VessarkQVArt/Props/" + name, new SKRect(-50, -132, 50, 0), canvas =>
    {
        canvas.Shadow(2, -12, 18, 7);
        Cutout cutout = new(2.9f, 1.4f);
        cutout.Add(Rod(-2, -30, -12, -10, 4.4f, 4), Palette.DarkWood, 1, 1.4f);
        cutout.Add(Rod(2, -30, 12, -10, 4.4f, 4), Palette.DarkWood, 1, 1.4f);
        cutout.Add(Rod(0, -11, 0, -76, 7), Palette.Wood, 1.4f, 2.4f);
        // Goes in before the bowl, whose rim then hides the foot of the fire.
        Flame.AddTo(cutout, 0, -84, 27, 42, phase);
        cutout.Add(Blob(-13, -92, 0, -87, 13, -92, 9, -77, 0, -73, -9, -77), Palette.Iron, 1.6f, 3);
        cutout.Paint(canvas);
    });
}
