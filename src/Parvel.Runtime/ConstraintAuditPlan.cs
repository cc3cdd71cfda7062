namespace Parvel.Runtime;

/// <summary>An edge or the middle of a box.</summary>
public enum ConstraintAnchor { Left, CenterX, Right, Top, CenterY, Bottom }

/// <summary>One named element must lie inside another.</summary>
public sealed class ConstraintContainmentRule
{
    public string? parentName;
    public string? childName;
}

/// <summary>The size of one element, or without a name that of all elements of a class. What is 0 is not compared.</summary>
public sealed class ConstraintSizeRule
{
    public string? elementName;
    public string? elementClass;
    public float width;
    public float height;
}

/// <summary>How far the source's anchor must lie to the right of the target's, or below it.</summary>
public sealed class ConstraintAnchorRule
{
    public string? sourceName;
    public ConstraintAnchor sourceAnchor;
    public string? targetName;
    public ConstraintAnchor targetAnchor;
    public float expectedDelta;

    /// <summary>Negative: the plan's tolerance holds.</summary>
    public float tolerance = -1;
    public bool skipWhenHidden;
}

/// <summary>What a finished layout has to look like, in panel units.</summary>
public sealed class ConstraintAuditPlan
{
    public string? flowContainerName;
    public string itemClass = "layout-item";

    /// <summary>Marks the texts that must fit their boxes.</summary>
    public string textClass = "fit-text";

    /// <summary>Negative: any number.</summary>
    public int expectedItemCount = -1;
    public ConstraintAxis axis = ConstraintAxis.Row;
    public float expectedGap;
    public float tolerance = 0.5f;
    public List<ConstraintContainmentRule?>? containments;
    public List<ConstraintSizeRule?>? sizes;
    public List<ConstraintAnchorRule?>? anchors;
}
