namespace VessarkQV.Game;

/// <summary>A panel or a card in the game's hand-inked look.</summary>
class InkPanel : Element
{
    readonly Element progress = new() { TakesPointer = false, Style = { Inset = 0, AmountFrom = From.Left, Amount = 0 } };

    /// <param name="band">A golden rim runs round it: for large panels.</param>
    public InkPanel(string name, Color fill, bool band = false)
    {
        (Name, Fill) = (name, fill);
        (Style.Border, Style.Radius) = (band ? 20 : 5, 16);
        Style.BorderColor = band ? new Color(213 / 255f, 186 / 255f, 113 / 255f) : Palette.Ink;
        AddBehind(progress);
    }

    public Color Fill { get => Style.Fill ?? Color.Clear; set => Style.Fill = value; }

    /// <summary>Fills up from the left, while something is held or loaded.</summary>
    /// <param name="share">0 to 1.</param>
    public void SetProgress(float share, Color color) => (progress.Style.Amount, progress.Style.Fill) = (Math.Clamp(share, 0, 1), color);
}
