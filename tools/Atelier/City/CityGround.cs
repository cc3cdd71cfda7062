/*
 * Paints the board's two ground tiles, its rail and corner, and the stones and grass strewn on it.
 * Each entry of the list joins a name and a size to a paint method that works round a centre at
 * 0,0, so a piece 100 wide runs from -50 to 50. Shapes go straight to the canvas, each over the
 * one before. The rail and corner painters also serve the screen frame in CityKit, scaled down, so
 * a change to them shows there too.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>The board's ground and frame. They carry no black ink inside: what the player must notice does.</summary>
static class CityGround
{
    /// <summary>
    /// The upright rail is the level one turned by 90 degrees, so the two cannot drift apart.
    /// </summary>
    public static IEnumerable<Picture> All =>
    [
        Tile("World/tile_a", 0xB4C57D, 0xABBD75, new(-24, 18), new(22, -20)),
        Tile("World/tile_b", 0xA7BA70, 0x9EB268, new(18, 24), new(-20, -16)),
        CityPictures.OnBoard("World/board_rail_h", 100, 50, PaintRail) with { Bleeds = true },
        CityPictures.OnBoard("World/board_rail_v", 50, 100, canvas => canvas.At(0, 0, PaintRail, 90)) with { Bleeds = true },
        CityPictures.OnBoard("World/board_corner", 50, 50, PaintCorner) with { Bleeds = true },
        CityPictures.OnBoard("World/board_deco_stones", 80, 60, PaintStones),
        CityPictures.OnBoard("World/board_deco_grass", 80, 60, PaintGrass),
        CityMap.Picture,
    ];

    /// <summary>Its marks differ little from the ground: more, and the grid flickers.</summary>
    static Picture Tile(string name, uint ground, uint mark, params SKPoint[] tufts) => CityPictures.OnBoard(name, 100, 100, canvas =>
    {
        canvas.DrawColor(Palette.Rgb(ground));
        // Three blades fan out from each tuft: -4 stands 2 to the left, leans 4 further and is 5
        // high, 0 is upright and 7 high, and 4 mirrors the first.
        foreach (SKPoint tuft in tufts)
            foreach (int blade in new[] { -4, 0, 4 })
                canvas.Pen(Line(tuft.X + blade * 0.5f, tuft.Y, tuft.X + blade * 1.5f, tuft.Y - 7 + Math.Abs(blade) * 0.5f),
                    Palette.Rgb(mark), 2.4f);
    }) with
    { Bleeds = true };

    /// <summary>The key repeats four times in it, so that pieces join.</summary>
    public static void PaintRail(SKCanvas canvas)
    {
        // Bars narrow from 50 to 43, 29 and 24, leaving borders of 3.5, 7 and 2.5. They overshoot
        // the cell by 1 at each end, so no soft edge shows at a joint.
        canvas.Fill(Box(-51, -25, 102, 50), Palette.Ink);
        canvas.Fill(Box(-51, -21.5f, 102, 43), Ware.Sand.Base);
        canvas.Fill(Box(-51, -14.5f, 102, 29), Palette.Ink);
        canvas.Fill(Box(-51, -12, 102, 24), Ware.Clay.Base);
        // One key is 8 units of 3.125, or 25 wide. Six of them run from -75 to 75, so the cell's
        // edges at -50 and 50 fall between two keys.
        Meander.Paint(canvas, -75, -11, 3.125f, 6, Ware.Parchment.Base);
    }

    public static void PaintCorner(SKCanvas canvas)
    {
        canvas.Fill(Box(-26, -26, 52, 52), Palette.Ink);
        // 21.5 is also where the rail's sand begins, so the light borders meet; change both
        // together.
        canvas.Fill(RoundBox(-21.5f, -21.5f, 43, 43, 2), Ware.Sand.Base);
        canvas.Fill(Oval(0, 0, 17, 17), Palette.Ink);
        canvas.Fill(Oval(0, 0, 14.5f, 14.5f), Ware.Clay.Base);
        canvas.Fill(Star(0, 0, 12.5f, 5, 8), Ware.Parchment.Base);
        canvas.Fill(Oval(0, 0, 4, 4), Ware.Clay.Dark);
    }

    static void PaintStones(SKCanvas canvas)
    {
        Shape stone = Blob(-1, 0, -0.5f, -0.62f, 0.4f, -0.66f, 1, -0.05f, 0.5f, 0.55f, -0.5f, 0.55f);
        foreach ((float x, float y, float size) in new[] { (-18f, 8f, 13f), (6, 14, 9), (14, -6, 11), (-6, -12, 6), (30, 12, 6) })
        {
            // The shade comes first and is always 2 right and 3 down, whatever the stone's size;
            // the light patch moves up and left in proportion.
            canvas.Fill(stone.Scale(size, size).Move(x + 2, y + 3), Palette.Rgb(0x8CA05A));
            canvas.Fill(stone.Scale(size, size).Move(x, y), Palette.Rgb(0xC3BCA6));
            canvas.Fill(stone.Scale(size * 0.6f, size * 0.5f).Move(x - size * 0.14f, y - size * 0.2f), Palette.Rgb(0xDAD4C0));
        }
    }

    static void PaintGrass(SKCanvas canvas)
    {
        foreach ((float x, float y, float size) in new[] { (-20f, 16f, 1f), (12, 22, 1.15f), (22, -2, 0.8f), (-6, -4, 0.8f) })
            foreach ((float lean, float height) in new[] { (-9f, 13f), (-4, 19), (2, 22), (8, 16), (13, 10) })
            {
                // The foot shifts by about a third of the lean and the tip by 1.3 times: a lean of
                // -9 ends at -11.7.
                Shape blade = Blob(lean * 0.35f - 2.4f, 0, lean * 0.8f, -height * 0.6f, lean * 1.3f, -height, lean * 0.8f + 2.2f,
                    -height * 0.4f, lean * 0.35f + 2.6f, 0);
                // Leans of -9 and -4 get the lighter green; 2 itself already counts as dark.
                canvas.Fill(blade.Scale(size, size).Move(x, y), Palette.Rgb(lean < 2 ? 0x86A452u : 0x6F9046u));
            }
        foreach ((float x, float y) in new[] { (-27f, 2f), (31, 14) })
        {
            canvas.Fill(Oval(x, y, 3.2f, 3.2f), Ware.Parchment.Base);
            canvas.Fill(Oval(x, y, 1.3f, 1.3f), Palette.Rgb(0xE5B64A));
        }
    }
}
