/*
 * Flies one picture over a layer along a curve set by a start, an end and a control point. Attach
 * has to come first; then Begin or BeginDrop sets the flight up through Launch, and Tick moves it
 * on until Land hides it and raises Done. Whether the body is shown doubles as the mark of a
 * running flight.
 */
namespace VessarkQV.Game;

/// <summary>A tower's picture on its way into a slot, or rising out of one and fading. One flies at a time.</summary>
sealed class QVCarryFlight
{
    const float LeastSize = 8;

    readonly Picture body = new("CarryFlight", fit: Fit.Inside) { Shown = false, Pin = Pin.FromTop(0, 0, 0, 0) };
    Vector2 from, to, control;
    float elapsed, duration, fromSize, toSize;
    bool fading;

    /// <summary>It has landed, or was there already.</summary>
    public event Action? Done;

    public bool Active => body.Shown;

    public void Attach(Element layer)
    {
        if (body.Parent != layer) layer.Add(body);
        body.ToFront();
    }

    /// <param name="source">In the layer, like <paramref name="target"/>.</param>
    public void Begin(Sprite portrait, Rect source, Rect target)
    {
        // A flight still in the air is landed first, so its Done is raised before the new one
        // starts.
        Land();
        Vector2 way = target.Center - source.Center;
        // Too short to see, and a length of 0 would leave no direction to divide by.
        if (way.Length() < 1)
        {
            Done?.Invoke();
            return;
        }
        // It bows upwards, or to the right when it runs straight up or down.
        Vector2 side = new Vector2(-way.Y, way.X) / way.Length();
        // Y grows downwards. A way of (100, 0) gives the side (0, 1), which is turned to (0, -1),
        // up; (0, 100) gives (-1, 0), which is turned to the right.
        if (side.Y > 0 || Math.Abs(side.Y) < 0.0001f && side.X < 0) side = -side;
        Launch(portrait, source.Center, target.Center, SizeOf(source), SizeOf(target), QVCampaignMotion.CarryFlightSeconds, fades: false);
        // Has to follow Launch, which sets the control point to the middle of a straight way.
        control += side * way.Length() * QVCampaignMotion.CarryFlightArc;
        Apply(0);
    }

    public void BeginDrop(Sprite portrait, Rect source)
    {
        Land();
        Vector2 above = source.Center - new Vector2(0, QVCampaignMotion.CarryDropRise);
        Launch(portrait, source.Center, above, SizeOf(source), SizeOf(source), QVCampaignMotion.CarryDropSeconds, fades: true);
        Apply(0);
    }

    public void Tick(float dt)
    {
        if (!Active) return;
        elapsed += Math.Max(dt, 0);
        Apply(Math.Min(elapsed / duration, 1));
        // The last step is applied at exactly 1 before landing, however far the frame ran over.
        if (elapsed >= duration) Land();
    }

    void Launch(Sprite portrait, Vector2 start, Vector2 end, float startSize, float endSize, float seconds, bool fades)
    {
        from = start;
        to = end;
        control = (start + end) / 2;
        fromSize = startSize;
        toSize = endSize;
        elapsed = 0;
        duration = seconds;
        fading = fades;
        body.Sprite = portrait;
        body.Style.Opacity = 1;
        body.Shown = true;
    }

    void Apply(float t)
    {
        float way = fading ? QVCampaignMotion.CarryDropEase(t) : QVCampaignMotion.CarryFlightEase(t);
        QVCampaignMotion.CarryFlightWeights(way, out float first, out float middle, out float last);
        Vector2 center = from * first + control * middle + to * last;
        float side = fromSize + (toSize - fromSize) * way;
        if (fading) body.Style.Opacity = 1 - way;
        body.Pin!.Size = new(side);
        body.Style.Move = center;
    }

    void Land()
    {
        if (!Active) return;
        // Hidden before Done is raised, so a listener that begins another flight finds none
        // active.
        body.Shown = false;
        Done?.Invoke();
    }

    /// <summary>
    /// The shorter side counts: 120 by 90 gives 90, and an empty box gives 8.
    /// </summary>
    static float SizeOf(Rect rect) => Math.Max(LeastSize, Math.Min(rect.Width, rect.Height));
}
