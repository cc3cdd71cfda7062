/*
 * Draws hair in the coordinates of the face, as one filled outline with a few strands or curls
 * over it. Short, Curly, Long, Wild and Thin lie on the skull, so they belong after it. LongBehind
 * and WildBehind are broad masses that would hide the face, so they have to be added before it.
 * Face.Add calls none of them; the caller keeps this order.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The outlines rise above the top of the skull, near y 100, so that no skin shows over the hair.
/// </summary>
static class Haircuts
{
    public static void Short(Cutout bust, Person person)
    {
        // The second half of the path runs back along the forehead in small points, the fringe,
        // then down to (180, 190) in front of the ear.
        bust.Add(Drawn($"""
            M152 214 C130 176 138 122 176 98 C214 78 268 82 294 108 C306 122 306 140 300 152 C292 142 284 144 278 150
            C270 140 258 140 252 148 C242 138 230 140 224 148 C214 140 202 144 198 154 C188 156 184 172 180 190 C170 180 158 190 152 214 Z
            """), person.Hair, 5, 7);
        foreach ((float x, float y) in new[] { (186f, 124f), (212, 112), (240, 108), (266, 112) })
            bust.AddLine(Curve(x, y, x + 6, y + 12, x + 8, y + 24), 3, person.Hair.Dark, 0.7f);
    }

    public static void Curly(Cutout bust, Person person)
    {
        bust.Add(Drawn($"""
            M152 210 C134 176 140 122 178 98 C214 80 268 84 294 112 C304 126 304 140 298 150 C270 140 226 140 200 152
            C188 160 184 176 180 190 C168 186 160 196 152 210 Z
            """).Tufted(19, 6), person.Hair, 4, 6);
        // Whole-number division makes two rows: five curls, then three that sit 10 to the right
        // and 18 lower. The sine lifts the middle of a row to follow the crown. Curl 6 lands at x
        // 211 and y 131.4.
        for (int i = 0; i < 8; i++)
        {
            float x = 176 + i % 5 * 25 + i / 5 * 10, y = 122 - MathF.Sin(i % 5 * 0.8f) * 12 + i / 5 * 18;
            bust.AddLine(Curve(x - 6, y + 3, x, y - 5, x + 7, y + 1, x + 2, y + 6), 3, person.Hair.Light, 0.5f);
        }
    }

    /// <summary>It wants <see cref="LongBehind"/> too.</summary>
    public static void Long(Cutout bust, Person person)
    {
        // The inner edge swings from the far temple over the forehead down to (192, 190), which
        // leaves the eyes free. The hair below the ear comes from LongBehind.
        bust.Add(Drawn($"""
            M170 232 C140 200 128 140 172 102 C210 78 268 80 296 112 C308 130 304 152 300 168 C290 146 268 134 236 136
            C210 142 196 160 192 190 C188 206 182 222 170 232 Z
            """), person.Hair, 5, 7);
        foreach ((float x, float y) in new[] { (176f, 130f), (200, 116), (230, 106) })
            bust.AddLine(Curve(x, y, x - 8, y + 26, x - 10, y + 56), 3.2f, person.Hair.Dark, 0.7f);
    }

    /// <summary>
    /// Closed straight across the head, from x 92 to about 318, since the face will cover the
    /// middle. Only the part beside the cheek and neck stays visible, and there the strands are
    /// placed.
    /// </summary>
    public static void LongBehind(Cutout bust, Person person)
    {
        bust.Add(Drawn($"""
            M172 120 C128 140 116 200 120 252 C114 296 100 320 92 344 C130 356 176 350 206 330 L300 330 C320 320 318 296 310 270 L250 130 Z
            """), person.Hair, 4, 8);
        foreach ((float x, float y) in new[] { (128f, 220f), (140, 250), (126, 280), (150, 290) })
            bust.AddLine(Curve(x, y, x - 4, y + 24, x - 12, y + 50), 3.4f, person.Hair.Dark, 0.7f);
    }

    /// <summary>It wants <see cref="WildBehind"/> too.</summary>
    public static void Wild(Cutout bust, Person person) => bust.Add(Drawn($"""
        M164 200 C150 160 160 120 186 104 C220 90 270 92 292 116 C300 128 300 142 296 150 C262 136 216 140 196 160
        C184 176 178 190 164 200 Z
        """).Jagged(22, 18, 0.9f, 3), person.Hair, 4, 5);

    /// <summary>
    /// Reaches further out than Wild and is more coarsely jagged, so that its tips stick out round
    /// the head.
    /// </summary>
    public static void WildBehind(Cutout bust, Person person) => bust.Add(Drawn($"""
        M180 104 C130 110 104 160 112 220 C110 260 120 300 140 316 L230 300 L300 180 C320 150 300 96 250 84 C226 78 200 88 180 104 Z
        """).Jagged(26, 26, 0.85f), person.Hair, 3, 6);

    /// <summary>Most of it is gone, the rest is combed over.</summary>
    public static void Thin(Cutout bust, Person person)
    {
        // Only a patch from the temple to the ear; the crown stays bare.
        bust.Add(Drawn($"M154 214 C134 180 142 132 168 112 C186 126 188 150 182 186 C170 182 160 194 154 214 Z"), person.Hair, 3, 6, 4.4f);
        // The combed strands lie on skin, not on hair, so they take the base colour where other
        // cuts draw strands in the dark one.
        bust.AddLine(Curve(188, 114, 228, 104, 274, 114), 4.4f, person.Hair.Base, 0.7f);
        bust.AddLine(Curve(194, 124, 230, 114, 262, 122), 3.4f, person.Hair.Base, 0.7f);
    }
}
