using System.Runtime.CompilerServices;

namespace VessarkQV.Game;

// Texts that get smaller until they fit into their boxes. They never get larger than designed.
public static partial class QVTypography
{
    /// <summary>Smaller changes are not made. So a text comes to rest although its new size may change its box.</summary>
    const float SmallestChange = 0.005f;

    /// <summary>As a share of the designed size.</summary>
    const float Step = 0.02f;

    static readonly ConditionalWeakTable<Label, object> fitted = [];

    /// <summary>On one line.</summary>
    public static void FitWidth(Label? label, float minimumScale) => Fit(label, minimumScale, byHeight: false);

    /// <summary>On as many lines as the box has room for.</summary>
    public static void FitHeight(Label? label, float minimumScale) => Fit(label, minimumScale, byHeight: true);

    /// <summary>Now, with the next layout, and whenever the box changes: then by what the first call asked for.</summary>
    /// <param name="minimumScale">Smaller than this share of the designed size it never gets.</param>
    public static void Fit(Label? label, float minimumScale, bool byHeight)
    {
        if (label == null) return;
        Apply();
        label.Later(Apply);
        if (fitted.TryAdd(label, label)) label.Resized += (_, _) => Apply();

        void Apply() => FitNow(label, minimumScale, byHeight);
    }

    public static bool IsUsable(float value) => float.IsFinite(value);

    static void FitNow(Label label, float minimumScale, bool byHeight)
    {
        float now = label.Resolved.FontSize;
        Vector2 box = label.Inner.Size;
        if (label.Panel == null || label.Text == "" || !(box.X > 1 && box.Y > 1 && now > 1) || !IsUsable(now)) return;

        float target = TargetSize(label) ?? now, smallest = target * minimumScale;
        float size = byHeight ? SizeForHeight(label, box, now, target, smallest) : SizeForWidth(label, box.X, now, target);
        size = Math.Max(size, smallest);
        if (IsUsable(size) && Math.Abs(size / now - 1) >= SmallestChange) label.Style.FontSize = size;
    }

    /// <summary>Texts grow in proportion to their size, so they are measured at the present one.</summary>
    static float SizeForHeight(Label label, Vector2 box, float now, float target, float smallest)
    {
        const float tolerance = 0.5f;
        for (float size = target; size > smallest; size -= target * Step)
        {
            float scale = size / now;
            if (label.Measure(label.Text, box.X / scale).Y * scale <= box.Y + tolerance) return size;
        }
        return smallest;
    }

    static float SizeForWidth(Label label, float room, float now, float target)
    {
        float width = label.Measure(label.Text).X;
        return width > 0.01f ? Math.Min(target, now * room / width) : now;
    }
}
