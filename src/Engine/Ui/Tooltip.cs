namespace Engine;

public partial class Element
{
    /// <summary>Comes up beside a mouse that rests here, also on what hangs in this element.</summary>
    public string Tooltip = "";
}

/// <summary>The one tooltip on the screen.</summary>
sealed class Tooltip
{
    const float Delay = 0.6f, Distance = 30;

    Element? owner;
    float rested;
    Label? label;

    /// <summary>Once a frame, before the layout.</summary>
    public void Follow(Pointer? mouse)
    {
        Element? now = mouse is { IsDown: false } ? mouse.Over : null;
        while (now is { Tooltip: "" }) now = now.Holder;
        if (now != owner)
        {
            label?.Destroy();
            owner = now;
            rested = 0;
            label = null;
        }
        if (owner?.Panel is not { } panel || label != null) return;
        rested += Clock.Delta;
        if (rested < Delay) return;

        label = Make(owner.Tooltip);
        PlaceBeside(label.Style, panel.FromScreen(mouse!.Pixel), panel.Size);
        panel.Root.Add(label);
    }

    static Label Make(string text)
    {
        Label label = new() { Text = text, TakesPointer = false };
        Style style = label.Style;
        style.Absolute = true;
        style.MaxWidth = 480;
        style.Padding = new Insets(16, 8, 16, 8);
        style.Radius = 8;
        style.Fill = new Color(0.1f, 0.08f, 0.09f, 0.92f);
        style.TextColor = Color.White;
        style.FontSize = 26;
        return label;
    }

    /// <summary>On the side where there is more room.</summary>
    static void PlaceBeside(Style style, Vector2 point, Vector2 room)
    {
        bool left = point.X < room.X / 2, above = point.Y < room.Y / 2;
        style.Left = left ? point.X : null;
        style.Right = left ? null : room.X - point.X;
        style.Top = above ? point.Y + Distance : null;
        style.Bottom = above ? null : room.Y - point.Y + Distance;
    }
}
