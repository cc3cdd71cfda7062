namespace Engine;

/// <summary>Plays one sound at a time, and any number of one-shots beside it.</summary>
public sealed class Voice : Thing
{
    readonly Playhead main;
    readonly List<Playhead> shots = [];

    public Voice() => main = new Playhead(this, isShot: false);

    /// <summary>A new one ends what plays.</summary>
    public Sound? Sound
    {
        get;
        set
        {
            if (value == field) return;
            field = value;
            lock (Mixer.Gate) main.Stop();
        }
    }

    /// <summary>Acts at once, on running one-shots too.</summary>
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public bool Loop { get; set; }

    /// <summary>From <see cref="Play"/>, its delay included, to the sound's end, also without a device or at volume 0.</summary>
    public bool Playing => main.Playing;

    /// <summary>Seconds from the sound's beginning.</summary>
    public float Time => (float)Math.Max(0, main.Position / Sound.Rate);

    /// <summary>Starts from the beginning.</summary>
    /// <param name="delay">Seconds.</param>
    public void Play(float delay = 0)
    {
        if (Sound != null) Mixer.Start(main, Sound, delay, 1);
    }

    public void Once(Sound sound, float scale = 1)
    {
        if (shots.Find(shot => !shot.Playing) is not { } free) shots.Add(free = new Playhead(this, isShot: true));
        Mixer.Start(free, sound, 0, scale);
    }

    /// <summary>Cuts the one-shots too.</summary>
    public void Stop()
    {
        lock (Mixer.Gate)
        {
            main.Stop();
            foreach (Playhead shot in shots) shot.Stop();
        }
    }

    public override void Destroy()
    {
        base.Destroy();
        Stop();
    }
}
