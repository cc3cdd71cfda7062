namespace Engine;

/// <summary>Shows a mesh with the texture of its material.</summary>
public sealed class MeshView : View
{
    /// <summary>Null draws nothing.</summary>
    public Mesh? Mesh;

    internal override void Draw(Renderer renderer)
    {
        if (!Mesh.Exists()) return;
        renderer.Batch.Add(Key, Finish, renderer.Find(Finish.Texture), Mesh, [new Instance(Node.World, Color.White, Extra)]);
    }
}
