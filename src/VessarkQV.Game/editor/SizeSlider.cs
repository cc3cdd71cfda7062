/*
 * Lets the user pick a number on a track and shows it beside the track, without touching the map
 * until the choice is final. Pointer events and DragTo both set isDragged, which keeps Follow from
 * pulling the knob back to the map's size in the meantime. Commit ends the drag and raises Chosen,
 * whose listener reads Value.
 */
namespace VessarkQV.Game;

/// <summary>How many columns or rows the board has. The map follows when the knob is let go.</summary>
sealed class SizeSlider : Element
{
    /// <summary>
    /// The value field starts 16 units after the track's end: 645 + 16 = 661.
    /// </summary>
    const float TrackWidth = 645, TrackHeight = 69, KnobSide = 66, ValueLeft = 661, ValueWidth = 345;

    readonly string caption;
    readonly Slider slider = new() { Name = "Track", Pin = Pin.FromTop(0, 0, TrackWidth, TrackHeight) };
    readonly Label value = new() { Name = "Value", TakesPointer = false, Pin = Pin.FromTop(ValueLeft, 0, ValueWidth, TrackHeight) };
    readonly Written<int> shown = new();
    bool isDragged;

    public SizeSlider(string caption, int low, int high, float bottom)
    {
        this.caption = caption;
        Name = $"Size_{caption}";
        TakesPointer = false;
        Style.Absolute = true;
        Style.Left = EditorPanel.Margin;
        Style.Bottom = bottom;
        Style.Width = ValueLeft + ValueWidth;
        Style.Height = TrackHeight;

        slider.Low = low;
        slider.High = high;
        Style track = slider.Track.Style, knob = slider.Thumb.Style, text = value.Style;
        track.Height = TrackHeight;
        track.Fill = EditorChip.Ground;
        track.Radius = TrackHeight / 2;
        track.Border = 3;
        track.BorderColor = EditorChip.IdleBorder;
        knob.Width = KnobSide;
        knob.Height = KnobSide;
        knob.Fill = EditorChip.LiveBorder;
        knob.Radius = KnobSide / 2;
        text.Fill = EditorChip.Ground;
        text.Radius = TrackHeight / 2;
        text.TextAlign = Align.Middle;
        text.Font = Faces.LoadFont();
        text.FontSize = EditorChip.FontSize;
        text.TextColor = EditorChip.Ink;

        slider.Changed += _ => ShowValue();
        slider.On(Pointing.Down, _ => isDragged = true);
        slider.On(Pointing.Up, _ => Commit());
        slider.On(Pointing.Lost, _ => isDragged = false);
        Children = [slider, value];
    }

    /// <summary>The knob was let go.</summary>
    public event Action? Chosen;

    /// <summary>
    /// The slider itself holds a fraction; a half goes to the even number, so 24.5 gives 24 and
    /// 25.5 gives 26.
    /// </summary>
    public int Value => (int)MathF.Round(slider.Value);
    public Rect TrackBounds => slider.Bounds;

    /// <summary>Shows the map's size, unless the knob is being dragged.</summary>
    public void Follow(int size)
    {
        if (!isDragged) slider.SetSilently(size);
        ShowValue();
    }

    /// <summary>Does what dragging the knob there does.</summary>
    public void DragTo(Vector2 panel)
    {
        isDragged = true;
        // The knob's centre can travel only from 33 to 612 on a track of 645, so half a knob is
        // taken off and the rest divided by 579. A point at 322.5 gives 0.5, the middle between
        // Low and High; points beyond the ends are clamped.
        float way = (slider.ToLocal(panel).X - KnobSide / 2) / (TrackWidth - KnobSide);
        slider.Value = float.Lerp(slider.Low, slider.High, Math.Clamp(way, 0, 1));
    }

    public void Commit()
    {
        // Without a drag there is nothing to announce, so a second call does nothing.
        if (!isDragged) return;
        // The flag is still set while the listener runs, so a Follow during that time cannot put
        // the knob back to the old size.
        Chosen?.Invoke();
        isDragged = false;
    }

    void ShowValue()
    {
        if (shown.Changes(Value)) value.Text = $"{caption} {Value}";
    }
}
