namespace VessarkQV.Game;

/// <summary>A press that counts only when it lasts. A sound charges meanwhile, and another one tells that it has lasted.</summary>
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

    /// <param name="rewarded">False: it will lead to nothing, and no sound tells that it has lasted.</param>
    public void Begin(bool rewarded = true)
    {
        IsRunning = true;
        held = 0;
        isRewarded = rewarded;
        QVAudio.BeginCharge();
    }

    /// <summary>Call it however the press ends.</summary>
    public void End()
    {
        if (IsRunning) QVAudio.EndCharge();
        IsRunning = false;
        held = 0;
    }

    /// <summary>True once in each press: when it has lasted.</summary>
    public bool Tick(float dt)
    {
        if (!IsRunning || IsFull || !Input.MouseStayed()) return false;
        held = Math.Min(held + Math.Max(dt, 0), seconds);
        if (IsFull && isRewarded) QVAudio.ChargeReady();
        return IsFull;
    }
}
