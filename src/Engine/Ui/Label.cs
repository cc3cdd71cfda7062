namespace Engine;

public class Label : Element
{
    public string Text { get; set; } = "";

    /// <summary>Tags like &lt;b&gt; take effect.</summary>
    public bool Rich = true;
    public Vector2 Measure(string text, float width = float.PositiveInfinity) => throw new NotImplementedException();
}

public class Button : Label
{
    public Button(Action? clicked = null)
    {
        if (clicked != null) Clicked += clicked;
    }
}
