/*
 * Runs a small state machine that scales one node and switches its parent on and off. Show and
 * Hide only start a movement; Tick carries it out and ends it. Each movement starts from the scale
 * last applied, so turning round causes no jump.
 */
namespace VessarkQV.Game;

/// <summary>Lets a range ring pop up and shrink away, and switches it off in between. Either can turn round half-way.</summary>
sealed class QVRangeRingVisibility
{
    public enum State { Hidden, Appearing, Visible, Disappearing }

    const float AppearSeconds = 0.14f, DisappearSeconds = 0.1f, HiddenScale = 0.76f, OvershootScale = 1.045f;

    /// <summary>The share of its appearance after which it is largest.</summary>
    const float Peak = 0.72f;

    readonly Node ring, appearance;
    State state;
    float age, from, scale = HiddenScale;

    public QVRangeRingVisibility(Node ring, Node appearance)
    {
        this.ring = ring;
        this.appearance = appearance;
        ring.Active = false;
    }

    /// <summary>
    /// Still true while the ring shrinks, so RangeRing keeps ticking until it is switched off.
    /// </summary>
    public bool IsVisibleOrAnimating => state != State.Hidden;

    public void Show()
    {
        // Callers repeat Show and Hide every frame; starting again each time would hold the age
        // near 0.
        if (state is State.Appearing or State.Visible) return;
        Begin(State.Appearing);
        ring.Active = true;
    }

    public void Hide()
    {
        if (state is State.Appearing or State.Visible) Begin(State.Disappearing);
    }

    public void Tick(float dt)
    {
        age += dt;
        if (state == State.Appearing)
        {
            Apply(AppearScaleAt(age / AppearSeconds));
            if (age >= AppearSeconds) state = State.Visible;
        }
        else if (state == State.Disappearing)
        {
            Apply(float.Lerp(from, HiddenScale, Ease.Smooth(age / DisappearSeconds)));
            if (age < DisappearSeconds) return;
            state = State.Hidden;
            ring.Active = false;
        }
    }

    void Begin(State next)
    {
        state = next;
        age = 0;
        from = scale;
        // Sets the node before Show switches the ring on, so it doesn't appear at an old size.
        Apply(scale);
    }

    /// <summary>
    /// Grows to 1.045 in about 0.1 of the 0.14 seconds, then settles to 1 in the rest.
    /// </summary>
    float AppearScaleAt(float t) => t < Peak
        ? float.Lerp(from, OvershootScale, Ease.Smooth(t / Peak))
        : float.Lerp(OvershootScale, 1, Ease.Smooth((t - Peak) / (1 - Peak)));

    void Apply(float scale) => appearance.Scale = new Vector2(this.scale = scale);
}
