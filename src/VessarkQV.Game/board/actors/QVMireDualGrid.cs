/*
 * Draws the mud of all pits as one mesh whose pieces lie between cell middles. Tick moves the
 * shader's time on, gathers the muddy cells and calls Rebuild only when that set has changed.
 * Without the shader the surface stays disabled, and each MirePatch shows its own picture instead.
 */
namespace VessarkQV.Game;

/// <summary>The surface of all mud pits together, so that those side by side flow into each other.</summary>
sealed class QVMireDualGrid
{
    const string ShaderPath = "Shaders/VessarkQVMire";
    static readonly Uniform mireTime = new("_MireTime");

    readonly BoardSite site;
    readonly MireQuads quads = new();
    readonly Mesh mesh;
    readonly Material? material;
    HashSet<int> cells = [], next = [];
    float phase;

    public QVMireDualGrid(BoardSite site)
    {
        this.site = site;
        mesh = site.Root.Own(new Mesh());
        if (Assets.Load<Shader>(ShaderPath) is { } shader) material = site.Root.Own(new Material(shader, "Mire"));
        else Log.Error($"[QVMireDualGrid] {ShaderPath} is missing; mud pits are plain patches");
        new Node("MireSurface", site.Root).Add(
            new MeshView { Mesh = mesh, Material = material, Order = BoardOrder.Traps, Enabled = material != null });
    }

    /// <summary>False: each pit shows a patch of its own.</summary>
    public static bool IsAvailable => Assets.Load<Shader>(ShaderPath) != null;

    public int OccupiedCount => cells.Count;

    /// <summary>Pieces between the middles of four cells.</summary>
    public int DisplayTileCount => quads.Count;

    public void Tick(float dt)
    {
        phase += dt;
        material?.Values.Set(mireTime, phase);
        next.Clear();
        foreach (QVTower tower in site.Sim.Towers)
            if (QVMath.IsMire(site.Sim.Cfg.towers[tower.defIndex])) next.Add(site.Key(tower.cellX, tower.cellY));
        if (next.SetEquals(cells)) return;
        (cells, next) = (next, cells);
        // IsMuddy reads the current set, so the swap has to come before this. The old set is kept,
        // to be cleared and refilled on the next tick.
        Rebuild();
    }

    void Rebuild()
    {
        int cols = site.Sim.Cfg.gridCols, rows = site.Sim.Cfg.gridRows;
        quads.Clear();
        // Both loops include their upper bound, as there is one more piece than cells each way.
        // With 3 columns x runs from 0 to 3, and piece 0 reaches from the middle of column -1 to
        // that of column 0, which gives mud at the edge its rim.
        for (int y = 0; y <= rows; y++)
            for (int x = 0; x <= cols; x++)
            {
                int mask = QVDualGrid.DisplayMask(x, y, cols, rows, IsMuddy, clampOutside: false);
                if (mask != 0) quads.Add(MiddleOf(x - 1, y - 1), MiddleOf(x, y), mask);
            }
        quads.Write(mesh);
    }

    bool IsMuddy(int x, int y) => cells.Contains(site.Key(x, y));

    Vector2 MiddleOf(int x, int y)
    {
        Vector3 place = site.Game.WorldFromCellCenter(x, y);
        return new Vector2(place.X, place.Y);
    }
}
