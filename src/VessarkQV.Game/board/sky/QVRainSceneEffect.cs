namespace VessarkQV.Game;

/// <summary>Falling rain.</summary>
public sealed class QVRainSceneEffect(QVGame game) : SceneOverlay(game)
{
    public static bool RainingNow(QVGame game) => game.Sim.IsRaining;

    /// <summary>It rains in this battle at some time, and rain is shown.</summary>
    public static bool RainIsOn(QVGame game) => QVConfig.Data.rainScene.enabled && game.Sim.EverRains;
}
