namespace VessarkQV.Game;

/// <summary>What an experiment shows on the screen. Its rules are an <see cref="ISimMechanic"/>.</summary>
public interface IViewMechanic
{
    string Id { get; }
    void Install(GameContext ctx);
    void Uninstall();
}

/// <summary>The game that an experiment is shown in.</summary>
public sealed class GameContext(QVGame game)
{
    public QVGame Game { get; } = game;

    /// <summary>The battle that runs now, not the one that ran when this was made.</summary>
    public QVSim Sim => Game.Sim;
}
