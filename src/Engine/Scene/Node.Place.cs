namespace Engine;

/// <summary>Where a node is. Placements nest: scale, then turn, then move. Angles are degrees, counter-clockwise.</summary>
public sealed partial class Node
{
    Vector3 position;
    float angle;
    Vector2 scale = Vector2.One;

    // The place in the world, computed when it is asked for. A node that moves marks all below it as moved.
    Matrix3x2 world;
    float depth;
    bool moved;

    public Vector3 Position { get => position; set { position = value; MarkMoved(); } }

    public float Angle { get => angle; set { angle = value; MarkMoved(); } }

    public Vector2 Scale { get => scale; set { scale = value; MarkMoved(); } }

    public Vector3 WorldPosition => ToWorld(Vector3.Zero);

    /// <summary>The product of the scales from the root down.</summary>
    public Vector2 WorldScale => scale * (parent?.WorldScale ?? Vector2.One);

    public Vector3 ToWorld(Vector3 local) => new(Vector2.Transform(new Vector2(local.X, local.Y), World), local.Z + depth);

    public Vector3 ToLocal(Vector3 place)
    {
        // A scale of 0 cannot be undone. For such a node every place in the world is its own origin.
        Vector2 flat = Matrix3x2.Invert(World, out Matrix3x2 back) ? Vector2.Transform(new Vector2(place.X, place.Y), back) : Vector2.Zero;
        return new Vector3(flat, place.Z - depth);
    }

    /// <summary>From the node's own units to the world's, without z.</summary>
    internal Matrix3x2 World
    {
        get
        {
            if (moved) Place();
            return world;
        }
    }

    void Place()
    {
        moved = false;
        world = Matrix3x2.CreateScale(scale);
        if (angle != 0) world *= Matrix3x2.CreateRotation(float.DegreesToRadians(angle));
        world.Translation = new Vector2(position.X, position.Y);
        depth = position.Z;
        if (parent == null) return;
        world *= parent.World;
        depth += parent.depth;
    }

    void MarkMoved()
    {
        if (moved) return;
        moved = true;
        for (int i = 0; i < children.Count; i++) children[i].MarkMoved();
    }
}
