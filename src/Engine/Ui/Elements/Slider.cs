namespace Engine;

/// <summary>A number that is dragged from left to right. The game gives track and thumb their size and look.</summary>
public class Slider : Element
{
    float value;

    public float Low;
    public float High = 1;

    public Slider()
    {
        Add(Track, Thumb);
        Track.Style.Absolute = Thumb.Style.Absolute = true;
        Track.Style.Left = Track.Style.Right = 0;
    }

    public Element Track { get; } = new();
    public Element Thumb { get; } = new();

    /// <summary>Kept between <see cref="Low"/> and <see cref="High"/>.</summary>
    public float Value
    {
        get => value;
        set
        {
            float before = this.value;
            SetSilently(value);
            if (this.value != before) Raise(nameof(Changed), () => Changed?.Invoke(this.value));
        }
    }

    public event Action<float>? Changed;

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(float value) => this.value = Math.Clamp(value, Low, High);

    internal override bool Answers => true;

    /// <summary>A press anywhere takes the thumb there, and drags it on.</summary>
    internal override void Act(PointerEvent e)
    {
        base.Act(e);
        if (e.What == Pointing.Down && e.Button == 0) Capture(e.Pointer);
        if (e.What is not (Pointing.Down or Pointing.Move) || !HasCapture(e.Pointer)) return;
        float thumb = Thumb.Box.Width;
        Value = float.Lerp(Low, High, Math.Clamp((e.Local.X - thumb / 2) / (Box.Width - thumb), 0, 1));
    }

    private protected override void Update()
    {
        Center(Track, 0);
        Center(Thumb, High > Low ? (value - Low) / (High - Low) : 0);
    }

    /// <summary>On the middle line, whatever size and margins the part has.</summary>
    void Center(Element part, float share)
    {
        Rect box = part.Box;
        part.Style.Move = (Box.Size - box.Size) * new Vector2(share, 0.5f) - new Vector2(box.X, box.Y);
    }
}
