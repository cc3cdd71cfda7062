namespace Engine;

/// <summary>
/// A component that shows something in the world. Drawn by <see cref="Order"/>, then the material's queue, then z from far to near,
/// then age.
/// </summary>
public abstract class View : Component
{
    internal static readonly List<View> All = [];
    static int gone;

    public int Order;

    /// <summary>Null: <see cref="Engine.Material.Default"/>.</summary>
    public Material? Material;

    /// <summary>Four numbers that travel with the picture to its shader, at no cost.</summary>
    public Vector4 Extra;

    internal abstract void Draw(Renderer renderer);

    /// <summary>The material that counts.</summary>
    private protected Material Finish => Material.Exists() ? Material : Engine.Material.Default;

    private protected ulong Key => Batch.Key(Order, Finish.Queue, Node.WorldPosition.Z);

    protected override void Added() => All.Add(this);

    protected override void Destroyed()
    {
        // Destroyed views leave the list together, now and then. One by one, clearing a scene of 20,000 would take seconds.
        if (++gone * 2 < All.Count) return;
        All.RemoveAll(static view => view.Gone);
        gone = 0;
    }
}
