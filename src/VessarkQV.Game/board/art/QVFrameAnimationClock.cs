namespace VessarkQV.Game;

/// <summary>Turns time into one frame of an animation. Its owner ticks it and shows <see cref="CurrentSprite"/>.</summary>
public sealed class QVFrameAnimationClock
{
    /// <summary>Shared by all clocks of one animation.</summary>
    readonly IReadOnlyList<Sprite> frames;

    /// <param name="loops">False: it waits on its last frame for a <see cref="Restart"/>.</param>
    public QVFrameAnimationClock(IReadOnlyList<Sprite>? frames, double framesPerSecond, bool loops)
    {
        if (frames is not { Count: > 0 }) throw new ArgumentException("Animation requires at least one frame", nameof(frames));
        if (!(framesPerSecond > 0 && double.IsFinite(framesPerSecond)))
            throw new ArgumentOutOfRangeException(nameof(framesPerSecond), framesPerSecond, "an animation needs a speed");
        this.frames = frames;
        FramesPerSecond = framesPerSecond;
        Loops = loops;
        ElapsedSeconds = loops ? 0 : DurationSeconds;
    }

    public double FramesPerSecond { get; }
    public bool Loops { get; }
    public double ElapsedSeconds { get; private set; }

    public int FrameCount => frames.Count;
    public double DurationSeconds => FrameCount / FramesPerSecond;
    public bool IsComplete => !Loops && ElapsedSeconds >= DurationSeconds;
    public int CurrentFrameIndex => Math.Min(FrameCount - 1, (int)Math.Floor(ElapsedSeconds * FramesPerSecond));
    public Sprite CurrentSprite => frames[CurrentFrameIndex];

    public void Restart() => ElapsedSeconds = 0;

    /// <summary>Ignores steps that are not positive and finite.</summary>
    public void Tick(float deltaSeconds)
    {
        if (!(deltaSeconds > 0 && float.IsFinite(deltaSeconds))) return;
        double next = ElapsedSeconds + deltaSeconds;
        ElapsedSeconds = Loops ? next % DurationSeconds : Math.Min(next, DurationSeconds);
    }
}
