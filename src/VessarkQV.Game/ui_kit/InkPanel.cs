namespace VessarkQV.Game;

/// <summary>A panel or a card in the game's hand-inked look. What lies on it counts from its very corner, not from inside the ink.</summary>
sealed class InkPanel : Element
{
    readonly Element face = new() { Name = "BasicInkChrome", TakesPointer = false, Style = { Inset = 0, Radius = 16 } };
    readonly Element progress = new() { TakesPointer = false, Style = { Inset = 0, AmountFrom = From.Left, Amount = 0 } };

    /// <param name="band">A golden rim runs round it: for large panels.</param>
    public InkPanel(string name, Color fill, bool band = false)
    {
        (Name, Fill) = (name, fill);
        face.Style.Border = band ? 20 : 5;
        face.Style.BorderColor = band ? new Color(213 / 255f, 186 / 255f, 113 / 255f) : Palette.Ink;
        face.Add(progress);
        AddBehind(face);
    }

    public Color Fill { get => face.Style.Fill ?? Color.Clear; set => face.Style.Fill = value; }

    /// <summary>Fills up from the left, while something is held or loaded.</summary>
    /// <param name="share">0 to 1.</param>
    public void SetProgress(float share, Color color) => (progress.Style.Amount, progress.Style.Fill) = (Math.Clamp(share, 0, 1), color);
}
