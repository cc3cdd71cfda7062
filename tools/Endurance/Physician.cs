namespace Endurance;

/// <summary>Looks at a game from time to time and notes what it holds on to.</summary>
sealed class Physician(Life patient)
{
    /// <summary>In equal distances over the whole life; the first quarter is compared with the last.</summary>
    public const int Looks = 16;

    const double Megabyte = 1 << 20;

    /// <summary>What may come and go: texts that were written before are kept for a while.</summary>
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
        double memory = notes.TakeLast(quarter).Average(note => note.Megabytes) - notes.Take(quarter).Average(note => note.Megabytes);
        double elements = notes.TakeLast(quarter).Average(note => note.Elements) - notes.Take(quarter).Average(note => note.Elements);
        Console.WriteLine($"from the first quarter to the last: {memory:+0.00;-0.00} MB, {elements:+0.0;-0.0} elements");
        return memory < SlackMegabytes && elements < SlackElements;
    }

    /// <summary>The log is kept by who plays, not by the game: each line as a string, and a place in the list.</summary>
    static long SizeOf(string line) => 24 + 2L * line.Length + 16;
}
