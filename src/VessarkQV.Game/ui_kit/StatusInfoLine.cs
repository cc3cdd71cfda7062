namespace VessarkQV.Game;

/// <summary>One line of the card that explains a rule, with a picture before it.</summary>
sealed class StatusInfoLine : Element
{
    readonly Picture icon;
    readonly SizedLabel text;

    public StatusInfoLine(int index)
    {
        Name = $"StatusInfoRow{index}";
        TakesPointer = false;
        Shown = false;
        icon = new Picture($"StatusInfoRowIcon{index}", fit: Fit.Inside);
        text = new SizedLabel($"StatusInfoRowText{index}", 32, Face.Body) { Style = { Wrap = true, TextAlign = Align.Left } };
        Children = [icon, text];
    }

    public void Fill(QVStatusInfoRow row)
    {
        icon.Sprite = row.TowerId != null ? Art.Tower(row.TowerId) : Art.Ui(row.UiArt!);
        text.Text = QVLoc.T(row.TextId);
    }

    /// <param name="k">Scale of the card, below 1 on a low screen.</param>
    public void LayOut(Rect place, float k)
    {
        float side = QVStatusInfoLayout.IconSize * k, left = side + QVStatusInfoLayout.RowIconGap;
        Pin = Pin.FromTop(place);
        icon.Pin = Pin.FromTop(0, (place.Height - side) / 2, side, side);
        text.Pin = Pin.FromTop(left, 0, Math.Max(0, place.Width - left), place.Height);
        text.SetSize(32 * k);
    }
}
