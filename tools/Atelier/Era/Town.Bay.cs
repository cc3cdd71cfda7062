/*
 * Paints the backdrop of the town in flat layers, from the farthest to the nearest. PaintSky has
 * to run before PaintBay, because its hills reach down to 620 and the water, which starts at 566,
 * covers their feet. Both expect the canvas already shifted by Rim, so a band from -Rim to Width +
 * Rim fills it from edge to edge.
 */
using static Atelier.Shape;

namespace Atelier;

// What lies behind it: the evening sky and the bay.
static partial class Town
{
    static void PaintSky(SKCanvas canvas)
    {
        // Each band is 800 high and runs on beneath the next, so only its top strip stays visible,
        // the first from 0 to 215. The list must therefore go downwards.
        foreach ((float y, uint color) in new[] { (0f, 0x9CCBD3u), (215, 0xB9D8D2u), (330, 0xD8E0C6u), (425, 0xF2E2B8u), (505, 0xFAD9A0u) })
            canvas.Fill(Box(-Rim, y, Width + 2 * Rim, 800), Palette.Rgb(color));
        canvas.Fill(Oval(560, 470, 74, 74), Palette.Rgb(0xFFF0C4));
        canvas.Fill(Oval(560, 470, 56, 56), Palette.Rgb(0xFFF9E2));
        foreach ((float x, float y, float size) in new[] { (180f, 372f, 110f), (850, 355, 130), (520, 330, 80) })
        {
            Shape cloud = Blob(-1, 0.09f, -0.6f, -0.09f, -0.2f, -0.22f, 0.25f, -0.15f, 0.6f, -0.07f, 1, 0.09f, 0, 0.14f);
            canvas.Fill(cloud.Scale(size, size).Move(x, y), Palette.Rgb(0xFFF4DA));
            canvas.Fill(Blob(-0.8f, 0.11f, 0, 0.03f, 0.8f, 0.11f, 0, 0.15f).Scale(size, size).Move(x, y), Palette.Rgb(0xF3DDB4));
        }
        canvas.Fill(Blob(-20, 620, -20, 500, 110, 470, 220, 512, 330, 482, 470, 540, 600, 522, 700, 470, 800, 440, 900, 492, 1000, 462,
            1100, 500, 1100, 620), Palette.Rgb(0xB7B4B4));
        canvas.Fill(Blob(560, 620, 640, 548, 760, 520, 850, 552, 960, 520, 1100, 560, 1100, 620), Palette.Rgb(0x94A3A6));
    }

    static void PaintBay(SKCanvas canvas)
    {
        canvas.Fill(Box(-Rim, 566, Width + 2 * Rim, 340), Palette.Rgb(0x4E97AC));
        canvas.Fill(Box(-Rim, 566, Width + 2 * Rim, 26), Palette.Rgb(0x86BDBF));
        canvas.Fill(Box(-Rim, 592, Width + 2 * Rim, 44), Palette.Rgb(0x68AAB6));
        for (int i = 0; i < 60; i++)
        {
            // Steps of 397 wrapped at Width scatter the ripples: x runs 90, 487, 884, then 1281 -
            // 1072 = 209. Lower ones are nearer, hence longer and thicker.
            float x = (i * 397 + 90) % Width, y = 575 + i * 4.2f;
            canvas.Pen(Line(x, y, x + 10 + i * 0.7f, y), Palette.Rgb(0xD7ECE0), 2 + i * 0.03f);
        }
        // The sun's reflection, kept roughly under its middle at x = 560.
        for (int i = 0; i < 9; i++)
            canvas.Pen(Line(526 + 7 * Noise.Of(i, 4), 574 + i * 9, 596 + 9 * Noise.Of(i, 8), 574 + i * 9), Palette.Rgb(0xFFEFC0), 4);
    }
}
