namespace VessarkQV.Game;

/// <summary>A message that is shown for a while: what was done, why something was refused, or what can be done.</summary>
sealed class EditorToast : Label
{
    public const float Height = 58;

    double until;

    public EditorToast(string name)
    {
        Name = name;
        TakesPointer = false;
        Rich = false;
        Shown = false;
        Style.Height = Height;
        Style.Shrink = 0;
        Style.Font = Faces.LoadFont();
        BestFit = new TextFit(16, 32, Lines: true);
        Style.Wrap = true;
        Style.TextAlign = Align.Middle;
        Style.TextColor = new Color(0.98f, 0.93f, 0.75f);
        Style.Fill = new Color(0.05f, 0.05f, 0.06f, 0.82f);
    }

    /// <summary>Replaces the last message.</summary>
    public void Say(string text, float seconds)
    {
        Text = text;
        Shown = true;
        until = Clock.Now + seconds;
    }

    public void Follow()
    {
        if (Shown && Clock.Now > until) Shown = false;
    }
}
