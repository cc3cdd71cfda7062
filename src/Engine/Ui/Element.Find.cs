namespace Engine;

// Finding elements by name or class.
public partial class Element
{
    HashSet<string>? classes;
    int classChanges;

    /// <summary>Need not be unique.</summary>
    public string Name = "";

    public void SetClass(string name, bool on = true)
    {
        if (on ? (classes ??= []).Add(name) : classes?.Remove(name) == true) classChanges++;
    }

    public bool HasClass(string name) => classes?.Contains(name) == true;

    /// <summary>The first one below this element, parents before their children. What is null matches everything.</summary>
    public T? Find<T>(string? name = null, string? cls = null) where T : Element
    {
        foreach (Element child in children)
        {
            if (child is T found && (name == null || child.Name == name) && (cls == null || child.HasClass(cls))) return found;
            if (child.Find<T>(name, cls) is { } deeper) return deeper;
        }
        return null;
    }

    /// <summary>All below this element, in the order of <see cref="Find"/>.</summary>
    public IEnumerable<T> All<T>(string? cls = null) where T : Element
    {
        foreach (Element child in children)
        {
            if (child is T found && (cls == null || child.HasClass(cls))) yield return found;
            foreach (T deeper in child.All<T>(cls)) yield return deeper;
        }
    }
}
