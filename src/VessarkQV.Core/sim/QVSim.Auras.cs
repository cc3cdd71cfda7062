/*
 * Works out the slow resistance that drummers lend, and restores health through regeneration and
 * healers. SolveDrumAuras rewrites slowResist from the present positions, so it has to run again
 * once enemies have moved or died; Recover adds hp for a step of dt seconds. Both measure reach
 * from body centre to body centre with Within, its edge included.
 */
namespace VessarkQV.Core;

/// <summary>What enemies do for each other.</summary>
public sealed partial class QVSim
{
    /// <summary>Drummers weaken slows on all enemies around them, themselves included.</summary>
    internal void SolveDrumAuras()
    {
        foreach (QVEnemy enemy in Enemies) enemy.slowResist = 0;
        foreach (QVEnemy drummer in Enemies)
        {
            QVEnemyDef def = DefOf(drummer);
            if (!drummer.alive || def.slowResistPct <= 0 || def.slowResistRadius <= 0) continue;
            // Auras do not add up: the strongest one in reach wins, in whatever order the drummers
            // come. Between 0.3 and 0.5 an enemy ends at 0.5.
            foreach (QVEnemy enemy in Enemies)
                if (enemy.slowResist < def.slowResistPct && Within(def.slowResistRadius, drummer, enemy))
                    enemy.slowResist = def.slowResistPct;
        }
    }

    /// <summary>First enemies regenerate, then healers heal those around them, but never themselves.</summary>
    internal void Recover(double dt)
    {
        foreach (QVEnemy enemy in Enemies)
            if (IsHurt(enemy) && DefOf(enemy).regenPerSec is > 0 and var perSec) Heal(enemy, perSec * dt);
        places.Fill(Enemies);
        foreach (QVEnemy healer in Enemies)
        {
            QVEnemyDef def = DefOf(healer);
            if (!healer.alive || def.healPerSec <= 0 || def.healRadius <= 0) continue;
            double x = healer.posX, y = healer.posY;
            // The search hands out places in Enemies, and Within still checks the distance.
            // Healers do add up, each starting from the hp the last one left, until maxHp.
            for (int i = 0; (i = places.NextNear(i, x, y, def.healRadius)) < Enemies.Count; i++)
            {
                QVEnemy enemy = Enemies[i];
                if (IsHurt(enemy) && enemy != healer && Within(def.healRadius, healer, enemy)) Heal(enemy, def.healPerSec * dt);
            }
        }
    }

    static bool IsHurt(QVEnemy enemy) => enemy.alive && enemy.hp < enemy.maxHp;

    static void Heal(QVEnemy enemy, double hp) => enemy.hp = Math.Min(enemy.maxHp, enemy.hp + hp);

    static bool Within(double radius, QVEnemy a, QVEnemy b)
    {
        double dx = a.posX - b.posX, dy = a.posY - b.posY;
        return dx * dx + dy * dy <= radius * radius;
    }
}
