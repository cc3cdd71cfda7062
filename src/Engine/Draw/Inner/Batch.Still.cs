using System.Runtime.InteropServices;

namespace Engine;

// Layers over each other that do not change, such as a ground's, are drawn once, into a picture of their own. It replaces them until one
// of them or the camera moves: software then reads one texel for each pixel, not one for each layer.
sealed unsafe partial class Batch
{
    /// <summary>With fewer layers over the whole screen, the picture would save no time.</summary>
    const float FewestLayers = 1.5f;

    /// <summary>All that decides how an item looks, when its shader reads no values. Three corners tell where a sprite is.</summary>
    readonly record struct Part(int Texture, Mesh? Mesh, int Version, Instance Place, Vertex First, Vertex Second, Vertex Third);

    static readonly Surface stillSurface =
        new(new Material(new Shader("Still", ShaderProgram.Source("still.frag")) { Blend = Blend.Over }), 0);

    /// <summary>A quad over the whole screen.</summary>
    readonly Mesh cover = new();

    // In the order of drawing: this frame's, the last frame's, and those in the picture.
    List<Part> parts = [], lastParts = [];
    readonly List<Part> painted = [];
    (Matrix4x4 View, int Repaints) scene, paintedScene;
    Framebuffer? still;

    /// <summary>What the picture replaces in this frame, by places in the order of drawing.</summary>
    (int From, int To) stillRun;

    /// <summary>The index in <see cref="parts"/> of the first one that the picture shows, or could show.</summary>
    int firstStill;

    /// <summary>The run of unchanged items that covers most. Empty when none has <see cref="FewestLayers"/>.</summary>
    (int From, int To) FindStill(ReadOnlySpan<int> numbers, Matrix4x4 view)
    {
        (parts, lastParts) = (lastParts, parts);
        parts.Clear();
        bool sameScene = scene == (view, Renderer.Repaints);
        scene = (view, Renderer.Repaints);
        (int From, int To) most = default;
        float layers = 0, mostLayers = FewestLayers;
        for (int i = 0, from = 0; i < numbers.Length; i++)
        {
            bool rests = false;
            if (CanRest(items[numbers[i]]))
            {
                Part part = PartOf(numbers[i]);
                rests = sameScene && parts.Count < lastParts.Count && part == lastParts[parts.Count];
                parts.Add(part);
                layers += LayersOf(part, view);
            }
            if (!rests)
            {
                from = i + 1;
                layers = 0;
            }
            else if (layers >= mostLayers)
            {
                most = (from, i + 1);
                mostLayers = layers;
                firstStill = parts.Count - (i + 1 - from);
            }
        }
        return most;
    }

    static bool CanRest(in Item item) =>
        item.Times == 1 && item.Surface.Material.Shader == Shader.Default && item.Surface.Material.Blend == Blend.Alpha;

    Part PartOf(int number)
    {
        ref Item item = ref items[number];
        if (item.Mesh is { } mesh)
            return new Part(item.Surface.Texture, mesh, mesh.Version, placesInOrder[item.FirstPlace], default, default, default);
        ReadOnlySpan<Vertex> corners = vertices.AsSpan(number * 4, 4);
        return new Part(item.Surface.Texture, null, 0, default, corners[0], corners[1], corners[2]);
    }

    /// <summary>How much of the screen it covers. A mesh counts as all of it.</summary>
    static float LayersOf(in Part part, in Matrix4x4 view)
    {
        if (part.Mesh != null) return 1;
        Vector2 right = part.Second.At - part.First.At, up = part.Third.At - part.Second.At;
        return Math.Min(1, MathF.Abs((right.X * up.Y - right.Y * up.X) * view.M11 * view.M22) / 4);
    }

    void DrawStill(ReadOnlySpan<int> numbers, int from, int to, Matrix4x4 view)
    {
        Framebuffer target = Framebuffer.Current!;
        ReadOnlySpan<Part> shown = CollectionsMarshal.AsSpan(parts).Slice(firstStill, to - from);
        bool fits = still != null && (still.Width, still.Height) == (target.Width, target.Height);
        if (!fits || paintedScene != scene || !shown.SequenceEqual(CollectionsMarshal.AsSpan(painted)))
        {
            if (!fits)
            {
                still?.Dispose();
                still = new Framebuffer(target.Width, target.Height);
            }
            still!.Begin(new Color(0, 0, 0, 0));
            for (int i = from; i < to; i++)
                if (surfaces.Use(items[numbers[i]].Surface, view)) Draw(numbers.Slice(i, 1), i);
            target.Resume();
            painted.Clear();
            painted.AddRange(shown);
            paintedScene = scene;
        }
        if (cover.Points == 0) cover.Set([new(-1, -1, 0), new(1, -1, 0), new(1, 1, 0), new(-1, 1, 0)], [], [], [], [0, 1, 2, 0, 2, 3]);
        surfaces.Use(stillSurface, Matrix4x4.Identity);
        Gl.BindTexture(Gl.Texture2D, still!.Texture);
        cover.On(renderer).Draw(0, cover.Indices, placesBuffer, 0, 1);
        Calls++;
    }
}
