/*
 * Draws trees, bushes, flags, fire, smoke, standards and a boat onto the cutout. Most outlines are
 * written round zero at a handy size, then scaled and only after that moved to their place, so
 * that scaling never shifts the foot. Parts go in from back to front: crowns hide the ends of
 * trunks, and emblems lie on cloth.
 */
using static Atelier.Shape;

namespace Atelier;

// Plants, and what moves in the wind.
sealed partial class Vista
{
    public void Cypress(float x, float y, float height)
    {
        cutout.AddLine(Line(x, y, x, y - height * 0.2f), height * 0.07f);
        // Drawn for a height of 1, with y upwards negative. The crown begins at 0.08 and the trunk
        // ends at 0.2, so its end is hidden.
        Shape tree = Blob(0, -1, 0.075f, -0.72f, 0.115f, -0.4f, 0.09f, -0.17f, 0, -0.08f, -0.09f, -0.17f, -0.115f, -0.4f, -0.075f, -0.72f);
        Add(tree.Scale(height, height).Move(x, y), Livery.Pine, right: height * 0.07f);
    }

    public void StonePine(float x, float y, float height, uint seed = 1)
    {
        Shape trunk = Drawn($"M-5 0 C-3 -40 0 -50 3 -70 L9 -70 C6 -40 5 -20 6 0 Z").Scale(height / 100, height / 100).Move(x, y);
        Add(trunk, Livery.Wood, right: height * 0.03f);
        // The trunk, drawn for a height of 100, leans right and ends at 70. The crown is shifted
        // by 0.05 to sit over it and reaches down to about 0.61, which covers that end.
        Shape crown = Oval(x + height * 0.05f, y - height * 0.78f, height * 0.42f, height * 0.17f);
        cutout.Add(crown.Tufted(height * 0.2f, height * 0.06f, seed), Livery.Pine, height * 0.035f, height * 0.07f);
    }

    public void Bush(float x, float y, float radius, Tone tone, uint seed = 1)
    {
        Shape bush = Drawn($"M-1 0 C-1.1 -0.9 -0.4 -1.1 0 -1.05 C0.5 -1.1 1.1 -0.8 1 0 Z").Scale(radius, radius).Move(x, y);
        cutout.Add(bush.Tufted(radius * 0.5f, radius * 0.13f, seed), tone, radius * 0.09f, radius * 0.2f);
    }

    /// <summary>
    /// The height sets only the pole; the cloth, drawn 100 wide, follows the width. A negative unit
    /// mirrors it about its edge at zero, so it stays on the pole when it blows to the left.
    /// </summary>
    public void Flag(float x, float y, float height, Tone cloth, float width = 34, bool toLeft = false)
    {
        cutout.AddLine(Line(x, y, x, y - height), 5);
        float unit = width / 100;
        Shape flag = Drawn($"M0 0 C40 -15 60 21 100 3 L78 30 L100 58 C60 64 40 44 0 58 Z").Scale(toLeft ? -unit : unit, unit);
        cutout.Add(flag.Move(x, y - height), cloth, 2, 3, 3.8f);
    }

    /// <summary>
    /// The flames are drawn from 64 above the foot to 8 below and scaled by height / 50, so they
    /// rise to 1.28 times the height: 64 for 50.
    /// </summary>
    public void Fire(float x, float y, float height)
    {
        Shape outer = Drawn($"""
            M0 -64 C12 -42 28 -34 26 -12 C24 4 12 8 0 8 C-14 8 -26 2 -26 -14 C-26 -28 -14 -32 -14 -46 C-6 -42 -4 -50 0 -64 Z
            """);
        Shape heart = Drawn($"M2 -36 C8 -24 15 -20 14 -8 C12 2 -12 2 -13 -8 C-14 -18 -4 -22 2 -36 Z");
        cutout.Add(outer.Scale(height / 50, height / 50).Move(x, y), Livery.Coral.Base, line: 4);
        cutout.AddSpot(heart.Scale(height / 50, height / 50).Move(x, y), Livery.Gold.Light);
    }

    /// <param name="lean">How far the wind takes it to the right.</param>
    public void Smoke(float x, float y, float size, float lean, Tone tone)
    {
        Shape smoke = Oval(x, y, size * 0.24f, size * 0.24f);
        for (int i = 1; i < 6; i++)
        {
            // Puffs grow as they climb and swing to the right and left in turn. With size 100 and
            // no lean, the last has radius 68.5 and sits 10 to the right and 180 up, so the smoke
            // ends about 2.5 sizes above y. A negative lean takes it left.
            float radius = size * (0.26f + 0.085f * i), aside = lean * i * size * 0.42f + (i % 2 == 0 ? -0.1f : 0.1f) * size;
            smoke = smoke.And(Oval(x + aside, y - i * size * 0.36f, radius, radius));
        }
        cutout.Add(smoke, tone, size * 0.07f, size * 0.16f, 4);
    }

    /// <summary>A legion's standard.</summary>
    public void Standard(float x, float y, float height)
    {
        cutout.AddLine(Line(x, y, x, y - height), 5);
        // Cloth, disc and eagle have fixed sizes; only their places follow the height. Below a
        // height of about 146 the disc overlaps the cloth and, drawn later, lies on it.
        cutout.Add(RoundBox(x - 20, y - height * 0.8f, 40, 32, 3), Livery.Crimson, 3, 5, 4);
        cutout.AddSpot(Box(x - 12, y - height * 0.8f + 13, 24, 5), Livery.Gold.Base);
        cutout.Add(Oval(x, y - height * 0.52f, 9, 9), Livery.Gold, 2, 3, 4);
        cutout.Add(Ornament.Eagle(26).Move(x, y - height - 8), Livery.Gold, 2, 3, 4);
    }

    /// <summary>Sails to the left; (x, y) is the waterline under its mast.</summary>
    public void Boat(float x, float y) => cutout.At(new SKMatrix(-0.88f, 0, x, 0, 0.88f, y, 0, 0, 1), () =>
    {
        // The matrix mirrors x and shrinks everything to 0.88: the bow, drawn at 60 on the right,
        // appears 52.8 to the left. The hull is added after mast and sail to cover the foot of the
        // mast.
        cutout.AddLine(Line(0, 0, 0, -78), 5);
        Shape sail = Drawn($"M-32 -70 C-12 -64 14 -64 34 -70 C42 -54 42 -38 34 -24 C14 -18 -12 -18 -32 -24 C-24 -38 -24 -56 -32 -70 Z");
        cutout.Add(sail, Livery.Marble, 3, 5);
        cutout.AddSpot(Ornament.Eagle(16).Move(4, -44), Livery.Gold.Base);
        Shape hull = Drawn($"""
            M-56 -12 C-44 -4 -20 -4 0 -4 C26 -4 40 -8 50 -26 C56 -28 60 -24 60 -18 C58 6 44 18 24 18 L-30 18 C-46 18 -56 4 -56 -12 Z
            """);
        cutout.Add(hull, Livery.Wood, 3, 6);
        for (int shield = 0; shield < 5; shield++) Ornament.Stud(cutout, -34 + shield * 16, 3, 5, Livery.Coral, 2.4f);
        cutout.AddSpot(Oval(42, -8, 4, 3), Livery.Cream);
    });
}
