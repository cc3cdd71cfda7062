namespace VessarkQV.Core;

/// <summary>Free movement: everybody follows his field, leans past others and slows down behind them.</summary>
public sealed partial class QVSim
{
    void SolveFlowSteps(double dt)
    {
        QVCrowdParams? numbers = Cfg.crowd;
        double fastest = 0;
        foreach (QVEnemyDef def in Cfg.enemies) fastest = Math.Max(fastest, def.speed);
        double clearance = numbers == null ? 0.6 : ClearanceOf(numbers);
        double reactionTime = numbers is { reactionTime: > 0 } ? numbers.reactionTime : 0.5;
        double sight = Math.Max(NavNumbers.boidsRadius, clearance + reactionTime * fastest);
        Manners manners = new(sight, clearance, reactionTime, Math.Min(1, (numbers?.traction ?? 8) * dt));
        BuildCellIndex();
        foreach (QVEnemy enemy in crowdOrder)
        {
            double speed = TakeWantedSpeed(enemy, dt);
            if (enemy.unloadTimer <= 0) Steer(enemy, speed, manners, dt);
        }
    }

    /// <summary>Ships steer by the sea, all others by the land.</summary>
    QVNavField FieldOf(bool ship) => ship ? shipNav! : nav!;

    void Steer(QVEnemy enemy, double speed, in Manners manners, double dt)
    {
        QVNavField field = FieldOf(enemy.isShip);
        if (!field.SampleFlow(enemy.posX, enemy.posY, CornerCut, OffRoadBias, out double dx, out double dy))
            (dx, dy) = (enemy.headX, enemy.headY);
        double wayX = dx, wayY = dy;
        if (!enemy.isShip)
        {
            LeanPastOthers(enemy, ref wayX, ref wayY);
            speed *= ShareOfSpeed(enemy, speed, manners);
        }
        KeepToRoad(enemy, field, ref wayX, ref wayY);
        TryDirection(wayX, wayY, ref dx, ref dy);

        enemy.velX += manners.Grip * (speed * dx - enemy.velX);
        enemy.velY += manners.Grip * (speed * dy - enemy.velY);
        enemy.stepWasCapped = false;
        enemy.spd = Math.Sqrt(enemy.velX * enemy.velX + enemy.velY * enemy.velY);
        enemy.stepThisTick = enemy.spd * dt;
        TryDirection(enemy.velX, enemy.velY, ref enemy.headX, ref enemy.headY);
    }

    /// <summary>Off the road the way grows dear quickly: the steep slope leads back.</summary>
    void KeepToRoad(QVEnemy enemy, QVNavField field, ref double wayX, ref double wayY)
    {
        double strength = NavNumbers.containStrength;
        if (strength <= 0 || !field.SampleGradient(enemy.posX, enemy.posY, out double gx, out double gy)) return;
        double steepness = Math.Sqrt(gx * gx + gy * gy);
        if (steepness <= 1) return;
        double pull = Math.Min(strength, steepness - 1);
        wayX += pull * gx / steepness;
        wayY += pull * gy / steepness;
    }
}
