namespace Engine;

/// <summary>How the engine's own pages look, which speak where no game can.</summary>
static class OwnLook
{
    public static readonly Color Paper = Color.Parse("#F4E7C8"), Ink = Color.Parse("#3B2A1A");
    static readonly Color red = Color.Parse("#8C2F23");

    /// <summary>The plain face has no traditional forms beside it.</summary>
    public static Font? Font => Assets.Load<Font>("Fonts/Default-Bold");

    /// <summary>In the middle of the lower edge.</summary>
    public static Button MakeButton(string name, string text, Action pressed) => new(pressed)
    {
        Name = name,
        Text = text,
        Pin = Pin.Spot(0.5f, 0, 240, 56, up: 58),
        Tints = new Tints(Hover: 1.15f, Pressed: 0.85f),
        Style =
        {
            Fill = red,
            Radius = 8,
            FontSize = 22,
            TextAlign = Align.Middle,
            TextColor = Paper,
        },
    };
}
