using SkiaSharp;

namespace Engine;

/// <summary>
/// What a panel, or a kept part of it, shows: one texture. Each frame lists the looks of its elements in the order of painting and
/// repaints only the rectangles in which the list differs from that of the last frame.
/// </summary>
internal sealed class Layer : Print
{
    // Every rectangle goes through the whole list again, which costs about as much as painting so many pixels.
    const int MostAreas = 16, FewPixels = 10_000;

    readonly List<SKRectI> areas = [];
    List<Look> now = [], before = [];
    GRRecordingContext? card;
    SKSurface? surface;

    /// <summary>Brings a panel's picture up to date. False: it was.</summary>
    /// <param name="canvas">It will be drawn there.</param>
    public bool Refresh(Panel panel, SKCanvas canvas)
    {
        var screen = new SKRectI(0, 0, Screen.Width, Screen.Height);
        Matrix3x2 place = Matrix3x2.CreateScale(panel.Scale);
        card = canvas.Context;
        NextList();
        if (Follow(place) || screen != Area || place != Place) Start(place, screen);
        panel.Root.ListLooks(this, place, 1, screen, Lettering.Default);
        Compare();
        return Repaint();
    }

    /// <summary>Brings what hangs in a kept element up to date, and tells the layer that shows it what has changed.</summary>
    public void Refresh(Element element, Layer above, in Matrix3x2 place, in Lettering lettering)
    {
        card = above.card;
        bool anew = Follow(place);
        NextList();
        Matrix3x2 painted = anew ? place : Place;
        SKRectI box = Element.Outwards(Element.RectOf(painted, new Rect(0, 0, element.Box.Width, element.Box.Height)));
        SKRectI reach = box;
        // What sticks out further than that is left out.
        reach.Inflate(Screen.Width, Screen.Height);
        element.ListChildren(this, painted, 1, reach, lettering);

        foreach (Look look in now) box.Union(look.Area);
        if (anew || !Area.Contains(box))
        {
            Start(painted, box);
            above.Mark(AreaAt(place));
        }
        Compare();
        foreach (SKRectI part in areas) above.Mark(AreaAt(place, part));
        Repaint();
    }

    /// <summary>Onto the screen.</summary>
    public void Draw(SKCanvas canvas, Panel panel)
    {
        if (now.Count > 0) Draw(canvas, Matrix3x2.CreateScale(panel.Scale), 1);
    }

    public void Add(in Look look) => now.Add(look);

    /// <summary>Joins an area with another one when that adds few pixels, or when there are too many already.</summary>
    public void Mark(SKRectI area)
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

    protected override bool HasPixels => surface != null;

    protected override void Draw(SKCanvas canvas, SKSamplingOptions sampling, SKPaint paint) =>
        canvas.DrawSurface(surface, Area.Left, Area.Top, sampling, paint);

    protected override void Release()
    {
        surface?.Dispose();
        surface = null;
    }

    /// <summary>An empty texture, on the graphics card when the panel's is there too. All looks will count as new.</summary>
    void Start(in Matrix3x2 place, SKRectI area)
    {
        bool fits = surface != null && area.Size == Area.Size;
        Begin(place, area);
        if (!fits)
        {
            surface?.Dispose();
            // Plain memory is painted several times faster in the platform's own order of colours.
            var info = new SKImageInfo(area.Width, area.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
            surface = card != null ? SKSurface.Create(card, true, info) : SKSurface.Create(info);
        }
        surface!.Canvas.ResetMatrix();
        surface.Canvas.Translate(-area.Left, -area.Top);
        surface.Canvas.Clear();
        before.Clear();
    }

    void NextList()
    {
        (now, before) = (before, now);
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

    static int Pixels(SKRectI area) => area.Width * area.Height;

    bool Repaint()
    {
        if (areas.Count == 0) return false;
        SKCanvas canvas = surface!.Canvas;
        foreach (SKRectI area in areas)
        {
            int open = canvas.Save();
            canvas.ClipRect(area);
            canvas.Clear();
            foreach (Look look in now)
                if (look.Area.IntersectsWith(area))
                    look.Paint(canvas);
            canvas.RestoreToCount(open);
        }
        areas.Clear();
        return true;
    }
}
