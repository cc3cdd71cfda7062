/*
 * Places its sprites once, in the constructor, and from then on only shows, hides, moves or
 * recolours them. CityBoard calls Follow each frame after the city's steps, and Follow reads the
 * selection from the game and the coming gates from the city. Nothing is remembered between frames
 * except the views themselves.
 */
namespace VessarkObrent.Game;

/// <summary>Marks on the board: the chosen cell, the range of a tower, and where the next wave will come from.</summary>
sealed class BoardMarks
{
    /// <summary>Width of the band along an edge, in cells.</summary>
    const float BandWidth = 0.9f;

    /// <summary>How far an arrow stands before its gate, in cells.</summary>
    const float ArrowAhead = 0.35f;

    /// <summary>
    /// Node carries band, gate and arrow, so one switch shows or hides all three; Band is kept
    /// apart because its opacity changes each frame.
    /// </summary>
    sealed record GateMarker(Node Node, SpriteView Band);

    readonly CityBoard board;
    readonly SpriteView selection, range;
    /// <summary>
    /// The index is the gate's number, as in NextWaveGates and GatePos.
    /// </summary>
    readonly GateMarker[] gates = new GateMarker[4];

    /// <summary>
    /// Reads the board's City, Cols and Rows, so CityBoard must have set them before.
    /// </summary>
    public BoardMarks(CityBoard board, BoardLook look)
    {
        this.board = board;
        selection = board.Place("SelectHighlight", look.Selection, BoardOrder.Selection);
        range = board.Place("RangeRing", look.Range, BoardOrder.Range);
        for (int gate = 0; gate < gates.Length; gate++) gates[gate] = PlaceGate(gate, look);
    }

    public void Follow()
    {
        FollowSelection();
        // An empty list during a wave hides all the markers.
        ReadOnlySpan<int> next = board.City.WaveActive ? [] : board.City.NextWaveGates();
        for (int gate = 0; gate < gates.Length; gate++)
        {
            (Node node, SpriteView band) = gates[gate];
            node.Active = next.Contains(gate);
            // The opacity swings between 0.12 and 0.28, once in about 1.8 seconds. The remainder
            // is taken in double, before the cast, so that the pulse stays smooth when the clock
            // has grown large.
            band.Color = band.Color with { A = 0.12f + 0.16f * (0.5f + 0.5f * MathF.Sin((float)(3.5 * Clock.Now % Math.Tau))) };
        }
    }

    void FollowSelection()
    {
        ObrentGame game = board.Game;
        selection.Node.Active = game.HasSelection;
        if (game.HasSelection) selection.Node.Position = game.WorldFromCellCenter(game.SelX, game.SelY);

        Building2? tower = game.HasSelection ? board.City.OccupantAny(game.SelX, game.SelY) : null;
        // -1 stands for no ring: nothing chosen, an empty cell, or a building that is no living
        // tower.
        int row = tower is { IsTower: true, Alive: true } ? board.City.TowerDefIndex(tower.kind) : -1;
        range.Node.Active = row >= 0;
        if (row < 0) return;
        range.Node.Position = board.CenterOf(tower!);
        // The picture is one cell wide and the range is a radius, hence the doubling: a range of
        // 2.5 gives a ring 5 cells across.
        range.Node.Scale = new Vector2(2 * (float)board.City.Cfg.towers[row].range);
    }

    /// <param name="gate">North, south, west, east.</param>
    GateMarker PlaceGate(int gate, BoardLook look)
    {
        // Floats, so that halving keeps the fraction: 7 columns have their middle at 3.5.
        float cols = board.Cols, rows = board.Rows;
        (Vector2 middle, Vector2 size, Vector2 inward, float angle) = gate switch
        {
            0 => (new Vector2(cols / 2, rows - 0.5f), new Vector2(cols, BandWidth), new Vector2(0, -1), 180f),
            1 => (new(cols / 2, 0.5f), new(cols, BandWidth), new(0, 1), 0),
            2 => (new(0.5f, rows / 2), new(BandWidth, rows), new(1, 0), -90),
            _ => (new(cols - 0.5f, rows / 2), new(BandWidth, rows), new(-1, 0), 90),
        };
        (double x, double y) = board.City.GatePos[gate];
        // Rows of the grid count downward but y in the world grows upward: in 8 rows, a y of 0.5
        // becomes 7.5.
        Vector2 at = new((float)x, (float)(rows - y));
        Vector2 arrow = at + inward * ArrowAhead;

        Node node = board.NewNode("GateMarker_" + gate);
        SpriteView band = board.Place("Band", new Wear(Shapes.Solid, look.GateBand, size), BoardOrder.Marks, middle.X, middle.Y, node);
        board.Place("Gate", look.Gate, BoardOrder.Gates, at.X, at.Y, node);
        board.Place("Arrow", look.GateArrow with { Angle = angle }, BoardOrder.GateArrows, arrow.X, arrow.Y, node);
        return new GateMarker(node, band);
    }
}
