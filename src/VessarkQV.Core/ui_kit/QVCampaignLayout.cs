namespace VessarkQV.Core;

/// <summary>
/// Stacks the rows of the campaign's screens. All screens are 1080 units wide, and as high as the window makes them; everything was
/// drawn for 1920. Lengths are such units, counted from the top.
/// </summary>
public static partial class QVCampaignLayout
{
    public const float RefWidth = 1080;
    public const float AuthoredHeight = 1920;
    public const float MinPanelHeight = 1080, MaxPanelHeight = 2600;

    /// <summary>By how much everything shrinks on a low screen.</summary>
    public static float Squeeze(float panelHeight) =>
        Math.Min(1, Math.Clamp(panelHeight, MinPanelHeight, MaxPanelHeight) / AuthoredHeight);

    public static Row[] Scale(Row[] rows, float k) => Array.ConvertAll(rows, row => row.Scaled(k));

    /// <summary>
    /// Rows share what is free by their weight. Where room is short, each gives up the same part of what it can; where even that does
    /// not do, they run over the bottom, and <see cref="Stack.Overflow"/> says how far.
    /// </summary>
    public static Stack Solve(Row[] rows, float top, float bottom, float gap)
    {
        ArgumentNullException.ThrowIfNull(rows);
        if (rows.Length == 0) return new([], [], 0);
        ArgumentOutOfRangeException.ThrowIfNegative(gap);
        float free = bottom - top - (rows.Length - 1) * gap - rows.Sum(row => row.Preferred);
        float weight = rows.Sum(row => row.Grow), slack = rows.Sum(row => row.Preferred - row.Min);
        bool tight = free < 0, full = tight && slack <= -free;

        float[] tops = new float[rows.Length], heights = new float[rows.Length];
        for (int i = 0; i < rows.Length; i++)
        {
            Row row = rows[i];
            heights[i] = full ? row.Min
                : tight ? row.Preferred + free * (row.Preferred - row.Min) / slack
                : weight > 0 ? row.Preferred + free * row.Grow / weight
                : row.Preferred;
            tops[i] = top;
            top += heights[i] + gap;
        }
        return new(tops, heights, full ? -free - slack : 0);
    }

    /// <summary>Hidden rows take no room: they lie, without height, below the last row that shows.</summary>
    public static Stack SolveWithHidden(Row[] rows, bool[] shown, float top, float bottom, float gap)
    {
        ArgumentNullException.ThrowIfNull(rows);
        if (shown?.Length != rows.Length) throw new ArgumentException("one flag per row", nameof(shown));
        Stack visible = Solve([.. rows.Where((_, i) => shown[i])], top, bottom, gap);
        float[] tops = new float[rows.Length], heights = new float[rows.Length];
        for (int i = 0, next = 0; i < rows.Length; i++)
        {
            if (shown[i])
            {
                tops[i] = visible.Top(next);
                heights[i] = visible.Height(next++);
            }
            else tops[i] = next == 0 ? top : visible.Bottom(next - 1);
        }
        return new(tops, heights, visible.Overflow);
    }

    /// <summary>How high a row would like to be, how high it has to be, and its share of what is left over.</summary>
    public readonly record struct Row
    {
        public float Preferred { get; }
        public float Min { get; }
        public float Grow { get; }

        public Row(float preferred, float min, float grow)
        {
            ArgumentOutOfRangeException.ThrowIfNegative(preferred);
            if (!(min >= 0 && min <= preferred)) throw new ArgumentOutOfRangeException(nameof(min), min, "min must be in [0, preferred]");
            ArgumentOutOfRangeException.ThrowIfNegative(grow);
            Preferred = preferred;
            Min = min;
            Grow = grow;
        }

        public static Row Fixed(float height) => new(height, height, 0);
        public static Row Firm(float height, float min) => new(height, min, 0);
        public static Row Flex(float preferred, float min, float grow) => new(preferred, min, grow);
        public static Row Spacer(float grow) => new(0, 0, grow);

        /// <summary>The weight stays.</summary>
        public Row Scaled(float k) => new(Preferred * k, Min * k, Grow);
    }

    /// <summary>Where the rows lie.</summary>
    /// <param name="Overflow">How far they run over the bottom.</param>
    public readonly record struct Stack(float[] Tops, float[] Heights, float Overflow)
    {
        public float Top(int i) => Tops[i];
        public float Height(int i) => Heights[i];
        public float Bottom(int i) => Tops[i] + Heights[i];
        public float Middle(int i) => Tops[i] + Heights[i] / 2;
    }
}
