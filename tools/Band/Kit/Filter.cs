namespace Band;

/// <summary>A filter with three outlets. It may be tuned while it runs.</summary>
sealed class Filter
{
    float stiffness, damping, scale, first, second;

    /// <summary>What lies below its pitch, round it, and above it.</summary>
    public float Low, Band, High;

    public Filter(float hertz, float sharpness = 0.7f) => Tune(hertz, sharpness);

    public void Tune(float hertz, float sharpness)
    {
        float angle = Math.Min(hertz / Wave.Rate, 0.47f) / 2;
        stiffness = Wave.Sine(angle) / Wave.Sine(angle + 0.25);
        damping = 1 / sharpness;
        scale = 1 / (1 + stiffness * (stiffness + damping));
    }

    public Filter Feed(float x)
    {
        High = (x - second - (stiffness + damping) * first) * scale;
        float band = stiffness * High + first;
        first = stiffness * High + band;
        Low = stiffness * band + second;
        second = stiffness * band + Low;
        // So that a sine at the filter's own pitch passes unchanged.
        Band = band * damping;
        return this;
    }
}
