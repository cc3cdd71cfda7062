namespace VessarkQV.Core;

/// <summary>What to call a press, from its length and how far the finger went.</summary>
public static class QVUiPress
{
    public const string KindTap = "tap", KindLong = "long", KindDrag = "drag";
    public const double LongPressMs = 350, DragSlopPx = 24;

    public static string Classify(double pressMs, double movedPx)
    {
        if (movedPx > DragSlopPx) return KindDrag;
        return pressMs >= LongPressMs ? KindLong : KindTap;
    }

    public static double Distance(double x0, double y0, double x1, double y1) => Math.Sqrt((x1 - x0) * (x1 - x0) + (y1 - y0) * (y1 - y0));
}
