namespace VessarkObrent.Game;

/// <summary>What the landscape layout is drawn with. Rects count from the top left of the canvas.</summary>
public static class Boxes
{
    public static Pin Place(Rect rect) => Pin.FromTop(rect.X, rect.Y, rect.Width, rect.Height);

    /// <summary>For a child of something that was itself placed at <paramref name="parent"/>.</summary>
    public static Pin PlaceIn(Rect rect, Rect parent) => Place(rect with { X = rect.X - parent.X, Y = rect.Y - parent.Y });

    /// <summary>A part of the rect, in shares of its size.</summary>
    public static Rect Carve(Rect rect, float fx, float fy, float fw, float fh) =>
        new(rect.X + rect.Width * fx, rect.Y + rect.Height * fy, rect.Width * fw, rect.Height * fh);

    /// <summary>A line round the element, outside its box.</summary>
    /// <param name="color">None: the usual grey.</param>
    public static void AddOutline(Element box, float strokePx, Color? color = null)
    {
        float wide = Math.Max(strokePx, 1);
        box.AddBehind(new Element
        {
            Name = "Outline",
            Pin = Pin.Whole(-wide),
            TakesPointer = false,
            Style = { Border = wide, BorderColor = color ?? ObrentLayoutB.OutlineCol },
        });
    }

    /// <summary>A frame inside the rect, without a filling.</summary>
    public static Element BorderRing(string name, Rect rect, float strokePx, Color color) => new()
    {
        Name = name,
        Pin = Place(rect),
        TakesPointer = false,
        Style = { Border = Math.Max(strokePx, 1), BorderColor = color },
    };

    /// <summary>Tells developers what a box is.</summary>
    public static void CornerTag(Element host, string text) => host.Add(new Label
    {
        Name = "Tag",
        Text = text,
        Pin = Pin.FromTop(6, 4, 10, 16),
        TakesPointer = false,
        Style = { FontSize = 13, TextColor = ObrentLayoutB.TagInk, TextAlign = Align.UpperLeft, Wrap = false },
    });
}
