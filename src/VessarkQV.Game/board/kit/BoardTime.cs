namespace VessarkQV.Game;

/// <summary>The seconds of one frame by the three clocks of the board.</summary>
readonly struct BoardTime(QVGame game)
{
    /// <summary>For the battle: stands in every pause and runs three times as fast in fast-forward.</summary>
    public float Battle { get; } = Clock.Delta * game.ClockScale;

    /// <summary>For wind and water: stands in pauses, but never hurries.</summary>
    public float Scenery { get; } = game.IsPaused ? 0 : Clock.Delta;

    /// <summary>For fires and what follows the player's hand: never stands.</summary>
    public float Screen { get; } = Clock.Delta;
}
