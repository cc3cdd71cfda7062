namespace Engine;

/// <summary>One run through a sound. Made on the main thread and used again and again: the device's thread may not allocate.</summary>
sealed class Playhead(Voice voice, bool isShot)
{
    /// <summary>The block that is being read, after the last frame of the one before: what lies between two frames needs both.</summary>
    readonly short[] heard = new short[(1 + Sound.BlockFrames) * 2];
    Sound sound = null!;
    int block;
    float scale, loudness;

    public bool Playing { get; private set; }

    /// <summary>In frames of the sound; while below 0 it waits, in frames of the output.</summary>
    public double Position { get; private set; }

    public void Start(Sound from, double position, float scale)
    {
        sound = from;
        this.scale = scale;
        Position = position;
        Playing = true;
        loudness = voice.Volume * scale;
        block = -1;
    }

    public void Stop()
    {
        Playing = false;
        Position = 0;
    }

    public void Seek(double position)
    {
        Position = position;
        Advance(0);
    }

    /// <summary>Adds what is heard to the output, left and right in turn.</summary>
    public void Mix(Span<float> output)
    {
        for (int i = 0; i < output.Length && Playing; i += 2)
        {
            // A volume that jumps once a frame would buzz, so it takes 4 ms from silent to full.
            loudness += Math.Clamp(voice.Volume * scale - loudness, -0.005f, 0.005f);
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

    /// <summary>Moves on by this many frames of the output, and stops or starts again at the end.</summary>
    public void Advance(double frames)
    {
        if (!Playing) return;
        double wait = Math.Clamp(-Position, 0, frames);
        Position += wait + (frames - wait) * voice.Pitch;
        if (Position < sound.Frames) return;
        if (voice.Loop && !isShot) Position %= sound.Frames;
        else Stop();
    }

    void ReadBlock(int next)
    {
        int last = block < 0 ? 0 : Math.Min(Sound.BlockFrames, sound.Frames - block * Sound.BlockFrames);
        (heard[0], heard[1]) = block < 0 ? ((short)0, (short)0) : (heard[last * 2], heard[last * 2 + 1]);
        sound.ReadBlock(next, heard.AsSpan(2));
        block = next;
    }
}
