namespace VessarkQV.Core;

/// <summary>Ships sail from the sea entrances to a landing, put their men ashore and fade away.</summary>
public sealed partial class QVSim
{
    /// <summary>An entrance is free when the last ship is 3.2 cells away; this is the square of it.</summary>
    const double BerthClearanceSq = 10.24;

    bool TrySpawnShip(int defIndex, int waveNumber, IReadOnlyList<QVWaveEntry>? cargoOverride)
    {
        if (!IsFlowNav || !HasSeaRoute || !TryPickSeaSpawnPoint(out double x, out double y)) return false;
        QVEnemy ship = NewEnemy(defIndex, waveNumber, x, y);
        ship.isShip = true;
        ship.cargo = OneByOne(cargoOverride is { Count: > 0 } ? cargoOverride : Cfg.enemies[defIndex].cargo!);
        foreach (int kind in ship.cargo) ship.cargoBounty = QVMath.AddClamped(ship.cargoBounty, Cfg.enemies[kind].bounty);
        FaceTheWay(ship, OffRoadBias);
        Enemies.Add(ship);
        SegmentPassCounts[0]++;
        return true;
    }

    bool TryPickSeaSpawnPoint(out double px, out double py)
    {
        for (int i = 0; i < seaSpawnCellKeys.Count; i++)
        {
            (int x, int y) = CellOf(seaSpawnCellKeys[(nextSpawnId + i) % seaSpawnCellKeys.Count]);
            px = x + 0.5;
            py = y + 0.5;
            if (IsFree(px, py, BerthClearanceSq, shipsOnly: true)) return true;
        }
        px = py = 0;
        return false;
    }

    void Sail(QVEnemy ship, double dt)
    {
        if (ship.unloadTimer > 0) return;
        ship.posX += ship.velX * dt;
        ship.posY += ship.velY * dt;
        ClampToBoard(ship);
        ship.dist = ProgressOf(ship);
        if (AtShipGoal(ship.posX, ship.posY)) MoorShip(ship);
    }

    bool AtShipGoal(double px, double py)
    {
        foreach (int key in shipGoalCellKeys)
            if (DistanceSqToCell(key, px, py) <= GoalRadius * GoalRadius) return true;
        return false;
    }

    void MoorShip(QVEnemy ship)
    {
        ship.spd = ship.stepThisTick = ship.velX = ship.velY = 0;
        ship.landingIndex = NearestLanding(ship.posX, ship.posY);
        ship.unloadTimer = QVMath.UnloadSeconds(DefOf(ship));
        ship.cargoPending = true;
    }

    int NearestLanding(double px, double py)
    {
        int nearest = -1;
        double least = double.PositiveInfinity;
        for (int i = 0; i < landingCellKeys.Count; i++)
        {
            double distanceSq = DistanceSqToCell(landingCellKeys[i], px, py);
            if (distanceSq >= least) continue;
            nearest = i;
            least = distanceSq;
        }
        return nearest;
    }

    /// <summary>The men go ashore at once; the empty hull stays a little longer.</summary>
    void StepUnloads(double dt)
    {
        // Troops that go ashore join the end of the list; they are no ships.
        int count = Enemies.Count;
        for (int i = 0; i < count; i++)
        {
            QVEnemy ship = Enemies[i];
            if (!ship.alive || ship.unloadTimer <= 0) continue;
            if (ship.cargoPending) PutAshore(ship);
            ship.cargoPending = false;
            ship.unloadTimer -= dt;
            if (ship.unloadTimer <= 0) ship.alive = false;
        }
    }

    /// <summary>They spread around the landing like the seeds of a sunflower, so that no two stand in one place.</summary>
    void PutAshore(QVEnemy ship)
    {
        if (ship.cargo == null || (uint)ship.landingIndex >= (uint)landingCellKeys.Count) return;
        const double GoldenAngle = 2.399963229728653, Spacing = 0.34;
        (int x, int y) = CellOf(landingCellKeys[ship.landingIndex]);
        for (int i = 0; i < ship.cargo.Length; i++)
        {
            double angle = i * GoldenAngle, radius = Math.Sqrt(i) * Spacing;
            QVEnemy enemy = NewEnemy(ship.cargo[i], ship.spawnWave, x + 0.5 + radius * Math.Cos(angle), y + 0.5 + radius * Math.Sin(angle));
            enemy.debugSpawn = ship.debugSpawn;
            ClampToBoard(enemy);
            FaceTheWay(enemy, OffRoadBias);
            Enemies.Add(enemy);
        }
    }
}
