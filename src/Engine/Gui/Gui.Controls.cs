namespace Engine;

// Controls that are laid out. A width or height of 0 comes from the content.
public static partial class Gui
{
    /// <summary>Wraps, and takes tags like &lt;b&gt;.</summary>
    public static void Label(string text, float width = 0)
    {
        if (Meets(ControlKind.Label, out Rect box, text, width))
            Write(box, Rich(text, box.Width), Align.Left);
    }

    /// <summary>True once for every click.</summary>
    /// <param name="active">Looks pressed, as the button of a mode that is on.</param>
    public static bool Button(string text, float width = 0, float height = 0, bool active = false) =>
        Meets(ControlKind.Button, out Rect box, text, width, height) && Press(box, text, active);

    public static bool Toggle(bool value, string text)
    {
        if (!Meets(ControlKind.Toggle, out Rect box, text)) return value;
        Answer answer = Ask(pane.Next(ControlKind.Toggle), box);
        float size = FontSize * 1.2f;
        Rect frame = new(box.X, box.Center.Y - size / 2, size, size);
        Paint(frame, Face(answer), radius: 3);
        if (value) Paint(new Rect(frame.X + size / 4, frame.Y + size / 4, size / 2, size / 2), bright, radius: 2);
        Write(box with { X = frame.Right + 3 }, Rich(text), Align.Left);
        Changed |= answer.Clicked;
        return value ^ answer.Clicked;
    }

    /// <summary>Returns exactly the given value while it is not dragged, also one out of range.</summary>
    public static float Slider(float value, float low, float high)
    {
        if (!Meets(ControlKind.Slider, out Rect box)) return value;
        Answer answer = Ask(pane.Next(ControlKind.Slider), box);
        float half = FontSize / 2, way = Math.Max(1, box.Width - 2 * half);
        if (answer.Held)
        {
            float dragged = low + Math.Clamp((pointer.X / Scale - box.X - half) / way, 0, 1) * (high - low);
            Changed |= dragged != value;
            value = dragged;
        }
        float thumb = box.X + half + Math.Clamp((value - low) / (high - low), 0, 1) * way;
        Paint(new Rect(box.X, box.Center.Y - 2, box.Width, 4), resting, radius: 2);
        Paint(new Rect(thumb - half, box.Center.Y - half, 2 * half, 2 * half), answer.Hover || answer.Held ? bright : Gui.thumb, radius: 3);
        return value;
    }

    /// <summary>One line to type in. While it has the caret, the games see no keys pressed.</summary>
    public static string Field(string text)
    {
        if (!Meets(ControlKind.Field, out Rect box)) return text;
        ControlId id = pane.Next(ControlKind.Field);
        Answer answer = Ask(id, box);
        bool typing = TakesKeys(id, answer);
        Paint(box, answer.Hover || typing ? resting : paper, radius: 3);
        Rect inner = new(box.X + 4, box.Y, box.Width - 8, box.Height);
        if (!typing)
        {
            Write(inner, Plain(text), Align.Left);
            return text;
        }

        if (answer.Held && pressed) Caret.Put(text, pointer.X / Scale - inner.X, settings);
        string edited = Caret.Edit(text);
        Changed |= edited != text;
        float caret = Caret.Reach(edited, settings), hidden = Math.Max(0, caret - inner.Width);
        Write(inner with { X = inner.X - hidden }, Plain(edited), Align.Left);
        Paint(new Rect(inner.X + caret - hidden, box.Y + 3, 1, box.Height - 6), Color.White);
        return edited;
    }

    /// <summary>For reading and copying, however long it is: a press selects all of it.</summary>
    /// <param name="height">With one it scrolls by itself.</param>
    public static void Text(string text, float height = 0)
    {
        ControlId id = pane.Next(ControlKind.Text);
        Page page = pane.PageOf(id);
        page.Set(text, Font, FontSize);
        if (height == 0)
        {
            Text(id, page);
            return;
        }
        using (Scroll(ref page.Offset, height)) Text(id, page);
    }

    /// <summary>An empty box, to measure other things by.</summary>
    public static void Box(float width, float height)
    {
        if (Meets(ControlKind.Box, out Rect box, width: width, height: height)) Paint(box, resting);
    }

    static void Text(ControlId id, Page page)
    {
        float line = FontSize * 1.25f;
        if (!Meets(ControlKind.Text, out Rect box, height: page.Lines.Count * line + 6)) return;
        bool selected = TakesKeys(id, Ask(id, box));
        if (selected && Caret.Copies) App.Copy(page.Text);
        page.Width = box.Width - 8;
        Paint(box, selected ? resting : paper, radius: 3);

        // Only what is seen: an exported file has thousands of lines.
        Rect seen = pane.Outer.Clip;
        int first = Math.Max(0, (int)((seen.Y / Scale - box.Y) / line));
        int end = Math.Min(page.Lines.Count, (int)((seen.Bottom / Scale - box.Y) / line) + 1);
        for (int i = first; i < end; i++)
            Write(new Rect(box.X + 4, box.Y + 3 + i * line, page.Width, line), Plain(page.Lines[i]), Align.Left);
    }
}
