namespace VessarkQV.Game;

/// <summary>The glide from the whole map into the player's own view, when a level opens.</summary>
sealed class IntroZoom
{
    float elapsed, duration;
    float startSize;
    Vector2 startCenter;

    public bool IsActive => elapsed < duration;

    public void Begin(float seconds, float size, Vector2 center)
    {
        elapsed = 0;
        duration = MathF.Max(0.01f, seconds);
        startSize = size;
        startCenter = center;
    }

    public void Cancel() => elapsed = duration = 0;

    public void Tick(float dt) => elapsed += dt;

    /// <summary>The camera between the whole map and the given view, which may move meanwhile.</summary>
    public (float Size, Vector2 Center) Blend(float size, Vector2 center)
    {
        if (!IsActive) return (size, center);
        float share = Ease.Smooth(elapsed / duration);
        return (startSize + (size - startSize) * share, Vector2.Lerp(startCenter, center, share));
    }
}
