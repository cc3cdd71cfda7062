namespace VessarkQV.Game;

/// <summary>One sprite over the whole view, whose shader gives the board its mood.</summary>
public abstract class SceneOverlay : Component
{
    protected QVGame Game { get; }

    protected SceneOverlay(QVGame game) => Game = game;
}
