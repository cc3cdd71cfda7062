namespace Engine;

/// <summary>An element with a text of its own, over its box and under its children.</summary>
public class Label : Element
{
    public string Text { get; set; } = "";

    /// <summary>Tags like &lt;b&gt; take effect.</summary>
    public bool Rich = true;

    /// <summary>At the label's own font, size and weight.</summary>
    public Vector2 Measure(string text, float width = float.PositiveInfinity) => throw new NotImplementedException();
}

/// <summary>A label that is there to be clicked. It has no look of its own.</summary>
public class Button : Label
{
    public Button(Action? clicked = null)
    {
        if (clicked != null) Clicked += clicked;
    }

    internal override bool Clickable => true;
}
