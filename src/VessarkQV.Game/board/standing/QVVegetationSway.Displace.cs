namespace VessarkQV.Game;

// The shader's formulas on the processor, for tools that need to know where a point of a plant is. Change both together.
public static partial class QVVegetationSway
{
    /// <summary>The wind's changes are several layers of noise, each finer, weaker and turned against the one before.</summary>
    const float FlowGain = 0.5f, FlowLacunarity = 2.13f, FlowTwist = 0.79f, FlowContrast = 2.13f;
    const float GustGain = 0.55f, GustLacunarity = 2.17f, GustTwist = 0.61f;
    const int FlowOctaves = 3, GustOctaves = 6;

    /// <summary>How far the wind moves a point of a plant.</summary>
    /// <param name="root">Where the plant is in the world.</param>
    /// <param name="y">The point's height, in the plant's own units as <paramref name="foot"/> and <paramref name="height"/>.</param>
    public static Vector2 Displace(Profile profile, float gain, float phase, Vector2 root, float y, float foot, float height, float seconds)
    {
        float share = Math.Clamp((y - foot) / height, 0, 1);
        float above = MathF.Max(y - (height * profile.SwayBase + foot), 0);
        float free = Math.Clamp((share - profile.SwayBase) / MathF.Max(1 - profile.SwayBase, 0.001f), 0, 1);
        float angle = Swing(profile, root, share, phase, seconds)
            * profile.BendRadians * gain * MathF.Pow(free, MathF.Max(profile.Bend, 0.1f));
        return new Vector2(above * MathF.Sin(angle), profile.Arch * above * (MathF.Cos(angle) - 1));
    }

    /// <summary>The wind at this plant, with the plant's own flutter.</summary>
    static float Swing(Profile profile, Vector2 root, float share, float phase, float seconds)
    {
        WindField wind = Feel.Wind;
        Vector2 ahead = wind.Heading * (phase * 0.02f / wind.FieldScale);
        float strength = float.Lerp(wind.GustLow, wind.GustHigh, Math.Clamp(Gust(root * wind.NoiseScale, wind, seconds), 0, 1));
        return WindSignal(root + ahead, wind, seconds) * strength
            + profile.Flutter * MathF.Sin(share * 3.7f + 2 * MathF.Tau * profile.FrequencyHz * seconds + phase);
    }

    /// <summary>Waves that travel over the board, about -1 to 1.</summary>
    static float WindSignal(Vector2 at, WindField wind, float seconds)
    {
        Vector2 p = at * wind.FieldScale - wind.Heading * (wind.FlowSpeed * seconds);
        float sum = 0, weight = 0, share = 1, scale = 1;
        for (int i = 0; i < FlowOctaves; i++)
        {
            sum += share * SmoothChance(new Vector2(9.2f, 23.7f) * i + scale * Turned(p, FlowTwist * i));
            weight += share;
            share *= FlowGain;
            scale *= FlowLacunarity;
        }
        return (2 * sum / weight - 1) * FlowContrast;
    }

    /// <summary>Where it blows harder for a while, 0 to 1.</summary>
    static float Gust(Vector2 p, WindField wind, float seconds)
    {
        float sum = 0, weight = 0, share = 1, scale = 1;
        for (int i = 0; i < GustOctaves; i++)
        {
            float moved = scale * wind.NoiseDrift * (1 + 0.5f * i) * seconds;
            Vector2 at = scale * Turned(p, GustTwist * i) + moved * Turned(wind.Heading, GustTwist * i);
            sum += share * SmoothChance(new Vector2(17.3f, 5.1f) * i + at);
            weight += share;
            share *= GustGain;
            scale *= GustLacunarity;
        }
        return sum / weight;
    }

    static Vector2 Turned(Vector2 p, float angle)
    {
        (float sin, float cos) = MathF.SinCos(angle);
        return new Vector2(p.X * cos - p.Y * sin, p.X * sin + p.Y * cos);
    }

    static float SmoothChance(Vector2 p)
    {
        float x = MathF.Floor(p.X), y = MathF.Floor(p.Y), right = Ease.Smooth(p.X - x), up = Ease.Smooth(p.Y - y);
        return float.Lerp(float.Lerp(Chance(x, y), Chance(x + 1, y), right), float.Lerp(Chance(x, y + 1), Chance(x + 1, y + 1), right), up);
    }

    static float Chance(float x, float y)
    {
        float sum = MathF.Sin(127.1f * x + 311.7f * y) * 43758.547f;
        return sum - MathF.Floor(sum);
    }
}
