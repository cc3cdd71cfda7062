namespace VessarkQV.Core;

/// <summary>Some enemies carry others, which go on when their carrier dies.</summary>
public sealed partial class QVSim
{
    /// <summary>Once the wave is over, the enemies that were carried do not appear any more.</summary>
    void FlushReinforcements()
    {
        if (pendingReinforcements.Count == 0) return;
        if (Phase == QVPhase.Wave)
            foreach (Reinforcement carrier in pendingReinforcements) StepOut(carrier);
        pendingReinforcements.Clear();
    }

    /// <summary>They appear in a small ring around the place where the carrier fell.</summary>
    void StepOut(Reinforcement carrier)
    {
        const double Radius = 0.3;
        int[] kinds = OneByOne(Cfg.enemies[carrier.DefIndex].cargo!);
        for (int i = 0; i < kinds.Length; i++)
        {
            double angle = (i + 0.5) / kinds.Length * 2 * Math.PI;
            double x = carrier.X + Math.Cos(angle) * Radius, y = carrier.Y + Math.Sin(angle) * Radius;
            QVEnemy enemy = NewEnemy(kinds[i], carrier.SpawnWave, x, y);
            enemy.debugSpawn = carrier.DebugSpawn;
            if (IsFlowNav)
            {
                ClampToBoard(enemy);
                FaceTheWay(enemy, offRoadBias: 1);
            }
            else
            {
                enemy.dist = ProgressAtParentLine(carrier.X, carrier.Y);
                PointOnPath(enemy.dist, out enemy.posX, out enemy.posY);
                TakeLane(enemy, FormationLane(enemy.spawnId));
            }
            Enemies.Add(enemy);
        }
    }
}
