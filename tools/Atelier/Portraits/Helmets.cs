/*
 * Draws four helmets, and for two of them a neck guard that goes behind the head. The public
 * methods fit Wear and are chosen in People, where each helmet's wearer also sets Cut to null so
 * that no hair is drawn beneath it. Each helmet is built from back to front: plume or wings, bowl,
 * shine, gold brim, then the smaller fittings. AddShine and AddCheekGuard use fixed coordinates,
 * so they rely on the bowls and brims having nearly the same outline.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>The brim of every helmet runs along the same line of the skull.</summary>
static class Helmets
{
    /// <summary>A legionary's, with a crest from front to back.</summary>
    public static void Crested(Cutout bust, Person person)
    {
        bust.Add(Drawn($"""
            M104 168 C84 92 128 22 206 12 C264 6 312 34 322 78 C326 90 318 96 308 92 C284 76 254 70 224 72 C178 74 148 100 140 150
            C136 172 112 186 104 168 Z
            """), person.Plume, 6, 10);
        // Ten bristles fan out over the crest from 196 to about 306 degrees. As y grows downwards,
        // the negative sines of these angles mean up: the first bristle starts at about (122,
        // 109), low at the back.
        for (int i = 0; i < 10; i++)
        {
            (float sin, float cos) = MathF.SinCos((196 + i * 12.2f) * MathF.PI / 180);
            float x = 222 + 104 * cos, y = 140 + 112 * sin;
            bust.AddLine(Line(x, y, x - 23.4f * cos, y - 23.4f * sin), 3.4f, person.Plume.Dark, 0.5f);
        }
        bust.Add(Drawn($"M142 200 C126 126 164 76 226 74 C282 74 312 108 312 164 C272 148 208 152 168 202 Z"), person.Metal, 6, 8);
        AddShine(bust, person.Metal);
        bust.AddLine(Curve(176, 160, 204, 128, 236, 140, 262, 126, 292, 138), 4, person.Metal.Dark, 0.7f);
        // The brim follows the bowl because it covers the bowl's lower edge, and the cheek guard
        // follows the brim because its top overlaps the brim's rear end.
        bust.Add(Drawn($"M136 204 C166 152 252 134 326 164 C330 172 328 180 322 182 C256 158 192 170 156 218 Z"), Livery.Gold, 4, 5);
        AddCheekGuard(bust, person.Metal);
        Ornament.Stud(bust, 158, 200, 7, Livery.Gold, 3.4f);
    }

    /// <summary>
    /// Goes in the Behind slot, so the neck and the head cover its right part and only what sticks
    /// out at the nape is seen.
    /// </summary>
    public static void CrestedBehind(Cutout bust, Person person)
    {
        bust.Add(Drawn($"M158 186 C132 216 122 250 92 282 C126 304 174 296 196 270 Z"), person.Metal, 4, 7);
        bust.AddLine(Curve(112, 284, 148, 286, 182, 266), 3, person.Metal.Dark, 0.7f);
    }

    /// <summary>Late and rich: a gold ridge with gems.</summary>
    public static void Ridged(Cutout bust, Person person)
    {
        bust.Add(Drawn($"M146 206 C124 130 160 72 226 70 C284 70 314 106 312 168 C274 150 208 154 170 206 Z"), person.Metal, 6, 8);
        AddShine(bust, person.Metal);
        bust.Add(Drawn($"M150 120 C170 60 250 40 306 92 L302 116 C252 72 190 84 164 136 Z"), Livery.Gold, 4, 6);
        // The sine bends the row along the ridge: y is about 96 at the back, 72 at the third stud
        // and 98 in front.
        for (int i = 0; i < 5; i++) Ornament.Stud(bust, 172 + 29.5f * i, 108 - 36 * MathF.Sin(i * 0.625f + 0.35f), 4.6f, Livery.Teal, 2.4f);
        bust.Add(Drawn($"M142 208 C170 156 252 138 318 162 L318 180 C254 160 196 172 158 220 Z"), Livery.Gold, 3, 5);
        // The angle runs from 0.3 to 1.9, only just past the top of the sine, so the row climbs
        // from y = 181 at the back and levels out near 159 in front, as the brim does.
        for (int i = 0; i < 6; i++)
            Ornament.Stud(bust, 168 + 27.2f * i, 190 - 31.5f * MathF.Sin(i * 0.32f + 0.3f), 3.8f, Livery.Coral, 2.2f);
        AddCheekGuard(bust, person.Metal);
    }

    public static void RidgedBehind(Cutout bust, Person person) =>
        bust.Add(Drawn($"M160 190 C140 220 136 250 122 276 C148 290 178 286 194 262 Z"), person.Metal, 3, 6);

    /// <summary>From across the sea: its peak bends forward, its plume falls back.</summary>
    public static void Peaked(Cutout bust, Person person)
    {
        // The plume comes before the bowl, which then hides its root near (206, 70).
        bust.Add(Drawn($"""
            M200 58 C150 34 96 52 76 108 C64 152 76 196 96 230 C104 190 112 152 140 124 C160 104 190 92 214 84 Z
            """).Jagged(22, 8, 0.9f, 5), person.Plume, 5, 8);
        bust.AddLine(Curve(180, 66, 130, 76, 100, 130, 94, 180), 3.6f, person.Plume.Dark, 0.7f);
        bust.AddLine(Curve(190, 78, 150, 92, 122, 130), 3.4f, person.Plume.Dark, 0.7f);
        bust.Add(Drawn($"""
            M146 204 C128 140 152 88 206 70 C214 54 232 42 256 48 C246 56 246 64 252 74 C296 86 314 120 312 168 C274 150 208 154 170 206 Z
            """), person.Metal, 6, 8);
        AddShine(bust, person.Metal);
        bust.AddLine(Curve(196, 156, 204, 132, 228, 128, 240, 142, 230, 152, 222, 144), 4, person.Metal.Dark, 0.7f);
        bust.Add(Drawn($"M140 208 C170 152 252 136 320 162 L320 180 C256 160 194 172 156 220 Z"), Livery.Gold, 3, 5);
        AddCheekGuard(bust, person.Metal);
    }

    public static void Winged(Cutout bust, Person person)
    {
        // Counts down so that the shortest and most turned feather lies at the bottom and the
        // longest on top: i = 3 has length 77 and turns by -163, i = 0 has 122 and -118. The
        // points they are set on lie within the bowl that is added next.
        for (int i = 3; i >= 0; i--)
        {
            Shape feather = Ornament.Feather(122 - i * 15, 32);
            bust.At(168 - i * 3, 150 - i * 4, () => bust.Add(feather, Skins.Linen, 3, 5, 4.4f), -118 - i * 15);
        }
        bust.Add(Drawn($"M146 200 C132 130 168 78 226 74 C282 74 312 108 312 166 C272 148 208 152 168 202 Z"), person.Metal, 6, 8);
        bust.Add(Oval(228, 72, 11, 11), Livery.Gold, 3, 4, 4.4f);
        AddShine(bust, person.Metal);
        bust.Add(Drawn($"M140 206 C170 152 252 136 320 162 L320 180 C256 160 194 172 156 218 Z"), Livery.Gold, 3, 5);
        // The square term flattens the climb to match the brim: y is 176, 171.4, 167.6, 164.6 and
        // 162.4.
        for (int i = 0; i < 5; i++) Ornament.Stud(bust, 186 + i * 28, 176 - i * 5 + i * i * 0.4f, 4.2f, person.Metal, 2.4f);
        Ornament.Stud(bust, 166, 164, 13, Livery.Gold, 4.4f);
    }

    /// <summary>
    /// Call it after the bowl, or the bowl covers both strokes. The light one lies in front and the
    /// dark one at the back; a new bowl has to reach under both.
    /// </summary>
    static void AddShine(Cutout bust, Tone metal)
    {
        bust.AddLine(Curve(236, 88, 268, 96, 290, 120), 9, metal.Light, 0.7f);
        bust.AddLine(Curve(154, 168, 158, 134, 182, 104), 8, metal.Dark, 0.7f);
    }

    /// <summary>
    /// Hangs from the brim over ear and cheek, so it has to follow the brim. Winged does without
    /// it.
    /// </summary>
    static void AddCheekGuard(Cutout bust, Tone metal)
    {
        bust.Add(Drawn($"""
            M160 192 C178 184 194 188 200 204 C202 226 214 246 238 260 C240 282 222 298 200 288 C172 272 160 232 160 192 Z
            """), metal, 4, 6);
        bust.AddLine(Curve(174, 204, 178, 240, 196, 268, 220, 276), 3, metal.Dark, 0.7f);
        Ornament.Stud(bust, 182, 214, 5, Livery.Gold, 2.6f);
    }
}
