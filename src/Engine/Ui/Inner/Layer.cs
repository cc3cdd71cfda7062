using SkiaSharp;

namespace Engine;

/// <summary>
/// What a panel, or a kept part of it, shows: one texture. Each frame lists the looks of its elements in the order of painting and
/// repaints only the rectangles in which the list differs from that of the last frame.
/// </summary>
sealed partial class Layer : Print
{
    /// <summary>Half of what common graphics cards take on one side: children may stick out.</summary>
    const int LongestSide = 8192;

    List<Look> now = [], before = [];
    GRRecordingContext? card;
    SKSurface? surface;

    /// <summary>The surface's canvas, kept since the surface makes a new object for every call.</summary>
    SKCanvas? pen;

    public static bool HasRoomFor(Rect pixels) => Math.Max(pixels.Width, pixels.Height) <= LongestSide;

    /// <summary>Brings a panel's pixels up to date.</summary>
    /// <param name="canvas">It will be drawn there.</param>
    /// <param name="stale">Learns where the screen looks different now.</param>
    public void Refresh(Panel panel, SKCanvas canvas, Areas stale)
    {
        SKRectI screen = new(0, 0, Screen.Width, Screen.Height);
        Matrix3x2 place = Matrix3x2.CreateScale(panel.Scale);
        card = canvas.Context;
        NextList();
        bool anew = Follow(place) || screen != Area || place != Place;
        if (anew) Start(place, screen);
        panel.Root.ListLooks(this, place, 1, screen, Lettering.Default);
        LeaveOutHidden(screen);
        Compare();
        if (anew) areas.Mark(screen);
        foreach (SKRectI area in areas) stale.Mark(area);
        Repaint();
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
        // A transparent rim gives it smooth edges, however it is turned.
        box.Inflate(1, 1);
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

    /// <summary>
    /// What solid boxes leave of a part of the screen, as one rectangle: only a box from side to side takes something away.
    /// </summary>
    public SKRectI Uncovered(SKRectI part)
    {
        foreach (Look look in now)
        {
            SKRectI solid = look.Solid;
            if (solid.Left <= part.Left && solid.Right >= part.Right)
            {
                if (solid.Top <= part.Top) part.Top = Math.Max(part.Top, solid.Bottom);
                if (solid.Bottom >= part.Bottom) part.Bottom = Math.Min(part.Bottom, solid.Top);
            }
            if (part.Height <= 0) return default;
        }
        return part;
    }

    protected override bool HasPixels => surface != null;

    protected override void Draw(SKCanvas canvas, SKSamplingOptions sampling, SKPaint paint) =>
        canvas.DrawSurface(surface, Area.Left, Area.Top, sampling, paint);

    protected override void Release()
    {
        surface?.Dispose();
        surface = null;
        pen = null;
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
            SKImageInfo info = new(area.Width, area.Height, SKImageInfo.PlatformColorType, SKAlphaType.Premul);
            surface = card != null ? SKSurface.Create(card, true, info) : SKSurface.Create(info);
            pen = surface.Canvas;
        }
        pen!.ResetMatrix();
        pen.Translate(-area.Left, -area.Top);
        pen.Clear();
        before.Clear();
    }

    /// <summary>What lies under a solid box as large as the screen is not painted, whatever moves there.</summary>
    void LeaveOutHidden(SKRectI screen)
    {
        int first = now.Count - 1;
        while (first > 0 && !now[first].Solid.Contains(screen)) first--;
        if (first > 0) now.RemoveRange(0, first);
    }

    void NextList()
    {
        (now, before) = (before, now);
        now.Clear();
    }
}
