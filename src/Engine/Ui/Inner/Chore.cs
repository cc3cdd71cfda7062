namespace Engine;

/// <summary>Something that an element wants done later.</summary>
sealed record Chore(Element Owner, Action Action, float Every, Routine Handle)
{
    static readonly List<Chore> all = [];
    double due;

    public static Routine Add(Element owner, Action action, float seconds, float every)
    {
        all.Add(new Chore(owner, action, every, new Routine()) { due = Clock.Now + seconds });
        return all[^1].Handle;
    }

    /// <summary>Once a frame, before the layout. What they ask for themselves waits for the next one.</summary>
    public static void RunDue()
    {
        int count = all.Count;
        for (int i = 0; i < count; i++)
            if (!all[i].Handle.Done && all[i].due <= Clock.Now && all[i].Owner.IsAttached) all[i].Run();
        all.RemoveAll(static chore => chore.Handle.Done || chore.Owner.Gone);
    }

    public static void Reset() => all.Clear();

    void Run()
    {
        due = Clock.Now + Every;
        try
        {
            Action();
        }
        catch (Exception error)
        {
            Errors.Report($"Later of '{Owner.Name}'", error);
            Handle.Stop();
        }
        if (Every <= 0) Handle.Stop();
    }
}
