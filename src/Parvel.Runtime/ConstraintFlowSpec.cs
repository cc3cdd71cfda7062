namespace Parvel.Runtime;

/// <summary>In which direction the items of a flow follow each other.</summary>
public enum ConstraintAxis { Row, Column }

public enum ConstraintItemSizing
{
    /// <summary>Items keep their own size.</summary>
    Fixed,

    /// <summary>Items share the room equally.</summary>
    Equal,
}

/// <summary>How a flow lays out its items, in panel units. A size of 0 is not written on them.</summary>
public sealed class ConstraintFlowSpec
{
    public ConstraintAxis axis = ConstraintAxis.Row;

    /// <summary>Flows with weights ignore it, and the item width and height too.</summary>
    public ConstraintItemSizing itemSizing = ConstraintItemSizing.Fixed;

    /// <summary>Between neighbours, not around them.</summary>
    public float gap;
    public float itemWidth;
    public float itemHeight;
    public float minItemWidth;
    public float minItemHeight;
    public float paddingLeft;
    public float paddingTop;
    public float paddingRight;
    public float paddingBottom;
    public Across alignItems = Across.Center;
    public Along justifyContent = Along.Start;
}
