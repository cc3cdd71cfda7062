namespace Tamsorel.Game;

// What the screen is made of: boxes and texts, placed by fractions of their parent and units from there, y up.
partial class TamsGameController
{
    /// <summary>Between two points of the parent. Insets leave room at the left and the right.</summary>
    static Pin Between(float left, float bottom, float right, float top, float insetLeft = 0, float insetRight = 0) =>
        new() { Min = new(left, bottom), Max = new(right, top), Low = new(insetLeft, 0), High = new(-insetRight, 0) };

    /// <summary>A box with its middle at a point of the parent.</summary>
    static Pin Around(float x, float y, float width, float height, float right = 0, float up = 0) =>
        new() { Min = new(x, y), Max = new(x, y), Size = new(width, height), At = new(right, up) };

    /// <summary>As wide as the parent, counted down from its top.</summary>
    static Pin Strip(float down, float height, float inset = 0) =>
        new() { Min = new(0, 1), Max = new(1, 1), Low = new(inset, -down - height), High = new(-inset, -down) };

    /// <param name="picture">A white one, which takes the colour. Without it the box is flat.</param>
    static Element Panel(Element parent, string name, Pin place, Color color, string picture = "")
    {
        var box = new Element { Name = name, Pin = place };
        if (picture != "") box.Style.Picture = Assets.Need<Sprite>("Tamsorel/" + picture);
        Paint(box, color);
        parent.Add(box);
        return box;
    }

    static void Paint(Element box, Color color)
    {
        if (box.Style.Picture == null) box.Style.Fill = color;
        else box.Style.PictureTint = color;
    }

    /// <summary>A text that never wraps and may be larger than its box.</summary>
    static Label Label(Element parent, string name, Pin place, string text, float size, Color color, Align align = Align.Middle)
    {
        var label = new Label { Name = name, Pin = place, Text = text, TakesPointer = false };
        label.Style.FontSize = size;
        label.Style.TextColor = color;
        label.Style.TextAlign = align;
        label.Style.Wrap = false;
        parent.Add(label);
        return label;
    }

    /// <summary>For texts that lie on a picture.</summary>
    static void Outline(Label label)
    {
        label.Style.Outline = 5;
        label.Style.OutlineColor = Color.Black;
    }

    readonly record struct ButtonUi(Element Box, Label Label);

    /// <summary>Buttons show whether they can be pressed by their colour alone: whoever enables one paints it too.</summary>
    static ButtonUi SolidButton(Element parent, string name, Pin place, string text, float size, Action clicked, string picture = "chip")
    {
        var button = Panel(parent, name, place, BtnOn, picture);
        button.Clicked += clicked;
        // The pictures are slabs that show their lower edge: the text stands on the face above it.
        var face = new Pin { Min = default, Max = Vector2.One, Low = new(0, 7) };
        return new ButtonUi(button, Label(button, "label", face, text, size, TxtMain));
    }
}
