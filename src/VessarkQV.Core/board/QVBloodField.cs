namespace VessarkQV.Core;

/// <summary>The blood stains of a battle. When there is no room left, a new one replaces the oldest, which fades out.</summary>
public sealed class QVBloodField
{
    /// <summary>Most fading stains: as many as are drawn at once.</summary>
    public const int MaxFading = 1023;

    Splat[] ring = [];
    int next;
    readonly List<Fader> fading = [];

    /// <summary>Stains in place, in the slots from 0 on.</summary>
    public int Count { get; private set; }

    /// <summary>Stains added since the last <see cref="Clear"/>.</summary>
    public int Written { get; private set; }
    public int Capacity => ring.Length;
    public int FadingCount => fading.Count;

    public Splat this[int slot] => ring[slot];

    public Fader GetFading(int i) => fading[i];

    /// <summary>Returns the slot that it lies in.</summary>
    public int Add(float x, float y, float size, float depth, float rotation, int variant, QVBloodParams settings)
    {
        int capacity = Math.Max(1, settings.maxDecals);
        if (ring.Length != capacity) Resize(capacity);
        if (Count == capacity) Evict(ring[next]);
        int slot = next;
        ring[slot] = new(x, y, size, depth, rotation, variant, Written++);
        next = (slot + 1) % capacity;
        Count = Math.Min(Count + 1, capacity);
        return slot;
    }

    /// <summary>Keeps the newest stains, and puts them in order.</summary>
    void Resize(int capacity)
    {
        Splat[] resized = new Splat[capacity];
        int kept = Math.Min(Count, capacity);
        for (int i = 0; i < kept; i++) resized[i] = ring[(next - kept + i + ring.Length) % ring.Length];
        ring = resized;
        Count = kept;
        next = kept % capacity;
    }

    void Evict(Splat splat)
    {
        if (fading.Count == MaxFading) fading.RemoveAt(0);
        fading.Add(new(splat, 0));
    }

    /// <summary>True when the fading stains look different now.</summary>
    public bool Tick(float dt, float fadeSeconds)
    {
        if (fading.Count == 0 || dt <= 0 && fadeSeconds > 0) return false;
        int kept = 0;
        for (int i = 0; i < fading.Count; i++)
            if (fading[i].age + dt < fadeSeconds) fading[kept++] = fading[i] with { age = fading[i].age + dt };
        fading.RemoveRange(kept, fading.Count - kept);
        return true;
    }

    /// <summary>How much is left to see, from 1 to 0.</summary>
    public static float FadeAlpha(Fader fader, float fadeSeconds) => fadeSeconds > 0 ? Math.Clamp(1 - fader.age / fadeSeconds, 0, 1) : 0;

    public void Clear()
    {
        Count = Written = next = 0;
        fading.Clear();
    }

    /// <param name="depth">Opacity.</param>
    /// <param name="rotation">Degrees.</param>
    /// <param name="variant">Which of the four pictures.</param>
    /// <param name="ordinal">Its number since the last clearing.</param>
    public readonly record struct Splat(float x, float y, float size, float depth, float rotation, int variant, int ordinal);

    /// <param name="age">Seconds since another stain took its place.</param>
    public readonly record struct Fader(Splat splat, float age);
}
