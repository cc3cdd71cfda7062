using System.Diagnostics;

namespace Bench;

/// <summary>Compares ways to do the same thing. They take turns, so that all of them see the same machine.</summary>
static class Turns
{
    const int Rounds = 60, WarmUp = 10;

    /// <summary>Prints the median time of each, also as a multiple of the first one's. OpenGL's own work is waited for.</summary>
    public static void Compare(string title, params (string Name, Action Do)[] ways)
    {
        var times = ways.Select(_ => new List<double>()).ToArray();
        for (int round = -WarmUp; round < Rounds; round++)
            for (int way = 0; way < ways.Length; way++)
            {
                double time = Time(ways[way].Do);
                if (round >= 0) times[way].Add(time);
            }

        double[] medians = [.. times.Select(list => list.Order().ElementAt(Rounds / 2))];
        Console.WriteLine(title);
        for (int way = 0; way < ways.Length; way++)
            Console.WriteLine($"  {ways[way].Name,-34} {medians[way],7:F2} ms   x {medians[way] / medians[0]:F2}");
    }

    static unsafe double Time(Action work)
    {
        Gl.Finish();
        long start = Stopwatch.GetTimestamp();
        work();
        Gl.Finish();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
