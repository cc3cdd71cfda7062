/*
 * Adds cloaks, furs, scarves and neck rings to a bust, in the same coordinates as the shapes in
 * Armours. Being the upper layer, they have to be added after the armour. Plain and Plaid share
 * AddCloak and differ only in the pattern they hand to it. Scout and Paws draw small parts round
 * an origin of their own and place them with Cutout.At.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>What lies over the armour and round the neck.</summary>
static class Cloaks
{
    /// <summary>
    /// The front piece, from the near shoulder across the chest to the far arm. The strip behind
    /// the near shoulder is a separate path in AddCloak.
    /// </summary>
    static readonly Shape cloak = Drawn($"""
        M118 352 C150 344 160 350 172 364 C204 392 252 392 282 350 C300 342 318 346 334 354 C370 368 390 388 398 420
        C408 460 410 500 412 545 L330 545 C326 500 306 462 262 436 C206 424 150 410 112 378 C106 366 108 356 118 352 Z
        """);

    /// <summary>Held by a brooch, it sweeps over the far shoulder.</summary>
    public static void Plain(Cutout bust, Person person) => AddCloak(bust, person.Cloak, null);

    public static void Plaid(Cutout bust, Person person) => AddCloak(bust, person.Cloak, canvas =>
    {
        // Turns the canvas rather than the stripes, so the upright and level boxes below come out
        // slanted by 24 degrees. The boxes run well past the cloak so that the turn leaves no bare
        // corners.
        canvas.RotateDegrees(24, 220, 440);
        for (int i = 0; i < 12; i++)
        {
            // Stripes are 34 apart and partly transparent, so the cloth shows through and the
            // crossings blend. The light ones lie over the dark ones of the same and earlier
            // rounds.
            canvas.Fill(Box(40 + i * 34, 250, 7, 360), person.Cloak.Dark.WithAlpha(190));
            canvas.Fill(Box(-20, 270 + i * 34, 520, 7), person.Cloak.Light.WithAlpha(170));
        }
    });

    static void AddCloak(Cutout bust, Tone cloth, Action<SKCanvas>? pattern)
    {
        // Goes first and in the dark tone, so that it reads as the side lying behind the front
        // piece.
        bust.Add(Drawn($"M150 344 C110 352 60 362 34 406 C22 440 14 490 10 545 L36 545 C40 480 60 420 128 372 Z"), cloth.Dark);
        bust.Add(cloak, cloth, 6, 8, inside: pattern);
        foreach (Shape fold in new[]
        {
            Curve(160, 376, 206, 404, 262, 404, 306, 372), Curve(150, 396, 210, 420, 270, 424, 322, 400),
            Curve(300, 424, 346, 460, 362, 500, 366, 540), Curve(340, 390, 376, 430, 388, 490),
        })
            bust.AddLine(fold, 4, cloth.Dark, 0.7f);
        // The brooch covers the place near (128, 372) where both pieces meet. Its teal centre
        // shares the same point and must come second.
        Ornament.Stud(bust, 126, 368, 17, Livery.Gold, 5);
        Ornament.Stud(bust, 126, 368, 7, Livery.Teal);
    }

    public static void Fur(Cutout bust, Person person)
    {
        bust.Add(Drawn($"""
            M142 334 C96 344 40 362 22 412 C18 440 40 452 74 448 C120 440 180 428 216 428 C260 428 320 440 356 448 C388 452 404 436 398 410
            C380 362 330 346 296 334 C268 372 180 374 142 334 Z
            """).Jagged(20, 13, 0.9f, 7), person.Cloak, 5, 8);
        for (int i = 0; i < 14; i++)
        {
            // The tufts follow an arch, highest in the middle: y is 398 at the first and about 372
            // at the seventh, with each odd one 18 lower. Dividing by 13f matters, as whole
            // numbers would give 0 until the last. Tips lean outwards on both sides of x 215.
            float x = 50 + i * 24, y = 398 - 26 * MathF.Sin(i / 13f * 3.1f) + i % 2 * 18;
            bust.AddLine(Curve(x, y, x + 3, y + 10, x + (x < 215 ? -4 : 6), y + 20), 3.6f, person.Cloak.Dark, 0.5f);
        }
    }

    /// <summary>A hooded cloak, a strap across it, and arrows over the shoulder.</summary>
    public static void Scout(Cutout bust, Person person)
    {
        // The arrows come before the cloak, which then hides the lower ends of their shafts. They
        // fan out, the leftmost tilted the furthest.
        foreach ((float x, float turn) in new[] { (26f, -16f), (52, -8), (80, -2) }) bust.At(x, 300, () => AddArrow(bust), turn);
        bust.Add(Drawn($"""
            M136 322 C96 346 44 364 26 416 C16 450 12 500 10 545 L410 545 C406 500 402 450 392 416 C374 364 330 350 300 324
            C296 372 262 402 226 404 C184 402 146 372 136 322 Z
            """), person.Cloak, 6);
        bust.AddLine(Curve(120, 390, 150, 440, 150, 540), 4.4f, person.Cloak.Dark, 0.7f);
        bust.AddLine(Curve(320, 390, 296, 440, 300, 540), 4.4f, person.Cloak.Dark, 0.7f);
        bust.AddLine(Line(226, 404, 228, 545), 4.6f);
        bust.Add(Poly(58, 372, 84, 360, 330, 545, 286, 560), Livery.Leather, 3, 5);
        // Covers the top of the seam, which starts at (226, 404), and the strap where it passes.
        Ornament.Stud(bust, 226, 414, 12, Livery.Brass, 4.6f);
    }

    /// <summary>
    /// Drawn upright round (0, 0), with the feathers above and the shaft down to y 120, so it has
    /// to be placed through At.
    /// </summary>
    static void AddArrow(Cutout bust)
    {
        bust.Add(Box(-4, 0, 8, 120), Livery.Wood.Base, line: 4);
        bust.Add(Poly(0, -34, 15, -22, 15, 22, 0, 10, -15, 22, -15, -22), Skins.Linen, 3, 4, 4.4f);
        bust.AddLine(Line(0, -28, 0, 12), 3);
    }

    public static void Scarf(Cutout bust, Person person) => bust.Add(Drawn($"""
        M146 340 C190 372 256 374 292 342 C304 352 302 368 290 376 C262 398 232 404 220 402 C190 402 160 388 144 368
        C138 356 140 346 146 340 Z
        """), person.Cloak, 5, 7);

    public static void Torque(Cutout bust, Person person) => bust.AddDetail(canvas =>
    {
        Shape ring = Curve(146, 346, 183, 382, 222, 390, 261, 382, 292, 346);
        // The wide ink stroke under the narrower gold one leaves an outline of 4.25 on each side.
        canvas.Stroke(ring, Palette.Ink, 17);
        canvas.Stroke(ring, Livery.Gold.Base, 8.5f);
        for (int i = 0; i < 8; i++)
        {
            // The notches follow the sag of the ring: y is 372 at both ends and about 385.6 in the
            // middle.
            float x = 168 + i * 15, y = 372 + MathF.Sin(i / 7f * MathF.PI) * 14;
            canvas.Pen(Line(x, y, x + 6, y + 8), Livery.Gold.Dark, 2.6f);
        }
    });

    /// <summary>The wolf's skin, its paws tied before the chest.</summary>
    public static void Paws(Cutout bust, Person person)
    {
        bust.Add(Drawn($"""
            M140 336 C100 350 52 372 30 420 C60 440 110 430 150 420 C180 430 200 440 214 436 C240 440 270 430 300 420
            C340 430 380 438 396 416 C380 372 330 350 298 336 C262 396 180 396 140 336 Z
            """).Jagged(20, 8, 0.9f, 9), Skins.Wolf, 5, 7);
        // Both paws use one drawing with its origin at the wrist; only place and tilt differ. The
        // claws are added after the paw, as they lie within its outline.
        foreach ((float x, float turn) in new[] { (196f, 16f), (248, -12) })
            bust.At(x, 396, () =>
            {
                bust.Add(Drawn($"M-17 -20 L17 -20 C19 20 20 40 18 62 C14 78 -14 78 -18 62 C-20 40 -19 20 -17 -20 Z"), Skins.Wolf, 3, 6);
                foreach (int claw in new[] { -8, 0, 8 }) bust.AddLine(Line(claw, 56, claw, 70), 4);
            }, turn);
    }
}
