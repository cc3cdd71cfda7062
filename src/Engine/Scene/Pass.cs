namespace Engine;

/// <summary>One callback of all components that override it, in the order in which they were added.</summary>
sealed class Pass(string name, Action<Component> callback)
{
    readonly List<Component> members = [];

    public string Name => name;

    public void Add(Component member) => members.Add(member);

    /// <summary>A component added meanwhile has not started, and so waits for the next frame.</summary>
    public void Run()
    {
        for (int i = 0; i < members.Count; i++)
            if (members[i] is { On: true, Started: true } member) member.Call(name, callback);
    }

    public void DropGone() => members.RemoveAll(static member => member.Gone);
}
