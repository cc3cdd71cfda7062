namespace VessarkQV.Game;

/// <summary>Colours the board for the night. It also knows how dark it is: lamps, torches and music ask here.</summary>
public sealed class QVNightSceneEffect(QVGame game) : SceneOverlay(game, "NightGradeWorldOverlay", BoardOrder.Night,
    "Shaders/VessarkQVNightGradeOverlay", "[QVNightSceneEffect] shader missing; night disabled")
{
    static readonly Uniform overlayColor = new("_OverlayColor"), overlayStrength = new("_OverlayStrength");

    // Dusk and dawn, shared by all callers of NightAmount: the first call in a frame moves them on.
    static QVSim? dusking;
    static double dusk;
    static int movedIn;

    public static QVSceneMood MoodFor(QVGame game) =>
        QVSceneOverride.IsPinned ? QVScene.Resolve("", QVSceneOverride.Value) : game.Sim.Mood;

    /// <summary>It gets dark in this battle at some time, and night is shown. Lights are only made then.</summary>
    public static bool NightIsOn(QVGame game) => QVConfig.Data.nightScene.enabled && game.Sim.EverNight;

    /// <summary>0 is day, 1 is night. A battle begins as it is; later it takes a while, also in a pause. Maps are edited by day.</summary>
    public static float NightAmount(QVGame game)
    {
        QVNightSceneDef night = QVConfig.Data.nightScene;
        QVSceneMood mood = night.enabled && !game.EditorFraming ? MoodFor(game) : QVSceneMood.Day;
        if (dusking != game.Sim) dusk = mood == QVSceneMood.Night ? 1 : 0;
        else if (movedIn != Clock.Frame)
            dusk = QVScene.BlendTowardMood(dusk, mood, Clock.Delta, night.enabled ? night.transitionSeconds : 0);
        dusking = game.Sim;
        movedIn = Clock.Frame;
        return (float)QVScene.Ease(dusk);
    }

    protected override bool Tick(float dt, Uniforms values)
    {
        QVNightSceneDef night = QVConfig.Data.nightScene;
        float amount = NightAmount(Game);
        values.Set(overlayColor, new Vector4(night.overlayR, night.overlayG, night.overlayB, 1));
        values.Set(overlayStrength, Math.Clamp(night.overlayStrength, 0, 1) * amount);
        return night.enabled && amount > 0.0005f;
    }
}
