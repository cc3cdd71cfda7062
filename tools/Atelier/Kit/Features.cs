using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// Features that tell heads apart. Each is added round the middle of a head that looks to the right, and grows with its radius.
/// </summary>
public static class Features
{
    /// <summary>Far forward on the face, white with a small pupil: seen when the head is ten pixels high, and by night.</summary>
    /// <param name="brow">Degrees; above 0 is fierce, below 0 mild.</param>
    /// <param name="gaze">Where the pupils are, from -1 at the back to 1 at the front.</param>
    /// <param name="lid">Of closed eyes; null: they are open.</param>
    public static void Eyes(Cutout cutout, float head, float brow = 16, SKColor? hair = null, float size = 1, float gaze = 0.28f,
        SKColor? lid = null) => cutout.AddDetail(canvas =>
    {
        float y = -head * 0.02f, width = head * 0.21f * size, height = head * 0.27f * size;
        float rise = MathF.Tan(brow * MathF.PI / 180) * head * 0.26f;
        foreach ((float x, float share) in new[] { (head * 0.18f, 1f), (head * 0.66f, 0.84f) })
        {
            canvas.Fill(Oval(x, y, width * share + 1.1f, height + 1.1f), Palette.Ink);
            canvas.Fill(Oval(x, y, width * share, height), lid ?? Palette.White);
            if (lid == null) canvas.Fill(Oval(x + width * gaze, y + height * 0.1f, width * 0.52f, height * 0.55f), Palette.Ink);
            else canvas.Pen(Curve(x - width * share, y + height * 0.2f, x, y + height * 0.5f, x + width * share, y + height * 0.2f),
                Palette.Ink, 1.4f);
        }
        float above = y - height * 1.15f;
        Shape near = Line(head * 0.18f - width * 1.3f, above - rise, head * 0.18f + width * 1.1f, above + rise * 0.8f);
        Shape far = Line(head * 0.66f - width * 0.8f, above + rise * 0.8f, head * 0.66f + width * 1.2f, above - rise * 0.7f);
        canvas.Pen(near, hair ?? Palette.Ink, head * 0.15f);
        canvas.Pen(far, hair ?? Palette.Ink, head * 0.15f);
    });

    /// <summary>Two crosses, for the fallen.</summary>
    public static void ClosedEyes(Cutout cutout, float head)
    {
        float y = -head * 0.02f;
        foreach (float x in new[] { head * 0.18f, head * 0.66f })
        {
            cutout.AddLine(Line(x - 3, y - 3, x + 3, y + 3), 2.2f);
            cutout.AddLine(Line(x + 3, y - 3, x - 3, y + 3), 2.2f);
        }
    }

    public static void Nose(Cutout cutout, float head, Tone skin, float size = 1) =>
        cutout.Add(Oval(head * 0.5f, head * 0.3f, head * 0.22f * size, head * 0.2f * size), skin, 1, 1.8f);

    public static void Moustache(Cutout cutout, float head, Tone hair, float droop = 1) =>
        cutout.Add(Blob(0.46f, 0.42f, 0.8f, 0.44f, 1.02f, 0.62f + 0.2f * droop, 0.86f, 0.7f, 0.5f, 0.62f, 0.12f, 0.74f,
            -0.2f, 0.74f + 0.24f * droop, -0.16f, 0.5f, 0.12f, 0.42f).Scale(head, head), hair, 1.2f, 2);

    public static void Beard(Cutout cutout, float head, Tone hair, float length = 1) =>
        cutout.Add(Blob(-0.72f, 0.1f, -0.2f, 0.52f, 0.5f, 0.55f, 0.96f, 0.1f, 0.94f, 0.66f, 0.5f, 0.75f + 0.5f * length,
            0.2f, 0.85f + 0.75f * length, -0.22f, 0.8f + 0.45f * length, -0.68f, 0.72f).Scale(head, head), hair, 1.4f, 3);

    /// <summary>An iron cap with a brim.</summary>
    public static void Cap(Cutout cutout, float head, Tone metal, bool knob = true, bool rivets = true)
    {
        if (knob) cutout.Add(Oval(-head * 0.06f, -head * 1.13f, head * 0.16f, head * 0.2f), metal, 1, 1.6f);
        Shape bowl = Blob(-1.02f, -0.22f, -0.94f, -0.72f, -0.4f, -1.1f, 0.28f, -1.08f, 0.86f, -0.7f, 1, -0.3f, 0.3f, -0.22f, -0.4f, -0.14f);
        cutout.Add(bowl.Scale(head, head), metal, head * 0.13f, head * 0.3f);
        Shape brim = Curve(-1.04f, -0.2f, -0.3f, -0.14f, 0.5f, -0.24f, 1.06f, -0.36f);
        cutout.Add(brim.Scale(head, head).Tube(head * 0.24f, head * 0.22f), metal, 1.2f, 1.8f);
        if (!rivets) return;
        foreach ((float x, float y) in new[] { (-0.66f, -0.17f), (-0.16f, -0.15f), (0.34f, -0.22f), (0.8f, -0.3f) })
            cutout.AddSpot(Oval(head * x, head * y, 1.1f, 1.1f), metal.Dark);
    }

    /// <param name="side">-1 points to the left, 1 to the right.</param>
    public static void Horn(Cutout cutout, float x, float y, int side, float length, Tone horn) =>
        cutout.Add(Blob(x, y + 3.4f, x + side * length * 0.55f, y + 1.5f, x + side * length, y - length * 0.95f,
            x + side * length * 0.42f, y - length * 0.28f, x - side, y - 3.4f), horn, 1.2f, 2);

    /// <summary>Roman: cheek guards, and a crest from front to back.</summary>
    public static void CrestedHelmet(Cutout cutout, float head, Tone metal, Tone crest)
    {
        Shape brush = Blob(-1.05f, -0.75f, -0.9f, -1.35f, -0.2f, -1.72f, 0.62f, -1.58f, 0.95f, -1.12f, 0.5f, -0.95f, -0.5f, -0.8f);
        cutout.Add(brush.Scale(head, head), crest, 1.2f, 2.4f);
        Shape helmet = Blob(-1.02f, -0.1f, -0.9f, -0.7f, -0.3f, -1.06f, 0.4f, -1.03f, 0.92f, -0.6f, 1, -0.32f, 0.2f, -0.3f, -0.22f, -0.2f,
            -0.3f, 0.5f, -0.72f, 0.62f);
        cutout.Add(helmet.Scale(head, head), metal, head * 0.12f, head * 0.24f);
    }
}
