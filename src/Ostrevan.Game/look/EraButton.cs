namespace Ostrevan.Game;

/// <summary>The colours of a button.</summary>
/// <param name="Stroke">Round the button. Only what can be pressed has a dark one.</param>
readonly record struct ButtonInk(Color Fill, Color Shadow, Color Text, Color Stroke)
{
    public static readonly ButtonInk
        Red = new(Palette.RED, Palette.RED_SH, Palette.CREAM, Palette.INK),
        Gold = new(Palette.GOLD, Palette.GOLD_SH, Palette.INK, Palette.INK),
        Cream = new(Palette.CREAM, Palette.GOLD_SH, Palette.INK, Palette.INK),
        Quiet = new(Palette.CREAM3, Palette.DIS_SH, Palette.INK, Palette.INK),
        Plate = new(Color.White, Color.Clear, Palette.INK, Palette.INK),
        // Prices that cannot be paid yet are read most, so they are as dark as any text.
        Off = new(Palette.DIS_BG, Palette.DIS_SH, Palette.INK, Palette.DIS_SH);
}

/// <summary>A button whose colours say whether it can be pressed.</summary>
abstract class EraButton : Element
{
    readonly ButtonInk ink;

    protected EraButton(string name, ButtonInk ink, Caption label)
    {
        Name = name;
        TakesPointer = false;
        this.ink = ink;
        Label = label;
        Face = new Element { Children = [label] };
        // Not on the way down: a swipe through the list may begin here.
        On(Pointing.Up, _ =>
        {
            if (!Face.Enabled) Refused?.Invoke();
        });
    }

    public Caption Label { get; }

    public event Action? Pressed { add => Face.Clicked += value; remove => Face.Clicked -= value; }

    /// <summary>Pressed although it is not allowed.</summary>
    public event Action? Refused;

    public bool Allowed
    {
        set
        {
            Face.Enabled = value;
            Wear(value ? ink : ButtonInk.Off);
        }
    }

    /// <summary>What takes the press, and sinks under it.</summary>
    public Element Face { get; }

    protected virtual void Wear(in ButtonInk now) => Label.Style.TextColor = now.Text;
}

/// <summary>The measures of a round button, in units.</summary>
readonly record struct ButtonShape(float Radius, float StrokeW, float ShadowY)
{
    public static readonly ButtonShape Large = new(16, 5, 6);
}

/// <summary>A rounded slab on its own shadow, onto which a press pushes it.</summary>
class RoundButton : EraButton
{
    readonly Card shadow;

    public RoundButton(string name, string label, float fontSize, ButtonInk ink, ButtonShape shape)
        : base(name, ink, new Caption("Label", fontSize, ink.Text) { Text = label, Pin = Pin.Whole(4) })
    {
        shadow = new Card("Shadow", shape.Radius, ink.Shadow) { Pin = Pin.Whole(new(Top: shape.ShadowY, Bottom: -shape.ShadowY)) };
        Face.Name = "Fill";
        Face.Pin = Pin.Whole();
        Face.Tints = new Tints(Hover: 1.06f, Pressed: 0.86f, Sink: shape.ShadowY);
        Face.Style.Radius = shape.Radius;
        Face.Style.Fill = ink.Fill;
        Face.Style.Border = shape.StrokeW;
        Face.Style.BorderColor = ink.Stroke;
        Children = [shadow, Face];
    }

    protected override void Wear(in ButtonInk now)
    {
        base.Wear(now);
        Face.Style.Fill = now.Fill;
        Face.Style.BorderColor = now.Stroke;
        shadow.Style.Fill = now.Shadow;
    }
}

/// <summary>A round button that also says what it costs, in one line where it is low.</summary>
sealed class PriceButton : RoundButton
{
    const float Side = 16;

    readonly float fontSize;

    public PriceButton(string name, float fontSize, ButtonInk ink, ButtonShape shape) : base(name, "", fontSize, ink, shape)
    {
        this.fontSize = fontSize;
        Price = new Caption("Price", fontSize, ink.Text) { Style = { Bold = true } };
        Face.Add(Price);
        IsTall = false;
    }

    public Caption Price { get; }

    /// <summary>There is room for a second line, and for larger letters.</summary>
    public bool IsTall
    {
        set
        {
            float size = value ? fontSize * 1.15f : fontSize;
            Label.Pin = value ? Pin.Part(0, 0.5f, 1, 0.9f) : Pin.Whole(new(Left: Side));
            Label.Style.FontSize = size;
            Label.Style.TextAlign = value ? Align.Middle : Align.Left;
            Price.Pin = value ? Pin.Part(0, 0.1f, 1, 0.5f) : Pin.Whole(new(Right: Side));
            Price.Style.FontSize = size * 1.15f;
            Price.Style.TextAlign = value ? Align.Middle : Align.Right;
            // It swells when it is refused, and stays in the button.
            Price.Style.Origin = new Vector2(value ? 0.5f : 1, 0.5f);
        }
    }

    protected override void Wear(in ButtonInk now)
    {
        base.Wear(now);
        Price.Style.TextColor = now.Text;
    }
}

/// <summary>A painted plate to press.</summary>
sealed class PlateButton : EraButton
{
    public PlateButton(string name, string label, Sprite plate)
        : base(name, ButtonInk.Plate, new Caption("LiveLabel", 32, Palette.INK) { Text = label, BestFit = new(20, 32) })
    {
        Label.Pin = Pin.FromTop(24, 22, 435, 161);
        Face.Pin = Pin.Whole();
        Face.Style.Sprite = plate;
        Face.Tints = new Tints(Hover: 1.05f, Pressed: 0.82f, Sink: 5);
        Children = [Face];
    }

    protected override void Wear(in ButtonInk now)
    {
        base.Wear(now);
        Face.Style.SpriteTint = now.Fill;
    }
}
