/*
 * Checks the small static helpers for board pieces without starting a battle. Wall signatures are
 * read from a grid of text rows, and edits must return a new grid or the very same one. Bridge
 * helpers work on a position, a size and a direction, and decorations are looked up by id.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Wall grids, bridge decks and decorations.</summary>
public sealed class BoardPiecesTests
{
    /// <summary>
    /// Uneven on purpose: the second row lacks its last cell and the third holds a letter that is
    /// no wall. Both must read as empty.
    /// </summary>
    static readonly string[] walls = ["##.", ".#", "x.#"];

    /// <summary>
    /// Only the four neighbours count, not the cell itself: (0, 1) is empty and still gives "NE".
    /// Unlike a road, a wall does not run off the board, so (1, 0) has no "N".
    /// </summary>
    [TestCase(1, 1, "N")]
    [TestCase(0, 1, "NE")]
    [TestCase(1, 0, "SW")]
    [TestCase(2, 1, "SW")]
    [TestCase(0, 2, "NONE")]
    public void A_wall_joins_its_neighbours(int x, int y, string signature) =>
        Assert.That(QVWallAutotile.Signature(x, y, 3, 3, (cx, cy) => QVWallAutotile.IsWall(walls, cx, cy)), Is.EqualTo(signature));

    [Test]
    public void The_signatures_stand_in_the_order_of_their_bits()
    {
        for (int bits = 0; bits < 16; bits++)
        {
            // Answers for the four neighbours of (1, 1): north is bit 1, east 2, south 4 and west
            // 8. With bits = 5, for instance, north and south are walls and "NS" is expected.
            bool IsWall(int x, int y) => (bits & (y < 1 ? 1 : x > 1 ? 2 : y > 1 ? 4 : 8)) != 0;
            string letters = string.Concat("NESW".Where((_, i) => (bits >> i & 1) != 0));
            Assert.That(QVWallAutotile.Signature(1, 1, 3, 3, IsWall), Is.EqualTo(letters == "" ? "NONE" : letters));
        }
    }

    [Test]
    public void A_wall_edit_gives_a_new_grid_or_the_same_one()
    {
        string[] before = [.. walls];
        Assert.Multiple(() =>
        {
            Assert.That(QVWallAutotile.With(walls, 3, 3, 1, 1, true), Is.SameAs(walls), "a wall already, though the grid does not fit");
            Assert.That(QVWallAutotile.With(walls, 3, 3, 3, 0, true), Is.SameAs(walls), "off the board");
            // A real change also brings the grid into shape: the short row is filled up to three
            // cells and the 'x' becomes '.'.
            Assert.That(string.Join('/', QVWallAutotile.With(walls, 3, 3, 2, 1, true)!), Is.EqualTo("##./.##/..#"));
            Assert.That(string.Join('/', QVWallAutotile.With(null, 2, 1, 0, 0, true)!), Is.EqualTo("#."));
            Assert.That(walls, Is.EqualTo(before));
        });

        string[] fitting = QVWallAutotile.Empty(2, 2);
        string[] edited = QVWallAutotile.With(fitting, 2, 2, 1, 1, true)!;
        Assert.That(string.Join('/', edited), Is.EqualTo("../.#"));
        Assert.That(string.Join('/', fitting), Is.EqualTo("../.."));
        // Rows that the edit does not touch are shared between the old and the new grid.
        Assert.That(edited[0], Is.SameAs(fitting[0]));
    }

    [Test]
    public void Bridges_cover_one_or_two_cells()
    {
        Assert.Multiple(() =>
        {
            Assert.That(QVBridge.Cells(3, 4, 2, vertical: true), Is.EqualTo(new[] { (3, 4), (3, 5) }));
            Assert.That(QVBridge.Cells(3, 4, 2, vertical: false), Is.EqualTo(new[] { (3, 4), (4, 4) }));
            Assert.That(QVBridge.Overlaps(0, 0, 2, false, 2, 0, 2, true), Is.False);
            Assert.That(QVBridge.Overlaps(0, 0, 2, false, 1, 0, 2, true), Is.True);
            Assert.That(QVBridge.ShortDecksJoinEndToEnd(2, 5, 1, false, 3, 5, 1, false), Is.True);
            Assert.That(QVBridge.ShortDecksJoinEndToEnd(2, 5, 1, false, 2, 6, 1, false), Is.False);
            // Only two decks of size 1 in line count as joined; one of size 2 ends the rule.
            Assert.That(QVBridge.ShortDecksJoinEndToEnd(2, 5, 1, false, 3, 5, 2, false), Is.False);
        });
    }

    /// <summary>
    /// An unknown id gives 0 x 0 even if its name carries a size, and null is answered like an
    /// unknown id. The aqueduct has a footprint but does not block.
    /// </summary>
    [TestCase("rock_2x2", true, 2, 2, true)]
    [TestCase("aqueduct_4x1", true, 4, 1, false)]
    [TestCase("Rock_1x1", false, 0, 0, false)]
    [TestCase(null, false, 0, 0, false)]
    public void Decorations_have_a_footprint(string? id, bool exists, int width, int height, bool blocks)
    {
        Assert.That(QVMapDecoration.TryFootprint(id, out int w, out int h), Is.EqualTo(exists));
        Assert.That((w, h, QVMapDecoration.BlocksBuildings(id)), Is.EqualTo((width, height, blocks)));
    }
}
