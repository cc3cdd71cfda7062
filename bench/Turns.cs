using System.Diagnostics;

namespace Bench;

/// <summary>Compares ways to do the same thing. They take turns, so that all of them see the same machine.</summary>
static class Turns
{
    const int Rounds = 60;

    /// <summary>The time that the compiler needs to optimise what runs often, as it does for players.</summary>
    const double WarmUpSeconds = 3;

    /// <summary>Prints the median time of each, also as a multiple of the first one's. OpenGL's own work is waited for.</summary>
    public static void Compare(string title, params (string Name, Action Do)[] ways)
    {
        List<double>[] times = [.. ways.Select(_ => new List<double>())];
        for (long start = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(start).TotalSeconds < WarmUpSeconds;)
            foreach ((_, Action work) in ways) Time(work);
        for (int round = 0; round < Rounds; round++)
            for (int way = 0; way < ways.Length; way++) times[way].Add(Time(ways[way].Do));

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
