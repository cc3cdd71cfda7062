namespace Engine;

/// <summary>
/// A window on something larger, which wheel, mouse and finger move. Children go into its <see cref="Content"/>, a column as wide as the
/// window. When <see cref="Viewport"/> and content are rows, it scrolls sideways.
/// </summary>
public class Scroll : Element
{
    /// <summary>In units: a press that moves further is no click any more.</summary>
    const float Slack = 10;
    const int NoPointer = -1;

    /// <summary>In units: a notch of the wheel moves at least this far, over several rows where they are low.</summary>
    const float LeastNotch = 60;

    /// <summary>Each second the speed falls to e^-7, and what was pulled too far comes back to e^-12.</summary>
    const float Braking = 7, Pull = 12;

    readonly Element bar = new() { TakesPointer = false, Shown = false };

    /// <summary>The press that may drag, where it began, and the offset at that time.</summary>
    int pointer = NoPointer;
    Vector2 pressedAt, offsetThen;

    /// <summary>Units a second.</summary>
    Vector2 speed;
    Vector2 offsetBefore;

    readonly Written<Vector2> window = new();

    /// <summary>
    /// The offset as a share of its reach. It outlives a change of the window's size: ends stay ends, and what was in the middle stays in
    /// sight. Null: somebody has set an offset since.
    /// </summary>
    Vector2? place;

    public Scroll()
    {
        AddBehind(Viewport);
        Viewport.Style.Grow = 1;
        Viewport.Style.Clip = true;
        Viewport.AddBehind(Content);
        Content.Style.Shrink = 0;
        Hang(1, bar);
        bar.Style.Absolute = true;
        bar.Style.Right = 0;
        bar.Style.Top = 0;
        bar.Style.Bottom = 0;
        bar.Style.Width = 6;
        bar.Style.Fill = new Color(0.5f, 0.5f, 0.5f, 0.7f);
        bar.Style.Origin = default(Vector2);
    }

    public Element Viewport { get; } = new();
    public override Element Content { get; } = new();

    /// <summary>
    /// How far the content has moved up and to the left. What lies beyond its ends is put right with the next layout. Setting it ends the
    /// list's own motion.
    /// </summary>
    public Vector2 Offset
    {
        get => -(Content.Style.Move ?? default);
        set
        {
            MoveTo(value);
            speed = default;
            place = null;
        }
    }

    /// <summary>It can be pulled over its ends, and comes back.</summary>
    public bool Elastic;

    /// <summary>Shows at the right edge which part is seen, when that is not all.</summary>
    public bool Bar;

    internal override bool Answers => true;

    Vector2 Reach => Vector2.Max(Content.Box.Size - Viewport.Box.Size, default);

    internal override void Act(PointerEvent e)
    {
        base.Act(e);
        if (e.What == Pointing.Wheel) Roll(-e.Wheel);
        if (e.What == Pointing.Down && e.Button == 0 && e.Primary)
        {
            pointer = e.Pointer;
            pressedAt = e.Local;
            offsetThen = Offset;
            speed = default;
        }
        if (e.What == Pointing.Move && e.Pointer == pointer) Drag(e.Local - pressedAt);
    }

    /// <summary>A notch brings the next row to the place of the first one. Touchpads send parts of a notch.</summary>
    void Roll(float notches)
    {
        Vector2 along = Reach.Y > 0 ? Vector2.UnitY : Vector2.UnitX;
        // Where the list will come to rest by itself.
        float rest = Vector2.Dot(Offset + speed / Braking, along), reach = Vector2.Dot(Reach, along);
        float way = MathF.Sign(notches);
        for (float left = MathF.Abs(notches); left > 0; left--) rest = float.Lerp(rest, NextRow(rest, way, along), Math.Min(left, 1));
        speed = (Math.Clamp(rest, 0, reach) * along - Offset * along) * Braking;
    }

    /// <summary>The offset that shows the nearest row in this direction where the first one was at the beginning.</summary>
    /// <param name="way">1 or -1.</param>
    float NextRow(float from, float way, Vector2 along)
    {
        Element holder = Content;
        while (holder.Children.Count == 1) holder = holder.Children[0];
        float first = float.NaN, nearest = float.PositiveInfinity;
        foreach (Element row in holder.Children)
        {
            // What fills the window is the ground on which the rows lie.
            if (!row.Shown || Vector2.Dot(row.Box.Size - Viewport.Box.Size, along) >= 0) continue;
            float start = Vector2.Dot(new Vector2(row.Box.X, row.Box.Y), along);
            if (float.IsNaN(first)) first = start;
            float distance = (start - first - from) * way;
            if (distance >= LeastNotch) nearest = Math.Min(nearest, distance);
        }
        return from + way * (float.IsFinite(nearest) ? nearest : LeastNotch);
    }

    void MoveTo(Vector2 offset) => Content.Style.Move = -offset;

    void Drag(Vector2 way)
    {
        Vector2 reach = Reach, along = way * new Vector2(MathF.Sign(reach.X), MathF.Sign(reach.Y));
        if (!HasCapture(pointer))
        {
            if (way.Length() < Slack) return;
            // A move across the list is meant for something in it: a slider, or a tile to be dragged out.
            if (along.LengthSquared() < way.LengthSquared() / 2)
            {
                pointer = NoPointer;
                return;
            }
            Capture(pointer);
        }
        Vector2 offset = offsetThen - along;
        MoveTo(Elastic ? Vector2.Lerp(Vector2.Clamp(offset, default, reach), offset, 0.5f) : offset);
    }

    private protected override void Update()
    {
        // While it is hidden nothing has a size, and the offset must wait.
        if (Viewport.Box.Size == default) return;
        if (window.Changes(Viewport.Box.Size) && place is { } share) MoveTo(share * Reach);
        if (Pointers.Find(pointer) is not { IsDown: true }) pointer = NoPointer;
        bool dragged = HasCapture(pointer);
        float seconds = Clock.Delta;
        if (dragged && seconds > 0) speed = Vector2.Lerp(speed, (Offset - offsetBefore) / seconds, 0.5f);
        else Glide(seconds);

        Vector2 inside = Vector2.Clamp(Offset, default, Reach), beyond = Offset - inside;
        if (!Elastic || beyond.Length() < 0.5f) MoveTo(inside);
        else if (!dragged) MoveTo(inside + beyond * MathF.Exp(-Pull * seconds));
        offsetBefore = Offset;
        place = new Vector2(ShareOf(inside, 0), ShareOf(inside, 1));
        PlaceBar();
    }

    /// <summary>In a window that shows everything but a hair, the share waits for a smaller one: that hair is no way to an end.</summary>
    float ShareOf(Vector2 offset, int axis) => Reach[axis] > Slack ? offset[axis] / Reach[axis] : place?[axis] ?? 0;

    /// <summary>The way is the same at any frame rate: the speed at the beginning, divided by the braking.</summary>
    void Glide(float seconds)
    {
        float rest = speed.Length() < 1 ? 0 : MathF.Exp(-Braking * seconds);
        MoveTo(Offset + speed * ((1 - rest) / Braking));
        speed *= rest;
    }

    void PlaceBar()
    {
        bar.Shown = Bar && Reach.Y > 0;
        if (!bar.Shown) return;
        float part = Box.Height / Content.Box.Height;
        bar.Style.Scale = new Vector2(1, part);
        bar.Style.Move = new Vector2(0, Offset.Y * part);
    }
}
