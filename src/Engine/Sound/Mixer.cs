namespace Engine;

/// <summary>
/// Mixes all that plays into one stream for the device, which asks for it from a thread of its own. Without a device the clock moves
/// the same playheads, unheard.
/// </summary>
static class Mixer
{
    /// <summary>To be locked around every start, move or stop of a playhead.</summary>
    public static readonly Lock Gate = new();
    static readonly List<Playhead> playing = [];

    /// <summary>With <paramref name="device"/> false, or when there is none, everything goes on silently.</summary>
    public static void Open(bool device)
    {
        lock (Gate) playing.Clear();
        if (device) Device.Open();
    }

    public static void Start(Playhead head, Sound sound, float delay, float scale)
    {
        lock (Gate)
        {
            head.Start(sound, -delay * Sound.Rate, scale);
            if (!playing.Contains(head)) playing.Add(head);
        }
    }

    /// <summary>Once a frame, with the seconds that passed.</summary>
    public static void Update(double seconds)
    {
        if (Device.Runs) return;
        lock (Gate)
            for (int i = playing.Count - 1; i >= 0; i--)
            {
                playing[i].Advance(seconds * Sound.Rate);
                if (!playing[i].Playing) playing.RemoveAt(i);
            }
    }

    /// <summary>On the device's thread: nothing here may allocate.</summary>
    public static void Mix(Span<float> output)
    {
        output.Clear();
        lock (Gate)
            for (int i = playing.Count - 1; i >= 0; i--)
            {
                playing[i].Mix(output);
                if (!playing[i].Heard) playing.RemoveAt(i);
            }
    }

    public static void Close() => Device.Close();
}
