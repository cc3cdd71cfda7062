namespace Engine;

/// <summary>Where the next letter goes, in the field that has the keyboard.</summary>
internal static class Caret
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
        if (Commands && Input.State(Key.V).WentDown) text = Insert(text, App.PasteText());
        if (Hits(Key.Backspace) && place > 0) text = text.Remove(--place, 1);
        if (Hits(Key.Delete) && place < text.Length) text = text.Remove(place, 1);
        if (Hits(Key.Left)) place = Math.Max(0, place - 1);
        if (Hits(Key.Right)) place = Math.Min(text.Length, place + 1);
        if (Hits(Key.Home)) place = 0;
        if (Hits(Key.End)) place = text.Length;
        return Insert(text, Input.Letters);
    }

    /// <summary>From the start of the text to the caret.</summary>
    public static float Reach(string text, in GuiSettings settings)
    {
        float reached = 0;
        for (int i = 0; i < place; i++) reached += Width(text[i], settings);
        return reached;
    }

    static string Insert(string text, string letters)
    {
        if (letters == "") return text;
        // A field has one line.
        letters = letters.ReplaceLineEndings(" ");
        place += letters.Length;
        return text.Insert(place - letters.Length, letters);
    }

    static bool Hits(Key key)
    {
        if (Input.State(key).WentDown)
        {
            (repeated, due) = (key, Clock.Now + Delay);
            return true;
        }
        if (key != repeated || !Input.State(key).Held || Clock.Now < due) return false;
        due += Every;
        return true;
    }

    static float Width(char letter, in GuiSettings settings) => settings.Font.Glyph(letter, bold: false).Width * settings.FontSize;
}
