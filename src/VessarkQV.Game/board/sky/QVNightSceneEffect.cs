namespace VessarkQV.Game;

/// <summary>Colours the board for the night. It also knows how dark it is: lamps, torches and music ask here.</summary>
public sealed class QVNightSceneEffect(QVGame game) : SceneOverlay(game)
{
    public static QVSceneMood MoodFor(QVGame game) =>
        QVSceneOverride.IsPinned ? QVScene.Resolve("", QVSceneOverride.Value) : game.Sim.Mood;

    /// <summary>It gets dark in this battle at some time, and night is shown. Lights are only made then.</summary>
    public static bool NightIsOn(QVGame game) => QVConfig.Data.nightScene.enabled && game.Sim.EverNight;

    /// <summary>0 is day, 1 is night.</summary>
    public static float NightAmount(QVGame game) => NightIsOn(game) && MoodFor(game) == QVSceneMood.Night ? 1 : 0;
}
