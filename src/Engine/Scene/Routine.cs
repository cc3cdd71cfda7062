namespace Engine;

/// <summary>Long work in steps, resumed by the frame. It ends with its component.</summary>
public sealed class Routine
{
    public bool Done => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}

/// <summary>What a routine may yield besides null (the next frame), another enumerator, a routine or a request.</summary>
public static class Wait
{
    /// <summary>Of <see cref="Clock.Real"/>.</summary>
    public static object Seconds(double seconds) => throw new NotImplementedException();

    /// <summary>Until the picture of this frame is drawn.</summary>
    public static object FrameEnd => throw new NotImplementedException();
}
