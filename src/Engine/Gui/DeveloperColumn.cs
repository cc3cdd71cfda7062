namespace Engine;

/// <summary>
/// A game's developer panel: a column at the left edge that folds into a button. The constructor lists its rows once, from top to bottom.
/// </summary>
/// <example><c>Section("time", ("0", () => game.DevSpeed = 0), ("1", () => game.DevSpeed = 1));</c></example>
/// <param name="fold">On the button that folds it; the other one brings it back.</param>
public abstract class DeveloperColumn(
    string title, Font? font = null, float width = 340, string fold = "<", string unfold = "DEV >") : Component
{
    const float Edge = 8;

    readonly List<Action> rows = [];
    Vector2 scroll;

    public bool Folded { get; set; }

    /// <summary>Whatever calls <see cref="Gui"/>: fields, or rows that are not always there.</summary>
    protected void Row(Action draw) => rows.Add(draw);

    protected void Gap(float units) => Row(() => Gui.Gap(units));

    /// <param name="text">Asked for in every frame: keep it, and build it anew when its values change.</param>
    protected void Line(Func<string> text) => Row(() => Gui.Label(text()));

    /// <summary>A text that is written anew only when its facts have changed.</summary>
    /// <example><c>Line(Kept(() => game.Gold, gold => $"gold {gold}"));</c></example>
    protected static Func<string> Kept<T>(Func<T> facts, Func<T, string> write)
    {
        Written<T> written = new();
        string text = "";
        return () =>
        {
            T now = facts();
            if (written.Changes(now)) text = write(now);
            return text;
        };
    }

    protected void Button(Func<string> text, Action clicked) => Row(() =>
    {
        if (Gui.Button(text())) clicked();
    });

    /// <summary>A bold line, and a row of buttons below it. Texts that may change are asked for, as in <see cref="Line"/>.</summary>
    protected void Section(string title, params (string Text, Action Clicked)[] buttons) => Section(() => title, buttons);

    protected void Section(Func<string> title, params (string Text, Action Clicked)[] buttons) =>
        Section(title, [.. buttons.Select(button => ((Func<string>)(() => button.Text), button.Clicked))]);

    protected void Section(Func<string> title, params (Func<string> Text, Action Clicked)[] buttons)
    {
        Line(Kept(title, now => $"<b>{now}</b>"));
        Buttons(buttons);
    }

    /// <summary>Side by side.</summary>
    protected void Buttons(params (Func<string> Text, Action Clicked)[] buttons) => Row(() =>
    {
        using (Gui.Row())
            foreach ((Func<string> text, Action clicked) in buttons)
                if (Gui.Button(text())) clicked();
    });

    protected sealed override void DrawGui()
    {
        Gui.Scale = Math.Max(1, Screen.Width / 640f);
        if (font != null) Gui.Font = font;
        if (Folded)
        {
            Folded = !Gui.Button(new Rect(Edge, Edge, 90, 34), unfold);
            return;
        }

        Vector2 room = new Vector2(Screen.Width, Screen.Height) / Gui.Scale - new Vector2(2 * Edge);
        using (Gui.Area(new Rect(Edge, Edge, Math.Min(width, room.X), room.Y)))
        using (Gui.Scroll(ref scroll))
        {
            using (Gui.Row())
            {
                Gui.Label(title);
                Gui.Spring();
                if (Gui.Button(fold, width: 34)) Folded = true;
            }
            foreach (Action draw in rows) draw();
        }
    }
}
