namespace VessarkQV.Core;

/// <summary>
/// What the field says at any point of the plane. A point lies between the centres of four cells, which count by nearness;
/// beyond the edge the field goes on, ever dearer, and points back.
/// </summary>
public sealed partial class QVNavField
{
    /// <summary>False where no goal is reachable.</summary>
    public bool SampleCell(int cx, int cy, out double c, out double fx, out double fy, out bool road)
    {
        int x = Math.Clamp(cx, 0, Cols - 1), y = Math.Clamp(cy, 0, Rows - 1);
        ref readonly Cell cell = ref cells[Key(x, y)];
        c = cell.Cost;
        fx = cell.FlowX;
        fy = cell.FlowY;
        road = cell.Walkable;
        if (double.IsPositiveInfinity(c))
        {
            road = false;
            return false;
        }
        if (x == cx && y == cy) return true;
        double dx = (double)x - cx, dy = (double)y - cy, length = Math.Sqrt(dx * dx + dy * dy);
        c += length * offRoad;
        fx = dx / length;
        fy = dy / length;
        road = false;
        return true;
    }

    /// <summary>Travel cost measured on the road alone, so that a body's progress does not jump when it cuts a corner.</summary>
    public double RoadCostAt(double px, double py)
    {
        double u = px - 0.5, v = py - 0.5;
        int x0 = (int)Math.Floor(u), y0 = (int)Math.Floor(v);
        double fu = u - x0, fv = v - y0, sum = 0, total = 0, least = double.PositiveInfinity;
        Add(x0, y0, (1 - fu) * (1 - fv));
        Add(x0 + 1, y0, fu * (1 - fv));
        Add(x0, y0 + 1, (1 - fu) * fv);
        Add(x0 + 1, y0 + 1, fu * fv);
        if (total > 0) return sum / total;
        return double.IsFinite(least) ? least : MaxCost;

        void Add(int x, int y, double weight)
        {
            if (!InBounds(x, y)) return;
            ref readonly Cell cell = ref cells[Key(x, y)];
            if (double.IsPositiveInfinity(cell.Cost)) return;
            least = Math.Min(least, cell.Cost);
            if (!cell.Walkable || weight <= 0) return;
            sum += weight * cell.Cost;
            total += weight;
        }
    }

    /// <summary>Travel cost at a point, on and off the road.</summary>
    public double CostAtPoint(double px, double py)
    {
        double u = px - 0.5, v = py - 0.5, left = Math.Floor(u), top = Math.Floor(v), fu = u - left, fv = v - top;
        int x0 = (int)left, y0 = (int)top;
        double w0 = (1 - fu) * (1 - fv), w1 = fu * (1 - fv), w2 = (1 - fu) * fv, w3 = fu * fv, sum = 0, total = 0;
        // Every body asks four times in every step, nearly always away from the edge; there this is more than twice as fast.
        if (AnyReachable && x0 >= 0 && y0 >= 0 && x0 < Cols - 1 && y0 < Rows - 1)
        {
            ReadOnlySpan<Cell> upper = cells.AsSpan(Key(x0, y0), 2), lower = cells.AsSpan(Key(x0, y0 + 1), 2);
            return (w0 * upper[0].Cost + w1 * upper[1].Cost + w2 * lower[0].Cost + w3 * lower[1].Cost) / (w0 + w1 + w2 + w3);
        }
        Add(x0, y0, w0);
        Add(x0 + 1, y0, w1);
        Add(x0, y0 + 1, w2);
        Add(x0 + 1, y0 + 1, w3);
        return total > 0 ? sum / total : LeastCostAround((int)Math.Floor(px), (int)Math.Floor(py));

        void Add(int x, int y, double weight)
        {
            if (weight <= 0 || !SampleCell(x, y, out double cost, out _, out _, out _)) return;
            sum += weight * cost;
            total += weight;
        }
    }

    double LeastCostAround(int cx, int cy)
    {
        for (int radius = 0; radius <= 2; radius++)
        {
            double least = double.PositiveInfinity;
            for (int y = cy - radius; y <= cy + radius; y++)
                for (int x = cx - radius; x <= cx + radius; x++)
                    least = Math.Min(least, CostAt(x, y));
            if (double.IsFinite(least)) return least;
        }
        return MaxCost;
    }

    /// <summary>The way downhill, longer where it is steeper. False on level ground.</summary>
    public bool SampleGradient(double px, double py, out double gx, out double gy)
    {
        gx = gy = 0;
        double a = CostAtPoint(px - 0.5, py - 0.5), b = CostAtPoint(px + 0.5, py - 0.5);
        double c = CostAtPoint(px - 0.5, py + 0.5), d = CostAtPoint(px + 0.5, py + 0.5);
        if (double.IsInfinity(a) || double.IsInfinity(b) || double.IsInfinity(c) || double.IsInfinity(d)) return false;
        gx = -0.5 * (b + d - (a + c));
        gy = -0.5 * (c + d - (a + b));
        return gx * gx + gy * gy > 1e-12;
    }

    /// <summary>Sharpens a fraction between two cells: with 1 the flow turns gradually, near 0 it is that of the nearest cell.</summary>
    public static double Ramp(double t, double blend)
    {
        if (blend >= 1) return t;
        if (blend <= 1e-6) return t < 0.5 ? 0 : 1;
        return Math.Clamp((t - 0.5) / blend + 0.5, 0, 1);
    }

    public bool SampleFlow(double px, double py, out double dx, out double dy) => SampleFlow(px, py, 1, 1, out dx, out dy);

    public bool SampleFlow(double px, double py, double blend, out double dx, out double dy) =>
        SampleFlow(px, py, blend, 1, out dx, out dy);

    /// <summary>The direction to take at a point. Off-road cells count <paramref name="offRoadBias"/> times as much as road.</summary>
    public bool SampleFlow(double px, double py, double blend, double offRoadBias, out double dx, out double dy)
    {
        double u = px - 0.5, v = py - 0.5;
        int x0 = (int)Math.Floor(u), y0 = (int)Math.Floor(v), ownX = (int)Math.Floor(px), ownY = (int)Math.Floor(py);
        double s = Ramp(u - x0, blend), t = Ramp(v - y0, blend), sumX = 0, sumY = 0, total = 0;
        Add(x0, y0, (1 - s) * (1 - t));
        Add(x0 + 1, y0, s * (1 - t));
        Add(x0, y0 + 1, (1 - s) * t);
        Add(x0 + 1, y0 + 1, s * t);

        double length = Math.Sqrt(sumX * sumX + sumY * sumY);
        bool found = total > 0 && length >= 1e-9;
        dx = found ? sumX / length : 0;
        dy = found ? sumY / length : 0;
        return found;

        void Add(int x, int y, double weight)
        {
            if (weight <= 0 || !SampleCell(x, y, out _, out double fx, out double fy, out bool road)) return;
            if (!road)
            {
                weight *= offRoadBias;
                // An off-road neighbour must not pull a body further off: a flow away from the body's own cell is turned back.
                if (y == ownY && (x - ownX) * fx > 0) fx = -fx;
                else if (x == ownX && (y - ownY) * fy > 0) fy = -fy;
            }
            sumX += weight * fx;
            sumY += weight * fy;
            total += weight;
        }
    }
}
