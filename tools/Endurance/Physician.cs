namespace Endurance;

/// <summary>Measures from time to time how much memory and how many elements a game holds.</summary>
sealed class Physician(Life patient)
{
    /// <summary>
    /// How many measurements there are over the whole run. The second quarter is compared with the last: in the first one a game still
    /// meets most of its levels, pictures and texts for the first time.
    /// </summary>
    public const int Looks = 16;

    const double Megabyte = 1 << 20;

    /// <summary>Growth up to here is harmless: texts that were shown before are kept for a while.</summary>
    const double SlackMegabytes = 1;
    const int SlackElements = 20;

    readonly List<(double Megabytes, int Elements)> notes = [];

    public string Look()
    {
        long log = patient.Said.Sum(SizeOf);
        double held = (GC.GetTotalMemory(forceFullCollection: true) - log) / Megabyte;
        int elements = Scene.Find<Panel>()!.Root.All<Element>().Count();
        notes.Add((held, elements));
        return $"{held:F2} MB, {elements} elements, {(Environment.WorkingSet - log) / Megabyte:F0} MB in all";
    }

    /// <summary>False: the game has grown.</summary>
    public bool IsContent()
    {
        const int quarter = Looks / 4;
        (double Megabytes, int Elements)[] before = [.. notes.Skip(quarter).Take(quarter)];
        double memory = notes.TakeLast(quarter).Average(note => note.Megabytes) - before.Average(note => note.Megabytes);
        // The fewest: numbers that float up for a moment come and go.
        int elements = notes.TakeLast(quarter).Min(note => note.Elements) - before.Min(note => note.Elements);
        Console.WriteLine($"from the second quarter to the last: {memory:+0.00;-0.00} MB, {elements:+0;-0} elements");
        if (memory >= SlackMegabytes) Console.WriteLine($"complaint: memory may grow by {SlackMegabytes} MB");
        if (elements >= SlackElements) Console.WriteLine($"complaint: there may be {SlackElements} elements more");
        return memory < SlackMegabytes && elements < SlackElements;
    }

    /// <summary>Bytes of a log line: a string and its place in a list. The tool keeps the log, not the game.</summary>
    static long SizeOf(string line) => 24 + 2L * line.Length + 16;
}
