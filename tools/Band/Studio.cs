namespace Band;

/// <summary>Plays a recording, and finishes it.</summary>
static class Studio
{
    /// <summary>The same for all music, in LUFS. Shorter sounds are as loud as they can be.</summary>
    const float MusicLoudness = -17;

    /// <summary>How much all music is brightened, in dB.</summary>
    const float MusicBright = 5;

    public static Stereo Record(Recording recording)
    {
        Stereo sound = recording.Effect == null
            ? Performance.Play(ScoreReader.Load(recording.Name), recording.Loops)
            : Play(recording.Effect(new Chance(recording.Path)), recording.Loops);
        float bright = recording.Bright + (recording.Effect == null ? MusicBright : 0);
        if (bright > 0) Master.Brighten(sound, bright);
        bool isMusic = recording.Effect == null && sound.Seconds > 8;
        if (recording.Volume is { } volume) Master.Finish(sound, recording.Heard - Loudness.Decibels(volume));
        else if (isMusic) Master.Finish(sound, MusicLoudness);
        else Master.FinishLoudly(sound);

        if (recording.Loops) return sound.SecondHalf();
        sound.Fade(0, Math.Min(1, sound.Seconds / 10));
        return sound;
    }

    /// <summary>In a small court: large enough to give width, small enough for ten sounds a second.</summary>
    static Stereo Play(float[] effect, bool loops)
    {
        Stereo sound = new(effect.Length);
        sound.Add(effect, 0, 1.4f, 0);
        if (loops) sound = sound.TwoRounds(effect.Length);
        Stereo sent = new([.. sound.Left], [.. sound.Right]);
        Hall.Answer(sound, sent, 0.45f, 0.1f);
        return sound;
    }
}
