/*
 * Checks how a board's stacked ground layers are read from characters, printed back, painted and
 * turned into tile masks. Display tiles sit on the corners between cells, so QVDualGrid builds a
 * four-bit mask from the cells that meet there and looks up a sheet position from it. Several
 * layers may lie on one cell while a row shows one character for it, so the tests compare both the
 * printed rows and, through Layers, the layers beneath.
 */
namespace VessarkQV.Core.Tests;

/// <summary>The layers of a board's ground, the tiles between its cells and the map editor's brushes.</summary>
public sealed class TerrainTests
{
    const string AllGround = "gdsvmcw~";

    /// <summary>
    /// Tile (dx,dy) touches the cells from (dx-1,dy-1) to (dx,dy), with bits 1 and 2 for the upper
    /// pair and 4 and 8 for the lower. Clamping reads a cell off the board as the nearest one on
    /// it: at tile (1,0) the cell above (0,0) counts as filled too, so 4 becomes 4 + 1 = 5.
    /// </summary>
    [TestCase(0, 0, 8, 15)]
    [TestCase(1, 0, 4, 5)]
    [TestCase(0, 1, 2, 3)]
    [TestCase(1, 1, 1, 1)]
    [TestCase(-12, -12, 0, 15)]
    [TestCase(2, 0, 0, 0)]
    public void A_lone_cell_reaches_the_tiles_around_it(int dx, int dy, int mask, int clamped)
    {
        static bool Filled(int x, int y) => x == 0 && y == 0;
        Assert.That(QVDualGrid.DisplayMask(dx, dy, 3, 2, Filled, clampOutside: false), Is.EqualTo(mask));

        QVTerrainLayers board = new(3, 2);
        board.Set(QVTerrain.City, 0, 0, true);
        Assert.That(board.DisplayMask(QVTerrain.City, dx, dy), Is.EqualTo(clamped));
        Assert.That(board.FoundationDisplayMask(dx, dy), Is.EqualTo(clamped));
    }

    [TestCase(15, 2, 1)]
    [TestCase(0, 0, 3)]
    [TestCase(5, 3, 2)]
    public void Every_mask_has_its_tile(int mask, int column, int row) =>
        Assert.That((QVDualGrid.SheetColumn(mask), QVDualGrid.SheetRow(mask)), Is.EqualTo((column, row)));

    /// <summary>
    /// The index stays in 0 to count - 1 even for a negative coordinate, and a count of 1 leaves
    /// only 0.
    /// </summary>
    [TestCase(QVTerrain.Dirt, 2, 3, 3, 0)]
    [TestCase(QVTerrain.Grass, -1, 5, 4, 2)]
    [TestCase(QVTerrain.City, 10, 0, 2, 1)]
    [TestCase(QVTerrain.Grass, -1, 5, 1, 0)]
    public void Full_tiles_vary(QVTerrain layer, int dx, int dy, int count, int variant) =>
        Assert.That(QVDualGrid.VariantIndex(layer, dx, dy, count), Is.EqualTo(variant));

    [Test]
    public void Ground_reads_and_prints_the_same()
    {
        QVTerrainLayers board = QVTerrainLayers.Parse([AllGround], 8, 1);
        Assert.That(board.ToRows().Single(), Is.EqualTo(AllGround));
        Assert.That(string.Concat(Enumerable.Range(0, 8).Select(x => board.SubstrateLegendCharAt(x, 0))), Is.EqualTo("gdsvgcw~"));

        board.ApplyAuthoringMasks(["#......."], [".#......"]);
        Assert.That(board.ToRows().Single(), Is.EqualTo("cmsvmcw~"));

        // The lane keeps the city at x = 5, which still prints as c, but replaces the water at 6
        // and 7 with dirt under the road.
        board.PaintLane((x, _) => x > 4);
        Assert.That(board.ToRows().Single(), Is.EqualTo("cmsvmcdd"));
        Assert.That(Layers(board, 5), Is.EqualTo("Road City"));
        Assert.That(Layers(board, 7), Is.EqualTo("Dirt Road"));
    }

