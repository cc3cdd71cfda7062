namespace VessarkQV.Core;

public sealed partial class QVSim
{
    // waves
    public double WaveGapSeconds => 0;
    void RollOverToNextWave() { }
    void CompleteWave() { }

    // spawning
    public bool TrySpawnAtEntrance(int defIndex, int waveNumber, IReadOnlyList<QVWaveEntry>? cargoOverride) => false;
    bool AtShipGoal(double px, double py) => false;
    void MoorShip(QVEnemy ship) { }
    void StepUnloads(double dt) { }
    void FlushReinforcements() { }

    // movement
    void SolveCrowdSteps(double dt) { }
    void SolveCrowdLateral(double dt) { }
}
