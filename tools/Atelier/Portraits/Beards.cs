/*
 * Draws beards and moustaches over the lower face. Face.Add calls the person's beard instead of
 * Mouths.Bare, so each public method has to add a mouth itself: InBeard where hair surrounds it,
 * Bare elsewhere. A moustache follows the mouth so that it hangs over the lip, and Face.Add puts
 * the nose on top at the end. AddMoustache and AddStrands are shared by several styles.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// Shapes use the coordinates of the face. The outlines of Full, Curly, Boxed and Forked start at
/// (172, 214) below the ear and meet the far cheek near (304, 236).
/// </summary>
static class Beards
{
    /// <summary>
    /// Shared by Full, which takes it smooth, and Curly, which tufts its edge.
    /// </summary>
    static readonly Shape full = Drawn($"""
        M172 214 C184 236 200 250 226 254 C240 250 258 250 276 252 C290 252 300 246 304 236 C312 262 306 300 284 320
        C262 336 226 334 202 314 C178 294 162 252 172 214 Z
        """);

    /// <summary>A shadow on the chin.</summary>
    public static void Stubble(Cutout bust, Person person)
    {
        Shape chin = Drawn($"""
            M168 236 C190 252 214 252 244 250 L296 248 C304 262 296 280 286 290 C262 304 222 302 196 282 C180 268 172 254 168 236 Z
            """);
        // An alpha of 120 out of 255 lets the skin and its shading show through.
        bust.AddSpot(chin, Palette.Mix(person.Skin.Dark, person.Hair.Base, 0.2f).WithAlpha(120));
        Mouths.Bare(bust, person);
    }

    public static void Full(Cutout bust, Person person)
    {
        bust.Add(full, person.Hair, 0, 9);
        Mouths.InBeard(bust, person);
        AddMoustache(bust, person, 2, 0);
        AddStrands(bust, person, 192, 270, 200, 292, 214, 288, 220, 312, 250, 298, 252, 322, 280, 290, 276, 310);
    }

    public static void Curly(Cutout bust, Person person)
    {
        bust.Add(full.Tufted(17, 5), person.Hair, 0, 8);
        // Each curl doubles back on itself: from x 184 over 190 to 196 and back to 191 for the
        // first. They are light, to stand out from the mass of hair.
        foreach ((float x, float y) in new[]
        {
            (190f, 284f), (214, 284), (238, 292), (262, 284), (286, 284), (202, 304), (226, 304), (250, 312), (274, 304),
        })
            bust.AddLine(Curve(x - 6, y + 2, x, y - 5, x + 6, y + 1, x + 1, y + 5), 3, person.Hair.Light, 0.5f);
        Mouths.InBeard(bust, person);
        AddMoustache(bust, person, 0, -4);
    }

    /// <summary>Short and with sharp edges.</summary>
    public static void Boxed(Cutout bust, Person person)
    {
        bust.Add(Drawn($"""
            M172 214 C180 240 202 262 236 262 L292 258 C300 256 304 248 305 238 C309 262 302 290 282 306
            C262 316 226 314 204 298 C180 280 164 246 172 214 Z
            """), person.Hair, 0, 7);
        Mouths.InBeard(bust, person);
        // A negative width pulls the ends in, to x 220 and 302, which keeps them within the
        // trimmed outline.
        AddMoustache(bust, person, 0, -8);
    }

    public static void Forked(Cutout bust, Person person)
    {
        // The lower edge falls to two points at y 356, near x 270 and x 222, and rises to y 324
        // between them. The first two strands below run down into these points, so they must
        // follow if the fork moves.
        bust.Add(Drawn($"""
            M172 214 C184 240 204 254 230 256 L278 254 C294 252 302 246 305 236 C312 262 306 296 292 312 C292 332 284 348 270 356
            C262 346 258 334 256 324 C250 338 240 352 222 356 C214 344 212 330 212 318 C184 296 162 252 172 214 Z
            """), person.Hair, 0, 9);
        Mouths.InBeard(bust, person);
        AddMoustache(bust, person, 4, 4);
        AddStrands(bust, person, 226, 310, 224, 338, 274, 306, 272, 338, 196, 270, 206, 294);
    }

    public static void MoustacheAlone(Cutout bust, Person person)
    {
        Mouths.Bare(bust, person);
        AddMoustache(bust, person, 10, 10);
    }

    /// <summary>It hangs below the chin.</summary>
    public static void Walrus(Cutout bust, Person person)
    {
        Mouths.Bare(bust, person);
        // Has a path of its own, as the ends reach y 336, further down than the shared moustache.
        // It is added after the mouth, which it partly hides.
        bust.Add(Drawn($"""
            M262 250 C240 244 214 256 204 292 C198 316 206 330 214 336 C222 322 232 300 250 284 L264 270 L280 284
            C292 300 300 318 310 330 C318 312 318 286 306 264 C296 250 278 246 262 250 Z
            """), person.Hair, 3, 6);
        AddStrands(bust, person, 222, 290, 212, 316, 236, 272, 224, 296, 292, 280, 304, 306);
    }

    /// <summary>Two long thin ends and a tuft.</summary>
    public static void OfTheSteppe(Cutout bust, Person person)
    {
        // The tuft comes before the mouth, so the lip lies over its upper edge, while the
        // moustache comes after.
        bust.Add(Drawn($"M248 292 C256 288 274 288 280 292 C284 316 276 340 264 356 C252 340 244 316 248 292 Z"), person.Hair, 0, 4, 4.4f);
        Mouths.Bare(bust, person);
        bust.Add(Drawn($"""
            M262 254 C244 250 226 258 216 280 C210 300 208 316 210 332 C220 316 226 298 240 280 C250 272 258 270 264 264
            C270 270 280 272 290 282 C300 298 304 314 312 326 C316 306 312 284 302 268 C292 254 276 250 262 254 Z
            """), person.Hair, 2, 3, 4);
    }

    public static void Goatee(Cutout bust, Person person)
    {
        // Added before the mouth for the same reason as any hair below the lip: the mouth must
        // stay visible on it.
        bust.Add(Drawn($"M242 284 C254 280 278 280 286 284 C288 306 278 322 264 326 C250 322 242 306 242 284 Z"), person.Hair, 0, 5, 4.4f);
        Mouths.Bare(bust, person);
        AddMoustache(bust, person, 0, -10);
    }

    /// <summary>
    /// The middle stays at (262, 252) while drop lowers the ends and wider spreads them. The far
    /// end gets only half of wider, as the face is turned: 10 and 10 put the ends at (202, 282) and
    /// (311, 276). Negative values lift or narrow it.
    /// </summary>
    static void AddMoustache(Cutout bust, Person person, float drop, float wider) => bust.Add(Drawn($"""
        M262 252 C244 248 226 {258 + drop * 0.2f} {212 - wider} {272 + drop} C230 {276 + drop * 0.5f} 250 272 264 264
        C276 272 292 {272 + drop * 0.4f} {306 + wider * 0.5f} {266 + drop} C298 {252 + drop * 0.2f} 280 248 262 252 Z
        """), person.Hair, 2.5f, 4, 4);

    /// <param name="ends">x, y, x, y of each.</param>
    static void AddStrands(Cutout bust, Person person, params ReadOnlySpan<float> ends)
    {
        // Takes four numbers at a time, so the count must be a multiple of four or the reading
        // runs past the end. No numbers draw no strands.
        for (int i = 0; i < ends.Length; i += 4)
            bust.AddLine(Line(ends[i], ends[i + 1], ends[i + 2], ends[i + 3]), 3, person.Hair.Dark, 0.7f);
    }
}
