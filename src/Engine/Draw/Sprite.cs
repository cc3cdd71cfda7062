namespace Engine;

/// <summary>A part of a texture, with the point by which it is placed.</summary>
public sealed class Sprite : Thing
{
    public string Name;
    public Texture Texture { get; }

    /// <summary>Counted from the picture's bottom left.</summary>
    public Rect Pixels { get; }

    /// <summary>In pixels from the bottom left of the part.</summary>
    public Vector2 Pivot { get; }
    public float PerUnit { get; }

    /// <summary>The edges that keep their size when the sprite is stretched as a frame.</summary>
    public Insets Border { get; init; }

    /// <summary>In world units about the pivot.</summary>
    public Rect Bounds { get; }

    /// <summary>Null: one quad.</summary>
    public SpriteShape? Shape;

    /// <summary>Its place on the graphics card, once it was drawn.</summary>
    internal Slot? Slot;
    Silhouette? silhouette;

    /// <param name="pivot">Here as a share of the part's size.</param>
    public Sprite(Texture texture, Rect pixels, Vector2 pivot, float perUnit = 100, string name = "")
    {
        if (pixels is not { X: >= 0, Y: >= 0, Width: >= 1, Height: >= 1 } || pixels.Right > texture.Width || pixels.Bottom > texture.Height)
            throw new ArgumentException($"{pixels} is no part of texture \"{texture.Name}\", which is {texture.Width} × {texture.Height}");
        Texture = texture;
        Pixels = pixels;
        PerUnit = perUnit;
        Name = name;
        Pivot = pivot * new Vector2(pixels.Width, pixels.Height);
        Bounds = new Rect(-Pivot.X / perUnit, -Pivot.Y / perUnit, pixels.Width / perUnit, pixels.Height / perUnit);
    }

    /// <summary>Takes its place on the graphics card, so that no room has to be made when it is first drawn.</summary>
    public void Reserve()
    {
        if (AtlasForIt is { } atlas) atlas.PlaceOf(this);
    }

    /// <summary>Also brings the picture there. Else the first frame that shows it does.</summary>
    public void Prepare()
    {
        if (AtlasForIt is { } atlas) atlas.Find(this);
    }

    /// <summary>Whether it hides what lies behind that point.</summary>
    /// <param name="share">Of its size, from the bottom left.</param>
    public bool Covers(Vector2 share) =>
        share is { X: >= 0 and < 1, Y: >= 0 and < 1 } && (silhouette ??= new Silhouette(this)).Covers(share);

    public override void Destroy()
    {
        if (Gone) return;
        base.Destroy();
        Slot?.Leave();
    }

    /// <summary>False once it or its texture was destroyed.</summary>
    internal bool HasPixels => !Gone && !Texture.Gone;

    Atlas? AtlasForIt => HasPixels && Renderer.Current?.Atlas is { } atlas && atlas.Takes(this) ? atlas : null;

    /// <summary>All of a texture, always the same sprite for it.</summary>
    public static implicit operator Sprite?(Texture? texture) => texture?.Whole;
}
