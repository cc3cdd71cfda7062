/*
 * Draws the face of a round audio switch in coordinates that run from 0 to 1 across a centred
 * square, so one set of numbers fits any size. A change of IsOff or Pressed asks for a repaint,
 * and PaintAudioBadge then lays three discs over each other and puts the sign on top. Its local
 * functions share the pen, the scale and the corner of that one pass. The badge takes no presses
 * itself; its owner sets both states.
 */
namespace VessarkQV.Game;

/// <summary>A painted switch: two notes for the music, a loudspeaker for the effects, struck out when they are off.</summary>
sealed class AudioBadge : Element
{
    static readonly Color ink = new(12 / 255f, 23 / 255f, 33 / 255f), rim = new(32 / 255f, 57 / 255f, 82 / 255f);
    static readonly Color gold = new(238 / 255f, 188 / 255f, 62 / 255f), grey = new(123 / 255f, 135 / 255f, 145 / 255f);

    readonly bool music;

    public AudioBadge(bool music)
    {
        this.music = music;
        Name = "AudioBadge";
        TakesPointer = false;
        Paint = PaintAudioBadge;
    }

    public bool IsOff { get; set => Change(ref field, value); }
    public bool Pressed { get; set => Change(ref field, value); }

    /// <summary>
    /// An equal value returns before Repaint, so AudioRow can assign IsOff at each refresh without
    /// causing needless drawing.
    /// </summary>
    void Change(ref bool slot, bool value)
    {
        if (slot == value) return;
        slot = value;
        Repaint();
    }

    void PaintAudioBadge(Painter pen)
    {
        float s = Math.Min(pen.Size.X, pen.Size.Y);
        if (s < 1) return;
        // The corner of the centred square: at a size of 200 by 100, s is 100 and the corner is
        // (50, 0). Pressed makes it (50, 2.5), which shifts the whole drawing at once.
        Vector2 corner = pen.Size / 2 + new Vector2(-0.5f, Pressed ? -0.475f : -0.5f) * s;
        Disc(0.5f, 0.52f, 0.43f, ink, 0.035f);
        Disc(0.5f, 0.49f, 0.42f, rim, 0.035f);
        Disc(0.5f, 0.49f, 0.33f, IsOff ? grey : gold, 0.025f);
        if (music) Notes();
        else Loudspeaker();

        void Notes()
        {
            Line([new(0.43f, 0.62f), new(0.43f, 0.32f), new(0.64f, 0.28f), new(0.64f, 0.57f)]);
            Line([new(0.43f, 0.39f), new(0.64f, 0.35f)]);
            Disc(0.37f, 0.63f, 0.055f, ink, 0.01f);
            Disc(0.58f, 0.58f, 0.055f, ink, 0.01f);
            if (IsOff) Line([new(0.29f, 0.72f), new(0.71f, 0.27f)]);
        }

        void Loudspeaker()
        {
            Vector2[] body = Placed(
                [new(0.28f, 0.41f), new(0.38f, 0.41f), new(0.51f, 0.3f), new(0.51f, 0.68f), new(0.38f, 0.57f), new(0.28f, 0.57f)]);
            InkHand.PaintHandShape(pen, body, ink, ink, 0.016f * s, 29, 2);
            if (!IsOff)
            {
                Line([new(0.6f, 0.36f), new(0.68f, 0.49f), new(0.6f, 0.62f)]);
                return;
            }
            Line([new(0.61f, 0.39f), new(0.73f, 0.59f)]);
            Line([new(0.73f, 0.39f), new(0.61f, 0.59f)]);
        }

        void Disc(float u, float v, float radius, Color fill, float stroke)
        {
            Vector2[] circle = new Vector2[48];
            // 48 points, 7.5 degrees apart. The last one stops a step short of the full turn, so
            // the first is not repeated.
            for (int i = 0; i < circle.Length; i++)
            {
                (float sin, float cos) = MathF.SinCos(i * MathF.Tau / circle.Length);
                circle[i] = corner + (new Vector2(u, v) + radius * new Vector2(cos, sin)) * s;
            }
            InkHand.PaintHandShape(pen, circle, fill, ink, stroke * s, 37, 2);
        }

        void Line(Vector2[] points) => InkHand.PaintHandStroke(pen, Placed(points), ink, 0.045f * s, 23, 2);

        // With s at 100 and the corner at (50, 0), the point (0.5, 0.5) lands on (100, 50), the
        // middle of a 200 by 100 element.
        Vector2[] Placed(Vector2[] points) => Array.ConvertAll(points, p => corner + p * s);
    }
}
