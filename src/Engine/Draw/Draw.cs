using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Draws things that are no components, for this frame only. With equal order, queue and z they come after all views.</summary>
public static class Draw
{
    readonly record struct Request(ulong Key, Mesh Mesh, Material Material, int First, int Count);

    static readonly List<Request> requests = [];
    static readonly List<Instance> places = new(Batch.ManyPlaces);

    /// <summary>All of them at the z of the first one.</summary>
    /// <param name="colors">One for each place, or none: white.</param>
    /// <param name="extra">Four numbers for the shader; one for each place, or none.</param>
    public static void Many(Mesh mesh, Material material,
        ReadOnlySpan<Matrix4x4> places, ReadOnlySpan<Vector4> colors, ReadOnlySpan<Vector4> extra, int order = 0)
    {
        if (places.IsEmpty) return;
        requests.Add(new Request(Batch.Key(order, material.Queue, places[0].M43), mesh, material, Draw.places.Count, places.Length));
        for (int i = 0; i < places.Length; i++)
        {
            Matrix4x4 at = places[i];
            Matrix3x2 flat = new(at.M11, at.M12, at.M21, at.M22, at.M41, at.M42);
            Draw.places.Add(new Instance(flat, colors.IsEmpty ? Vector4.One : colors[i], extra.IsEmpty ? Vector4.Zero : extra[i]));
        }
    }

    internal static bool Waits => requests.Count > 0;

    internal static void Hand(Renderer renderer)
    {
        foreach (Request request in requests)
        {
            if (!request.Mesh.Exists()) continue;
            ReadOnlySpan<Instance> own = CollectionsMarshal.AsSpan(places).Slice(request.First, request.Count);
            renderer.Batch.Add(request.Key, request.Material, renderer.Find(request.Material.Texture), request.Mesh, own);
        }
        Forget();
    }

    internal static void Forget()
    {
        requests.Clear();
        places.Clear();
    }
}
