namespace VessarkQV.Game;

/// <summary>
/// How a result comes in: one thing after the other, and what has weight shakes the card that it falls on. Times are seconds.
/// </summary>
/// <param name="card">Everything lies on it.</param>
/// <param name="landed">Hears what has fallen on it.</param>
sealed class ResultEntrance(Element card, Action<Element> landed)
{
    const float RiseSeconds = 0.22f, RiseUnits = 26;

    /// <summary>How the card takes a blow: it swings so often in a second, and after this time hardly any more.</summary>
    const float SwingsPerSecond = 5, SwingSeconds = 0.45f;

    readonly List<Arrival> arrivals = [];
    float seconds, blow, sinceBlow;

    /// <summary>When the last thing has come to rest.</summary>
    float end = -1;

    /// <summary>When the next thing may come.</summary>
    public float Next { get; private set; }

    public bool Runs => end >= 0;

    /// <summary>Since the first thing began to come.</summary>
    public float Seconds => seconds;

    public void Begin()
    {
        Finish();
        Next = 0;
        seconds = 0;
        end = 0;
        sinceBlow = SwingSeconds;
    }

    /// <summary>It fades in and rises to its place.</summary>
    /// <param name="pause">Until the next one comes.</param>
    public void Rise(Element element, float pause, float riseSeconds = RiseSeconds) =>
        Add(new Arrival(element, Next, riseSeconds, 1, 0), pause);

    /// <summary>It falls on the card.</summary>
    /// <param name="size">How much larger it is when it is first seen.</param>
    /// <param name="weight">How far the card gives way, in units.</param>
    public void Fall(Element element, float fallSeconds, float size, float weight, float pause) =>
        Add(new Arrival(element, Next, fallSeconds, size, weight), pause);

    public void Tick(float dt)
    {
        if (!Runs) return;
        float before = seconds;
        seconds += dt;
        foreach (Arrival arrival in arrivals)
        {
            float lands = arrival.At + arrival.Seconds;
            if (before >= lands) continue;
            arrival.Show((seconds - arrival.At) / arrival.Seconds);
            if (seconds < lands || arrival.Weight <= 0) continue;
            blow = arrival.Weight;
            sinceBlow = 0;
            landed(arrival.Element);
        }
        Swing(dt);
        if (seconds >= end) Finish();
    }

    /// <summary>All is there at once.</summary>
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
        // Nobody may see it in its place before it comes.
        arrival.Show(0);
        Next += pause;
        end = Math.Max(end, arrival.At + arrival.Seconds + (arrival.Weight > 0 ? SwingSeconds : 0));
    }

    void Swing(float dt)
    {
        sinceBlow += dt;
        float calm = Math.Max(1 - sinceBlow / SwingSeconds, 0);
        card.Style.Move = new Vector2(0, blow * calm * calm * MathF.Sin(MathF.Tau * SwingsPerSecond * sinceBlow));
    }

    /// <param name="Size">At the start; 1: it does not fall, it rises.</param>
    sealed record Arrival(Element Element, float At, float Seconds, float Size, float Weight)
    {
        /// <summary>The share of a fall after which it is seen whole.</summary>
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
            float risen = Ease.Out(share, 3);
            Element.Style.Opacity = risen;
            Element.Style.Move = new Vector2(0, (1 - risen) * RiseUnits);
        }

        public void Rest()
        {
            Element.Style.Opacity = null;
            Element.Style.Move = null;
            if (Size > 1) Element.Style.Scale = null;
        }
    }
}
