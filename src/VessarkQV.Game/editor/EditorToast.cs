namespace VessarkQV.Game;

/// <summary>One line, for a while: what was done, why something was not, and what can be done.</summary>
sealed class EditorToast : Label
{
    double until;

    public EditorToast()
    {
        (Name, TakesPointer, Rich, Shown) = ("Toast", false, false, false);
        (Style.Absolute, Style.Right, Style.Padding) = (true, EditorPanel.Margin, new Insets(Top: 12, Bottom: 12));
        (Style.Font, Style.FontSize, Style.Wrap, Style.TextAlign) = (Faces.LoadFont(), EditorChip.FontSize, true, Align.Middle);
        (Style.TextColor, Style.Fill) = (new Color(0.98f, 0.93f, 0.75f), new Color(0.05f, 0.05f, 0.06f, 0.82f));
    }

    /// <summary>Takes the place of whatever was said before.</summary>
    public void Say(string text, float seconds) => (Text, Shown, until) = (text, true, Clock.Now + seconds);

    public void Follow()
    {
        if (Shown && Clock.Now > until) Shown = false;
    }
}
