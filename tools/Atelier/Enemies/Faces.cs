using static Atelier.Shape;

namespace Atelier;

/// <summary>Faces that march, shout and fall.</summary>
static class Faces
{
    static readonly SKColor throat = Palette.Rgb(0x6E1F1C), tongue = Palette.Rgb(0xE4717A);

    /// <summary>True at the end of a walk: there each enemy looks in a way of his own, so that not all steps are alike.</summary>
    public static bool IsDistracted(float frame) => frame is >= 5 and < 7;

    /// <summary>Awake: the pupils catch the light. With <paramref name="fallen"/> they are crosses.</summary>
    /// <param name="brow">Degrees; above 0 is fierce, below 0 mild.</param>
    /// <param name="gaze">See <see cref="Features.Eyes"/>; likewise <paramref name="lid"/>.</param>
    public static void Look(Cutout cutout, float head, float brow, SKColor? hair = null, float size = 1, bool fallen = false,
        float gaze = 0.28f, SKColor? lid = null)
    {
        if (fallen)
        {
            Features.ClosedEyes(cutout, head);
            return;
        }
        Features.Eyes(cutout, head, brow, hair, size, gaze, lid);
        if (lid != null) return;
        foreach (float x in new[] { 0.14f, 0.62f })
            cutout.AddSpot(Oval(head * (x + 0.21f * gaze), -head * 0.07f, head * 0.045f, head * 0.055f), Palette.White);
    }

    public static void Cheek(Cutout cutout, float head) =>
        cutout.AddSpot(Oval(head * 0.06f, head * 0.42f, head * 0.2f, head * 0.13f), Palette.Rgb(0xE8664E).WithAlpha(110));

    /// <summary>An open mouth with teeth and a tongue, round the middle of its upper lip.</summary>
    /// <param name="open">Height in units.</param>
    public static void Shout(Cutout cutout, float x, float y, float width, float open)
    {
        Shape mouth = Blob(-0.5f, 0, 0, -0.08f, 0.5f, 0, 0.42f, 0.62f, 0, 1, -0.42f, 0.62f).Scale(width, open).Move(x, y);
        cutout.AddDetail(canvas =>
        {
            canvas.Fill(mouth, throat);
            canvas.Within(mouth, inside =>
            {
                inside.Fill(Oval(x, y + open, width * 0.34f, open * 0.36f), tongue);
                inside.Fill(Box(x - width / 2, y - 2, width, 2 + open * 0.28f), Palette.White);
            });
            canvas.Pen(mouth, Palette.Ink, 1.2f);
        });
    }
}
