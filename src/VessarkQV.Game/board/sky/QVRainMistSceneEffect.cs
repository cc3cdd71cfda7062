namespace VessarkQV.Game;

/// <summary>The mist that comes with the rain.</summary>
public sealed class QVRainMistSceneEffect(QVGame game) : SceneOverlay(game);
