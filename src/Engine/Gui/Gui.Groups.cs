namespace Engine;

// What lays controls out. Without any of it they stand below each other, over the whole window or screen.
public static partial class Gui
{
    /// <summary>A column at a place of its own.</summary>
    public static Group Area(Rect at, bool boxed = true)
    {
        Control group = pane.Open(ControlKind.Area, settings);
        if (!Drawing)
        {
            group.Box = Shifted(at);
            group.Margin = boxed ? margin : 0;
        }
        else
        {
            Clip(group);
            if (boxed) Paint(group.Box, back, radius: 5);
            if (boxed) covered.Add(group.Clip);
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
        Control group = pane.Open(ControlKind.Scroll, settings, height: height);
        if (!Drawing) group.Offset = offset;
        else
        {
            Clip(group);
            if (group != Control.Nowhere) offset = Roll(group, offset);
        }
        return default;
    }

    /// <summary>Down a column, across a row.</summary>
    public static void Gap(float units) => pane.Take(ControlKind.Gap, settings, width: units, height: units);

    public static void Spring() => pane.Take(ControlKind.Spring, settings);

    internal static void Close() => pane.Close();

    static void Clip(Control group) => group.Clip = Rect.Common(group.Clip, ToPixels(group.Box));

    /// <summary>The wheel and the bar at the right edge move what the group shows.</summary>
    static Vector2 Roll(Control group, Vector2 offset)
    {
        Rect box = group.Box;
        ControlId id = pane.Next(ControlKind.Scroll);
        float hidden = Math.Max(0, group.Content - box.Height);
        // The innermost group under the pointer is the last one to get here.
        if (IsOver(group.Clip)) rollsNext = id;
        if (rolls == id) offset.Y -= Input.Wheel * Notch;
        if (hidden > 0)
        {
            const float barWidth = Control.BarWidth;
            Rect track = new(box.Right - barWidth, box.Y, barWidth, box.Height);
            float length = Math.Max(barWidth, box.Height * box.Height / group.Content), way = box.Height - length;
            Answer answer = Ask(id, track);
            if (answer.Held) offset.Y = (pointer.Y / Scale - box.Y - length / 2) / way * hidden;
            Rect thumb = new(track.X + 2, box.Y + way * group.Offset.Y / hidden, barWidth - 2, length);
            Paint(thumb, answer.Hover || answer.Held ? Gui.thumb : bar, radius: 3);
        }
        return new Vector2(0, Math.Clamp(offset.Y, 0, hidden));
    }
}
