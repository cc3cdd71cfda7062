namespace VessarkQV.Game;

/// <summary>
/// One direction in which the map is moved: a range, and beyond it a rubber band that lets it go a little further and pulls it back
/// when the finger lifts. Lengths are cells.
/// </summary>
sealed class PanAxis
{
    /// <summary>How long the band takes to pull the map back.</summary>
    const float OverscrollSettleSeconds = 0.22f;

    /// <summary>The overscroll comes near this length but never reaches it.</summary>
    const float Limit = 1;

    /// <summary>How far the finger has pulled beyond the range.</summary>
    float pulled;

    /// <summary>The overscroll when the finger lifted; 0: the map is not sliding back.</summary>
    float settleFrom;
    float settleElapsed;

    /// <summary>Within the range.</summary>
    public float Value { get; private set; }
    public float Min { get; private set; }
    public float Max { get; private set; }
    public float Range => Max - Min;

    public bool IsSettling => settleFrom != 0;

    /// <summary>How far beyond the range the map is shown.</summary>
    public float Overscroll => IsSettling
        ? settleFrom * (1 - Ease.Out(settleElapsed / OverscrollSettleSeconds, power: 3))
        : RubberBand(pulled, Limit);

    /// <summary>Where a range would be empty, both ends are its middle: what fits whole is centred.</summary>
    public void SetRange(float min, float max)
    {
        (Min, Max) = max < min ? ((min + max) / 2, (min + max) / 2) : (min, max);
        Value = Math.Clamp(Value, Min, Max);
    }

    public void Center() => GoTo((Min + Max) / 2);

    public void GoTo(float value)
    {
        LetGo();
        Value = Math.Clamp(value, Min, Max);
    }

    /// <summary>Within the range.</summary>
    public void Shift(float delta) => Value = Math.Clamp(Value + delta, Min, Max);

    /// <summary>Follows the finger. A map that is sliding back is caught where it is.</summary>
    public void Pull(float delta)
    {
        if (IsSettling)
        {
            float shown = Overscroll;
            LetGo();
            pulled = RubberBandInverse(shown, Limit);
        }
        float target = Value + pulled + delta;
        Value = Math.Clamp(target, Min, Max);
        pulled = target - Value;
    }

    public void Release()
    {
        if (IsSettling) return;
        settleFrom = Overscroll;
        settleElapsed = 0;
        pulled = 0;
    }

    /// <summary>True: the map has moved.</summary>
    public bool Settle(float dt)
    {
        if (!IsSettling) return false;
        settleElapsed += dt;
        if (settleElapsed >= OverscrollSettleSeconds) LetGo();
        return true;
    }

    /// <summary>Ends all overscroll at once.</summary>
    public void LetGo()
    {
        pulled = 0;
        settleFrom = 0;
        settleElapsed = 0;
    }

    public static float RubberBand(float pulled, float limit)
    {
        float length = MathF.Abs(pulled);
        return limit > 0 ? pulled * limit / (length + limit) : 0;
    }

    public static float RubberBandInverse(float shown, float limit)
    {
        if (limit <= 0) return 0;
        float length = MathF.Min(MathF.Abs(shown), 0.999f * limit);
        return MathF.Sign(shown) * limit * length / (limit - length);
    }
}
