namespace Engine;

/// <summary>A tree of elements over the whole screen, measured in reference units from the top left.</summary>
public sealed class Panel : Component
{
    public Element Root { get; } = new();

    /// <summary>Later ones lie on top.</summary>
    public int Order { get; set; }
    public Vector2 Reference { get; set; } = new(1080, 1920);

    /// <summary>What the reference size fits: 0 the screen's width, 1 its height, or something between.</summary>
    public float Match { get; set; }

    /// <summary>In units.</summary>
    public Vector2 Size => throw new NotImplementedException();

    /// <summary>Pixels per unit.</summary>
    public float Scale => throw new NotImplementedException();

    public Vector2 FromScreen(Vector2 pixel) => throw new NotImplementedException();
    public Vector2 ToScreen(Vector2 point) => throw new NotImplementedException();

    /// <summary>A panel point as the <see cref="Pin.At"/> of an element pinned to the middle.</summary>
    public Vector2 Centered(Vector2 point) => throw new NotImplementedException();
    public Element? Pick(Vector2 point) => throw new NotImplementedException();

    /// <summary>Now, instead of at the end of the frame.</summary>
    public void LayOut() => throw new NotImplementedException();
}

public static class Ui
{
    /// <summary>What a press at this pixel would hit, over all panels.</summary>
    public static Element? At(Vector2 pixel) => throw new NotImplementedException();

    /// <summary>What lies under the mouse (0) or a touch.</summary>
    public static Element? Under(int pointer) => throw new NotImplementedException();

    /// <summary>The element last pressed.</summary>
    public static Element? Focus { get; set; }

    /// <summary>Turns what the pointers did this frame into events, until the queue is empty.</summary>
    internal static void Point() => throw new NotImplementedException();

    /// <summary>Due <see cref="Element.Later"/> tasks, then layout and its events, at most five rounds.</summary>
    internal static void Settle() => throw new NotImplementedException();

    /// <summary>All panels, lowest first, in pixels of the screen.</summary>
    internal static void Paint(SkiaSharp.SKCanvas canvas) => throw new NotImplementedException();

    /// <summary>Lost focus and the like: every running press is cancelled.</summary>
    internal static void CancelAll() => throw new NotImplementedException();
    internal static void Reset() => throw new NotImplementedException();
}
