namespace VessarkQV.Core;

/// <summary>Free movement: each body follows its field, leans past others and slows down behind them.</summary>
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
        places.Fill(crowdOrder);
        // The field first, and for all: the processor then works on several bodies at once, which saves 4 % of the step.
        crowdCourses.Clear();
        foreach (QVEnemy enemy in crowdOrder) crowdCourses.Add(CourseOf(enemy));
        for (int i = 0; i < crowdOrder.Count; i++)
        {
            double speed = TakeWantedSpeed(crowdOrder[i], dt);
            if (crowdOrder[i].unloadTimer <= 0) Steer(i, speed, manners, dt);
        }
    }

    /// <summary>Ships steer by the sea, all others by the land.</summary>
    QVNavField FieldOf(bool ship) => ship ? shipNav! : nav!;

    /// <summary>What the field asks of a body.</summary>
    /// <param name="PullX">Added to the way that it finds for itself.</param>
    readonly record struct Course(double X, double Y, double PullX, double PullY);

    Course CourseOf(QVEnemy enemy)
    {
        QVNavField field = FieldOf(enemy.isShip);
        if (!field.SampleFlow(enemy.posX, enemy.posY, CornerCut, OffRoadBias, out double dx, out double dy))
        {
            dx = enemy.headX;
            dy = enemy.headY;
        }
        (double pullX, double pullY) = PullToRoad(enemy, field);
        return new(dx, dy, pullX, pullY);
    }

    /// <summary>Off the road the way grows dear quickly: the steep slope leads back.</summary>
    (double X, double Y) PullToRoad(QVEnemy enemy, QVNavField field)
    {
        double strength = NavNumbers.containStrength;
        if (strength <= 0 || !field.SampleGradient(enemy.posX, enemy.posY, out double gx, out double gy)) return default;
        double steepness = Math.Sqrt(gx * gx + gy * gy);
        if (steepness <= 1) return default;
        double pull = Math.Min(strength, steepness - 1);
        return (pull * gx / steepness, pull * gy / steepness);
    }

    /// <param name="rank">The place in the order of the crowd.</param>
    void Steer(int rank, double speed, in Manners manners, double dt)
    {
        QVEnemy enemy = crowdOrder[rank];
        (double dx, double dy, double pullX, double pullY) = crowdCourses[rank];
        double wayX = dx, wayY = dy;
        if (!enemy.isShip)
        {
            LeanPastOthers(rank, ref wayX, ref wayY);
            speed *= ShareOfSpeed(rank, speed, manners);
        }
        TryDirection(wayX + pullX, wayY + pullY, ref dx, ref dy);

        enemy.velX += manners.Grip * (speed * dx - enemy.velX);
        enemy.velY += manners.Grip * (speed * dy - enemy.velY);
        enemy.stepWasCapped = false;
        enemy.spd = Math.Sqrt(enemy.velX * enemy.velX + enemy.velY * enemy.velY);
        enemy.stepThisTick = enemy.spd * dt;
        TryDirection(enemy.velX, enemy.velY, ref enemy.headX, ref enemy.headY);
    }
}