    [Test]
    public void Bare_board_reads_as_water()
    {
        QVTerrainLayers board = new(3, 6);
        // Drawn from south to north with both ends included, the road covers y = 1 to 5 and leaves
        // only y = 0 open. With no ground under it, it still prints as w.
        board.Line(QVTerrain.Road, 2, 5, 2, 1, true);
        Assert.That(board.ToRows(), Is.All.EqualTo("www"));
        Assert.That(Enumerable.Range(0, 6).Count(y => board.IsOpenWater(2, y)), Is.EqualTo(1), "all but the road");
    }

    /// <summary>
    /// A brush clears only what cannot stay with its own layer: grass slides under a city, while
    /// dirt removes the city.
    /// </summary>
    [TestCase('w', QVMapBrushKind.Swamp, "Water Swamp")]
    [TestCase('c', QVMapBrushKind.Grass, "Grass City")]
    [TestCase('c', QVMapBrushKind.Dirt, "Dirt")]
    [TestCase('m', QVMapBrushKind.Sand, "Dirt Desert")]
    [TestCase('c', QVMapBrushKind.Road, "Road City")]
    [TestCase('g', QVMapBrushKind.Sealane, "Water Sealane")]
    [TestCase('g', QVMapBrushKind.Water, "Water")]
    [TestCase('~', QVMapBrushKind.City, "City")]
    [TestCase('~', QVMapBrushKind.Gravel, "Dirt Gravel")]
    public void Brushes_leave_their_ground(char before, QVMapBrushKind brush, string after)
    {
        QVTerrainLayers board = QVTerrainLayers.Parse([before.ToString()], 1, 1);
        QVMapBrush.Apply(board, brush, 0, 0);
        Assert.That(Layers(board, 0), Is.EqualTo(after));
    }

    [Test]
    public void Swamp_on_a_bare_board_lies_on_earth()
    {
        // A cell without layers prints as w but does not hold the Water layer, so swamp gets dirt
        // here, whereas on a parsed w it keeps the water.
        QVTerrainLayers board = new(1, 1);
        QVMapBrush.Apply(board, QVMapBrushKind.Swamp, 0, 0);
        Assert.That(Layers(board, 0), Is.EqualTo("Dirt Swamp"));
    }

    /// <summary>
    /// Three of the nine brushes write d, so the character alone does not tell which brush was
    /// used.
    /// </summary>
    [Test]
    public void Brushes_write_their_character() =>
        Assert.That(string.Concat(Enum.GetValues<QVMapBrushKind>().Select(QVMapBrush.Legend)), Is.EqualTo("wdsdgd~cv"));

    [Test]
    public void What_does_not_fit_is_refused()
    {
        QVTerrainLayers board = new(3, 2);
        (string, Action)[] refusals =
        [
            ("board must be non-empty", () => QVTerrainLayers.Parse([], 3, 0)),
            ("unknown terrain layer", () => board.Fill((QVTerrain)9, true)),
            ("(3,1) is off the board", () => board.Get(QVTerrain.Water, 3, 1)),
            ("a dual-grid corner mask is four bits", () => QVDualGrid.SheetRow(16)),
            ("unknown brush", () => QVMapBrush.Legend((QVMapBrushKind)9)),
            ("(0,0)->(2,1) is diagonal; a run must be axis-aligned", () => board.Line(QVTerrain.Road, 0, 0, 2, 1, true)),
            ("terrain has 1 rows, board has 2", () => QVTerrainLayers.Parse(["ggg"], 3, 2)),
            ("terrain row 1 is 2 characters, board is 3 wide", () => QVTerrainLayers.Parse(["ggg", "gg"], 3, 2)),
            ("terrain row 0 is null characters, board is 3 wide", () => QVTerrainLayers.Parse([null!], 3, 1)),
            ("terrain (2,0) is 'x', which is not in the legend", () => QVTerrainLayers.Parse(["ggx"], 3, 1)),
        ];
        using IDisposable allRows = Assert.EnterMultipleScope();
        // Only the start of the message is compared, because argument exceptions append the
        // parameter's name; InstanceOf also admits their subclasses.
        foreach ((string message, Action call) in refusals)
            Assert.That(call, Throws.InstanceOf<ArgumentException>().With.Message.StartsWith(message));
    }

    /// <summary>
    /// Names come in the order of the enum's values, not in the order of painting, and only row 0
    /// is looked at.
    /// </summary>
    static string Layers(QVTerrainLayers board, int x) =>
        string.Join(' ', Enum.GetValues<QVTerrain>().Where(layer => board.Get(layer, x, 0)));
}
