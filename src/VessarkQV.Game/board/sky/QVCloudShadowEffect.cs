namespace VessarkQV.Game;

/// <summary>Shadows of clouds drift over the board while it is dry.</summary>
public sealed class QVCloudShadowEffect(QVGame game) : SceneOverlay(game);
