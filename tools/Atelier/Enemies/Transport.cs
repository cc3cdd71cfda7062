/*
 * Draws the galley for one frame of rowing, and lends its hull to the wreck. PaintRowing turns the
 * frame into an angle that moves everything, then paints from back to front: wake, ship with oars,
 * rim of light, foam. AddShip is separate because ShipWreck tilts and sinks the same ship without
 * oars. Inside it the order of the parts decides what covers what: the hull comes after deck, mast
 * and crew and hides their lower ends.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>The galley that lands a whole troop, seen from the side, its deck a little from above. The waterline is at 0.</summary>
static class Transport
{
    const int Frames = 12, Shields = 7;

    static readonly Tone slate = new(0x8C9DB4, 0x5D6E86, 0x3C4A60);
    static readonly SKColor wake = Palette.Rgb(0xDDEEF4).WithAlpha(150), foam = Palette.Rgb(0xF2F9FA).WithAlpha(215);

    /// <param name="frame">Of the twelve of one stroke.</param>
    public static void PaintRowing(SKCanvas canvas, int frame)
    {
        // Twelve frames make one full turn, so frame 12 would equal frame 0 and the stroke repeats
        // without a jump.
        float phase = frame * MathF.Tau / Frames;
        canvas.Fill(Blob(-166, -8, -90, -18, 40, -18, 160, -20, 186, -8, 150, 6, 0, 10, -150, 6), wake);
        Cutout cutout = new(3.8f, 1.7f);
        // Only the ship bobs, by 1.2 units. The oars are added outside this block and keep their
        // height over the water.
        cutout.At(0, 1.2f * MathF.Sin(phase), () => AddShip(cutout, phase, hasCrew: true));
        AddOars(cutout, phase);
        cutout.Paint(canvas);
        // Must follow the painting of the cutout: the rim blends with the colours that already lie
        // on the canvas.
        canvas.PaintRim(cutout, 1.5f);
        PaintBowWave(canvas, 1.6f * MathF.Sin(phase));
    }

    /// <summary>Everything but the oars.</summary>
    public static void AddShip(Cutout cutout, float phase, bool hasCrew)
    {
        AddDeck(cutout);
        cutout.Add(Rod(4, -66, 4, -244, 7, 5.4f), Palette.Wood, 1.2f, 2);
        if (hasCrew) AddCrew(cutout, phase);
        AddSail(cutout, 3 * MathF.Sin(phase));
        cutout.At(4, -240, () => Things.Pennant(cutout, 14, 40, Palette.Red, 2 * MathF.Sin(phase)));
        AddHull(cutout);
        for (int i = 0; i < Shields; i++)
        {
            // Runs from -1 at the stern to 1 at the bow, and its square lifts the outer shields by
            // 3.5 units, along the curve of the rail. The 3 is half of Shields - 1, so another
            // number of shields needs another divisor here, and another start or step below.
            float toMiddle = (i - 3) / 3f;
            Tone face = i % 2 == 0 ? Palette.Red : slate;
            cutout.At(-116 + i * 37, -57 - 3.5f * toMiddle * toMiddle, () => Gear.RoundShield(cutout, 13.5f, face, Palette.Gold));
        }
    }

    static void AddDeck(Cutout cutout)
    {
        Shape deck = Blob(-142, -74, -60, -88, 60, -89, 140, -86, 146, -70, 60, -56, -60, -54, -140, -62);
        cutout.Add(deck, Palette.Wood, inside: canvas =>
        {
            for (int x = -132; x <= 132; x += 22) canvas.Pen(Line(x, -92, x - 6, -50), Palette.Wood.Dark, 1.6f);
            canvas.Fill(Box(-160, -92, 320, 7), Palette.DarkWood.Dark);
        });
    }

    /// <summary>Four heads above the rail; each bends forward with the stroke, a little after the one before.</summary>
    static void AddCrew(Cutout cutout, float phase)
    {
        const float head = 13;
        for (int i = 0; i < 4; i++)
        {
            // Two heads stand at -112 and -78, two at 74 and 108, which leaves the middle with the
            // mast free. Each moves on a small oval, 5 units wide and 3 high, and is 0.4 radians,
            // about three quarters of a frame, behind the one before.
            float x = i < 2 ? -112 + i * 34 : 6 + i * 34, late = phase - i * 0.4f;
            cutout.At(x + 2.5f * MathF.Cos(late), -78 + 1.5f * MathF.Sin(late), () =>
            {
                // The shoulders reach down to about -56, behind the hull that is added later, so
                // no lower edge shows.
                cutout.Add(Blob(-11, 22, -13, 4, 0, -2, 13, 4, 11, 22), slate, 1.6f, 3);
                cutout.At(2, -11, () =>
                {
                    cutout.Add(Oval(0, 0, head, 12.5f), Palette.Skin, 0, 3);
                    Faces.Look(cutout, head, 8, Palette.RedHair.Dark, 1.15f);
                    Features.Moustache(cutout, head, Palette.RedHair);
                    Features.Nose(cutout, head, Palette.Skin);
                    cutout.At(0, -2, () => Features.Cap(cutout, head, Palette.Steel, knob: false));
                });
            });
        }
    }

    /// <param name="breath">Units that the wind bellies it further.</param>
    static void AddSail(Cutout cutout, float breath)
    {
        // The upper corners and the lower left one are fixed, while the points between and the
        // right side move with the breath, the middle of the lower edge by half of it. The breath
        // also goes below 0, down to -3, and then the cloth flattens.
        Shape cloth = Blob(-62, -228, -61, -230, 70, -230, 72, -228, 86 + breath, -178, 78 + breath, -122, 76 + breath, -120,
            breath / 2, -108, -58, -120, -60, -122, -46 + breath, -176);
        cutout.Add(cloth, Palette.Ivory, 3, 7, inside: canvas =>
        {
            // Three stripes, at -52, -6 and 40. They are longer than the sail at both ends and
            // bend with the same breath, as does the crest, so the pattern seems to be part of the
            // cloth.
            for (float x = -52; x <= 40; x += 46)
            {
                Shape stripe = Blob(x, -240, x + 20, -240, x + 36 + breath, -176, x + 26, -100, x + 4, -100, x + 15 + breath, -176);
                canvas.Fill(stripe, slate.Base);
            }
            canvas.At(breath, 0, Crest);
        });
        cutout.Add(Rod(-68, -230, 78, -230, 7), Palette.Wood, 1.4f, 2);
    }

    /// <summary>Fire on red.</summary>
    static void Crest(SKCanvas canvas)
    {
        canvas.Fill(Oval(20, -174, 23, 25), Palette.Ivory.Light);
        canvas.Fill(Oval(20, -174, 19, 21), Palette.Red.Base);
        canvas.Fill(Blob(10, -164, 8, -178, 14, -174, 20, -188, 26, -174, 32, -178, 30, -164), Palette.Gold.Light);
    }

    /// <summary>A curled stern on the left, a bronze beak and a painted eye on the right.</summary>
    static void AddHull(Cutout cutout)
    {
        Shape hull = Blob(-140, -66, -152, -88, -158, -112, -148, -128, -134, -122, -138, -114, -148, -112, -150, -112, -164, -118,
            -172, -96, -168, -60, -150, -18, -148, -16, -90, -5, 60, -4, 136, -12, 138, -13, 179, -20, 179, -27, 152, -38,
            158, -62, 170, -92, 168, -93, 150, -88, 138, -70, 60, -58, -60, -56);
        cutout.Add(hull, Palette.Wood, 3, 9, inside: canvas =>
        {
            canvas.Fill(Blob(-190, -30, -60, -18, 60, -17, 190, -34, 190, 10, -190, 10), Palette.DarkWood.Base);
            canvas.Pen(Curve(-170, -46, -60, -35, 60, -34, 160, -48), Palette.DarkWood.Dark, 1.8f);
            canvas.Pen(Curve(-180, -68, -60, -51, 60, -53, 140, -66, 172, -92), Palette.Red.Base, 6);
            canvas.Fill(Oval(146, -42, 8.6f, 6.8f), Palette.White);
            canvas.Fill(Oval(148, -41, 4, 4.6f), Palette.Ink);
        });
        cutout.Add(Poly(146, -30, 183, -25, 183, -19, 142, -14), Palette.Bronze, 1.8f, 3);
    }

    /// <summary>Pulled through the water, then lifted and swung forward.</summary>
    static void AddOars(Cutout cutout, float phase)
    {
        for (int i = 0; i < Shields; i++)
        {
            // While the cosine is positive the sine grows: the oar swings towards the bow and its
            // foot rises by up to 13. Otherwise it goes back with its foot at -2, and the blade, 2
            // units longer, ends at the waterline. At phase 0 the swing is -12 and the foot -15;
            // half a turn later the swing is -12 again, but the foot -2.
            float x = -108 + i * 36, swing = 24 * MathF.Sin(phase) - 12, foot = -2 - 13 * MathF.Max(0, MathF.Cos(phase));
            cutout.Add(Rod(x, -32, x + swing, foot - 6, 3.8f), Palette.Wood, 1, 1, 1.2f);
            cutout.Add(Rod(x + swing * 0.85f, foot - 12, x + swing * 1.06f, foot + 2, 6.4f, 7.4f), Palette.Wood, 1, 1.6f, 1.2f);
        }
    }

    /// <summary>White water along the hull.</summary>
    static void PaintBowWave(SKCanvas canvas, float up)
    {
        // Neighbouring points along the upper edge move in opposite directions, so crests and
        // troughs change places while both ends rest.
        Shape wave = Blob(-172, -4, -120, -1 - up, -60, 2 + up, 0, -up, 60, 2 + up, 120, -2 - up, 186, -6, 150, 4, 60, 7, -60, 7, -150, 4);
        canvas.Fill(wave, foam);
    }
}
