namespace VessarkQV.Game;

/// <summary>Dots drift along the sea lanes the way ships sail, and in from beyond the board.</summary>
sealed class QVSealaneFlow : Component
{
    const float CellsPerSecond = 0.45f;

    /// <summary>Cells beyond the board where the lanes begin.</summary>
    const int MarginCells = 10;

    readonly BoardSite site;

    /// <summary>A lane leads from a cell to one of its four neighbours: so all dots that drift the same way move as one.</summary>
    readonly SeaStream[] streams;

    public QVSealaneFlow(BoardSite site)
    {
        this.site = site;
        streams = [new(site, 0, -1), new(site, 1, 0), new(site, 0, 1), new(site, -1, 0)];
    }

    public void Refresh()
    {
        QVSim sim = site.Sim;
        foreach (SeaStream stream in streams) stream.Clear();
        for (int y = 0; y < sim.Cfg.gridRows; y++)
            for (int x = 0; x < sim.Cfg.gridCols; x++)
            {
                if (!sim.IsSeaCell(x, y)) continue;
                Join(x, y, x + 1, y);
                Join(x, y, x, y + 1);
            }
        foreach ((int x, int y) in sim.SeaSpawnCells) LeadIn(x, y);
        foreach (SeaStream stream in streams) stream.Finish();
    }

    protected override void LateFrame()
    {
        // After one spacing, each dot is where the next one began.
        float way = (float)(Clock.Now * CellsPerSecond % SeaStream.Spacing);
        foreach (SeaStream stream in streams) stream.Drift(way);
    }

    void Join(int x, int y, int otherX, int otherY)
    {
        if (!site.Sim.IsSeaCell(otherX, otherY)) return;
        double ahead = site.Sim.SeaProgressAt(otherX + 0.5, otherY + 0.5) - site.Sim.SeaProgressAt(x + 0.5, y + 0.5);
        // No ship gets there, or none goes from one to the other.
        if (!double.IsFinite(ahead) || Math.Abs(ahead) < 1e-6) return;
        if (ahead > 0) Add(x, y, otherX - x, otherY - y);
        else Add(otherX, otherY, x - otherX, y - otherY);
    }

    void LeadIn(int x, int y)
    {
        (int outX, int outY) = QVSealaneAutotile.OffBoardDirection(x, y, site.Sim.Cfg.gridCols, site.Sim.Cfg.gridRows);
        if ((outX, outY) == (0, 0)) return;
        for (int i = 1; i <= MarginCells; i++) Add(x + i * outX, y + i * outY, -outX, -outY);
    }

    void Add(int x, int y, int dx, int dy) => Array.Find(streams, stream => stream.Leads(dx, dy))!.Add(x, y);
}
