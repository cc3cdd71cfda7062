using SkiaSharp;

namespace Engine;

/// <summary>Draws what the scene's views show, and owns all that lies on the graphics card for it.</summary>
sealed class Renderer : IDisposable
{
    /// <summary>The window's, or that of a test with graphics.</summary>
    public static Renderer? Current;

    /// <summary>
    /// How often a picture on the graphics card was replaced by a new one, or left its place to others. Until it grows, all of them look as
    /// they did.
    /// </summary>
    public static int Repaints;

    public readonly Atlas Atlas;
    public readonly Surfaces Surfaces;
    public readonly Batch Batch;

    /// <summary>Files for the user interface. While they are listed, the garbage collector frees none on a thread of its own.</summary>
    public readonly List<SKImage> Painted = [];

    Framebuffer? canvas;

    /// <summary>For the canvas.</summary>
    Batch? strokes;
    Rect seen;

    public Renderer(int pageSize = 2048)
    {
        Atlas = new Atlas(pageSize);
        Surfaces = new Surfaces(this);
        Batch = new Batch(this);
    }

    /// <summary>Finds out what the views show, and brings its pictures to the graphics card.</summary>
    /// <returns>See <see cref="Batch.News"/>.</returns>
    public Rect Gather(Camera camera)
    {
        Batch.Clear();
        seen = camera.View;
        // All views in one flat list, the oldest first: no walk through the scene's tree.
        foreach (View view in View.All)
            if (view.On)
                view.Draw(this);
        Engine.Draw.Hand(this);
        return Batch.News(seen);
    }

    /// <summary>Draws what was gathered.</summary>
    public void Draw() => Batch.Draw(Show(seen));

    /// <summary>Whether some of a box may be seen, even when a shader bends it about the origin of its place.</summary>
    public bool Sees(Rect box, in Matrix3x2 place)
    {
        float farthest = Vector2.Max(-new Vector2(box.X, box.Y), new Vector2(box.Right, box.Bottom)).Length();
        Vector4 scale = new(place.M11, place.M12, place.M21, place.M22);
        Vector2 nearest = Vector2.Clamp(place.Translation, new Vector2(seen.X, seen.Y), new Vector2(seen.Right, seen.Bottom));
        return Vector2.Distance(place.Translation, nearest) <= farthest * scale.Length();
    }

    /// <summary>Where a sprite's picture is for a shader of that kind.</summary>
    public TextureArea Find(Sprite sprite, Shader shader)
    {
        if (!shader.WholeTexture && Atlas.Takes(sprite)) return Atlas.Find(sprite);
        Rect part = sprite.Pixels;
        Vector2 size = new(sprite.Texture.Width, sprite.Texture.Height);
        return new TextureArea(Find(sprite.Texture), 0, new Vector2(part.X, part.Y) / size, new Vector2(part.Right, part.Bottom) / size);
    }

    /// <summary>The name of a whole texture on the graphics card; 0 for none.</summary>
    public int Find(Texture? texture)
    {
        if (!texture.Exists()) return 0;
        if (texture.Alone?.Renderer != this) texture.Alone = new LoneTexture(this);
        return texture.Alone.Find(texture);
    }

    /// <summary>Draws one mesh alone, on transparent ground, as it looks in that part of the world.</summary>
    /// <param name="pixels">The picture, as <see cref="Texture"/> keeps it.</param>
    public void Paint(int width, int height, Rect world, Mesh mesh, Material material, Span<byte> pixels)
    {
        if (canvas == null || (canvas.Width, canvas.Height) != (width, height))
        {
            canvas?.Dispose();
            canvas = new Framebuffer(width, height);
        }
        canvas.Begin(new Color(0, 0, 0, 0));
        strokes ??= new Batch(this);
        strokes.Clear();
        strokes.Add(0, material, Find(material.Texture), mesh, [Instance.Plain]);
        strokes.Draw(Show(world));
        canvas.Read(pixels);
    }

    public void Dispose()
    {
        Batch.Dispose();
        strokes?.Dispose();
        Surfaces.Dispose();
        Atlas.Dispose();
        canvas?.Dispose();
    }

    static Matrix4x4 Show(Rect world) => Matrix4x4.CreateOrthographicOffCenter(world.X, world.Right, world.Y, world.Bottom, -1, 1);
}
