using System.Runtime.CompilerServices;

namespace Parvel.Runtime;

// Texts that shrink, in whole font sizes, until they fit their boxes.
public static partial class ConstraintLayoutEngine
{
    /// <summary>Marks a text that is too large even at its smallest size.</summary>
    const string FailedClass = "text-fit-failed";

    internal static readonly ConditionalWeakTable<Label, TextFitBinding> ActiveTextFits = [];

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

        text.Style.Wrap = spec.allowWrap;
        text.Style.Clip = true;
        text.Style.Move = Vector2.Zero;
        bool fits = text.FitNow(new TextFit(spec.minimumFontSize, spec.preferredFontSize, spec.allowWrap, spec.inset));
        text.SetClass(FailedClass, !fits);
        return fits;
    }

    /// <summary>Fits the text from now on: again whenever its box changes or it comes back into a panel. Replaces an earlier fit.</summary>
    /// <param name="completion">Gets whether the text fits, each time that has settled.</param>
    public static TextFitBinding ScheduleTextFit(Label text, ConstraintTextFitSpec spec, Action<bool>? completion = null)
    {
        ArgumentNullException.ThrowIfNull(text);
        if (ActiveTextFits.TryGetValue(text, out TextFitBinding? earlier)) earlier.Dispose();
        ArgumentNullException.ThrowIfNull(spec);
        TextFitBinding binding = new(text, spec, completion);
        ActiveTextFits.AddOrUpdate(text, binding);
        return binding;
    }
}
