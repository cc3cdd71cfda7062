/*
 * Steps a trap through armed, winding and rearming, with trapState as the stage and trapTimer as
 * its countdown. Tick moves the enemies before StepTowers gets here, so contact is judged by their
 * new positions. SpringTrap searches again when the windup ends, so a body that has left by then
 * is spared.
 */
namespace VessarkQV.Core;

/// <summary>Traps lie on the road. Once an enemy steps on one, it winds up, strikes all that are on it by then, and rearms.</summary>
public sealed partial class QVSim
{
    void StepTrap(QVTower trap, double dt)
    {
        if (trap.trapState == QVTrapState.Armed)
        {
            if (!AnyBodyOn(trap)) return;
            trap.trapState = QVTrapState.Winding;
            trap.trapTimer = QVMath.WindupOf(DefOf(trap));
            return;
        }

        // The step that notices a body only sets the timer, so even a windup of 0 strikes one step
        // later.
        trap.trapTimer -= dt;
        if (trap.trapTimer > 0) return;
        if (trap.trapState == QVTrapState.Winding)
        {
            SpringTrap(trap);
            trap.trapState = QVTrapState.Rearming;
            // A rate of 2 gives 0.5 seconds; time overshot in the windup is not carried over.
            trap.trapTimer = 1 / RateOf(trap);
        }
        else
        {
            trap.trapState = QVTrapState.Armed;
            trap.trapTimer = 0;
        }
    }

    void SpringTrap(QVTower trap)
    {
        // One id for the whole strike, so all bodies share one critical roll.
        int shotId = nextShotId++;
        bool crit = IsCritical(trap, shotId), ignoresArmor = trap.perk?.effect == QVPerkEffect.IgnoreArmor;
        double damage = DamageOf(trap), slow = SlowOf(trap);
        for (int i = 0; i < Enemies.Count; i++)
        {
            QVEnemy enemy = Enemies[i];
            if (!enemy.alive || !IsOn(enemy, trap)) continue;
            ApplyVulnerable(enemy, PerkValue(trap, QVPerkEffect.Vulnerable), VulnMultOf(trap));
            ApplyDamage(enemy, damage, shotId, crit, armorPen: DefOf(trap).armorPen, ignoreArmor: ignoresArmor);
            ApplySlow(enemy, slow);
            ApplyFreeze(enemy, PerkValue(trap, QVPerkEffect.Freeze));
        }
    }

    bool AnyBodyOn(QVTower trap)
    {
        // The dead stay listed until Tick removes them, hence the check.
        for (int i = 0; i < Enemies.Count; i++)
            if (Enemies[i].alive && IsOn(Enemies[i], trap)) return true;
        return false;
    }

    /// <summary>Only the first cell of a larger trap works.</summary>
    static bool IsOn(QVEnemy enemy, QVTower trap) =>
        Math.Floor(enemy.posX + enemy.offX) == trap.cellX && Math.Floor(enemy.posY + enemy.offY) == trap.cellY;
}
