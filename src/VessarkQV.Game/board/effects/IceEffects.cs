namespace VessarkQV.Game;

/// <summary>Mist and splinters of frozen shots.</summary>
sealed class IceEffects(BoardSite site)
{
    const float Hue = 0.566f;

    /// <summary>Cells from one puff to the next along a ray.</summary>
    const float PuffEvery = 0.08f;
    const int MostPuffs = 96;

    const int Splinters = 10;
    const float SmallestBurst = 0.17f;

    /// <summary>Degrees from one puff to the next, so that no two lie alike.</summary>
    const float PuffTurn = 137.508f;

    static readonly Color mist = new(1, 1, 1, 0.48f), splinterA = new(0.3f, 0.8f, 1), splinterB = new(0.8f, 0.98f, 1);

    readonly ShortLives<Flash> flashes = new(() => new Flash(site.Place("Ice", null, BoardOrder.Ice)));

    /// <summary>The blue of ice, paler with less saturation.</summary>
    public static Color IceColor(float saturation, float alpha)
    {
        // Between cyan and blue: the blue is full, the red has none of the hue, the green a part that sinks towards blue.
        float green = 4 - 6 * Hue;
        return new Color(1 - saturation, 1 - saturation * (1 - green), 1, alpha);
    }

    /// <summary>Mist along the way of a ray.</summary>
    /// <param name="seed">The same ray leaves the same mist.</param>
    public void SpawnTrail(Vector3 source, Vector3 target, float depth, int seed)
    {
        Vector3 way = target - source;
        Vector2 flat = new(way.X, way.Y);
        Vector3 side = flat.Length() > 1e-5f ? new Vector3(-flat.Y, flat.X, 0) / flat.Length() : Vector3.Zero;
        int count = Math.Clamp((int)MathF.Ceiling(way.Length() / PuffEvery), 2, MostPuffs);
        for (int i = 0; i < count; i++)
        {
            Jitter chance = new((uint)(seed * 397 ^ i * 40503));
            Vector3 place = source + way * ((i + 0.1f + 0.8f * chance.A) / count) + side * ((chance.B - 0.5f) * 0.28f);
            Vector3 drift = side * ((chance.C - 0.5f) * 0.32f);
            Puff(seed + i, place with { Z = depth }, drift, 0.34f + 0.32f * chance.D, life: 0.65f, flatness: 1);
        }
    }

    /// <param name="aoeRadius">Cells.</param>
    public void SpawnBurst(Vector3 place, double aoeRadius)
    {
        float radius = MathF.Max((float)aoeRadius, SmallestBurst);
        int seed = (int)MathF.Round(place.X * 997) ^ (int)MathF.Round(place.Y * 397);
        for (int i = 0; i < Splinters; i++)
        {
            Jitter chance = new((uint)(seed ^ i * 40503));
            float angle = i * MathF.Tau / Splinters;
            Vector3 way = Along(angle + (chance.A - 0.5f) * 0.5f) * (radius * (0.45f + 0.4f * chance.B));
            Puff(seed + i, place + way * 0.12f, way, MathF.Max(radius * (0.4f + 0.3f * chance.C), 0.24f), life: 0.95f, site.CellRatio);
            flashes.Begin(0.75f).Dress(QVSpriteMap.Diamond, i % 2 == 0 ? splinterA : splinterB, place, Along(angle) * radius,
                width: 0.26f, flatness: 0.38f, float.RadiansToDegrees(angle));
        }
    }

    public void Tick(float dt) => flashes.Tick(dt);

    void Puff(int variant, Vector3 from, Vector3 way, float width, float life, float flatness) =>
        flashes.Begin(life).Dress(QVSpriteMap.IceMistPuffSprite(variant), mist, from, way, width, flatness, variant * PuffTurn % 360);

    /// <summary>A direction on the ground, where circles look flat.</summary>
    Vector3 Along(float angle) => new(MathF.Cos(angle), MathF.Sin(angle) * site.CellRatio, 0);
}
