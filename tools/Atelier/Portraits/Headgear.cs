/*
 * Draws hats, crowns and pelts on a bust, along with the parts of some that hang behind the head.
 * The public methods fit the Wear delegate, so a row in People can put them in Hat or Behind, and
 * PortraitPictures.Paint calls them from there. Behind goes in first, before armour, neck and
 * face, and Hat goes in last, after the hair. Both run under the same head matrix, so the fixed
 * coordinates of a hat and its back part belong together. The circlets share AddBand for the strip
 * round the brow.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Crowns, and what keeps the head warm.</summary>
static class Headgear
{
    public static void Laurel(Cutout bust, Person person)
    {
        for (int i = 0; i < 8; i++)
        {
            // Dividing by 7, one less than the number of leaf pairs, makes way run from 0 to
            // exactly 1. So x goes from 160 to 302, while y climbs from about 150 to 122 at i = 4
            // and falls back to about 140 in front.
            float way = i / 7f, x = 160 + 142 * way, y = 168 - 46 * MathF.Sin(0.4f + way * 2.1f);
            bust.At(x, y, () => Ornament.Leaf(bust, 36, 10, Livery.Gold, 3.4f), -62 + 60 * way);
            bust.At(x + 4, y + 6, () => Ornament.Leaf(bust, 32, 9, Livery.Gold, 3.4f), -8 + 40 * way);
        }
    }

    /// <summary>The crown of the unconquered sun.</summary>
    public static void Rays(Cutout bust, Person person)
    {
        for (int i = 0; i < 7; i++)
        {
            float way = i / 6f;
            // Turn comes before Move, so that each ray leans about its own foot and not about the
            // origin of the head. The lean goes from -34 to 28 degrees and the feet follow an arc:
            // y is 142 at the back, about 108 in the middle and 137 in front.
            Shape ray = Poly(-9, 4, 0, -54, 9, 4).Turn(-34 + 62 * way).Move(156 + 148 * way, 142 - 34 * MathF.Sin(way * 3));
            // The dark tone fills what lies outside a copy of the ray shifted 4 to the left, which
            // leaves a shaded strip along the right edge.
            bust.Add(ray, Livery.Gold, line: 4.4f, inside: canvas =>
                canvas.Outside(ray.Move(-4, 0), outside => outside.DrawColor(Livery.Gold.Dark)));
        }
        AddBand(bust, Livery.Gold, 18);
    }

    public static void Diadem(Cutout bust, Person person)
    {
        // The band has to come first here, because the studs sit on it.
        AddBand(bust, Skins.Linen, 16);
        Ornament.Stud(bust, 272, 126, 10, Livery.Gold, 4);
        Ornament.Stud(bust, 272, 126, 5, Livery.Coral, 2.4f);
        // The row ends at x = 242, short of the large stud, whose left edge is at 262.
        for (int i = 0; i < 4; i++) Ornament.Stud(bust, 170 + i * 24, 150 - MathF.Sin(i * 0.55f + 0.3f) * 22, 4.4f, Livery.Gold, 2.6f);
    }

    public static void Crown(Cutout bust, Person person)
    {
        Shape plate = Poly(-13, 8, -15, -26, 0, -40, 15, -26, 13, 8);
        // The f suffixes in the first tuple make the whole array one of floats; the whole numbers
        // after it are converted.
        foreach ((float x, float y, float turn) in new[]
        {
            (168f, 138f, -20f), (196, 116, -10), (230, 106, 0), (264, 108, 8), (292, 122, 18),
        })
        {
            bust.Add(plate.Turn(turn).Move(x, y), person.Metal, 3, 4, 4.4f);
            // The stud shifts sideways with the plate's lean, so it stays near the middle line:
            // the first plate, at 168 and turned by -20, gets its stud at x = 160.
            Ornament.Stud(bust, x + turn * 0.4f, y - 18, 5, Livery.Teal, 2.4f);
        }
        AddBand(bust, person.Metal, 18);
    }

    /// <summary>
    /// The colour comes from Plume, which a wearer of this band has no other use for; vercingetorix
    /// sets it to gold.
    /// </summary>
    public static void Band(Cutout bust, Person person) => AddBand(bust, person.Plume, 13);

    /// <summary>
    /// Both edges are offset from one base line, 0.3 of the width upwards and 0.7 to 0.8 downwards,
    /// so a wider band grows mostly towards the face. At width 18 the front end runs from y = 128.6
    /// to 148.4.
    /// </summary>
    static void AddBand(Cutout bust, Tone tone, float width) => bust.Add(Drawn($"""
        M146 {176 - width * 0.3f} C170 {136 - width * 0.3f} 240 {112 - width * 0.3f} 304 {134 - width * 0.3f} L306 {134 + width * 0.8f}
        C244 {116 + width * 0.7f} 180 {140 + width * 0.7f} 154 {180 + width * 0.7f} Z
        """), tone, 3, 4, 4.4f);

    public static void Hood(Cutout bust, Person person)
    {
        // One closed path: it goes round the outside of the hood and comes back along the face
        // opening, which therefore stays free.
        bust.Add(Drawn($"""
            M216 62 C260 62 300 84 314 124 C322 152 322 186 314 220 C308 180 298 146 268 130 C232 118 196 130 180 168
            C168 206 170 262 186 322 C160 318 138 296 126 262 C108 196 110 120 150 84 C170 68 192 62 216 62 Z
            """), person.Cloak, 5, 8);
        bust.AddLine(Curve(150, 110, 136, 160, 140, 220, 152, 270), 4, person.Cloak.Dark, 0.7f);
        bust.AddLine(Curve(186, 84, 226, 76, 266, 88), 3.4f, person.Cloak.Dark, 0.7f);
    }

    public static void HoodBehind(Cutout bust, Person person)
    {
        Shape lining = Drawn($"""
            M214 84 C160 82 126 124 128 194 C130 250 142 290 166 316 L284 320 C300 300 304 270 302 250 L290 124 C272 96 244 86 214 84 Z
            """);
        // The lining is smaller than the back on every side, so a rim of the base colour remains
        // around the dark inside.
        bust.Add(Drawn($"""
            M214 66 C150 62 108 110 108 190 C108 250 122 300 150 330 L290 336 C316 320 320 280 316 250 L300 110 C280 80 250 68 214 66 Z
            """), person.Cloak.Base, inside: canvas => canvas.Fill(lining, person.Cloak.Dark));
    }

    /// <summary>Pointed, with a rim of fur.</summary>
    public static void FurCap(Cutout bust, Person person)
    {
        bust.Add(Drawn($"M152 156 C156 104 196 56 252 26 C254 60 284 92 300 140 C250 120 196 126 152 156 Z"), person.Cloth, 6, 9);
        bust.AddLine(Curve(244, 46, 232, 84, 232, 122), 4, person.Cloth.Dark, 0.7f);
        bust.AddLine(Curve(196, 96, 184, 116, 182, 138), 3.6f, person.Cloth.Dark, 0.7f);
        Ornament.Stud(bust, 252, 26, 10, Livery.Gold, 4.4f);
        // The fur goes on after the cone, since it hides the cone's lower edge and the ends of
        // both folds.
        bust.Add(Drawn($"""
            M138 196 C134 160 170 124 232 118 C280 116 312 132 316 158 C318 174 306 178 294 172 C252 156 204 166 176 200
            C164 214 142 214 138 196 Z
            """).Jagged(16, 8, 0.9f, 2), Skins.Bear, 4, 6);
    }

    public static void FurCapBehind(Cutout bust, Person person) =>
        bust.Add(Drawn($"M150 170 C124 200 122 240 128 286 C150 300 180 290 190 262 Z").Jagged(14, 7, 0.9f), Skins.Bear, 2, 4);

    public static void Wolf(Cutout bust, Person person)
    {
        bust.Add(Drawn($"""
            M146 214 C124 160 136 104 184 80 C196 74 204 70 212 68 C256 62 306 78 330 116 C336 126 330 136 320 136 C304 134 290 132 276 134
            C240 136 204 150 184 188 C176 204 160 220 146 214 Z
            """).Jagged(24, 5, 0.9f, 4), Skins.Wolf, 6, 8);
        Shape ear = Drawn($"M-17 12 C-16 -12 -6 -32 2 -42 C12 -28 18 -8 17 12 Z");
        Shape inner = Drawn($"M-7 8 C-7 -8 -2 -20 2 -26 C7 -16 9 -4 8 8 Z");
        // The ear and its inside take the same turn and move, so they stay aligned; change them
        // together.
        foreach ((float x, float y, float turn) in new[] { (168f, 90f, -28f), (224, 70, -4) })
        {
            bust.Add(ear.Turn(turn).Move(x, y), Skins.Wolf, 3, 5);
            bust.AddSpot(inner.Turn(turn).Move(x, y), Palette.Mix(Skins.Wolf.Dark, Livery.Coral.Base, 0.25f));
        }
        bust.AddLine(Curve(250, 96, 262, 92, 274, 98), 6, taper: 0.7f);
        bust.AddSpot(Oval(264, 101, 4, 4), Palette.Ink);
        bust.Add(Oval(326, 118, 10, 8), Skins.Black, 2, 3, 4);
        // The teeth hang from the lower edge of the muzzle, which lies at y = 134 to 136 there, so
        // a new pelt outline needs new tooth positions.
        for (int tooth = 0; tooth < 3; tooth++)
            bust.Add(Poly(-5, 0, 5, 0, 1, 15).Move(286 + tooth * 15, tooth == 0 ? 135 : 134), Skins.Linen.Base, line: 3);
    }

    /// <summary>
    /// It reaches down to y = 364, past the neck, and relies on being drawn first: armour, collar
    /// and neck then lie over it.
    /// </summary>
    public static void WolfBehind(Cutout bust, Person person) => bust.Add(Drawn($"""
        M170 96 C120 116 104 180 112 250 C106 300 92 330 84 352 C130 364 180 354 204 330 L300 330 L300 120 Z
        """).Jagged(20, 9, 0.9f), Skins.Wolf, 3, 6);
}
