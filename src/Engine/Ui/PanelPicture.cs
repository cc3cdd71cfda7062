using SkiaSharp;

namespace Engine;

/// <summary>
/// What a panel shows, kept as one texture. Each frame lists the looks of all elements in the order of painting and repaints
/// only the rectangles in which the list differs from that of the last frame.
/// </summary>
internal sealed class PanelPicture(Panel panel)
{
    // Every rectangle goes through the whole list again, which costs about as much as painting so many pixels.
    const int MostAreas = 16, FewPixels = 10_000;

    readonly List<SKRectI> areas = [];
    List<Look> now = [], before = [];
    SKSurface? surface;
    SKRectI screen;

    /// <summary>Brings the picture up to date. False: it was.</summary>
    /// <param name="canvas">It will be drawn there.</param>
    public bool Refresh(SKCanvas canvas)
    {
        var size = new SKRectI(0, 0, Screen.Width, Screen.Height);
        if (size != screen) Start(canvas, size);

        (now, before) = (before, now);
        now.Clear();
        panel.Root.ListLooks(now, Matrix3x2.CreateScale(panel.Scale), 1, screen, Lettering.Default);
        Compare();
        if (areas.Count == 0) return false;
        Repaint();
        return true;
    }

    public void Draw(SKCanvas canvas)
    {
        if (now.Count > 0) canvas.DrawSurface(surface, 0, 0, SKSamplingOptions.Default, null);
    }

    public void Release() => surface?.Dispose();

    /// <summary>An empty texture, on the graphics card when the canvas is there too.</summary>
    void Start(SKCanvas canvas, SKRectI size)
    {
        surface?.Dispose();
        // Plain memory is painted several times faster in the platform's own order of colours.
        var info = new SKImageInfo(size.Width, size.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
        surface = canvas.Context is { } card ? SKSurface.Create(card, true, info) : SKSurface.Create(info);
        surface.Canvas.Clear();
        screen = size;
        now.Clear();
    }

    /// <summary>Marks what changed, came or went, and what now lies over something that lay over it before.</summary>
    void Compare()
    {
        int highest = 0;
        for (int i = 0; i < now.Count; i++)
        {
            int was = PlaceIn(before, now[i].Element);
            bool same = was >= highest && now[i] == before[was];
            highest = Math.Max(highest, was);
            now[i].Element.Listed = i;
            if (same) continue;
            Mark(now[i].Area);
            if (was >= 0) Mark(before[was].Area);
        }
        foreach (Look look in before)
            if (PlaceIn(now, look.Element) < 0)
                Mark(look.Area);
    }

    /// <summary>-1: it is not in this list.</summary>
    static int PlaceIn(List<Look> list, Element element)
    {
        int place = element.Listed;
        return place < list.Count && list[place].Element == element ? place : -1;
    }

    /// <summary>Joins an area with another one when that adds few pixels, or when there are too many already.</summary>
    void Mark(SKRectI area)
    {
        int best = -1, least = areas.Count < MostAreas ? FewPixels : int.MaxValue;
        for (int i = 0; i < areas.Count; i++)
        {
            int added = Pixels(SKRectI.Union(areas[i], area)) - Pixels(areas[i]) - Pixels(area);
            if (added < least) (best, least) = (i, added);
        }
        if (best < 0)
        {
            areas.Add(area);
            return;
        }
        area.Union(areas[best]);
        areas.RemoveAt(best);
        Mark(area);
    }

    static int Pixels(SKRectI area) => area.Width * area.Height;

    void Repaint()
    {
        foreach (SKRectI area in areas)
        {
            SKCanvas canvas = surface!.Canvas;
            int open = canvas.Save();
            canvas.ClipRect(area);
            canvas.Clear();
            foreach (Look look in now)
                if (look.Area.IntersectsWith(area))
                    look.Paint(canvas);
            canvas.RestoreToCount(open);
        }
        areas.Clear();
    }
}
