namespace VessarkQV.Game;

/// <summary>A press that counts only when it lasts. One hears it charge, and one hears when it has lasted.</summary>
/// <example><c>if (hold.Tick(dt)) Acknowledge(); button.SetProgress(hold.Share, Palette.Gold);</c></example>
/// <param name="seconds">How long it has to last.</param>
sealed class Hold(float seconds)
{
    float held;
    bool isRewarded;

    public bool IsRunning { get; private set; }

    /// <summary>It has lasted, and the finger still rests there.</summary>
    public bool IsFull => IsRunning && held >= seconds;

    /// <summary>0 to 1.</summary>
    public float Share => held / seconds;

    /// <param name="rewarded">False: it will come to nothing, and nothing is heard at its end.</param>
    public void Begin(bool rewarded = true)
    {
        IsRunning = true;
        held = 0;
        isRewarded = rewarded;
        QVAudio.BeginCharge();
    }

    /// <summary>For every way in which a press ends.</summary>
    public void End()
    {
        if (IsRunning) QVAudio.EndCharge();
        IsRunning = false;
        held = 0;
    }

    /// <summary>True once in each press: now it has lasted.</summary>
    public bool Tick(float dt)
    {
        if (!IsRunning || IsFull) return false;
        held = Math.Min(held + Math.Max(dt, 0), seconds);
        if (IsFull && isRewarded) QVAudio.ChargeReady();
        return IsFull;
    }
}
