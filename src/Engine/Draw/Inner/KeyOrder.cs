namespace Engine;

/// <summary>
/// Puts numbered things into the order of their keys; those with equal keys keep theirs. Sorts by groups of bits, the lowest first,
/// and skips groups that are the same everywhere.
/// </summary>
sealed class KeyOrder
{
    const int Bits = 11, Values = 1 << Bits, Groups = 6;

    ulong[] keys = [], spareKeys = [];
    int[] order = [], spareOrder = [];
    bool sorted = true;

    public int Count { get; private set; }

    /// <summary>The numbers of the things, in order once they are sorted.</summary>
    public ReadOnlySpan<int> Numbers => order.AsSpan(0, Count);

    public void Clear()
    {
        Count = 0;
        sorted = true;
    }

    /// <summary>The things are numbered from 0 as they come.</summary>
    public void Add(ulong key)
    {
        if (Count == keys.Length) Grow();
        sorted &= Count == 0 || key >= keys[Count - 1];
        keys[Count] = key;
        order[Count] = Count;
        Count++;
    }

    public void Sort()
    {
        if (sorted) return;
        Span<int> counts = stackalloc int[Groups * Values];
        counts.Clear();
        foreach (ulong key in keys.AsSpan(0, Count))
            for (int group = 0; group < Groups; group++) counts[group * Values + Value(key, group)]++;
        for (int group = 0; group < Groups; group++)
        {
            Span<int> places = counts.Slice(group * Values, Values);
            if (places[Value(keys[0], group)] != Count) Sort(group, places);
        }
        sorted = true;
    }

    void Sort(int group, Span<int> places)
    {
        // Turns the number of keys with each value into the place of the first of them.
        for (int value = 0, sum = 0; value < Values; value++) (places[value], sum) = (sum, sum + places[value]);
        for (int i = 0; i < Count; i++)
        {
            int to = places[Value(keys[i], group)]++;
            spareKeys[to] = keys[i];
            spareOrder[to] = order[i];
        }
        (keys, spareKeys, order, spareOrder) = (spareKeys, keys, spareOrder, order);
    }

    static int Value(ulong key, int group) => (int)(key >> group * Bits & Values - 1);

    void Grow()
    {
        int size = Math.Max(1024, Count * 2);
        Array.Resize(ref keys, size);
        Array.Resize(ref order, size);
        spareKeys = new ulong[size];
        spareOrder = new int[size];
    }
}
