/*
 * Paints the scattered details of further full tiles, one list of actions for each kind of ground.
 * A Soil names its list in Litters, and TerrainSheet.OfFullTiles runs each action once, on a new
 * Litter whose canvas is already moved to that tile and scaled to 100 units. The soil itself is
 * painted before, so an empty action leaves a bare tile. An action's index is its tile's place in
 * the sheet, and the list's length sets the sheet's width.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// Small things on the ground, without ink. A tile is 100 units wide; whatever lies on it stays 12 away from the border, because the next
/// tile knows nothing of it. All tiles of a list are equally frequent: the empty ones make the others rare.
/// </summary>
sealed class Litter(SKCanvas canvas, SKColor ground)
{
    /// <summary>
    /// Shades are factors of the ground's own colour, so the same tuft or pebble suits every soil;
    /// only flowers bring colours of their own.
    /// </summary>
    readonly SKColor dark = ground.Times(0.9f), light = ground.Times(1.08f), blade = ground.Times(0.8f);

    /// <summary>
    /// Soil's static fields read these lists while they are initialised, so nothing here may read
    /// Soil in turn.
    /// </summary>
    public static readonly Action<Litter>[] OnGrass =
    [
        _ => { },
        litter =>
        {
            litter.Clump(68, 34);
            litter.Tuft(30, 72);
            litter.LightTuft(22, 32);
        },
        litter =>
        {
            litter.Clump(32, 44);
            litter.Flowers(0xF0A08A, 0xC9583E, 62, 70, 72, 63, 75, 74);
        },
        litter =>
        {
            litter.Tuft(70, 34);
            litter.Flowers(0xFFF8E2, 0xEDB52E, 30, 40, 40, 32, 43, 46, 32, 55);
        },
        litter =>
        {
            // The patch comes first: whatever is filled later covers it.
            litter.Patch(Blob(22, 54, 36, 36, 60, 32, 80, 46, 76, 64, 52, 72, 30, 70));
            litter.Clump(58, 60);
            litter.LightTuft(36, 54);
        },
        litter =>
        {
            litter.Clump(44, 36);
            litter.Flowers(0xFCE06A, 0xC78A22, 62, 30, 68, 40);
        },
        _ => { },
        litter =>
        {
            litter.LightTuft(44, 76);
            litter.Tuft(70, 40);
        },
        litter =>
        {
            litter.Clump(70, 78);
            litter.Flowers(0xA98AE0, 0xFCE9A0, 26, 52, 35, 58, 25, 63);
        },
    ];

    public static readonly Action<Litter>[] OnDirt =
    [
        litter => litter.Pebble(36, 54, 2.8f),
        litter =>
        {
            litter.Pebble(24, 24, 2.4f);
            litter.Pebble(62, 30, 3);
            litter.Pebble(76, 28, 2.2f);
        },
        litter =>
        {
            litter.Patch(Blob(20, 44, 42, 30, 70, 38, 80, 56, 58, 68, 30, 62));
            litter.Pebble(58, 74, 3.2f);
        },
        litter =>
        {
            litter.Tuft(66, 42);
            litter.Pebble(44, 78, 2.4f);
        },
        litter =>
        {
            litter.Patch(Blob(34, 26, 60, 22, 72, 36, 52, 48, 32, 42));
            litter.Clump(34, 74);
        },
    ];

    public static readonly Action<Litter>[] OnSand =
    [
        _ => { },
        litter => litter.Pebble(62, 36, 2.8f),
        litter =>
        {
            litter.Pebble(28, 60, 3);
            litter.Pebble(36, 64, 2);
        },
    ];

    /// <summary>
    /// Two of the four are empty, so half of these tiles stay bare.
    /// </summary>
    public static readonly Action<Litter>[] OnPaving =
    [
        _ => { },
        _ => { },
        litter => litter.Crack(Line(38, 30, 44, 37, 42, 45, 47, 52)),
        litter => litter.Pebble(66, 62, 2.2f),
    ];

    public static readonly Action<Litter>[] OnSlabs =
    [
        _ => { },
        _ => { },
        litter => litter.Crack(Line(54, 26, 60, 33, 58, 40, 64, 49)),
    ];

    public static readonly Action<Litter>[] OnGravel =
    [
        _ => { },
        litter => litter.Pebble(58, 40, 3.4f),
        litter =>
        {
            litter.Pebble(30, 66, 3.2f);
            litter.Pebble(70, 28, 2.6f);
        },
    ];

    /// <summary>
    /// Lighter than the ground but less so than a light tuft (1.03 against 1.08), which therefore
    /// still shows on it.
    /// </summary>
    public void Patch(Shape shape) => canvas.Fill(shape, ground.Times(1.03f));

    public void Tuft(float x, float y) => Blades(x, y, 9, 3, blade);

    public void LightTuft(float x, float y) => Blades(x, y, 9, 3, light);

    /// <summary>A tall tuft, darker at the back.</summary>
    public void Clump(float x, float y)
    {
        // The outer tips reach 2 * 18 * 0.4 = 14.4 to each side and the middle one 18 up, so x
        // from 27 to 73 and y from 30 keep them clear of the border.
        Blades(x, y, 18, 5, blade);
        Blades(x + 1, y + 1, 10, 3, light);
    }

    /// <param name="xy">Where they stand: x, y, x, y, ...</param>
    public void Flowers(uint petals, uint heart, params ReadOnlySpan<float> xy)
    {
        // Takes two numbers at a time; an odd count would fail on reading the last y.
        for (int i = 0; i < xy.Length; i += 2)
        {
            // Lies 2 lower than the petals and is painted before them, so only a rim below stays
            // visible as shade.
            canvas.Fill(Oval(xy[i], xy[i + 1] + 2, 3.6f, 2.8f), blade);
            canvas.Fill(Oval(xy[i], xy[i + 1], 3.4f, 3), Palette.Rgb(petals));
            canvas.Fill(Oval(xy[i], xy[i + 1], 1.3f, 1.2f), Palette.Rgb(heart));
        }
    }

    public void Pebble(float x, float y, float radius)
    {
        // Sticks out 1.2 below the stone and 0.6 at either side.
        canvas.Fill(Oval(x, y + 1.2f, radius + 0.6f, radius * 0.7f), dark);
        canvas.Fill(Oval(x, y, radius, radius * 0.7f), light);
    }

    public void Crack(Shape line) => canvas.Pen(line, dark, 1.2f);

    /// <summary>They spread from one foot, the middle one highest.</summary>
    void Blades(float x, float y, float height, int count, SKColor color)
    {
        float half = height * 0.1f;
        for (int i = 0; i < count; i++)
        {
            // For three blades side is -1, 0, 1; with height 9 their feet stand 1.17 apart and
            // their tips 3.6.
            float side = i - (count - 1) / 2f, foot = x + side * 1.3f * half, tip = x + side * height * 0.4f;
            // With five blades the outermost have 1 - 0.13 * 4 = 0.48 of the height. From seven
            // on, side reaches 3 and the factor falls below 0, so those blades would point
            // downwards.
            float top = y - height * (1 - 0.13f * side * side), middle = (y + top) / 2, bend = (foot + tip) / 2;
            canvas.Fill(Blob(foot - half, y, bend - 0.8f * half, middle, tip, top, bend + 0.8f * half, middle, foot + half, y), color);
        }
    }
}
