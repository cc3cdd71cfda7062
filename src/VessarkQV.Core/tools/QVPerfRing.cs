namespace VessarkQV.Core;

/// <summary>The last samples of something that is measured in every frame, the oldest first.</summary>
public sealed class QVPerfRing(int capacity)
{
    readonly float[] buf = new float[Math.Max(1, capacity)], scratch = new float[Math.Max(1, capacity)];
    int head;

    public int Capacity => buf.Length;
    public int Count { get; private set; }

    /// <summary>0 where there is none.</summary>
    public float this[int i] => i >= 0 && i < Count ? buf[(head - Count + i + Capacity) % Capacity] : 0;
    public float Newest => this[Count - 1];

    /// <summary>Never below 0.</summary>
    public float Max
    {
        get
        {
            float max = 0;
            for (int i = 0; i < Count; i++) max = Math.Max(max, this[i]);
            return max;
        }
    }

    public float Avg
    {
        get
        {
            float sum = 0;
            for (int i = 0; i < Count; i++) sum += this[i];
            return Count == 0 ? 0 : sum / Count;
        }
    }

    /// <summary>A full ring loses its oldest sample.</summary>
    public void Push(float v)
    {
        buf[head] = v;
        head = (head + 1) % Capacity;
        Count = Math.Min(Count + 1, Capacity);
    }

    /// <param name="q">0 is the smallest sample, 1 the largest.</param>
    public float Percentile(float q)
    {
        if (Count == 0) return 0;
        for (int i = 0; i < Count; i++) scratch[i] = this[i];
        Array.Sort(scratch, 0, Count);
        return scratch[(int)MathF.Round(Math.Clamp(q, 0, 1) * (Count - 1))];
    }
}
