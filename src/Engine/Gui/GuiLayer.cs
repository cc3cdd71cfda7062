using SkiaSharp;

namespace Engine;

/// <summary>
/// All that the developer windows show, listed anew in every frame and kept as one texture, in which only what has changed is painted: a
/// hundred texts take milliseconds, and the tools must not slow down the game that they measure.
/// </summary>
static class GuiLayer
{
    static List<GuiMark> now = [], before = [];
    static SKSurface? surface;
    static SKRectI screen, changed;

    /// <summary>Something differs from what was drawn last.</summary>
    public static bool Changed => !changed.IsEmpty;
    public static bool IsEmpty => now.Count == 0;

    public static void Begin()
    {
        (now, before) = (before, now);
        now.Clear();
    }

    public static void Add(in GuiMark mark)
    {
        if (mark.IsSeen) now.Add(mark);
    }

    public static void End()
    {
        for (int i = 0; i < Math.Max(now.Count, before.Count); i++)
        {
            if (i < now.Count && i < before.Count && now[i] == before[i]) continue;
            if (i < now.Count) Mark(now[i].Area);
            if (i < before.Count) Mark(before[i].Area);
        }
    }

    public static void Draw(SKCanvas canvas)
    {
        if (IsEmpty)
        {
            Release();
            return;
        }
        SKRectI size = new(0, 0, Screen.Width, Screen.Height);
        if (surface == null || screen != size) Start(canvas, size);
        if (Changed) Repaint(surface!.Canvas);
        changed = default;
        canvas.DrawSurface(surface, 0, 0, SKSamplingOptions.Default, null);
    }

    public static void Release()
    {
        surface?.Dispose();
        surface = null;
        changed = default;
    }

    public static void Reset()
    {
        now.Clear();
        before.Clear();
        Release();
    }

    static void Start(SKCanvas canvas, SKRectI size)
    {
        surface?.Dispose();
        SKImageInfo info = new(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        surface = canvas.Context is { } card ? SKSurface.Create(card, true, info) : SKSurface.Create(info);
        screen = changed = size;
    }

    static void Repaint(SKCanvas canvas)
    {
        int open = canvas.Save();
        canvas.ClipRect(changed);
        canvas.Clear();
        foreach (GuiMark mark in now)
            if (mark.Area.IntersectsWith(changed))
                mark.Paint(canvas);
        canvas.RestoreToCount(open);
    }

    static void Mark(SKRectI area) => changed = changed.IsEmpty ? area : SKRectI.Union(changed, area);
}
