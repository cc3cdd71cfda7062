namespace VessarkQV.Game;

/// <summary>How a battle went, for the page that tells the player.</summary>
/// <param name="Improved">Better than ever before.</param>
public sealed record BattleResult(
    QVLevelDef Level, bool Won, int Stars, int LivesLeft, int WavesCompleted, int WavesTotal, bool HasNextLevel, bool Improved, int XpGained,
    int Kills);
