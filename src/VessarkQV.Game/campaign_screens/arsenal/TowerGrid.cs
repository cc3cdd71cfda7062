namespace VessarkQV.Game;

/// <summary>The tiles of all towers, two in a row.</summary>
sealed class TowerGrid : Scroll
{
    const int Columns = 2;

    readonly QVCampaignMotionDriver motion;
    readonly QVInkFrame frame = new(Palette.ArsenalPatternBlue, coloredBand: true) { Name = "ArsenalGridFrame", Pin = Pin.Whole() };
    readonly Element grid = new() { Name = "ArsenalGrid", TakesPointer = false };
    TowerTile[] tiles = [];

    public TowerGrid(QVCampaignMotionDriver motion)
    {
        this.motion = motion;
        Name = "ArsenalGridScroll";
        Add(grid);
        grid.Add(frame);
    }

    /// <summary>A tile is under the finger: the press may select its tower or carry it off.</summary>
    public event Action<TowerTile, PointerEvent>? Pressed;

    /// <summary>The press has ended on the tile, without a drag.</summary>
    public event Action<TowerTile>? Tapped;

    /// <summary>Called when the page opens: the configuration may hold other towers by now.</summary>
    public void RebuildArsenalTiles()
    {
        foreach (TowerTile tile in tiles) tile.Destroy();
        tiles = [.. QVConfig.Data.towers.Select(def => new TowerTile(def.id, motion))];
        foreach (TowerTile tile in tiles)
        {
            grid.Add(tile);
            tile.OnWayDown(Pointing.Down, e => Pressed?.Invoke(tile, e));
            tile.Clicked += () => Tapped?.Invoke(tile);
        }
    }

    public TowerTile? TileOf(string tower) => Array.Find(tiles, tile => tile.Tower == tower);

    public void Fill(QVMetaProgress meta, string pick)
    {
        foreach (TowerTile tile in tiles) tile.Fill(meta, picked: tile.Tower == pick);
    }

    public void LayOut(Rect place)
    {
        Pin = Pin.FromTop(place);
        int rows = (tiles.Length + Columns - 1) / Columns;
        float height = Math.Max(place.Height, rows * (QVLoc.Lang == QVLoc.En ? 318 : 280));
        grid.Style.Width = place.Width;
        grid.Style.Height = height;
        frame.SetGrid(rows, Columns);
        for (int i = 0; i < tiles.Length; i++)
            tiles[i].LayOut(QVInkFrame.CellRect(place.Width, height, rows, Columns, i / Columns, i % Columns, QVInkFrame.BandWidth));
    }
}
