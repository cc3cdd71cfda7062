/*
 * Draws a face from the back to the front on a bust, shaped by the numbers in Person. Add fixes
 * the order, skull, marks, ear, eyes, brows, mouth or beard and last the nose, and each step may
 * cover the ones before. Optional parts of the Person are delegates that get the same bust. Hair
 * is not added here.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Three quarters of a face. The nose overlaps the far cheek.</summary>
static class Face
{
    public static void Add(Cutout bust, Person person)
    {
        AddSkull(bust, person);
        // Before the ear and eyes, so these cover a mark that reaches them; OverEyes is the hook
        // for what must lie on top of the eyes.
        person.Marks?.Invoke(bust, person);
        AddEar(bust, person);
        AddEye(bust, person, 225, 195, 22.5f, 21);
        AddEye(bust, person, 282, 194, 16.5f, 20);
        person.OverEyes?.Invoke(bust, person);
        AddBrows(bust, person);
        // A beard replaces the bare mouth, so its method has to draw one too.
        if (person.Beard == null) Mouths.Bare(bust, person);
        else person.Beard(bust, person);
        AddNose(bust, person);
    }

    static void AddSkull(Cutout bust, Person person)
    {
        // Jaw moves the lower face only. At 1 the near corner goes from x 166 to 156 and the chin
        // from y 303 to 308; at 0 the path keeps its plain numbers.
        float wide = person.Jaw * 10, low = person.Jaw * 5;
        Shape face = Drawn($"""
            M196 104 C232 94 276 104 294 136 C301 150 303 164 299 178 C297 188 298 196 303 208 C307 226 {302 + low} 248 {294 + low} 264
            C{288 + low} 286 272 {302 + low} 250 {303 + low} C222 {304 + low} {184 - wide} 288 {166 - wide} 250 C150 232 146 200 148 176
            C150 140 166 112 196 104 Z
            """);
        Shape cheek = Drawn($"""
            M130 196 C{158 - wide} 240 190 270 232 {284 + low} C256 290 280 286 300 268 L304 330 L120 330 Z
            """);
        SKColor blush = Palette.Mix(person.Skin.Base, Livery.Coral.Base, 0.26f);
        bust.Add(face, person.Skin.Base, inside: canvas =>
        {
            canvas.Fill(cheek, Palette.Mix(person.Skin.Base, person.Skin.Dark, 0.6f));
            canvas.Fill(Oval(214, 232, 20, 11), blush);
            canvas.Fill(Oval(292, 228, 12, 9), blush);
        });
    }

    static void AddEar(Cutout bust, Person person)
    {
        bust.Add(Drawn($"M178 186 C162 172 144 182 148 204 C150 224 162 238 175 231 C184 224 186 198 178 186 Z"), person.Skin, 2, 4, 4.4f);
        bust.AddLine(Curve(171, 197, 160, 197, 160, 211, 168, 219), 3, taper: 0.7f);
    }

    /// <summary>Large and white, as on the board.</summary>
    static void AddEye(Cutout bust, Person person, float x, float y, float radiusX, float radiusY)
    {
        // Lid is the covered share of the eye's height, 0 for open and 1 for shut. For the near
        // eye, 0.25 gives a lid of 10.5 with its edge at y 184.5.
        float lid = radiusY * 2 * person.Lid, edge = y - radiusY + lid;
        // Gaze counts in radii, so both eyes look the same way despite their different widths. At
        // 1 the pupil's centre would sit on the rim.
        float pupilX = x + person.Gaze.X * radiusX, pupilY = y + person.Gaze.Y * radiusY;
        bust.Add(Oval(x, y, radiusX, radiusY), Palette.White, line: 4.4f, inside: canvas =>
        {
            canvas.Fill(Oval(pupilX, pupilY, radiusX * 0.46f, 10.5f), Palette.Ink);
            canvas.Fill(Oval(pupilX + 2.5f, pupilY - 4, 3, 3), Palette.White);
            // Skin goes over the pupil and its glint, as a lid does, so it must be painted last.
            canvas.Fill(Box(x - radiusX, y - radiusY, radiusX * 2, lid), person.Skin.Base);
        });
        // A lid of 4 or less gets no line of its own, which would merge with the eye's outline.
        if (lid > 4) bust.AddLine(Curve(x - radiusX, edge + 3, x, edge - 1, x + radiusX, edge + 3), 5, taper: 0.4f);
    }

    static void AddBrows(Cutout bust, Person person)
    {
        // A positive value lowers the inner ends and raises the outer ones. With 5, the near brow
        // runs from y 171 outside to 180 inside; a negative value turns the slope round.
        float stern = person.Brow;
        SKColor wrinkle = person.Skin.Dark;
        Shape brow = Curve(198, 176 - stern, 222, 168 - stern * 0.2f, 252, 173 + stern * 1.4f);
        bust.AddLine(brow, person.BrowWidth + 5, person.Hair.Dark, 0.5f);
        bust.AddLine(Curve(268, 173 + stern * 1.4f, 286, 167, 304, 174 - stern), person.BrowWidth + 3, person.Hair.Dark, 0.5f);
        // Any age other than 0 brings the fold under the eye and one line on the forehead; above
        // 0.6 a second line joins it.
        if (person.Age == 0) return;
        bust.AddLine(Curve(210, 222, 226, 226, 242, 221), 2.4f, wrinkle, 0.7f);
        bust.AddLine(Curve(212, 150, 238, 144, 276, 149), 2.6f, wrinkle, 0.7f);
        if (person.Age > 0.6f) bust.AddLine(Curve(218, 138, 242, 133, 270, 137), 2.4f, wrinkle, 0.7f);
    }

    /// <summary>A ball on a bridge that has no ink above: it grows out of the brow.</summary>
    static void AddNose(Cutout bust, Person person)
    {
        // A larger Nose both moves the ball towards the far cheek and widens it: 0 gives x 257 and
        // reach 14, 1 gives 280 and 22.
        float x = 257 + 23 * person.Nose, reach = 14 + 8 * person.Nose;
        Shape ball = Oval(x, 231, reach, 17.5f).Turn(8, x, 231);
        Shape bridge = Drawn($"""
            M252 192 L266 190 C268 204 {x + 2} 208 {x + reach * 0.7f} 220 L{x - reach * 0.7f} 232 C250 224 250 206 252 192 Z
            """);
        bust.AddSpot(bridge, person.Skin.Base);
        bust.AddLine(Curve(265, 196, 267, 205, x + reach * 0.5f, 217), 4.4f, taper: 0.6f);
        bust.Add(ball, person.Skin, 4, 6, 4.8f);
        // The ball's outline and shading would cut it off from the bridge. Filling the bridge once
        // more, only within the ball, removes them where the two overlap, so this must come after
        // the ball.
        bust.AddDetail(canvas => canvas.Within(ball, inside => inside.Fill(bridge, person.Skin.Base)));
    }
}
