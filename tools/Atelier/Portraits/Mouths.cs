/*
 * Draws the mouth, either on bare skin or between moustache and beard. Both methods turn
 * Person.Mouth into a shift of up to 9 that lifts the corners and lowers the middle.
 */
using static Atelier.Shape;

namespace Atelier;

static class Mouths
{
    public static void Bare(Cutout bust, Person person)
    {
        float smile = person.Mouth * 9;
        if (person.Mouth > 0.7f)
        {
            AddGrin(bust);
            return;
        }
        // With Mouth at 0.5, smile is 4.5 and the points lie at y = 264.4, 272.3 and 261.5, a
        // curve that sags. A negative value turns it over.
        bust.AddLine(Curve(240, 268 - smile * 0.8f, 262, 270 + smile * 0.5f, 290, 266 - smile), 4.8f, taper: 0.6f);
        bust.AddLine(Curve(255, 282 + smile * 0.3f, 266, 284 + smile * 0.3f, 277, 281 + smile * 0.3f), 3, person.Skin.Dark, 0.7f);
    }

    /// <summary>
    /// The teeth are wider than the mouth and are filled inside it, so its outline trims them.
    /// </summary>
    static void AddGrin(Cutout bust)
    {
        Shape teeth = Drawn($"M228 260 C248 270 266 270 288 258 L288 268 C268 277 248 277 228 270 Z");
        Shape mouth = Drawn($"M232 264 C248 270 266 270 284 261 C285 279 271 289 257 288 C243 287 234 277 232 264 Z");
        bust.Add(mouth, Palette.Rgb(0x6A2430), line: 4, inside: canvas => canvas.Fill(teeth, Livery.Cream));
    }

    /// <summary>Lips between moustache and beard.</summary>
    public static void InBeard(Cutout bust, Person person)
    {
        float smile = person.Mouth * 9;
        Shape lips = Drawn($"""
            M246 {269 - smile * 0.5f} C256 {273 + smile * 0.4f} 274 {273 + smile * 0.4f} 286 {267 - smile}
            C280 281 254 283 246 {269 - smile * 0.5f} Z
            """);
        bust.AddSpot(lips, Palette.Mix(person.Skin.Dark, Livery.Coral.Base, 0.35f));
        bust.AddLine(Curve(243, 268 - smile * 0.7f, 262, 271 + smile * 0.5f, 288, 266 - smile), 4.4f, taper: 0.6f);
    }
}
