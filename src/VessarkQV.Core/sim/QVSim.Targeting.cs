namespace VessarkQV.Core;

/// <summary>Which enemy a tower aims at, and when it shoots.</summary>
public sealed partial class QVSim
{
    void StepShooter(QVTower tower, double dt)
    {
        QVTowerDef def = DefOf(tower);
        if (DousedByRain(def))
        {
            tower.hasAim = false;
            return;
        }
        tower.cooldown -= dt;
        bool turns = def.turnSpeedDegPerSec > 0;
        QVEnemy? target = AcquireTarget(tower, turns ? CombatNumbers.turnRangeMult : 1);
        AimAt(tower, target);
        if (turns) StepTurretHead(tower, dt);
        if (tower.cooldown > 0) return;
        if (turns) target = AcquireTarget(tower, ahead: true);
        if (target == null)
        {
            tower.cooldown = 0;
            return;
        }
        Fire(tower, target, dt);
        tower.cooldown = 1 / RateOf(tower);
    }

    static void AimAt(QVTower tower, QVEnemy? target)
    {
        if (target == null)
        {
            tower.hasAim = false;
            return;
        }
        double dx = target.posX - (tower.cellX + 0.5), dy = target.posY - (tower.cellY + 0.5), length = Math.Sqrt(dx * dx + dy * dy);
        if (length <= 1e-9) return;
        tower.aimDirX = dx / length;
        tower.aimDirY = dy / length;
        tower.hasAim = true;
    }

    /// <summary>
    /// Among the enemies in range, a tower prefers in this order: those that its perk prefers, those in a beacon's light, the best armoured
    /// if it looks for armour, then the one with the most hit points if it looks for these, else the furthest along. Among equals the first
    /// in the list.
    /// </summary>
    /// <param name="rangeMult">A turning tower looks further than it shoots, to be ready when enemies come into range.</param>
    /// <param name="ahead">Only enemies at which the tower's head points.</param>
    internal QVEnemy? AcquireTarget(QVTower tower, double rangeMult = 1, bool ahead = false)
    {
        QVTowerDef def = DefOf(tower);
        double x = tower.cellX + 0.5, y = tower.cellY + 0.5, range = RangeOf(tower) * rangeMult, rangeSq = range * range + 1e-9;
        double cone = Math.Cos(CombatNumbers.fireToleranceDeg * Math.PI / 180);
        QVEnemy? best = null;
        int bestRank = -1;
        double bestArmor = 0, bestScore = 0;
        for (int i = 0; i < Enemies.Count; i++)
        {
            QVEnemy enemy = Enemies[i];
            double dx = enemy.posX - x, dy = enemy.posY - y, distanceSq = dx * dx + dy * dy;
            if (distanceSq > rangeSq || !enemy.alive || enemy.unloadTimer > 0) continue;
            if (ahead && !PointsAt(tower, dx, dy, Math.Sqrt(distanceSq), cone)) continue;

            int rank = (Prefers(tower, enemy) ? 2 : 0) + (enemy.lit ? 1 : 0);
            double armor = def.targetHighestArmor ? DefOf(enemy).armor : 0, score = def.targetHighestHp ? enemy.hp : enemy.dist;
            bool better = rank != bestRank ? rank > bestRank : armor != bestArmor ? armor > bestArmor : score > bestScore;
            if (better)
            {
                best = enemy;
                bestRank = rank;
                bestArmor = armor;
                bestScore = score;
            }
        }
        return best;
    }

    static bool PointsAt(QVTower tower, double dx, double dy, double distance, double cone) =>
        distance <= 1e-9 || (dx * tower.headDirX + dy * tower.headDirY) / distance >= cone;

    static bool Prefers(QVTower tower, QVEnemy enemy) => tower.perk?.effect switch
    {
        QVPerkEffect.PreferUnslowed => enemy.slowTimer <= 0,
        QVPerkEffect.AntiShip => enemy.isShip,
        _ => false,
    };

    /// <summary>Towards the target, or up the screen when there is none.</summary>
    void StepTurretHead(QVTower tower, double dt)
    {
        (double wantX, double wantY) = tower.hasAim ? (tower.aimDirX, tower.aimDirY) : (0, -1);
        double angle = Math.Atan2(tower.headDirY, tower.headDirX), turn = Math.Atan2(wantY, wantX) - angle;
        if (turn > Math.PI) turn -= 2 * Math.PI;
        if (turn < -Math.PI) turn += 2 * Math.PI;
        double step = DefOf(tower).turnSpeedDegPerSec * Math.PI / 180 * dt;
        if (step >= Math.Abs(turn))
        {
            tower.headDirX = wantX;
            tower.headDirY = wantY;
            return;
        }
        angle += turn > 0 ? step : -step;
        tower.headDirX = Math.Cos(angle);
        tower.headDirY = Math.Sin(angle);
    }
}
