namespace VessarkQV.Core;

/// <summary>Mud that towers make of their cells. It slows enemies that stand in it, and may stick to them.</summary>
public sealed partial class QVSim
{
    /// <summary>What the ground of a cell does.</summary>
    /// <param name="Slow">Share of the speed that it takes.</param>
    /// <param name="Linger">Seconds that the slow lasts after leaving it.</param>
    /// <param name="Bounty">Extra gold for each enemy that dies there.</param>
    readonly record struct Mire(double Slow, double Linger, int Bounty);

    /// <summary>Towers come and go and change their perks; where several share a cell, the strongest of each effect counts.</summary>
    internal void RefreshMireIndex()
    {
        mireByCell.Clear();
        foreach (QVTower tower in Towers)
        {
            QVTowerDef def = DefOf(tower);
            if (!QVMath.IsMire(def)) continue;
            int key = CellKey(tower.cellX, tower.cellY);
            double slow = SlowOf(tower), linger = slow > 0 ? PerkValue(tower, QVPerkEffect.MireLinger) : 0;
            int bounty = (int)PerkValue(tower, QVPerkEffect.DeathBounty);
            Mire mire = mireByCell.GetValueOrDefault(key);
            mireByCell[key] = new(Math.Max(mire.Slow, slow), Math.Max(mire.Linger, linger), Math.Max(mire.Bounty, bounty));
        }
    }

    Mire MireUnder(QVEnemy enemy)
    {
        if (mireByCell.Count == 0) return default;
        int x = (int)Math.Floor(enemy.posX + enemy.offX), y = (int)Math.Floor(enemy.posY + enemy.offY);
        return InBounds(x, y) ? mireByCell.GetValueOrDefault(CellKey(x, y)) : default;
    }

    /// <summary>Mud that sticks is renewed while a body stands in it, and dries once it has left.</summary>
    internal void StepMireResidue(double dt)
    {
        foreach (QVEnemy enemy in Enemies)
        {
            Mire mire = enemy.alive ? MireUnder(enemy) : default;
            if (mire is { Linger: > 0, Slow: > 0 })
            {
                if (enemy.mudResidueTimer <= 0 || mire.Slow > enemy.mudResidueSlow) enemy.mudResidueSlow = mire.Slow;
                enemy.mudResidueTimer = mire.Linger;
            }
            else if (enemy.mudResidueTimer > 0 && (enemy.mudResidueTimer -= dt) <= 0) enemy.mudResidueSlow = enemy.mudResidueTimer = 0;
        }
    }
}
