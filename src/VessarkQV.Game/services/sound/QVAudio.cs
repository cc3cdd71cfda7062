namespace VessarkQV.Game;

/// <summary>
/// Plays all sounds and music. Made with the first sound, it stays for the whole run. It knows no battle: the watchers of one ask for its
/// sounds and its music.
/// </summary>
public sealed class QVAudio : Component
{
    const double ClickDebounceSeconds = 0.05;

    static QVAudio? instance;

    readonly MusicDeck music;
    readonly EffectVoices effects;
    readonly ChargeSound charge;
    double lastClick = double.NegativeInfinity;

    QVAudio()
    {
        SoundShelf shelf = new();
        music = new MusicDeck(shelf);
        effects = new EffectVoices(shelf, music);
        charge = new ChargeSound(shelf, effects);
    }

    public static QVAudio Instance => Existing ?? (instance = new Node(nameof(QVAudio)) { Keep = true }.Add(new QVAudio()));

    static QVAudio? Existing => instance.Exists() ? instance : null;

    // --- Effects

    /// <param name="id">As in the manifest.</param>
    /// <param name="combat">One of many in a battle.</param>
    public static void PlayReview(string id, bool combat = false) => Instance.effects.Play(id, combat);

    /// <summary>How many effects have been heard in this run.</summary>
    public static int PlayedEvents => Existing?.effects.Played ?? 0;

    public static void PlayBattleHorn() => PlayReview("horn");
    public static void PlayTransition() => PlayReview("wipe");
    public static void PlayTowerPlaced() => PlayReview("build");
    public static void PlayCoinLanded() => PlayReview("coin");
    public static void PlayArrowShot() => Instance.effects.PlayArrowShot();

    public static void PlayButton()
    {
        if (Clock.Now - Instance.lastClick < ClickDebounceSeconds) return;
        Instance.lastClick = Clock.Now;
        PlayReview("button");
    }

    /// <summary>Every button below the root clicks when it is pressed.</summary>
    public static void HookButtons(Element root) => root.OnWayDown(Pointing.Down, static press =>
    {
        Element? pressed = press.Target;
        while (pressed is not (null or Button)) pressed = pressed.Parent;
        if (pressed is { EnabledInTree: true }) PlayButton();
    });

    // --- A press that has to last

    public static void BeginCharge() => Instance.charge.Begin();
    public static void ChargeReady() => Existing?.charge.Complete();
    public static void EndCharge() => Existing?.charge.End();

    // --- Music

    public static string? CurrentMusic => Existing?.music.Current;

    /// <summary>For the watcher that chooses the track.</summary>
    internal static MusicDeck Music => Instance.music;
    internal static bool IsCharging => Existing?.charge.Playing ?? false;

    /// <summary>No music while the screen is covered.</summary>
    public static void BeginAudioWipe()
    {
        Instance.music.Silenced = true;
        EndCharge();
    }

    public static void EndAudioWipe()
    {
        if (Existing is { } audio) audio.music.Silenced = false;
    }

    /// <summary>The battle's own sounds end with it.</summary>
    public static void LeaveBattle()
    {
        Existing?.effects.StopAll();
        EndCharge();
    }

    // --- What the player wants

    /// <summary>Silence whatever the settings say, for recordings and inspections.</summary>
    public static bool Muted { get => SoundSettings.Muted; set => SoundSettings.Muted = value; }
    public static float MusicVolume => SoundSettings.MusicVolume;
    public static float EffectsVolume => SoundSettings.EffectsVolume;
    public static bool MusicOff => SoundSettings.MusicOff;
    public static bool EffectsOff => SoundSettings.EffectsOff;

    /// <summary>Heard at once. <see cref="SaveVolumes"/> when the slider is released.</summary>
    /// <param name="value">0 to 1.</param>
    public static void SetVolume(bool music, float value) => SoundSettings.SetVolume(music, value);
    public static void SaveVolumes() => Prefs.Flush();

    /// <param name="category">"musicOff" or "effectsOff".</param>
    public static void ToggleSound(string category) => SoundSettings.Toggle(category);

    // --- Every frame, also in a pause

    protected override void Frame()
    {
        effects.ApplyVolumes();
        charge.ApplyVolume();
        music.Tick(Clock.Delta);
    }

    // Without the window's focus no press can go on charging.
    protected override void Away(bool away) => charge.End();
    protected override void Focus(bool has) => charge.End();
}
