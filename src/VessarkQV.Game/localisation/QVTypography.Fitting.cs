namespace VessarkQV.Game;

// Texts that get smaller until they fit into their boxes. They never get larger than designed.
public static partial class QVTypography
{
    /// <summary>Fits the text on one line.</summary>
    public static void FitWidth(Label? label, float minimumScale) => Fit(label, minimumScale, byHeight: false);

    /// <summary>Fits the text on as many lines as the box has room for.</summary>
    public static void FitHeight(Label? label, float minimumScale) => Fit(label, minimumScale, byHeight: true);

    /// <summary>Fits the text now, and again whenever it or its box changes: then by the limits of the first call.</summary>
    /// <param name="minimumScale">The smallest size, as a share of the designed one.</param>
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
