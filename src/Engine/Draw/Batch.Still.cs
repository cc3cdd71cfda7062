using System.Runtime.InteropServices;

namespace Engine;

// Meshes that lie over each other and rest, such as the layers of a ground, are drawn once, into a picture of their own. It stands for them
// until one of them or the camera moves: software then looks once into a picture for each pixel, and not once for each layer.
internal sealed unsafe partial class Batch
{
    /// <summary>All that decides how a mesh looks, when its shader reads no values.</summary>
    readonly record struct Part(Mesh Mesh, int Version, int Texture, Instance Place);

    static readonly Surface stillSurface =
        new(new Material(new Shader("Still", ShaderProgram.Source("still.frag")) { Blend = Blend.Over }), null, 0);

    /// <summary>Over the whole screen.</summary>
    readonly Mesh cover = new();

    // Of this frame and the last one, in the order of drawing; and those in the picture.
    List<Part> parts = [], lastParts = [];
    readonly List<Part> painted = [];
    (Matrix4x4 View, int Repaints) scene, paintedScene;
    Framebuffer? still;

    /// <summary>Where those that the picture shows, or could show, begin among <see cref="parts"/>.</summary>
    int firstStill;

    /// <summary>The most neighbours in the order that look as in the last frame. Fewer than two are none.</summary>
    (int From, int To) FindStill(ReadOnlySpan<int> numbers, Matrix4x4 view)
    {
        (parts, lastParts) = (lastParts, parts);
        parts.Clear();
        bool sameScene = scene == (view, Board.Repaints);
        scene = (view, Board.Repaints);
        (int From, int To) most = default;
        for (int i = 0, from = 0; i < numbers.Length; i++)
        {
            ref Item item = ref items[numbers[i]];
            bool rests = false;
            if (CanRest(item))
            {
                var part = new Part(item.Mesh!, item.Mesh!.Version, item.Surface.Texture, placesInOrder[item.FirstPlace]);
                rests = sameScene && parts.Count < lastParts.Count && part == lastParts[parts.Count];
                parts.Add(part);
            }
            if (!rests) from = i + 1;
            else if (i + 1 - from > most.To - most.From)
            {
                most = (from, i + 1);
                firstStill = parts.Count - (i + 1 - from);
            }
        }
        return most.To - most.From < 2 ? default : most;
    }

    static bool CanRest(in Item item) => item is { Mesh: not null, Times: 1, Surface.Own: null }
        && item.Surface.Material.Shader == Shader.Default && item.Surface.Material.Blend == Blend.Alpha;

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
        cover.On(board).Draw(0, cover.Indices, placesBuffer, 0, 1);
        Calls++;
    }
}
