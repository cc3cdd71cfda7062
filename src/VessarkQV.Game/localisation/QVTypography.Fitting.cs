namespace VessarkQV.Game;

// Texts that get smaller until they fit into their boxes. They never get larger than designed.
public static partial class QVTypography
{
    /// <summary>On one line.</summary>
    public static void FitWidth(Label? label, float minimumScale) => Fit(label, minimumScale, byHeight: false);

    /// <summary>On as many lines as the box has room for.</summary>
    public static void FitHeight(Label? label, float minimumScale) => Fit(label, minimumScale, byHeight: true);

    /// <summary>Now, and whenever the text or its box changes: then by what the first call asked for.</summary>
    /// <param name="minimumScale">Smaller than this share of the designed size it never gets.</param>
    public static void Fit(Label? label, float minimumScale, bool byHeight)
    {
        if (label == null) return;
        float full = TargetSize(label) ?? label.Resolved.FontSize;
        TextFit limits = new(full * minimumScale, full, Lines: byHeight, Whole: false);
        label.BestFit ??= limits;
        label.FitNow(limits);
    }

    public static bool IsUsable(float value) => float.IsFinite(value);
}
