namespace VessarkQV.Game;

/// <summary>What is heard while a press has to last, and when it has.</summary>
sealed class ChargeSound(SoundShelf shelf, EffectVoices effects)
{
    const string Loop = "hold_loop", Done = "hold_done";

    /// <summary>Of its volume in the manifest.</summary>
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
