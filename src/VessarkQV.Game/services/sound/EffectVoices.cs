namespace VessarkQV.Game;

/// <summary>
/// Plays effects, and keeps a battle from becoming noise: no sound comes again at once, few shots of a kind are heard together, and the
/// music gets quiet for the horn.
/// </summary>
sealed class EffectVoices(SoundShelf shelf, MusicDeck music)
{
    const int ShotVoices = 12, SameShotAtOnce = 2;

    /// <summary>Seconds until the same sound may be heard again.</summary>
    const double CombatPause = 0.1, Pause = 0.045;

    /// <summary>Seconds that the music has to get quiet before the horn, and that it stays so after it.</summary>
    const float HornLead = 0.3f, HornRest = 0.2f;

    const float ArrowShotVolume = 0.35f;
    const int MaxArrowsPerFrame = 4;

    readonly Voice shared = new(), horn = new();
    readonly Voice[] shots = [.. Enumerable.Range(0, ShotVoices).Select(_ => new Voice())];
    readonly Sound? arrowShot = Assets.Load<Sound>("Audio/arrow_shot");

    /// <summary>When each sound was last heard, by id.</summary>
    readonly Dictionary<string, double> heard = [];
    int arrowFrame = -1, arrowsThisFrame;

    /// <summary>How many effects have been heard.</summary>
    public int Played { get; private set; }

    /// <param name="combat">One of many in a battle: each sounds a little different.</param>
    public void Play(string id, bool combat = false)
    {
        if (SoundSettings.EffectsOutput <= 0 || shelf.Find(id) is not { } sound) return;
        if (Clock.Now - heard.GetValueOrDefault(id, double.NegativeInfinity) < (combat ? CombatPause : Pause)) return;
        if (id is "horn" or "wavehorn") BlowHorn(sound);
        else if (!combat) PlayBeside(sound, shelf.VolumeOf(id));
        else if (!Shoot(sound)) return;
        heard[id] = Clock.Now;
        Played++;
    }

    public void PlayArrowShot()
    {
        if (SoundSettings.Muted || arrowShot == null) return;
        if (arrowFrame != Clock.Frame)
        {
            arrowFrame = Clock.Frame;
            arrowsThisFrame = 0;
        }
        if (arrowsThisFrame++ < MaxArrowsPerFrame) PlayBeside(arrowShot, ArrowShotVolume);
    }

    /// <summary>Changed settings also act on what is playing.</summary>
    public void ApplyVolumes()
    {
        float output = SoundSettings.EffectsOutput;
        shared.Volume = output;
        horn.Volume = output * shelf.VolumeOf(horn.Sound);
        foreach (Voice voice in shots) voice.Volume = output * shelf.VolumeOf(voice.Sound);
    }

    public void StopAll()
    {
        shared.Stop();
        horn.Stop();
        foreach (Voice voice in shots) voice.Stop();
        music.ComeBack();
    }

    /// <summary>For sounds of which any number may be heard together.</summary>
    void PlayBeside(Sound sound, float volume)
    {
        ApplyVolumes();
        shared.Once(sound, volume);
    }

    void BlowHorn(Sound sound)
    {
        horn.Stop();
        horn.Sound = sound;
        ApplyVolumes();
        horn.Play(HornLead);
        music.MakeWay(HornLead + sound.Length + HornRest);
    }

    /// <summary>False: enough shots are heard already.</summary>
    bool Shoot(Sound sound)
    {
        int same = 0;
        Voice? free = null;
        foreach (Voice voice in shots)
            if (!voice.Playing) free = voice;
            else if (voice.Sound == sound) same++;
        if (free == null || same >= SameShotAtOnce) return false;

        free.Sound = sound;
        ApplyVolumes();
        free.Pitch = 1 + (Played % 5 - 2) * 0.012f;
        free.Play();
        return true;
    }
}
