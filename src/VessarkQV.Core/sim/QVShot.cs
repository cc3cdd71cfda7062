namespace VessarkQV.Core;

/// <summary>A shot that a tower fired in the last step.</summary>
public struct QVShot
{
    public int towerCellX;
    public int towerCellY;

    /// <summary>Where on the ground it will come down, which need not be where the target is.</summary>
    public double targetX;
    public double targetY;
    public int targetSpawnId;

    /// <summary>Numbered through the battle, together with the strikes of traps.</summary>
    public int shotId;
}
