namespace VessarkQV.Game;

/// <summary>A press that counts only when it lasts.</summary>
/// <example><c>if (hold.Tick(dt)) Acknowledge(); button.SetProgress(hold.Share, Palette.Gold);</c></example>
/// <param name="seconds">How long it has to last.</param>
sealed class Hold(float seconds)
{
    float held;

    public bool IsRunning { get; private set; }

    /// <summary>It has lasted, and the finger still rests there.</summary>
    public bool IsFull => IsRunning && held >= seconds;

    /// <summary>0 to 1.</summary>
    public float Share => held / seconds;

    public void Begin() => (IsRunning, held) = (true, 0);

    /// <summary>For every way in which a press ends.</summary>
    public void End() => (IsRunning, held) = (false, 0);

    /// <summary>True once in each press: now it has lasted.</summary>
    public bool Tick(float dt)
    {
        if (!IsRunning || IsFull) return false;
        held = Math.Min(held + Math.Max(dt, 0), seconds);
        return IsFull;
    }
}
