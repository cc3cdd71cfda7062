namespace VessarkQV.Game;

/// <summary>How a battle went, for the result page.</summary>
/// <param name="Improved">It is a new record.</param>
/// <param name="EndedBy">See <see cref="QVSim.EndedBy"/>.</param>
public sealed record BattleResult(
    QVLevelDef Level, bool Won, int Stars, int LivesLeft, int WavesCompleted, int WavesTotal, bool HasNextLevel, bool Improved,
    int XpGained, int Kills, QVEnemyDef? EndedBy = null);
