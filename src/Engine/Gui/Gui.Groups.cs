namespace Engine;

// What lays controls out. Without any of it they stand below each other, over the whole window or screen.
public static partial class Gui
{
    /// <summary>A column at a place of its own.</summary>
    public static Group Area(Rect at, bool boxed = true)
    {
        Control control = pane.Open(ControlKind.Area, settings);
        if (!Drawing)
        {
            control.Box = Shifted(at);
            control.Margin = boxed ? Margin : 0;
        }
        else
        {
            Clip(control);
            if (boxed) Paint(control.Box, Back, radius: 5);
            if (boxed) covered.Add(control.Clip);
        }
        return default;
    }

    /// <summary>
    /// Side by side. Controls without a width share what is free; with a <see cref="Spring"/> among them, that takes all of it and they
    /// are as wide as their texts.
    /// </summary>
    public static Group Row()
    {
        pane.Open(ControlKind.Row, settings);
        return default;
    }

    /// <param name="height">0: what the area or window has left.</param>
    public static Group Scroll(ref Vector2 offset, float height = 0)
    {
        Control control = pane.Open(ControlKind.Scroll, settings, height: height);
        if (!Drawing) control.Offset = offset;
        else
        {
            Clip(control);
            if (control != Control.Nowhere) offset = Roll(control, offset);
        }
        return default;
    }

    /// <summary>Down a column, across a row.</summary>
    public static void Gap(float units) => pane.Take(ControlKind.Gap, settings, width: units, height: units);

    public static void Spring() => pane.Take(ControlKind.Spring, settings);

    internal static void Close() => pane.Close();

    static void Clip(Control group) => group.Clip = Common(group.Clip, ToPixels(group.Box));

    /// <summary>The wheel and the bar at the right edge move what the group shows.</summary>
    static Vector2 Roll(Control control, Vector2 offset)
    {
        Rect box = control.Box;
        ControlId id = pane.Next(ControlKind.Scroll);
        float hidden = Math.Max(0, control.Content - box.Height);
        // The innermost group under the pointer is the last one to get here.
        if (IsOver(control.Clip)) rollsNext = id;
        if (rolls == id) offset.Y -= Input.Wheel * Notch;
        if (hidden > 0)
        {
            var track = new Rect(box.Right - BarWidth, box.Y, BarWidth, box.Height);
            float length = Math.Max(BarWidth, box.Height * box.Height / control.Content), way = box.Height - length;
            Answer answer = Ask(id, track);
            if (answer.Held) offset.Y = (pointer.Y / Scale - box.Y - length / 2) / way * hidden;
            Paint(new Rect(track.X + 2, box.Y + way * control.Offset.Y / hidden, BarWidth - 2, length), answer.Hover || answer.Held ? Thumb : Bar, radius: 3);
        }
        return new Vector2(0, Math.Clamp(offset.Y, 0, hidden));
    }
}
