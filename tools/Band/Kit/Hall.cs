namespace Band;

/// <summary>The answer of a stone hall: eight echoes that feed each other, chosen so that their times share no beat.</summary>
sealed class Hall
{
    static readonly float[] milliseconds = [31.3f, 37.9f, 43.1f, 49.7f, 56.3f, 61.1f, 68.9f, 77.3f];

    /// <summary>The walls swallow what is higher.</summary>
    static readonly float bright = Wave.Follow(4400);

    readonly Echo[] echoes;

    /// <param name="seconds">Until its low notes have fallen by 60 dB; the high ones die sooner.</param>
    Hall(float seconds)
    {
        float size = Math.Clamp(0.55f + seconds / 4, 0.5f, 1.1f);
        echoes = [.. milliseconds.Select(time => new Echo(Wave.Samples(size * time / 1000), seconds))];
    }

    /// <summary>Adds to a sound what the hall makes of what is sent into it.</summary>
    public static void Answer(Stereo sound, Stereo sent, float seconds, float share)
    {
        Hall hall = new(seconds);
        Door left = new(5.3f, 8.9f), right = new(5.9f, 8.3f);
        for (int i = 0; i < sound.Length; i++)
        {
            hall.Feed(left.Feed(sent.Left[i]), right.Feed(sent.Right[i]));
            sound.Left[i] += share * hall.HeardFrom(0, 1);
            sound.Right[i] += share * hall.HeardFrom(1, 2);
        }
    }

    void Feed(float left, float right)
    {
        float sum = 0;
        foreach (Echo echo in echoes) sum += echo.Hear();
        for (int i = 0; i < echoes.Length; i += 2)
        {
            echoes[i].Feed(left - sum / 4);
            echoes[i + 1].Feed(right - sum / 4);
        }
    }

    /// <summary>Each ear hears four of the echoes, and a little of two others.</summary>
    float HeardFrom(int near, int far) =>
        echoes[near].Heard - echoes[near + 2].Heard + echoes[near + 4].Heard - echoes[near + 6].Heard
        + 0.4f * (echoes[far].Heard - echoes[far + 4].Heard);

    /// <summary>One way between two walls.</summary>
    sealed class Echo(int length, float seconds)
    {
        readonly float[] way = new float[length];
        readonly float kept = Wave.Fall(seconds, length);
        int at;
        float dull;

        public float Heard { get; private set; }

        public float Hear()
        {
            dull += bright * (way[at] - dull);
            Heard = kept * dull;
            return Heard;
        }

        public void Feed(float x)
        {
            way[at] = Heard + x;
            if (++at == way.Length) at = 0;
        }
    }

    /// <summary>Lets in what is high enough, since a hall that answers below 170 Hz makes mud, and turns one echo into many.</summary>
    sealed class Door(float first, float second)
    {
        readonly Filter low = new(170);
        readonly float[] near = new float[Wave.Samples(first / 1000)], far = new float[Wave.Samples(second / 1000)];
        int nearAt, farAt;

        public float Feed(float x) => Smear(far, ref farAt, Smear(near, ref nearAt, low.Feed(x).High));

        static float Smear(float[] way, ref int at, float x)
        {
            float old = way[at], kept = x + 0.6f * old;
            way[at] = kept;
            if (++at == way.Length) at = 0;
            return old - 0.6f * kept;
        }
    }
}
