namespace VessarkQV.Game;

/// <summary>A panel or a card in the game's hand-inked look. Its children are placed from its corner, not from inside the ink.</summary>
sealed class InkPanel : Element
{
    readonly QVInkFrame face;

    /// <param name="band">A golden rim runs round it: for large panels.</param>
    public InkPanel(string name, Color fill, bool band = false)
    {
        Name = name;
        face = new QVInkFrame(fill, band) { Name = "BasicInkChrome", Pin = Pin.Whole() };
        AddBehind(face);
    }

    public Color Fill { get => face.FillColor; set => face.SetFill(value); }

    /// <summary>Fills up from the left, while something is held or loaded.</summary>
    /// <param name="share">0 to 1.</param>
    public void SetProgress(float share, Color color) => face.SetProgress(share, color);

    /// <summary>The panel sinks into its shadow while it is pressed.</summary>
    public void SetPressed(bool pressed)
    {
        face.SetTouch(lit: false, pressed);
        Style.Move = new Vector2(0, pressed ? QVInkFrame.PressTravel : 0);
    }

    /// <summary>Splits a panel with a band into an upper and a lower one.</summary>
    public void SetDivider(float y) => face.SetDivider(y);
}
