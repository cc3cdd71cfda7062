namespace VessarkQV.Core;

/// <summary>
/// The way to the goal from everywhere on a board: each cell knows its travel cost to the nearest goal and the neighbour to go to.
/// A step onto a road cell (at sea: a lane cell) costs 1, onto any other cell the off-road cost; nothing is a barrier.
/// The battle rebuilds a field when the board changes, and asks it about every body in every step.
/// </summary>
public sealed partial class QVNavField
{
    const double Sqrt2 = 1.4142135623730951;

    /// <summary>The eight neighbours, diagonals last. Where two ways cost the same, the earlier neighbour wins.</summary>
    internal static readonly int[] NX = [1, -1, 0, 0, 1, 1, -1, -1];
    internal static readonly int[] NY = [0, 0, 1, -1, 1, -1, 1, -1];

    readonly Cell[] cells;
    double offRoad = 1;

    /// <summary>A ring of cells whose neighbours may have become cheaper.</summary>
    readonly int[] queue;
    readonly bool[] queued;

    public QVNavField(int cols, int rows)
    {
        if (cols <= 0 || rows <= 0) throw new ArgumentException("nav field needs a positive grid");
        Cols = cols;
        Rows = rows;
        cells = new Cell[cols * rows];
        queue = new int[cells.Length + 1];
        queued = new bool[cells.Length];
        ClearCosts();
    }

    public int Cols { get; }
    public int Rows { get; }

    /// <summary>The largest cost of a walkable cell that reaches a goal; 0 if there is none.</summary>
    public double MaxCost { get; private set; }

    /// <summary>Some walkable cell reaches a goal.</summary>
    public bool AnyReachable { get; private set; }

    public bool InBounds(int x, int y) => (uint)x < (uint)Cols && (uint)y < (uint)Rows;
    public int Key(int x, int y) => x + y * Cols;
    public bool IsWalkable(int x, int y) => InBounds(x, y) && cells[Key(x, y)].Walkable;
    public double CostAt(int x, int y) => InBounds(x, y) ? cells[Key(x, y)].Cost : double.PositiveInfinity;
    public bool Reachable(int x, int y) => double.IsFinite(CostAt(x, y));

    public void SetWalkable(int x, int y, bool value)
    {
        if (InBounds(x, y)) cells[Key(x, y)].Walkable = value;
    }

    public void ClearWalkable()
    {
        for (int i = 0; i < cells.Length; i++) cells[i].Walkable = false;
    }

    /// <summary>Finds costs and directions anew. Keys outside the grid are no goals; without any goal nothing is reachable.</summary>
    public void Rebuild(IReadOnlyList<int>? goalCellKeys, double offRoadCost)
    {
        offRoad = offRoadCost;
        ClearCosts();
        goalCellKeys ??= [];
        int goals = 0;
        for (int i = 0; i < goalCellKeys.Count; i++)
        {
            int key = goalCellKeys[i];
            if ((uint)key >= (uint)cells.Length || queued[key]) continue;
            cells[key].Cost = 0;
            queued[key] = true;
            queue[goals++] = key;
        }
        if (goals == 0) return;
        SpreadCosts(goals);
        PointDownhill();
    }

    void ClearCosts()
    {
        for (int i = 0; i < cells.Length; i++) cells[i] = new() { Cost = double.PositiveInfinity, Walkable = cells[i].Walkable };
        Array.Clear(queued);
        MaxCost = 0;
        AnyReachable = false;
    }

    /// <summary>First in, first out: the order decides the last bits of the costs. The limit only guards against an endless loop.</summary>
    void SpreadCosts(int waiting)
    {
        int head = 0, tail = waiting;
        for (long left = cells.Length * 64L + 1024; left > 0 && head != tail; left--)
        {
            int key = queue[head], x = key % Cols, y = key / Cols;
            if (++head == queue.Length) head = 0;
            queued[key] = false;
            double cost = cells[key].Cost;
            for (int k = 0; k < 8; k++)
            {
                int nx = x + NX[k], ny = y + NY[k];
                if (!InBounds(nx, ny)) continue;
                int next = Key(nx, ny);
                double reached = cost + StepCost(x, y, k);
                if (reached >= cells[next].Cost - 1e-12) continue;
                cells[next].Cost = reached;
                if (queued[next]) continue;
                queued[next] = true;
                queue[tail] = next;
                if (++tail == queue.Length) tail = 0;
            }
        }
    }

    /// <summary>The cost of a step to a neighbour inside the grid. A diagonal past an off-road corner counts as off the road.</summary>
    double StepCost(int x, int y, int k)
    {
        int nx = x + NX[k], ny = y + NY[k];
        double weight = cells[Key(nx, ny)].Walkable ? 1 : offRoad;
        if (k < 4) return weight;
        if (!cells[Key(nx, y)].Walkable || !cells[Key(x, ny)].Walkable) weight = Math.Max(weight, offRoad);
        return Sqrt2 * weight;
    }

    void PointDownhill()
    {
        for (int y = 0; y < Rows; y++)
            for (int x = 0; x < Cols; x++)
            {
                ref Cell cell = ref cells[Key(x, y)];
                if (!double.IsFinite(cell.Cost)) continue;
                if (cell.Walkable)
                {
                    AnyReachable = true;
                    MaxCost = Math.Max(MaxCost, cell.Cost);
                }
                int best = cell.Cost > 0 ? CheapestNeighbour(x, y) : -1;
                if (best < 0) continue;
                double length = best < 4 ? 1 : Sqrt2;
                cell.FlowX = NX[best] / length;
                cell.FlowY = NY[best] / length;
            }
    }

    int CheapestNeighbour(int x, int y)
    {
        int best = -1;
        double least = double.PositiveInfinity;
        for (int k = 0; k < 8; k++)
        {
            double cost = CostAt(x + NX[k], y + NY[k]);
            if (!double.IsFinite(cost)) continue;
            cost = StepCost(x, y, k) + cost;
            if (cost >= least - 1e-12) continue;
            least = cost;
            best = k;
        }
        return best;
    }

    /// <summary>
    /// Where bodies that set out from a cell stop for good: they do not leave a road again, and at a gap the flow turns back. Null: they
    /// reach a goal.
    /// </summary>
    internal (int X, int Y)? Halt(int x, int y)
    {
        HashSet<(int, int)> seen = [(x, y)];
        while (CostAt(x, y) > 0)
        {
            ref readonly Cell cell = ref cells[Key(x, y)];
            (int X, int Y) next = (x + Math.Sign(cell.FlowX), y + Math.Sign(cell.FlowY));
            if (cell.Walkable && !IsWalkable(next.X, next.Y) || !seen.Add(next)) return (x, y);
            (x, y) = next;
        }
        return null;
    }

    /// <summary>All that a sample reads of a cell lies together.</summary>
    struct Cell
    {
        public double Cost;

        /// <summary>Unit direction to the next cell; (0, 0) for goals and where no goal is reachable.</summary>
        public double FlowX, FlowY;
        public bool Walkable;
    }
}
