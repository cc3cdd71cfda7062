namespace Engine;

/// <summary>One run through a sound. Made on the main thread and used again and again: the device's thread may not allocate.</summary>
sealed class Playhead(Voice voice, bool isShot)
{
    /// <summary>How far the volume moves in a frame: 4.5 ms from silent to full. One that jumps would click.</summary>
    const float VolumeStep = 0.005f;

    /// <summary>The block that is being read, after the last frame of the one before: what lies between two frames needs both.</summary>
    readonly short[] heard = new short[(1 + Sound.BlockFrames) * 2];

    /// <summary>How a sound that was stopped sinks to silence, left and right in turn, and how much of that has been heard.</summary>
    readonly float[] sinking = new float[(int)(2 / VolumeStep)];
    int sunk = int.MaxValue;

    Sound sound = null!;
    int block;
    float scale, loudness;

    public bool Playing { get; private set; }

    /// <summary>It plays, or was stopped a moment ago.</summary>
    public bool Heard => Playing || sunk < sinking.Length;

    /// <summary>In frames of the sound; while below 0 it waits, in frames of the output.</summary>
    public double Position { get; private set; }

    public void Start(Sound from, double position, float scale)
    {
        Stop();
        sound = from;
        this.scale = scale;
        Position = position;
        Playing = true;
        loudness = voice.Volume * scale;
        block = -1;
    }

    public void Stop()
    {
        if (Playing) Sink();
        End();
    }

    /// <summary>Adds what is heard to the output, left and right in turn.</summary>
    public void Mix(Span<float> output)
    {
        for (int i = 0; i < output.Length && sunk < sinking.Length; i++) output[i] += sinking[sunk++];
        Play(output, voice.Volume * scale);
    }

    /// <summary>Moves on by this many frames of the output, and stops or starts again at the end.</summary>
    public void Advance(double frames)
    {
        if (!Playing) return;
        double wait = Math.Clamp(-Position, 0, frames);
        Position += wait + (frames - wait) * voice.Pitch;
        if (Position < sound.Frames) return;
        if (voice.Loop && !isShot) Position %= sound.Frames;
        else End();
    }

    void End()
    {
        Playing = false;
        Position = 0;
    }

    /// <summary>Plays what would come next while it fades out, and keeps it for the next <see cref="Mix"/>.</summary>
    void Sink()
    {
        Span<float> left = sinking.AsSpan(Math.Min(sunk, sinking.Length));
        left.CopyTo(sinking);
        sinking.AsSpan(left.Length).Clear();
        sunk = 0;
        Play(sinking, 0);
    }

    void Play(Span<float> output, float volume)
    {
        for (int i = 0; i < output.Length && Playing; i += 2)
        {
            loudness += Math.Clamp(volume - loudness, -VolumeStep, VolumeStep);
            if (Position >= 0)
            {
                int frame = (int)Position;
                if (frame / Sound.BlockFrames != block) ReadBlock(frame / Sound.BlockFrames);
                int at = (frame - block * Sound.BlockFrames) * 2;
                float part = (float)(Position - frame), gain = loudness / 32768;
                output[i] += gain * (heard[at] + part * (heard[at + 2] - heard[at]));
                output[i + 1] += gain * (heard[at + 1] + part * (heard[at + 3] - heard[at + 1]));
            }
            Advance(1);
        }
    }

    void ReadBlock(int next)
    {
        int last = block < 0 ? 0 : Math.Min(Sound.BlockFrames, sound.Frames - block * Sound.BlockFrames);
        (heard[0], heard[1]) = block < 0 ? ((short)0, (short)0) : (heard[last * 2], heard[last * 2 + 1]);
        sound.ReadBlock(next, heard.AsSpan(2));
        block = next;
    }
}
