/*
 * Checks that ground tiles fit together when the game lays them side by side. A sheet holds 16
 * tiles in four columns, and corners tells which corners each one fills. All pairs that agree
 * about their common corners are compared along the shared edge, and the variants of the full tile
 * must have the same border as the plain one.
 */
namespace Atelier.Tests;

public class GroundTests
{
    /// <summary>
    /// Tile 6 is the one whose entry in corners is 15, all four filled.
    /// </summary>
    const int Tile = 128, FullTile = 6;

    /// <summary>Which corners each tile of a sheet fills, as the game cuts it: 1 and 2 the upper ones, 4 and 8 the lower ones.</summary>
    static readonly int[] corners = [4, 10, 13, 12, 9, 14, 15, 7, 2, 3, 11, 5, 0, 8, 6, 1];

    static readonly string[] kinds = ["water", "dirt", "desert", "road", "grass", "swamp", "city", "gravel"];

    [TestCaseSource(nameof(kinds))]
    public void Contours_go_on_in_any_tile_that_agrees_about_the_common_corners(string kind)
    {
        using SKBitmap sheet = Paint(kind);
        for (int first = 0; first < 16; first++)
            for (int second = 0; second < 16; second++)
            {
                int one = corners[first], other = corners[second];
                // Shifting moves the right corners, 2 and 8, onto the left ones, 1 and 4. Tile 10
                // gives 5, and so does 13 & 5, so 13 may stand to the right of 10.
                if ((one >> 1 & 5) == (other & 5)) Compare(i => At(first, Tile - 1, i), i => At(second, 0, i), $"{other} right of {one}");
                // Here the lower corners, 4 and 8, move onto the upper ones: 12 gives 3, which
                // fits above tile 3.
                if (one >> 2 == (other & 3)) Compare(i => At(first, i, Tile - 1), i => At(second, i, 0), $"{other} below {one}");
            }

        bool At(int tile, int x, int y) => sheet.GetPixel(tile % 4 * Tile + x, tile / 4 * Tile + y).Alpha > 128;
    }

    /// <summary>A contour may move on by two pixels from one side of the border to the other.</summary>
    static void Compare(Func<int, bool> one, Func<int, bool> other, string place)
    {
        // The ends are left out because each pixel is compared with those two before and two after
        // it. It fails only if it differs from both.
        for (int i = 2; i < Tile - 2; i++)
            if (one(i) != other(i - 2) && one(i) != other(i + 2)) Assert.Fail($"{place}: broken at pixel {i}");
    }

    [TestCaseSource(nameof(kinds))]
    public void Nothing_lies_on_the_border_of_a_full_tile(string kind)
    {
        // A kind without such a sheet has nothing to compare and passes.
        if (!Catalogue.All.Any(picture => picture.Name == $"terrain_{kind}_full")) return;
        using SKBitmap sheet = Paint(kind), more = Paint(kind + "_full");
        for (int x = 0; x < more.Width; x++)
            for (int y = 0; y < Tile; y++)
            {
                // Only the outermost ring of pixels of each tile is compared; the inside may
                // differ.
                if (x % Tile is not (0 or Tile - 1) && y is not (0 or Tile - 1)) continue;
                SKColor plain = sheet.GetPixel(FullTile % 4 * Tile + x % Tile, FullTile / 4 * Tile + y);
                Assert.That(more.GetPixel(x, y), Is.EqualTo(plain), $"({x}, {y})");
            }
    }

    static SKBitmap Paint(string kind) => Catalogue.All.Single(picture => picture.Name == "terrain_" + kind).Render();
}
