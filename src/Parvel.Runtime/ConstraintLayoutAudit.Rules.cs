/*
 * Checks the size and anchor rules of a plan against the boxes of the laid-out elements; Inspect
 * adds both counts to its geometry mismatches. A size rule picks its elements by name or by class
 * and compares their width and height. An anchor rule compares one coordinate of each of two
 * elements, and a failure also leaves a line in the list that Inspect hands in. FindByName and
 * HasUsableGeometry decide when an anchor rule lacks something to measure.
 */
namespace Parvel.Runtime;

// Sizes and anchors of single elements.
public static partial class ConstraintLayoutAudit
{
    /// <summary>Whether the source's anchor lies as far from the target's as it should.</summary>
    public static bool AnchorMatches(
        Rect source, ConstraintAnchor sourceAnchor, Rect target, ConstraintAnchor targetAnchor, float expectedDelta, float tolerance)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(tolerance);
        return MathF.Abs(AnchorValue(source, sourceAnchor) - AnchorValue(target, targetAnchor) - expectedDelta) <= tolerance;
    }

    public static float AnchorValue(Rect rect, ConstraintAnchor anchor) => anchor switch
    {
        ConstraintAnchor.Left => rect.X,
        ConstraintAnchor.CenterX => rect.Center.X,
        ConstraintAnchor.Right => rect.Right,
        ConstraintAnchor.Top => rect.Y,
        ConstraintAnchor.CenterY => rect.Center.Y,
        ConstraintAnchor.Bottom => rect.Bottom,
        _ => throw new ArgumentOutOfRangeException(nameof(anchor)),
    };

    /// <summary>
    /// A null rule is skipped, while a null containment or anchor rule counts as a fault. A name
    /// takes precedence over a class. A rule that finds no element counts once, so a renamed
    /// element does not pass unnoticed.
    /// </summary>
    static int CountWrongSizes(Element scope, ConstraintAuditPlan plan)
    {
        int wrong = 0;
        foreach (ConstraintSizeRule? rule in plan.sizes ?? [])
        {
            if (rule == null) continue;
            Element[] elements = string.IsNullOrWhiteSpace(rule.elementName)
                ? [.. scope.All<Element>(rule.elementClass ?? "")]
                : scope.Find<Element>(rule.elementName) is { } element ? [element] : [];
            wrong += elements.Length == 0 ? 1 : elements.Count(element => !HasSize(element.Bounds, rule, plan.tolerance));
        }
        return wrong;
    }

    static bool HasSize(Rect box, ConstraintSizeRule rule, float tolerance) =>
        !(rule.width > 0 && MathF.Abs(box.Width - rule.width) > tolerance)
        && !(rule.height > 0 && MathF.Abs(box.Height - rule.height) > tolerance);

    /// <summary>
    /// Returns the length of the list, so the list must be empty on entry.
    /// </summary>
    static int CountWrongAnchors(Element scope, ConstraintAuditPlan plan, List<string> details)
    {
        foreach (ConstraintAnchorRule? rule in plan.anchors ?? [])
        {
            if (FindAnchorFault(scope, rule, plan.tolerance) is not { } fault) continue;
            string source = $"{rule?.sourceName ?? "?"}.{rule?.sourceAnchor}", target = $"{rule?.targetName ?? "?"}.{rule?.targetAnchor}";
            details.Add($"anchor {source} -> {target}: {fault}");
        }
        return details.Count;
    }

    /// <summary>Null: the rule holds, or an element of it is hidden and need not be checked.</summary>
    static string? FindAnchorFault(Element scope, ConstraintAnchorRule? rule, float planTolerance)
    {
        Element? source = FindByName(scope, rule?.sourceName), target = FindByName(scope, rule?.targetName);
        // Has to come before the geometry check, which a hidden element would fail. One hidden end
        // is enough, even when the other is not found.
        if (rule is { skipWhenHidden: true } && (IsHidden(source) || IsHidden(target))) return null;
        if (rule == null || source == null || target == null || !HasUsableGeometry(source) || !HasUsableGeometry(target))
            return "missing geometry";

        // A rule tolerance of 0 asks for an exact match and does not fall back to the plan's.
        float tolerance = rule.tolerance >= 0 ? rule.tolerance : planTolerance;
        if (AnchorMatches(source.Bounds, rule.sourceAnchor, target.Bounds, rule.targetAnchor, rule.expectedDelta, tolerance)) return null;
        // With anchors at 112 and 100, an expected delta of 8 and a tolerance of 0.5, the delta is
        // 12, which is 4 off and gets reported.
        float delta = AnchorValue(source.Bounds, rule.sourceAnchor) - AnchorValue(target.Bounds, rule.targetAnchor);
        return $"actual {delta:F2}, expected {rule.expectedDelta:F2} ± {tolerance:F2}";

        bool IsHidden(Element? element) => element != null && !IsEffectivelyVisible(element, scope);
    }
}
