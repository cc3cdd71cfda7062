namespace VessarkQV.Game;

/// <summary>
/// Plays the track that is wanted. One fades out before the next begins, from silence; background tracks rest after some passes, and all
/// of them make way for the horn.
/// </summary>
sealed class MusicDeck(SoundShelf shelf)
{
    const string Crowd = "crowd";

    /// <summary>The loudest music, as a share of its volume in the manifest.</summary>
    const float FullGain = 0.7f;

    /// <summary>Change of gain a second. The crowd's track fades out slowly.</summary>
    const float FadeRate = 0.6f, CrowdReleaseRate = 0.126f;

    /// <summary>The last pass of a background track ends softly: so many seconds before its end.</summary>
    const float EndingSeconds = 0.75f;
    const int LastPass = 3;

    /// <summary>8 dB lower, and the seconds to get there and back.</summary>
    const float HornDuck = 0.398107f, DuckSeconds = 0.3f, ReturnSeconds = 1;

    readonly Voice voice = new();
    string? wanted;
    float wantedGain, gain;
    double hornUntil;

    /// <summary>The track that plays, perhaps fading out already. Null: none.</summary>
    public string? Current { get; private set; }

    /// <summary>What has been heard in this battle.</summary>
    public QVMusicPacing Pacing { get; private set; } = new();

    /// <summary>While a wipe covers the screen there is no music.</summary>
    public bool Silenced { get; set; }

    public float Ducking { get; private set; } = 1;
    public float SecondsToFadeOut => gain / FadeRate;

    // For the audit and for tests.
    public Sound? Clip => voice.Sound;
    public bool Playing => voice.Playing;
    public bool Loops => voice.Loop;
    public float Volume => voice.Volume;
    public float Time => voice.Time;

    public void BeginBattle() => Pacing = new QVMusicPacing();

    /// <param name="id">Null: silence.</param>
    /// <param name="level">Share of the usual volume: lower during a dialogue.</param>
    public void Want(string? id, float level = 1)
    {
        wanted = Silenced ? null : id;
        wantedGain = wanted == null ? 0 : FullGain * shelf.VolumeOf(wanted) * level;
    }

    public void MakeWay(float seconds) => hornUntil = Clock.Now + seconds;
    public void ComeBack() => hornUntil = 0;

    /// <summary>Once a frame, also in a pause.</summary>
    public void Tick(float dt)
    {
        Fade(dt);
        Duck(dt);
        voice.Volume = gain * Ducking * SoundSettings.MusicOutput;
    }

    void Fade(float dt)
    {
        float now = (float)Clock.Now;
        if (Current != null && Current == wanted && !voice.Playing)
        {
            Pacing.Completed(Current, now);
            TakeOff();
        }
        bool changes = Current != wanted;
        float rate = changes && Current == Crowd ? CrowdReleaseRate : FadeRate;
        gain = Approach(gain, changes || IsEnding ? 0 : wantedGain, rate * dt);
        if (!changes || gain > 0) return;
        if (Current != null) TakeOff();
        if (wanted != null && Pacing.CanStart(wanted, now)) StartMusic(wanted, now);
    }

    bool IsEnding => Pacing.Pass == LastPass && QVMusicPacing.IsBed(Current) && voice.Time >= voice.Sound!.Length - EndingSeconds;

    void StartMusic(string id, float now)
    {
        if (shelf.Find(id) is not { } clip) return;
        voice.Sound = clip;
        voice.Loop = id == Crowd;
        voice.Volume = 0;
        Current = id;
        Pacing.Starting(id);
        voice.Play();
        Pacing.CueStarted(id, now);
    }

    void TakeOff()
    {
        voice.Stop();
        Current = null;
        gain = 0;
    }

    void Duck(float dt)
    {
        bool away = Clock.Now < hornUntil;
        Ducking = Approach(Ducking, away ? HornDuck : 1, (1 - HornDuck) * dt / (away ? DuckSeconds : ReturnSeconds));
    }

    static float Approach(float from, float to, float step) => from < to ? Math.Min(from + step, to) : Math.Max(from - step, to);
}
