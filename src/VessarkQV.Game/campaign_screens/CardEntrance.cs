namespace VessarkQV.Game;

/// <summary>
/// How things come to a card: one element after the other, and what has weight shakes the card that it falls on. Times are seconds.
/// </summary>
/// <param name="card">Holds all elements.</param>
/// <param name="landed">Called with each element that has fallen on the card.</param>
sealed class CardEntrance(Element card, Action<Element> landed)
{
    /// <summary>After a blow the card swings so often a second, for this time.</summary>
    const float SwingsPerSecond = 5, SwingSeconds = 0.45f;

    readonly List<Arrival> arrivals = [];
    float blow, sinceBlow;

    /// <summary>When the card begins to come up, for how long, and from how far below its place.</summary>
    float comesUp, upSeconds, depth;

    /// <summary>When the last element has come to rest; -1: the entrance is over.</summary>
    float end = -1;

    /// <summary>When the next element comes.</summary>
    public float Next { get; private set; }

    public bool Runs => end >= 0;

    /// <summary>Time since the entrance began.</summary>
    public float Seconds { get; private set; }

    /// <param name="after">Seconds until the first element comes.</param>
    public void Begin(float after)
    {
        Finish();
        Next = after;
        Seconds = 0;
        end = 0;
        sinceBlow = SwingSeconds;
        depth = 0;
    }

    /// <summary>The card comes up from below, with everything on it that has no time of its own.</summary>
    /// <param name="from">How far below its place it begins, in units.</param>
    /// <param name="pause">Time until the next one comes.</param>
    public void ComeUp(float from, float riseSeconds, float pause)
    {
        comesUp = Next;
        upSeconds = riseSeconds;
        depth = from;
        Next += pause;
        end = Math.Max(end, comesUp + upSeconds);
        MoveCard();
    }

    /// <summary>Adds an element that fades in and rises to its place.</summary>
    /// <param name="pause">Time until the next one comes.</param>
    public void Rise(Element element, float pause, float riseSeconds = QVCampaignMotion.EntranceSeconds) =>
        Add(new Arrival(element, Next, riseSeconds, 1, 0), pause);

    /// <summary>Adds an element that falls on the card.</summary>
    /// <param name="size">Its scale when it is first seen.</param>
    /// <param name="weight">How far the card gives way, in units.</param>
    public void Fall(Element element, float fallSeconds, float size, float weight, float pause) =>
        Add(new Arrival(element, Next, fallSeconds, size, weight), pause);

    public void Tick(float dt)
    {
        if (!Runs) return;
        float before = Seconds;
        Seconds += dt;
        foreach (Arrival arrival in arrivals)
        {
            float lands = arrival.At + arrival.Seconds;
            if (before >= lands) continue;
            arrival.Show((Seconds - arrival.At) / arrival.Seconds);
            if (Seconds < lands || arrival.Weight <= 0) continue;
            blow = arrival.Weight;
            sinceBlow = 0;
            landed(arrival.Element);
        }
        sinceBlow += dt;
        MoveCard();
        if (Seconds >= end) Finish();
    }

    /// <summary>Ends the entrance at once, with everything in its place.</summary>
    public void Finish()
    {
        if (!Runs) return;
        foreach (Arrival arrival in arrivals) arrival.Rest();
        arrivals.Clear();
        card.Style.Move = null;
        end = -1;
    }

    void Add(Arrival arrival, float pause)
    {
        if (!arrival.Element.Shown) return;
        arrivals.Add(arrival);
        // Hidden from now on: no frame may show it in its place before it comes.
        arrival.Show(0);
        Next += pause;
        end = Math.Max(end, arrival.At + arrival.Seconds + (arrival.Weight > 0 ? SwingSeconds : 0));
    }

    void MoveCard()
    {
        float calm = Math.Max(1 - sinceBlow / SwingSeconds, 0);
        float swing = blow * calm * calm * MathF.Sin(MathF.Tau * SwingsPerSecond * sinceBlow);
        // It has weight: it comes a little higher than its place, and sinks back.
        const float Overshoot = 0.8f;
        float rest = depth > 0 ? 1 - Math.Clamp((Seconds - comesUp) / upSeconds, 0, 1) : 0;
        card.Style.Move = new Vector2(0, swing + depth * rest * rest * ((1 + Overshoot) * rest - Overshoot));
    }

    /// <param name="Size">Scale at the start; 1: it does not fall, it rises.</param>
    sealed record Arrival(Element Element, float At, float Seconds, float Size, float Weight)
    {
        /// <summary>The share of a fall after which it is opaque.</summary>
        const float Clear = 0.35f;

        public void Show(float share)
        {
            share = Math.Clamp(share, 0, 1);
            if (Size > 1)
            {
                Element.Style.Opacity = Math.Min(share / Clear, 1);
                Element.Style.Scale = new Vector2(float.Lerp(Size, 1, Ease.In(share)));
                return;
            }
            float risen = QVCampaignMotion.EaseOut(share);
            Element.Style.Opacity = risen;
            Element.Style.Move = new Vector2(0, (1 - risen) * QVCampaignMotion.EntranceRise);
        }

        public void Rest()
        {
            Element.Style.Opacity = null;
            Element.Style.Move = null;
            if (Size > 1) Element.Style.Scale = null;
        }
    }
}
