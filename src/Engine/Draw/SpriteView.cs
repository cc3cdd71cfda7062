/*
 * Queues a visible sprite in the renderer's batch, either as one instance of its shape's mesh or,
 * without a shape, as its bounding box.
 */
namespace Engine;

/// <summary>Shows a sprite, held by its pivot.</summary>
public sealed class SpriteView : View
{
    /// <summary>Null draws nothing.</summary>
    public Sprite? Sprite;
    public Color Color = Color.White;

    // About the pivot.
    public bool FlipX;
    public bool FlipY;

    internal override void Draw(Renderer renderer)
    {
        if (Sprite is not { HasPixels: true } || !renderer.Sees(Sprite.Bounds, Node.World)) return;
        Material material = Finish;
        TextureArea area = renderer.Find(Sprite, material.Shader);
        if (Sprite.Shape is { } shape)
        {
            // Scaling comes first, so the mirroring happens about the pivot, before the node turns
            // or moves it.
            Matrix3x2 place = Matrix3x2.CreateScale(FlipX ? -1 : 1, FlipY ? -1 : 1) * Node.World;
            renderer.Batch.Add(Key, material, area.Texture, shape.Mesh, [new Instance(place, Color, Extra, Sprite.Bounds, area)]);
            return;
        }
        Rect box = Sprite.Bounds;
        // Negating both mirrors about x = 0: X -0.5 with Width 2 becomes 0.5 with -2, which spans
        // 0.5 to -1.5.
        if (FlipX) box = box with { X = -box.X, Width = -box.Width };
        if (FlipY) box = box with { Y = -box.Y, Height = -box.Height };
        renderer.Batch.Add(Key, material, area, box, Node.World, Color, Extra);
    }
}
