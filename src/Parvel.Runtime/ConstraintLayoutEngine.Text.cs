using System.Runtime.CompilerServices;

namespace Parvel.Runtime;

// Texts that shrink, in whole font sizes, until they fit their boxes.
public static partial class ConstraintLayoutEngine
{
    /// <summary>Marks a text that is too large even at its smallest size.</summary>
    const string FailedClass = "text-fit-failed";

    /// <summary>In units: so much may a text stick out.</summary>
    const float Slack = 0.5f;

    static readonly ConditionalWeakTable<Label, TextFitBinding> ActiveTextFits = [];

    /// <summary>Fits the text to the box that the last layout gave it. False: it does not fit, or there is no box yet.</summary>
    public static bool FitText(Label text, ConstraintTextFitSpec spec)
    {
        ArgumentNullException.ThrowIfNull(text);
        ArgumentNullException.ThrowIfNull(spec);
        if (spec.minimumFontSize < 1 || spec.preferredFontSize < spec.minimumFontSize)
            throw new ArgumentException("Invalid text fit font range.", nameof(spec));
        if (spec.inset < 0) throw new ArgumentOutOfRangeException(nameof(spec), "Text fit inset must be non-negative.");

        Vector2 room = text.Inner.Size - new Vector2(2 * spec.inset);
        if (text.Panel == null || !(room.X > 0 && room.Y > 0)) return false;

        (text.Style.Wrap, text.Style.Clip, text.Style.Move) = (spec.allowWrap, true, Vector2.Zero);
        float current = text.Resolved.FontSize;
        if (!(current > 0)) current = spec.preferredFontSize;
        int size = spec.allowWrap ? LargestWrapped(text, current, room, spec) : LargestLine(text, current, room, spec);
        bool fits = FitsIn(room, spec.allowWrap ? Wrapped(text, current, size, room.X) : Line(text, current, size));
        text.Style.FontSize = size;
        text.SetClass(FailedClass, !fits);
        return fits;
    }

    /// <summary>A line grows with its font, so one measurement tells.</summary>
    static int LargestLine(Label text, float current, Vector2 room, ConstraintTextFitSpec spec)
    {
        Vector2 preferred = Line(text, current, spec.preferredFontSize);
        float scale = Math.Min(1, room.Y / preferred.Y);
        if (preferred.X > 0) scale = Math.Min(scale, room.X / preferred.X);
        // Where a box hugs its text, rounding must not cost a size: box and text would shrink each other down to the minimum.
        return Math.Clamp((int)(scale * spec.preferredFontSize + 0.001f), spec.minimumFontSize, spec.preferredFontSize);
    }

    /// <summary>Lines break elsewhere at each size, and their number jumps: nothing tells but trying.</summary>
    static int LargestWrapped(Label text, float current, Vector2 room, ConstraintTextFitSpec spec)
    {
        int size = spec.preferredFontSize;
        while (size > spec.minimumFontSize && !FitsIn(room, Wrapped(text, current, size, room.X))) size--;
        return size;
    }

    /// <summary>It counts as high as its font size.</summary>
    static Vector2 Line(Label text, float current, int size) => new(text.Measure(text.Text).X * size / current, size);

    static Vector2 Wrapped(Label text, float current, int size, float width) =>
        text.Measure(text.Text, width * current / size) * size / current;

    static bool FitsIn(Vector2 room, Vector2 needed) => needed.X <= room.X + Slack && needed.Y <= room.Y + Slack;

    /// <summary>Fits the text from now on: again whenever its box changes or it comes back into a panel. Replaces an earlier fit.</summary>
    /// <param name="completion">Hears whether the text fits, each time that has settled.</param>
    public static TextFitBinding ScheduleTextFit(Label text, ConstraintTextFitSpec spec, Action<bool>? completion = null)
    {
        ArgumentNullException.ThrowIfNull(text);
        if (ActiveTextFits.TryGetValue(text, out TextFitBinding? earlier)) earlier.Dispose();
        ArgumentNullException.ThrowIfNull(spec);
        var binding = new TextFitBinding(text, spec, completion);
        ActiveTextFits.AddOrUpdate(text, binding);
        return binding;
    }
}
