namespace Engine;

/// <summary>Where the next letter goes, in the field that has the keyboard.</summary>
static class Caret
{
    /// <summary>Seconds until a held key repeats, and between its repetitions.</summary>
    const double Delay = 0.4, Every = 0.035;

    static int place;
    static Key repeated;
    static double due;

    static bool Commands => Input.State(Key.LeftControl).Held || Input.State(Key.RightControl).Held
        || Input.State(Key.LeftCommand).Held || Input.State(Key.RightCommand).Held;

    public static bool Copies => Commands && Input.State(Key.C).WentDown;

    /// <summary>Between the two letters that are nearest.</summary>
    public static void Put(string text, float x, in GuiSettings settings)
    {
        float reached = 0;
        for (place = 0; place < text.Length; place++)
        {
            float width = Width(text[place], settings);
            if (reached + width / 2 > x) return;
            reached += width;
        }
    }

    /// <summary>What the keys of this frame make of the text.</summary>
    public static string Edit(string text)
    {
        place = Math.Min(place, text.Length);
        if (Copies) App.Copy(text);
        foreach (Stroke stroke in Input.Strokes)
        {
            if (stroke.Key is { } key)
            {
                repeated = key;
                due = Clock.Now + Delay;
            }
            text = stroke.Key == Key.V && Commands ? Insert(text, App.PasteText()) : Apply(text, stroke);
        }
        if (!Input.State(repeated).Held || Clock.Now < due) return text;
        due += Every;
        return Apply(text, new Stroke(repeated));
    }

    /// <summary>From the start of the text to the caret.</summary>
    public static float Reach(string text, in GuiSettings settings)
    {
        float reached = 0;
        for (int i = 0; i < place; i++) reached += Width(text[i], settings);
        return reached;
    }

    static string Apply(string text, Stroke stroke)
    {
        if (stroke.Key == Key.Backspace && place > 0) return text.Remove(--place, 1);
        if (stroke.Key == Key.Delete && place < text.Length) return text.Remove(place, 1);
        place = stroke.Key switch
        {
            Key.Left => Math.Max(0, place - 1),
            Key.Right => Math.Min(text.Length, place + 1),
            Key.Home => 0,
            Key.End => text.Length,
            _ => place,
        };
        return Insert(text, stroke.Letters);
    }

    static string Insert(string text, string letters)
    {
        // A field has one line.
        letters = letters.ReplaceLineEndings(" ");
        place += letters.Length;
        return text.Insert(place - letters.Length, letters);
    }

    static float Width(char letter, in GuiSettings settings) => settings.Font.Glyph(letter, bold: false).Width * settings.FontSize;
}
