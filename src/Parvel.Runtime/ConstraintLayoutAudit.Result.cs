namespace Parvel.Runtime;

public static partial class ConstraintLayoutAudit
{
    /// <summary>How many things of each kind are wrong.</summary>
    public readonly record struct Result(
        int ItemCount, int Overlaps, int TextOverflows, int OutOfBounds, int HierarchyOverflows, int GeometryMismatches,
        float MinGap, float MaxGap, bool LayoutPass)
    {
        /// <summary>A line for each anchor that is not where it should be.</summary>
        public IReadOnlyList<string> FailureDetails { get => field ?? []; internal init; }

        /// <summary>One line for the log: items, overlaps, texts, items out of bounds, elements out of their parents, geometry.</summary>
        public string Summary =>
            $"{(LayoutPass ? "PASS" : "FAIL")} | 项{ItemCount} 重{Overlaps} 字{TextOverflows} 越{OutOfBounds} "
            + $"层{HierarchyOverflows} 几何{GeometryMismatches}";
    }
}
