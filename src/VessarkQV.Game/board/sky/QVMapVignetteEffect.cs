namespace VessarkQV.Game;

/// <summary>Darkens the board towards its frame.</summary>
public sealed class QVMapVignetteEffect(QVGame game) : SceneOverlay(game);
