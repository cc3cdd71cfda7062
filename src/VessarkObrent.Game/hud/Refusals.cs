namespace VessarkObrent.Game;

/// <summary>Answers a press that is refused: the button shakes, and a note above it says why.</summary>
sealed class Refusals(Panel panel)
{
    const float ShakeSeconds = 0.3f, NoteSeconds = 3.2f, PopSeconds = 0.14f, FadeSeconds = 0.4f;

    // Units of the panel.
    const float MostTextWidth = 520, Padding = 20, Tail = 26;

    /// <summary>Between the note and the edges of the screen.</summary>
    const float Edge = 10;

    readonly Flock<Element> shaken = new(ShakeSeconds, Shake, button => button.Style.Move = null);
    readonly Flock<Element> notes = new(NoteSeconds, Show, note => note.Destroy(), most: 1);

    Element? lastNote;

    /// <param name="texts">The player reads these too, so the note stands above them, not on them.</param>
    public void Refuse(Element pressed, string reason, Element? texts = null)
    {
        lastNote = NewNote(reason, pressed.Bounds, texts?.Bounds ?? default);
        shaken.Add(pressed);
        notes.Add(lastNote);
    }

    /// <summary>Hides the note: the player has gone on to something else.</summary>
    public void Withdraw()
    {
        if (lastNote != null) lastNote.Shown = false;
    }

    public void Tick(float dt)
    {
        shaken.Tick(dt);
        notes.Tick(dt);
    }

    /// <summary>A slip of parchment, as large as its text, whose tail points at what was pressed.</summary>
    Element NewNote(string reason, Rect pressed, Rect texts)
    {
        CityText text = new("Reason", new TextSize(25, 28), CityInk.UiInk) { Text = reason, Style = { Wrap = true } };
        Element note = new()
        {
            Name = "Note",
            TakesPointer = false,
            Style = { Fill = CityInk.Paper, Border = 5, BorderColor = CityInk.UiInk, Radius = 14 },
            Children = [text],
        };
        panel.Root.Add(note);

        Vector2 size = text.Measure(reason, MostTextWidth) + new Vector2(2 * Padding);
        float middle = pressed.Center.X, left = Math.Clamp(middle - size.X / 2, Edge, Math.Max(Edge, panel.Size.X - Edge - size.X));
        float top = pressed.Y - Tail - size.Y;
        bool hides = left < texts.Right && left + size.X > texts.X && top < texts.Bottom && pressed.Y > texts.Y;
        if (hides) top = texts.Y - Tail - size.Y;
        note.Pin = Pin.FromTop(left, Math.Max(Edge, top), size.X, size.Y);
        text.Pin = Pin.Whole();
        note.Add(TailPart(CityInk.UiInk, Tail, middle - left, size.Y));
        // Over the border, so that slip and tail are one.
        note.Add(TailPart(CityInk.Paper, Tail - 10, middle - left, size.Y - 6));
        return note;
    }

    static Element TailPart(Color color, float size, float x, float y) => new()
    {
        Name = "Tail",
        TakesPointer = false,
        Pin = Pin.FromTop(x - size / 2, y - 1, size, size * 0.7f),
        Style = { Sprite = Shapes.Triangle, SpriteTint = color, Turn = 180 },
    };

    static void Shake(Element button, float age) =>
        button.Style.Move = new Vector2(MathF.Sin(age * 42) * 9 * (1 - age / ShakeSeconds), 0);

    static void Show(Element note, float age)
    {
        note.Style.Scale = new Vector2(0.8f + 0.2f * Ease.Out(age / PopSeconds));
        note.Style.Opacity = Math.Clamp((NoteSeconds - age) / FadeSeconds, 0, 1);
    }
}
