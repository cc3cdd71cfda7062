using SkiaSharp;

namespace Engine;

/// <summary>
/// A few rectangles that cover all that was marked: a single one round things far apart would hold much between them.
/// </summary>
/// <param name="most">More are joined, whatever that adds.</param>
/// <param name="fewPixels">Two are joined when that adds fewer: painting one more rectangle costs about as much.</param>
sealed class Areas(int most, int fewPixels)
{
    readonly List<SKRectI> all = [];

    public int Count => all.Count;

    public List<SKRectI>.Enumerator GetEnumerator() => all.GetEnumerator();

    public void Clear() => all.Clear();

    public void Mark(SKRectI area)
    {
        if (area.IsEmpty) return;
        int best = -1, least = all.Count < most ? fewPixels : int.MaxValue;
        for (int i = 0; i < all.Count; i++)
        {
            int added = Pixels(SKRectI.Union(all[i], area)) - Pixels(all[i]) - Pixels(area);
            if (added < least)
            {
                best = i;
                least = added;
            }
        }
        if (best < 0)
        {
            all.Add(area);
            return;
        }
        area.Union(all[best]);
        all.RemoveAt(best);
        Mark(area);
    }

    static int Pixels(SKRectI area) => area.Width * area.Height;
}
