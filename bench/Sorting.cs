using BenchmarkDotNet.Attributes;

namespace Bench;

/// <summary>The order of drawing, for as many sprites as a full board has.</summary>
public class Sorting
{
    readonly KeyOrder order = new();
    ulong[] keys = [];

    [Params(1000, 20000)]
    public int Sprites;

    [GlobalSetup]
    public void Setup()
    {
        Random random = new(1);
        keys = [.. Enumerable.Range(0, Sprites).Select(_ => Batch.Key(random.Next(-20, 20), 3000, random.NextSingle()))];
    }

    [Benchmark]
    public void Sort()
    {
        order.Clear();
        foreach (ulong key in keys) order.Add(key);
        order.Sort();
    }
}
