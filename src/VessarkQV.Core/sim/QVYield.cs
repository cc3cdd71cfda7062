namespace VessarkQV.Core;

/// <summary>Gold that a building paid in the last step.</summary>
public struct QVYield
{
    public int cellX;
    public int cellY;
    public int gold;

    /// <summary>Paid by the goal, not by a tower.</summary>
    public bool fromGoal;
}
