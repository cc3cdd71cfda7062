using SkiaSharp;

namespace Engine;

// What differs from the last frame, and painting it.
sealed partial class Layer
{
    // Every rectangle goes through the whole list again, which costs about as much as painting this many pixels.
    const int MostAreas = 16, FewPixels = 10_000;

    readonly List<SKRectI> areas = [];

    /// <summary>Joins an area with another one when that adds few pixels, or when there are too many already.</summary>
    public void Mark(SKRectI area)
    {
        int best = -1, least = areas.Count < MostAreas ? FewPixels : int.MaxValue;
        for (int i = 0; i < areas.Count; i++)
        {
            int added = Pixels(SKRectI.Union(areas[i], area)) - Pixels(areas[i]) - Pixels(area);
            if (added < least)
            {
                best = i;
                least = added;
            }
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

    /// <returns>A rectangle round all that has changed.</returns>
    SKRectI Repaint()
    {
        if (areas.Count == 0) return default;
        SKRectI changed = areas[0];
        SKCanvas canvas = pen!;
        foreach (SKRectI area in areas)
        {
            int open = canvas.Save();
            canvas.ClipRect(area);
            canvas.Clear();
            foreach (Look look in now)
                if (look.Area.IntersectsWith(area))
                    look.Paint(canvas);
            canvas.RestoreToCount(open);
            changed.Union(area);
        }
        areas.Clear();
        return changed;
    }
}
