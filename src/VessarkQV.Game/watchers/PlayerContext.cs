namespace VessarkQV.Game;

/// <summary>Where the player is: the first properties of each event about the player.</summary>
sealed class PlayerContext(QVGame game, QVFlow flow)
{
    public Dictionary<string, object?> Properties() => new()
    {
        ["game"] = "VessarkQV",
        ["screen"] = flow.Current.ToString(),
        ["level_index"] = game.LevelIndex >= 0 ? game.LevelIndex : null,
        ["level_id"] = game.Level?.id,
        ["wave"] = game.Sim.CurrentWaveNumber,
        ["phase"] = game.Sim.Phase.ToString(),
    };
}
