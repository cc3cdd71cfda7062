namespace Tamsorel.Game;

/// <summary>A box in one colour.</summary>
class Plate : Element
{
    /// <param name="picture">A white one, which takes the colour. Without it the box is flat.</param>
    public Plate(string name, Color color, string picture = "")
    {
        Name = name;
        if (picture != "") Style.Sprite = Assets.Need<Sprite>("Tamsorel/" + picture);
        Color = color;
    }

    /// <summary>Sinks a little under the finger.</summary>
    public void OnPress(Action clicked)
    {
        Clicked += clicked;
        Tints = new Tints(Pressed: 1, Sink: 5);
    }

    public Color Color
    {
        set
        {
            if (Style.Sprite == null) Style.Fill = value;
            else Style.SpriteTint = value;
        }
    }
}

/// <summary>Keeps the content of a box that is as wide as the window together in its middle, where the town is.</summary>
sealed class Column : Element
{
    public Column(params Element[] children)
    {
        Name = "Column";
        TakesPointer = false;
        Pin = Pin.Column(1080);
        Children = children;
    }
}

/// <summary>A slab to press.</summary>
class SolidButton : Plate
{
    public SolidButton(string name, float size, Action clicked, string picture = "chip") : base(name, Palette.BtnOn, picture)
    {
        // The pictures show the slab's lower edge: the text stands on the face above it.
        Label = new Caption("label", size, Palette.TxtMain) { Pin = Pin.Whole(new(Bottom: 7)) };
        Children = [Label];
        OnPress(clicked);
    }

    public Caption Label { get; }
}

/// <summary>The light edge of a slab that answers a press now.</summary>
sealed class Rim : Element
{
    /// <param name="foot">How much of the slab's thickness its picture shows below the face.</param>
    public Rim(float foot)
    {
        Name = "rim";
        Pin = Pin.Whole(new(Bottom: foot));
        TakesPointer = false;
        Style.Border = 3;
        Style.BorderColor = Palette.FillBar;
        Style.Radius = 13;
    }
}

/// <summary>A slab that sells something. What cannot be paid is a hollow without a rim, and its price is paler.</summary>
sealed class PriceButton : SolidButton
{
    readonly Sprite? raised, hollow = Assets.Need<Sprite>("Tamsorel/hollow");
    readonly Rim rim = new(foot: 8);

    public PriceButton(string name, Action clicked) : base(name, 24, clicked, "button")
    {
        raised = Style.Sprite;
        Add(rim);
    }

    public bool Allowed
    {
        set
        {
            Enabled = value;
            Color = value ? Palette.BtnOn : Palette.BtnOff;
            Style.Sprite = value ? raised : hollow;
            Label.Style.TextColor = value ? Palette.TxtMain : Palette.TxtDim;
            rim.Shown = value;
        }
    }
}
