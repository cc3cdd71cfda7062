/*
 * Audits a finished layout: Inspect gathers the items and texts below a scope by class, runs one
 * check per kind of fault and folds the counts into a verdict. The checks share no state except
 * the list of details, which the anchor check fills. They read the bounds from the last layout, so
 * Inspect has to run after one. A name that cannot be found counts as a fault, so a plan that no
 * longer matches its tree fails.
 */
namespace Parvel.Runtime;

/// <summary>Compares a layout with its plan and counts what is wrong. It changes nothing, and reads what the last layout gave.</summary>
public static partial class ConstraintLayoutAudit
{
    public static Result Inspect(Element scope, ConstraintAuditPlan plan)
    {
        ArgumentNullException.ThrowIfNull(scope);
        ArgumentNullException.ThrowIfNull(plan);
        // The checks below rely on this: AnchorMatches throws on a negative tolerance.
        ArgumentOutOfRangeException.ThrowIfNegative(plan.tolerance, nameof(plan.tolerance));

        List<Element> items = [.. scope.All<Element>(plan.itemClass)];
        List<string> details = new();
        (int overlaps, float minGap, float maxGap) = MeasureGaps(items, plan);
        Result result = new(
            items.Count,
            overlaps,
            scope.All<Label>(plan.textClass).Count(text => Overflows(text, scope, plan.tolerance)),
            CountOutOfBounds(scope, items, plan),
            plan.containments?.Count(rule => !Holds(scope, rule, plan.tolerance)) ?? 0,
            (HasUsableGeometry(scope) ? 0 : 1) + CountWrongSizes(scope, plan) + CountWrongAnchors(scope, plan, details),
            minGap,
            maxGap,
            LayoutPass: false)
        { FailureDetails = details };
        // The verdict needs the finished counts, so the result is built with false first and then
        // copied.
        return result with { LayoutPass = Passes(result, plan) };
    }

    static bool Passes(in Result result, ConstraintAuditPlan plan)
    {
        bool count = plan.expectedItemCount < 0 || plan.expectedItemCount == result.ItemCount;
        // The larger deviation of the two extremes covers every gap between them. Expected 8 with
        // gaps from 7.8 to 8.4 gives 0.4, which passes at a tolerance of 0.5.
        float farthest = Math.Max(plan.expectedGap - result.MinGap, result.MaxGap - plan.expectedGap);
        // With fewer than two items both gaps are 0 and mean nothing, so they are not compared.
        bool gaps = result.ItemCount < 2 || farthest <= plan.tolerance;
        return count && gaps && result is
        { Overlaps: 0, TextOverflows: 0, OutOfBounds: 0, HierarchyOverflows: 0, GeometryMismatches: 0 };
    }

    /// <summary>
    /// Sorts the boxes along the axis, so tree order does not matter, and measures from the end of
    /// each box to the start of the next. Boxes from 0 to 10 and from 8 to 20 give a gap of -2, an
    /// overlap at a tolerance of 0.5.
    /// </summary>
    static (int Overlaps, float MinGap, float MaxGap) MeasureGaps(List<Element> items, ConstraintAuditPlan plan)
    {
        if (items.Count < 2) return default;
        Rect[] boxes = [.. items.Select(item => item.Bounds).OrderBy(box => Start(box, plan.axis))];
        float[] gaps = [.. boxes.Skip(1).Zip(boxes, (next, box) => Start(next, plan.axis) - End(box, plan.axis))];
        return (gaps.Count(gap => gap < -plan.tolerance), gaps.Min(), gaps.Max());
    }

    static float Start(Rect box, ConstraintAxis axis) => axis == ConstraintAxis.Row ? box.X : box.Y;

    static float End(Rect box, ConstraintAxis axis) => axis == ConstraintAxis.Row ? box.Right : box.Bottom;

    /// <summary>As in a text fit, a single line counts as high as its font size.</summary>
    static bool Overflows(Label text, Element scope, float tolerance)
    {
        // A hidden text is no fault, but a visible one without a panel or with an empty box is.
        if (!IsEffectivelyVisible(text, scope)) return false;
        Vector2 room = text.Inner.Size;
        if (text.Panel == null || !(room.X > 0 && room.Y > 0)) return true;
        if (text.Resolved.Wrap) return text.Measure(text.Text, room.X).Y > room.Y + tolerance;
        return text.Measure(text.Text).X > room.X + tolerance || text.Resolved.FontSize > room.Y + tolerance;
    }

    /// <summary>Items need a container: a plan that names none does not expect any.</summary>
    static int CountOutOfBounds(Element scope, List<Element> items, ConstraintAuditPlan plan)
    {
        // Without a container the items cannot be judged one by one, so they count as a single
        // fault together, or as none when there are no items.
        if (FindByName(scope, plan.flowContainerName) is not { } container) return Math.Min(items.Count, 1);
        int outside = items.Count(item => !HasUsableGeometry(item) || !Contains(container.Bounds, item.Bounds, plan.tolerance));
        return outside + (HasUsableGeometry(container) ? 0 : 1);
    }

    /// <summary>
    /// Hidden elements are not excused here; only their boxes count.
    /// </summary>
    static bool Holds(Element scope, ConstraintContainmentRule? rule, float tolerance) =>
        FindByName(scope, rule?.parentName) is { } parent
        && FindByName(scope, rule?.childName) is { } child
        && Contains(parent.Bounds, child.Bounds, tolerance);

    /// <summary>
    /// Tries the scope first, so that a rule can name the scope itself.
    /// </summary>
    static Element? FindByName(Element scope, string? elementName)
    {
        if (string.IsNullOrWhiteSpace(elementName)) return null;
        return scope.Name == elementName ? scope : scope.Find<Element>(elementName);
    }

    /// <summary>
    /// Climbs the holders up to and including the scope; what hides the scope from further above is
    /// ignored.
    /// </summary>
    static bool IsEffectivelyVisible(Element element, Element scope)
    {
        for (Element? e = element; e != null; e = e == scope ? null : e.Holder)
            if (!e.Shown)
                return false;
        return true;
    }

    /// <summary>
    /// Looks at the element's own Shown only, not at its holders. The finite checks matter because
    /// an infinite size is also greater than 0.
    /// </summary>
    static bool HasUsableGeometry(Element element)
    {
        Rect box = element.Bounds;
        return element.Panel != null && element.Shown && box.Width > 0 && box.Height > 0
            && float.IsFinite(box.X) && float.IsFinite(box.Y) && float.IsFinite(box.Width) && float.IsFinite(box.Height);
    }

    /// <summary>
    /// Each edge may stick out by the tolerance; touching edges are inside.
    /// </summary>
    static bool Contains(Rect parent, Rect child, float tolerance) =>
        child.X >= parent.X - tolerance && child.Right <= parent.Right + tolerance
        && child.Y >= parent.Y - tolerance && child.Bottom <= parent.Bottom + tolerance;
}
