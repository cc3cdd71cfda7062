namespace Engine;

/// <summary>Mixes all voices into one stream for the device. Without a device the clock drives the same mixing.</summary>
internal static class Mixer
{
    /// <summary>With <paramref name="device"/> false, or when there is none, everything goes on silently.</summary>
    public static void Open(bool device) => throw new NotImplementedException();

    /// <summary>Once a frame, with the real seconds that passed.</summary>
    public static void Update(double seconds) => throw new NotImplementedException();
    public static void Close() => throw new NotImplementedException();
}
