namespace VessarkQV.Game;

/// <summary>The sound while a long press charges, and the one when it has lasted.</summary>
sealed class ChargeSound(SoundShelf shelf, EffectVoices effects)
{
    const string Loop = "hold_loop", Done = "hold_done";

    /// <summary>Share of the loop's volume in the manifest.</summary>
    const float Share = 0.6f;

    readonly Voice voice = new() { Loop = true };
    bool isDone;

    public bool Playing => voice.Playing;

    public void Begin()
    {
        if (SoundSettings.EffectsOutput <= 0) return;
        isDone = false;
        voice.Sound = shelf.Find(Loop);
        ApplyVolume();
        voice.Play();
    }

    /// <summary>Once in each press.</summary>
    public void Complete()
    {
        if (isDone) return;
        isDone = true;
        voice.Stop();
        effects.Play(Done);
    }

    public void End() => voice.Stop();

    public void ApplyVolume() => voice.Volume = SoundSettings.EffectsOutput * shelf.VolumeOf(Loop) * Share;
}
