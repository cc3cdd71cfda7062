/*
 * Shows one message in a bordered box and hides it when its time runs out: Show sets the text and
 * starts the countdown, and Tick, which has to be called with the passed seconds, runs it down.
 */
namespace VessarkQV.Game;

/// <summary>A short message over all pages. It goes by itself.</summary>
sealed class Toast : Element
{
    const float Seconds = 2, Width = 760, Height = 130;

    readonly SizedLabel text = new("DebugToastText", 32) { LeastHeight = 0.75f, Pin = Pin.Whole(5), Style = { Wrap = true } };
    float secondsLeft;

    public Toast()
    {
        Name = "DebugToast";
        TakesPointer = false;
        Shown = false;
        Style.Fill = new Color(0.08f, 0.07f, 0.08f, 0.96f);
        Style.BorderColor = Palette.Coral;
        Style.Border = 5;
        Style.Radius = 16;
        Children = [text];
    }

    public void Show(string message)
    {
        text.Text = message;
        Pin = Pin.FromTop((PanelSpace.Width - Width) / 2, (PanelSpace.PanelHeight - Height) / 2, Width, Height);
        Shown = true;
        // A second message during the first replaces its text and gets the full 2 seconds.
        secondsLeft = Seconds;
        ToFront();
    }

    public void Tick(float dt)
    {
        if (!Shown) return;
        secondsLeft -= dt;
        if (secondsLeft <= 0) Shown = false;
    }
}
