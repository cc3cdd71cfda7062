namespace VessarkObrent.Core;

// The board: its size, its gates and what stands on each cell.
partial class Sim2
{
    /// <summary>Where the senate of a new city stands. It never moves by itself, so it tells whether a city has been moved.</summary>
    const int SenateX = 3, SenateY = 5;

    public void AddInitialCity()
    {
        AddBuilding(Founded("senate", BKind.Senate, SenateX, SenateY, Cfg.senateHp, Cfg.senateValue, size: 2));
        AddBuilding(Founded("farm0", BKind.Farm, 5, 7, Cfg.farmHp, Cfg.farmPrice));
        AddBuilding(Founded("wallN", BKind.Wall, 4, 4, Cfg.wallHp, Cfg.wallPrice));
        AddBuilding(Founded("wallS", BKind.Wall, 4, 8, Cfg.wallHp, Cfg.wallPrice));
    }

    static Building2 Founded(string id, BKind kind, int x, int y, double hp, int price, int size = 1) => new()
    {
        id = id, kind = kind,
        cellX = x, cellY = y, w = size, h = size,
        hp = hp, maxHp = hp,
        basePrice = price, invested = price,
    };

    public void AddBuilding(Building2 building)
    {
        Buildings.Add(building);
        RecomputeSynergy();
    }

    public bool InBounds(int x, int y) => x >= 0 && x < Cols && y >= 0 && y < Rows;

    /// <summary>The standing building on a cell.</summary>
    public Building2? OccupantAlive(int x, int y)
    {
        foreach (Building2 building in Buildings)
            if (building.Alive && building.Occupies(x, y)) return building;
        return null;
    }

    /// <summary>The building on a cell, standing or in ruins.</summary>
    public Building2? OccupantAny(int x, int y)
    {
        foreach (Building2 building in Buildings)
            if (building.Occupies(x, y)) return building;
        return null;
    }

    public bool EnemyOccupies(int x, int y)
    {
        foreach (Enemy2 enemy in Enemies)
            if (enemy.alive && Math.Floor(enemy.x) == x && Math.Floor(enemy.y) == y) return true;
        return false;
    }

    /// <summary>Standing or in ruins.</summary>
    public Building2? FindSenate()
    {
        foreach (Building2 building in Buildings)
            if (building.kind == BKind.Senate) return building;
        return null;
    }

    public int WallsAlive() => CountStanding(BKind.Wall);

    int CountStanding(BKind kind)
    {
        int count = 0;
        foreach (Building2 building in Buildings)
            if (building.kind == kind && building.Alive) count++;
        return count;
    }

    void SizeBoard(int cols, int rows)
    {
        Cols = cols;
        Rows = rows;
        RecomputeGates();
    }

    /// <summary>In the middle of the cell in the middle of each edge.</summary>
    void RecomputeGates()
    {
        double middleX = Cols / 2 + 0.5, middleY = Rows / 2 + 0.5;
        GatePos[0] = (middleX, 0.5);
        GatePos[1] = (middleX, Rows - 0.5);
        GatePos[2] = (0.5, middleY);
        GatePos[3] = (Cols - 0.5, middleY);
    }
}
