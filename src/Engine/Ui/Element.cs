namespace Engine;

/// <summary>A box of the user interface: placed by its <see cref="Pin"/>, or by its style when it has none.</summary>
public class Element : Thing
{
    public string Name = "";

    /// <summary>False: presses fall through to what lies behind.</summary>
    public bool TakesPointer = true;
    public bool Enabled { get; set; } = true;
    public bool EnabledInTree => throw new NotImplementedException();
    public bool Shown { get; set; } = true;
    public Style Style { get; } = new();
    public Pin? Pin { get; set; }
    public Panel? Panel => throw new NotImplementedException();
    public Element? Parent => throw new NotImplementedException();
    public IReadOnlyList<Element> Children => throw new NotImplementedException();

    public void Add(Element e) => throw new NotImplementedException();
    public void Insert(int at, Element e) => throw new NotImplementedException();

    /// <summary>Allows a return; <see cref="Thing.Destroy"/> does not.</summary>
    public void Remove() => throw new NotImplementedException();
    public void Clear() => throw new NotImplementedException();
    public void ToFront() => throw new NotImplementedException();

    public T? Find<T>(string? name = null) where T : Element => throw new NotImplementedException();

    /// <summary>In the parent, before motion; y down.</summary>
    public Rect Box => throw new NotImplementedException();

    /// <summary>In the panel, after all motion.</summary>
    public Rect Bounds => throw new NotImplementedException();

    public event Action? Clicked;

    /// <summary>Null: the element looks the same whatever the pointer does.</summary>
    public Tints? Tints;

    /// <summary>Runs with the layout of a later frame, never inside this call.</summary>
    public Routine Later(Action action, float seconds = 0, float every = 0) => throw new NotImplementedException();
}

/// <summary>How a button answers the pointer: factors on the colours of its target.</summary>
public sealed record Tints(float Normal = 1, float Hover = 1, float Pressed = 0.8f, float Disabled = 1, float Fade = 0.1f);
