namespace Engine;

/// <summary>A place in the scene that carries components and other nodes. Placements nest: scale, then turn, then move.</summary>
public sealed class Node : Thing
{
    public string Name;

    /// <summary>Survives <see cref="Scene.Reload"/>.</summary>
    public bool Keep;

    public Node(string name, Node? parent = null) => (Name, Parent) = (name, parent);

    public Node? Parent { get; set; }
    public IReadOnlyList<Node> Children => throw new NotImplementedException();
    public bool Active { get; set; } = true;
    public bool ActiveInTree => throw new NotImplementedException();
    public Vector3 Position { get; set; }
    public float Angle { get; set; }
    public Vector2 Scale { get; set; } = Vector2.One;
    public Vector3 WorldPosition { get; set; }
    public float WorldAngle { get; set; }
    public Vector2 WorldScale => throw new NotImplementedException();

    public Vector3 ToWorld(Vector3 local) => throw new NotImplementedException();
    public Vector3 ToLocal(Vector3 world) => throw new NotImplementedException();
    public T Add<T>() where T : Component, new() => throw new NotImplementedException();
    public T? Get<T>() where T : Component => throw new NotImplementedException();
}
