using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Keeps a view for each thing that is there now: made when the thing is first seen, taken away when it is missing.</summary>
/// <example>
/// <c>foreach (var enemy in sim.Enemies) (views.Find(enemy.Id) ?? views.Add(enemy.Id, new EnemyView(enemy))).Follow(); views.Sweep();</c>
/// </example>
/// <param name="leave">Takes a view away whose thing is gone.</param>
public sealed class Mirror<TKey, TView>(Action<TView> leave) where TKey : notnull where TView : class
{
    readonly Dictionary<TKey, (TView View, int Seen)> known = [];

    // In the order of coming; that of leaving is the same.
    readonly List<TKey> keys = [];
    readonly List<TView> views = [];
    readonly Queue<TView> leaving = [];
    int pass;

    /// <summary>In the order in which they came. Add and sweep after reading them.</summary>
    public ReadOnlySpan<TView> Views => CollectionsMarshal.AsSpan(views);

    /// <summary>The thing is still there. Null: it is new, and <see cref="Add"/> takes its view.</summary>
    public TView? Find(TKey key)
    {
        ref (TView View, int Seen) entry = ref CollectionsMarshal.GetValueRefOrNullRef(known, key);
        if (System.Runtime.CompilerServices.Unsafe.IsNullRef(ref entry)) return null;
        entry.Seen = pass;
        return entry.View;
    }

    public TView Add(TKey key, TView view)
    {
        known.Add(key, (view, pass));
        keys.Add(key);
        views.Add(view);
        return view;
    }

    /// <summary>Only looks: the thing does not count as seen.</summary>
    public TView? Peek(TKey key) => known.GetValueOrDefault(key).View;

    /// <summary>After all have been looked up: those that were not leave.</summary>
    public void Sweep()
    {
        int kept = 0;
        for (int i = 0; i < views.Count; i++)
        {
            (TKey key, TView view) = (keys[i], views[i]);
            if (known[key].Seen == pass)
            {
                keys[kept] = key;
                views[kept++] = view;
                continue;
            }
            known.Remove(key);
            leaving.Enqueue(view);
        }
        keys.RemoveRange(kept, keys.Count - kept);
        views.RemoveRange(kept, views.Count - kept);
        pass++;
        // Last of all: what they do may bring new views, or throw.
        while (leaving.TryDequeue(out TView? view)) leave(view);
    }
}
