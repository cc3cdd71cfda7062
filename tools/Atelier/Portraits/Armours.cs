/*
 * Draws the clothing or armour of a bust, one public method for each kind, with the colours taken
 * from the Person. Each begins with the silhouette Body and lays details over it, later ones on
 * top. Repeated plates, bands and rings are drawn through the inside callback of Body and run past
 * its edges on purpose. Scales and Plates share AddRows, and Bands mirrors its shoulder plates
 * through AddShoulderPlates.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>What covers the chest.</summary>
static class Armours
{
    /// <summary>
    /// The neck opening runs from (150, 346) to (288, 346), and neckline starts from the same two
    /// points, so move them together.
    /// </summary>
    public static readonly Shape Body = Drawn($"""
        M150 346 C110 356 58 362 34 408 C22 440 16 486 12 545 L408 545 C404 486 400 440 386 408 C362 362 322 356 288 346
        C254 376 196 376 150 346 Z
        """);

    /// <summary>The neckline, a hand broad.</summary>
    static readonly Shape neckline = Drawn($"M150 346 C196 380 254 380 288 346 L300 352 C262 402 180 400 136 350 Z");

    public static void Tunic(Cutout bust, Person person)
    {
        bust.Add(Body, person.Cloth, 0, 6);
        bust.Add(neckline, Palette.Mix(person.Cloth.Base, person.Cloth.Dark, 0.6f), line: 4.4f);
        // A lean of 1 or -1 mirrors the folds: the one at x 90 passes through 100 and ends at 94,
        // the one at 330 passes through 320 and ends at 326.
        foreach ((float x, float y, float lean) in new[] { (90f, 410f, 1f), (120, 440, 1), (330, 420, -1), (300, 450, -1) })
            bust.AddLine(Curve(x, y, x + 10 * lean, y + 40, x + 4 * lean, y + 90), 4, person.Cloth.Dark, 0.7f);
    }

    /// <summary>A legionary's bands of steel.</summary>
    public static void Bands(Cutout bust, Person person)
    {
        Tone metal = person.Metal;
        bust.Add(Body, metal.Base, inside: canvas =>
        {
            Cutout bands = Cutout.OfPlates(4);
            // Each band reaches down to y 560 and the next one covers its lower part, so only a
            // strip 27 high stays visible. They must therefore be added from the top down.
            for (int i = 0; i < 5; i++) bands.Add(Drawn($"""
                M-20 {436 + i * 27} C100 {416 + i * 27} 190 {456 + i * 27} 258 {452 + i * 27}
                C330 {448 + i * 27} 380 {420 + i * 27} 440 {436 + i * 27} L440 560 L-20 560 Z
                """), metal, 6);
            // The clasps come after the bands, or these would cover them. The first spans y 458 to
            // 472, between the edges at 452 and 479 near x 258.
            for (int i = 0; i < 4; i++) bands.Add(RoundBox(246, 458 + i * 27, 20, 14, 4), Livery.Gold, 2, 4, 3.4f);
            bands.Paint(canvas);
        });
        // From the outermost plate to the innermost, each lying over the one before.
        foreach ((float x, float y, float footX, float footY) in new[]
        {
            (30f, 404f, 10f, 500f), (62, 376, 54, 488), (94, 362, 96, 474), (126, 354, 134, 456),
        })
            AddShoulderPlates(bust, metal, x, y, footX, footY);
        foreach (int x in new[] { 150, 292 }) Ornament.Stud(bust, x, 398, 4.4f, Livery.Gold, 2.6f);
    }

    /// <summary>One on each side; the far one is a little narrower.</summary>
    static void AddShoulderPlates(Cutout bust, Tone metal, float x, float y, float footX, float footY)
    {
        bust.Add(Drawn($"""
            M168 350 L{x} {y} C{x - 22} {y + 30} {footX - 14} {footY - 40} {footX} {footY}
            C{footX + 40} {footY + 6} 160 {footY - 6} 180 {footY - 30} Z
            """), metal, 5, 6, 4.4f);
        // Mirrors the near plate and squeezes it: x from 30 to 126 becomes 390 to 311.3, a span of
        // 79 instead of 96. The foot is mirrored likewise, 10 becoming 396.
        float farX = 390 - (x - 30) * 0.82f, farFoot = 404 - footX * 0.8f;
        bust.Add(Drawn($"""
            M{farX} {y} C{408 - (x - 30) * 0.8f} {y + 30} {farFoot + 8} {footY - 40} {farFoot} {footY}
            C{370 - footX * 0.7f} {footY + 6} 282 {footY - 6} 270 {footY - 30} L274 350 Z
            """), metal, 5, 6, 4.4f);
    }

    /// <summary>
    /// The plate is drawn round (0, 0) so that AddRows can move it into place. A stagger of 13 is
    /// half the spacing of 26, which sets each scale over the gap between two below.
    /// </summary>
    public static void Scales(Cutout bust, Person person) =>
        AddRows(bust, person.Metal, Drawn($"M-13 -14 L13 -14 L13 2 C12 12 5 18 0 20 C-5 18 -12 12 -13 2 Z"), 13);

    /// <summary>Small iron plates laced in straight rows.</summary>
    public static void Plates(Cutout bust, Person person) => AddRows(bust, person.Metal, RoundBox(-12, -12, 24, 28, 5), 0);

    /// <param name="stagger">How far every second row is shifted.</param>
    static void AddRows(Cutout bust, Tone metal, Shape plate, float stagger)
    {
        // Rows go from the bottom, y 520, up to y 352, so each row overlaps the upper ends of the
        // row beneath it.
        bust.Add(Body, metal.Base, inside: canvas =>
        {
            Cutout rows = Cutout.OfPlates(3.4f);
            for (int row = 0; row < 9; row++)
                for (int i = -1; i < 18; i++)
                {
                    // aside is 0 at x 215 and grows to both sides; its square lowers the plates
                    // there, so the rows bend round the chest. At x 26 it is -3.15, which puts the
                    // plate about 22 lower.
                    float x = i * 26 + row % 2 * stagger, aside = (x - 215) / 60;
                    rows.Add(plate.Move(x, 520 - row * 21 + aside * aside * 2.2f), metal, 3, 4);
                }
            rows.Paint(canvas);
        });
        // Added after the plates to cover their uneven edge at the neck.
        bust.Add(neckline, Livery.Gold, 3, 5);
    }

    /// <summary>
    /// Each ring is only a small arc that dips by 6, stroked straight onto the canvas. Odd rows
    /// shift by 7.5, half the spacing, so the arcs interlock.
    /// </summary>
    public static void Mail(Cutout bust, Person person) => bust.Add(Body, person.Metal.Base, inside: canvas =>
    {
        for (int row = 0; row < 16; row++)
            for (int i = 0; i < 30; i++)
            {
                float x = i * 15 + row % 2 * 7.5f, y = 352 + row * 12;
                canvas.Pen(Curve(x - 6, y, x, y + 6, x + 6, y), person.Metal.Dark, 2.4f);
            }
    });

    /// <summary>A general's, beaten into the shape of muscles.</summary>
    public static void Muscles(Cutout bust, Person person)
    {
        Tone metal = person.Metal;
        bust.Add(Body, person.Cloth.Base);
        Shape strap = RoundBox(-11, 0, 22, 74, 9);
        // The strips hang at x 100, 84 and 68, tilted a little more each time. The breastplate is
        // added afterwards and covers the part of them that lies under its edge.
        for (int i = 0; i < 3; i++) bust.Add(strap.Turn(12 + i * 4).Move(100 - i * 16, 424), Skins.Linen, 3, 4, 4);
        bust.Add(Drawn($"""
            M136 352 C108 362 92 378 88 410 C92 460 84 500 82 545 L350 545 C346 500 338 460 340 410 C336 378 322 362 300 352
            C262 404 178 402 136 352 Z
            """), metal, 7);
        bust.AddLine(Curve(226, 404, 230, 450, 228, 530), 4, metal.Dark, 0.7f);
        bust.AddLine(Curve(112, 452, 150, 480, 196, 474, 222, 446), 5, metal.Dark, 0.7f);
        bust.AddLine(Curve(236, 446, 262, 474, 300, 476, 326, 452), 5, metal.Dark, 0.7f);
        bust.Add(Drawn($"M136 352 C178 402 262 404 300 352 L314 360 C270 424 168 422 120 358 Z"), Livery.Gold, 4, 5);
        // The stud and the eagle share the centre (226, 414), so move both; the eagle must come
        // second to be seen.
        Ornament.Stud(bust, 226, 414, 15, Livery.Gold, 4.4f);
        bust.AddSpot(Ornament.Eagle(11).Move(226, 414), Livery.Gold.Dark);
    }

    public static void Toga(Cutout bust, Person person)
    {
        Tone linen = Skins.Linen;
        bust.Add(Body, linen.Base);
        bust.Add(Drawn($"""
            M288 346 C330 352 372 362 390 412 C402 450 406 500 408 545 L70 545 C120 500 200 470 250 420 C276 394 284 370 288 346 Z
            """), linen, 6);
        // The coloured border follows the edge of the drape above, from the same point (288, 346),
        // and covers it. Change the two paths together.
        bust.Add(Drawn($"""
            M288 346 C284 372 274 396 248 422 C200 470 118 500 66 545 L104 545 C160 506 226 480 272 432 C298 402 306 376 308 350 Z
            """), person.Cloth, 0, 4, 4.4f);
        foreach ((float x, float y) in new[] { (330f, 400f), (352, 430), (300, 470) })
            bust.AddLine(Curve(x, y, x - 30, y + 50, x - 80, y + 100), 4, linen.Dark, 0.7f);
        bust.AddLine(Curve(96, 392, 110, 440, 100, 490), 4, linen.Dark, 0.7f);
    }
}
