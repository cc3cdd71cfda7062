namespace Engine;

/// <summary>Plays one sound at a time, and any number of one-shots beside it.</summary>
public sealed class Voice : Thing
{
    public Sound? Sound { get; set; }

    /// <summary>Acts at once, on running one-shots too.</summary>
    public float Volume { get; set; } = 1;
    public float Pitch { get; set; } = 1;
    public bool Loop { get; set; }

    /// <summary>Ends by itself at the sound's end, also without a device or at volume 0.</summary>
    public bool Playing => throw new NotImplementedException();

    /// <summary>Seconds from the sound's beginning.</summary>
    public float Time { get; set; }

    /// <summary>From the beginning, after so many seconds.</summary>
    public void Play(float delay = 0) => throw new NotImplementedException();
    public void Once(Sound sound, float scale = 1) => throw new NotImplementedException();

    /// <summary>Cuts the one-shots too.</summary>
    public void Stop() => throw new NotImplementedException();
}
