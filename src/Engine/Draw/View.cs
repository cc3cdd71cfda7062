namespace Engine;

/// <summary>
/// A component that shows something in the world. Drawn by <see cref="Order"/>, then z from far to near, then age.
/// </summary>
public abstract class View : Component
{
    public int Order;

    /// <summary>Four numbers that travel with the picture to its shader, at no cost.</summary>
    public Vector4 Extra;
}

public sealed class SpriteView : View
{
    /// <summary>Null draws nothing.</summary>
    public Sprite? Sprite;
    public Color Color = Color.White;
    public bool FlipX;
    public bool FlipY;
}
