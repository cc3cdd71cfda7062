/*
 * Holds one message box that is reused: Show fills, places and raises it and starts a countdown,
 * and Tick runs that down until Hide takes the box away.
 */
namespace VessarkQV.Game;

/// <summary>Says in a few words why something was refused, above the finger.</summary>
sealed class DenyToast : Element
{
    const float Seconds = 1.9f, Width = 640, Height = 104, Lift = 220, Margin = 16;

    readonly FittedLabel text = new("DenyToastText", 40, 26, Face.Body, inset: 6) { Pin = Pin.FromTop(26, 6, 600, Height) };
    float secondsLeft;

    public DenyToast()
    {
        Name = "DenyToast";
        TakesPointer = false;
        Shown = false;
        Style.Fill = Palette.Ivory;
        Style.BorderColor = Palette.Ink;
        Style.Border = 6;
        Style.Radius = 20;
        Children = [text];
    }

    /// <param name="point">In the panel.</param>
    public void Show(string message, Vector2 point)
    {
        text.Text = message;
        // Centred on the point but kept inside the side margins: X = 100 gives -220, which becomes
        // 16.
        float left = Math.Clamp(point.X - Width / 2, Margin, PanelSpace.Width - Width - Margin);
        // The inner Max keeps the upper bound from dropping below Margin on a very low panel,
        // where Math.Clamp would throw.
        float top = Math.Clamp(point.Y - Lift, Margin, Math.Max(Margin, PanelSpace.FullPanelHeight - Height - Margin));
        Pin = Pin.FromTop(left, top, Width, Height);
        Shown = true;
        // A new message gets the full time, even if the last one was still showing.
        secondsLeft = Seconds;
        ToFront();
    }

    public void Tick(float dt)
    {
        if (!Shown) return;
        secondsLeft -= dt;
        if (secondsLeft <= 0) Hide();
    }

    public void Hide() => Shown = false;
}
