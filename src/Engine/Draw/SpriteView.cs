namespace Engine;

/// <summary>Shows a sprite, held by its pivot.</summary>
public sealed class SpriteView : View
{
    /// <summary>All that have no material of their own.</summary>
    const int Queue = 3000;

    /// <summary>Null draws nothing.</summary>
    public Sprite? Sprite;
    public Color Color = Color.White;

    // About the pivot.
    public bool FlipX;
    public bool FlipY;

    internal override void Draw(Board board)
    {
        if (!Sprite.Exists() || !Sprite.Texture.Exists()) return;
        Rect box = Sprite.Bounds;
        if (FlipX) box = box with { X = -box.X, Width = -box.Width };
        if (FlipY) box = box with { Y = -box.Y, Height = -box.Height };
        board.Batch.Add(Batch.Key(Order, Queue, Node.WorldPosition.Z), board.Atlas.Find(Sprite), box, Node.World, Color, Extra);
    }
}
