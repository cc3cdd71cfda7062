using static Atelier.Shape;

namespace Atelier;

/// <summary>Three quarters of a face. The nose overlaps the far cheek: that is its charm.</summary>
static class Face
{
    public static void Add(Cutout bust, Person person)
    {
        AddSkull(bust, person);
        person.Marks?.Invoke(bust, person);
        AddEar(bust, person);
        AddEye(bust, person, 229, 193, 15, 13, 5);
        AddEye(bust, person, 281, 192, 11, 12.5f, 3.5f);
        person.OverEyes?.Invoke(bust, person);
        AddBrows(bust, person);
        if (person.Beard == null) Mouths.Bare(bust, person);
        else person.Beard(bust, person);
        AddNose(bust, person);
    }

    static void AddSkull(Cutout bust, Person person)
    {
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

    /// <param name="forward">How far the pupil lies from the eye's middle.</param>
    static void AddEye(Cutout bust, Person person, float x, float y, float radiusX, float radiusY, float forward)
    {
        float lid = radiusY * 2 * person.Lid, edge = y - radiusY + lid;
        bust.Add(Oval(x, y, radiusX, radiusY), Livery.Cream, line: 2.8f, inside: canvas =>
        {
            canvas.Fill(Oval(x + forward, y + 1.5f, 6.6f, 6.6f), Palette.Ink);
            canvas.Fill(Oval(x + forward + 2, y - 1.5f, 1.9f, 1.9f), Livery.Cream);
            canvas.Fill(Box(x - radiusX, y - radiusY, radiusX * 2, lid), person.Skin.Dark);
        });
        bust.AddLine(Curve(x - radiusX - 2, edge + 4, x - 2, edge - 1.5f, x + radiusX + 2, edge + 3), 5.4f, taper: 0.7f);
    }

    static void AddBrows(Cutout bust, Person person)
    {
        float stern = person.Brow;
        SKColor wrinkle = person.Skin.Dark;
        bust.AddLine(Curve(203, 174 - stern * 0.3f, 224, 165 - stern * 0.2f, 252, 171 + stern), person.BrowWidth + 2,
            person.Hair.Dark, 0.5f);
        bust.AddLine(Curve(270, 171 + stern, 285, 164 - stern * 0.1f, 301, 171 - stern * 0.4f), person.BrowWidth, person.Hair.Dark, 0.5f);
        if (person.Age == 0) return;
        bust.AddLine(Curve(214, 213, 229, 217, 243, 212), 2.4f, wrinkle, 0.7f);
        bust.AddLine(Curve(212, 150, 238, 144, 276, 149), 2.6f, wrinkle, 0.7f);
        if (person.Age > 0.6f) bust.AddLine(Curve(218, 138, 242, 133, 270, 137), 2.4f, wrinkle, 0.7f);
    }

    /// <summary>Its upper end has no ink: it grows out of the brow.</summary>
    static void AddNose(Cutout bust, Person person)
    {
        float tip = 262 + 48 * person.Nose, foot = 28 * MathF.Min(1, person.Nose);
        Shape nose = Drawn($"""
            M256 186 C262 196 {tip - 22} 204 {tip - 6} 222 C{tip + 6} 234 {tip} 248 {tip - 16} 250 C{tip - foot} 253 262 251 254 243
            C246 232 250 206 256 186 Z
            """);
        Shape edge = Drawn($"""
            M263 192 C267 200 {tip - 20} 206 {tip - 6} 222 C{tip + 6} 234 {tip} 248 {tip - 16} 250 C{tip - foot} 253 262 252 254 244
            C251 240 251 235 254 230
            """);
        bust.AddDetail(canvas => canvas.Within(nose, inside =>
        {
            inside.DrawColor(person.Skin.Base);
            inside.Fill(Poly(240, 241, tip + 10, 237, tip + 10, 262, 240, 262), person.Skin.Dark);
            inside.Fill(Oval(tip - 16, 222, 8, 5.5f), person.Skin.Light);
        }));
        bust.AddLine(edge, 4.8f, taper: 0.6f);
    }
}
