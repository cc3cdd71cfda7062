using System.Numerics;

namespace VessarkQV.Core;

/// <summary>
/// Ships are larger than their cell. Near land they are drawn a little farther out, and so are the shots that fly at them. Lengths are
/// cells.
/// </summary>
public static class QVShipDisplay
{
    const int Reach = 4;
    const float Strength = 0.6f, MaxOffset = 1.45f;

    /// <summary>All land within reach pushes, the nearest the most. Beyond the board its edge cells go on.</summary>
    public static Vector2 Offset(QVSim sim, float gridX, float gridY)
    {
        int cellX = (int)MathF.Floor(gridX), cellY = (int)MathF.Floor(gridY);
        Vector2 push = Vector2.Zero;
        for (int y = cellY - Reach; y <= cellY + Reach; y++)
            for (int x = cellX - Reach; x <= cellX + Reach; x++)
            {
                if (!sim.IsLand(Math.Clamp(x, 0, sim.Cfg.gridCols - 1), Math.Clamp(y, 0, sim.Cfg.gridRows - 1))) continue;
                Vector2 away = new(gridX - x - 0.5f, gridY - y - 0.5f);
                float distanceSq = away.LengthSquared();
                if (distanceSq <= Reach * Reach) push += away * MathF.Exp(-distanceSq / 2);
            }
        push *= Strength;
        return push.LengthSquared() > MaxOffset * MaxOffset ? Vector2.Normalize(push) * MaxOffset : push;
    }

    /// <summary>A shot moves out to the ship gradually on its way. Bolts go through several enemies, so they fly straight.</summary>
    /// <param name="progress">The share of the way behind it.</param>
    public static Vector2 ProjectileOffset(QVSim sim, bool targetIsShip, QVAttackKind kind, float gridX, float gridY, float progress) =>
        targetIsShip && kind != QVAttackKind.Piercing ? Offset(sim, gridX, gridY) * Math.Clamp(progress, 0, 1) : Vector2.Zero;
}
