namespace VessarkQV.Core;

/// <summary>Why a tower cannot be built; the screens have a text for each.</summary>
public enum QVBuildBlock
{
    /// <summary>Nothing speaks against it.</summary>
    None,

    /// <summary>Off the board, or outside the part of it that is played on.</summary>
    OffGrid,
    Occupied,

    /// <summary>Enemies walk here, and this tower stands beside the road.</summary>
    Road,

    /// <summary>This tower stands on the road, and here is none.</summary>
    NeedsRoad,

    /// <summary>An entrance or the goal: nothing may stand there.</summary>
    RoadEndpoint,
    GoalBuilding,
    Swamp,
    Desert,
    Water,
    Tree,
    Bush,
    Wall,

    /// <summary>The rules of an experiment keep the cell free.</summary>
    Mechanic,
    NoGold,
    PhaseOver,

    /// <summary>The rules of an experiment forbid building now.</summary>
    ActionLocked,

    /// <summary>There is no such tower.</summary>
    Unknown,
    Obstacle,
}
