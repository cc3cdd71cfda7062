using SkiaSharp;

namespace Engine;

// What differs from the last frame, and painting it.
sealed partial class Layer
{
    /// <summary>For each of them the whole list is gone through again.</summary>
    readonly Areas areas = new(most: 16, fewPixels: 10_000);

    /// <summary>This part is to be painted again.</summary>
    public void Mark(SKRectI area) => areas.Mark(area);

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

    void Repaint()
    {
        if (areas.Count == 0) return;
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
        }
        areas.Clear();
    }
}
