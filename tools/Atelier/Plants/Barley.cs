using static Atelier.Shape;

namespace Atelier;

/// <summary>A field two cells wide: four hedges of ears. Single ones would turn black at the size that players see.</summary>
static class Barley
{
    const int Ears = 15;
    const float Pitch = 174f / Ears;

    static readonly Tone ripe = new(0xFBE08A, 0xE3B548, 0xA97B26);

    /// <summary>Between the hedges; ink would be too loud here.</summary>
    static readonly SKColor line = Palette.Rgb(0x7A5218);

    public static void AddTo(Cutout cutout)
    {
        for (int row = 0; row < 4; row++) AddHedge(cutout, row, -48 + row * 17);
    }

    static void AddHedge(Cutout cutout, int row, float foot)
    {
        List<float> contour = [-86, foot];
        for (int ear = 0; ear < Ears; ear++)
        {
            float x = Place(ear), top = Top(ear);
            contour.AddRange([x - 5.5f, top + 11, x - 3, top + 2, x + 1.5f, top - 4, x + 4.5f, top + 4, x + 5.6f, top + 12]);
        }
        Shape hedge = Poly([.. contour, 88, foot]);
        cutout.Add(hedge, ripe.Base, line: 0, inside: canvas =>
        {
            canvas.Fill(Box(-100, foot - 9, 200, 12), ripe.Dark);
            for (int ear = 0; ear < Ears; ear++)
            {
                float x = Place(ear), top = Top(ear);
                canvas.Fill(Oval(x - 0.5f, top + 5, 2.6f, 6.5f), ripe.Light);
                canvas.Pen(Line(x + 6.1f, top + 13, x + 6, foot - 4), ripe.Dark, 1.5f);
            }
            canvas.Pen(hedge, line, 2);
        });

        static float Place(int ear) => -87 + (ear + 0.5f) * Pitch;

        float Top(int ear) => foot - 33 - 4 * Noise.Of(ear + row * 20, 5);
    }
}
