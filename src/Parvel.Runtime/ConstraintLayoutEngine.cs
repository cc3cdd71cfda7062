using System.Runtime.CompilerServices;

namespace Parvel.Runtime;

/// <summary>
/// Lays out the direct children of an element as one row or column, by writing their styles. A flow may be applied again at any time:
/// it takes back what the one before it wrote.
/// </summary>
public static partial class ConstraintLayoutEngine
{
    // What is known of an element lives as long as the element.
    internal static readonly ConditionalWeakTable<Element, OwnedSizingState> OwnedSizing = [];

    /// <summary>Items of equal or of fixed size.</summary>
    public static void ApplyFlow(Element container, IReadOnlyList<Element> items, ConstraintFlowSpec spec)
    {
        ArgumentNullException.ThrowIfNull(container);
        ArgumentNullException.ThrowIfNull(items);
        ArgumentNullException.ThrowIfNull(spec);
        StyleContainer(container, items, spec);

        bool isFixed = spec.itemSizing == ConstraintItemSizing.Fixed;
        for (int i = 0; i < items.Count; i++)
        {
            Style style = items[i].Style;
            OwnedSizingState owned = StyleItem(items[i], spec, isLast: i == items.Count - 1);
            style.Grow = isFixed ? 0 : 1;
            style.Shrink = isFixed ? 0 : 1;
            style.Basis = isFixed ? Length.Auto : 0;
            if (isFixed && spec.itemWidth > 0)
            {
                style.Width = spec.itemWidth;
                owned.Width = true;
            }
            if (isFixed && spec.itemHeight > 0)
            {
                style.Height = spec.itemHeight;
                owned.Height = true;
            }
        }
    }

    /// <summary>Each item takes a share of the room in proportion to its weight.</summary>
    public static void ApplyWeightedFlow(
        Element container, IReadOnlyList<Element> items, IReadOnlyList<float> weights, ConstraintFlowSpec spec)
    {
        ArgumentNullException.ThrowIfNull(container);
        ArgumentNullException.ThrowIfNull(items);
        ArgumentNullException.ThrowIfNull(weights);
        ArgumentNullException.ThrowIfNull(spec);
        if (weights.Count != items.Count) throw new ArgumentException("Every flow item needs exactly one weight.");
        StyleContainer(container, items, spec);

        for (int i = 0; i < items.Count; i++)
        {
            if (weights[i] <= 0) throw new ArgumentOutOfRangeException(nameof(weights), "Flow weights must be positive.");
            Style style = items[i].Style;
            StyleItem(items[i], spec, isLast: i == items.Count - 1);
            style.Grow = weights[i];
            style.Shrink = 1;
            style.Basis = 0;
        }
    }

    /// <summary>Changes nothing unless everything is in order.</summary>
    static void StyleContainer(Element container, IReadOnlyList<Element> items, ConstraintFlowSpec spec)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(spec.gap, nameof(spec.gap));
        ValidateFlowItems(container, items);

        Style style = container.Style;
        style.Row = spec.axis == ConstraintAxis.Row;
        style.Across = spec.alignItems;
        style.Along = spec.justifyContent;
        style.Padding = new Insets(spec.paddingLeft, spec.paddingTop, spec.paddingRight, spec.paddingBottom);
    }

    static void ValidateFlowItems(Element container, IReadOnlyList<Element?> items)
    {
        HashSet<Element> seen = new();
        foreach (Element? item in items)
        {
            if (item == null) throw new ArgumentException("Flow items cannot contain null.", nameof(items));
            if (!seen.Add(item)) throw new ArgumentException($"Flow item '{item.Name}' appears more than once.", nameof(items));
            if (item.Parent != container)
                throw new ConstraintContractException($"Flow item '{item.Name}' must be a direct child of container '{container.Name}'.");
        }
    }

    /// <summary>What both flows write on an item: the gap behind it and its least size.</summary>
    static OwnedSizingState StyleItem(Element item, ConstraintFlowSpec spec, bool isLast)
    {
        OwnedSizingState owned = ResetOwnedSizing(item);
        float gap = isLast ? 0 : spec.gap;
        item.Style.Margin = spec.axis == ConstraintAxis.Row ? new Insets(0, 0, gap, 0) : new Insets(0, 0, 0, gap);
        if (spec.minItemWidth > 0)
        {
            item.Style.MinWidth = spec.minItemWidth;
            owned.MinWidth = true;
        }
        if (spec.minItemHeight > 0)
        {
            item.Style.MinHeight = spec.minItemHeight;
            owned.MinHeight = true;
        }
        return owned;
    }

    static OwnedSizingState ResetOwnedSizing(Element item)
    {
        OwnedSizingState owned = OwnedSizing.GetOrCreateValue(item);
        if (owned.Width) item.Style.Width = null;
        if (owned.Height) item.Style.Height = null;
        if (owned.MinWidth) item.Style.MinWidth = null;
        if (owned.MinHeight) item.Style.MinHeight = null;
        owned.Width = owned.Height = owned.MinWidth = owned.MinHeight = false;
        return owned;
    }
}
