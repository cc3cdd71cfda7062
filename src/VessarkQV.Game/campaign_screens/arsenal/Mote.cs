/*
 * Moves one bead through a small state machine: Begin starts the flight, Tick turns a finished
 * flight into an orbit, and Burst or Dismiss leads to the end, after which the mote is idle and
 * can begin again. In flight and orbit, each tick picks a target, lets Spring pull Place after it
 * and passes the mote to the sparks for its trail. Pose then writes place and scale to the style,
 * so the pinned box stays where it is. The table behind the flight's timing is built once and
 * shared by the motes.
 */
namespace VessarkQV.Game;

/// <summary>A glowing bead that flies from the purse to the finger and circles it.</summary>
sealed class Mote : Element
{
    public enum State { Idle, Flight, Orbit, Fade, Burst }

    const float CoreSize = 44, GlowSpan = 2.6f, HaloSpan = 1.62f, SpecSpan = 0.34f;
    const float StartScale = 0.26f, PopScale = 1.16f, PopProgress = 0.22f;
    const float WanderAmp = 32, WanderRamp = 0.38f, SmoothTime = 0.085f;
    const float FadeSeconds = 0.26f, BurstSeconds = 0.3f;
    const int TossSteps = 256;

    static readonly Color whiteCore = new(1, 0.98f, 0.9f), whiteHalo = new(1, 0.93f, 0.66f, 0.55f), whiteGlow = new(1, 0.9f, 0.55f, 0.26f);
    static readonly Color redCore = new(1, 0.44f, 0.36f), redHalo = new(1, 0.3f, 0.24f, 0.55f), redGlow = new(1, 0.22f, 0.18f, 0.26f);
    static readonly Color whiteSpark = new(1, 0.87f, 0.45f), redSpark = new(1, 0.55f, 0.34f);

    /// <summary>Share of its way that a mote has covered after each share of its time.</summary>
    static readonly float[] toss = BuildToss();

    readonly Element glow = Disc("HoldOrbGlow", GlowSpan), halo = Disc("HoldOrbHalo", HaloSpan), core = Disc("HoldOrbCore", 1);
    Vector2 velocity, start, target;
    /// <summary>
    /// elapsed counts from Begin and stands still after the flight; phaseTime starts over on
    /// entering orbit, fade or burst.
    /// </summary>
    float delay, flight, elapsed, phaseTime, scale, sizeFactor, smooth;

    // How its way bends, and how it wanders round the finger.
    float lane, jitter, recoil, bow, approach;
    Vector4 wander;

    public Mote()
    {
        Name = "HoldOrb";
        TakesPointer = false;
        Shown = false;
        Element spec = Disc("HoldOrbSpec", SpecSpan);
        spec.Style.Fill = new Color(1, 1, 1, 0.92f);
        // Centred, it would sit at 14.52, half of 44 less 14.96. At 7.04 it lies towards the upper
        // left, like a glint.
        spec.Pin = Pin.FromTop(spec.Box with { X = 7.04f, Y = 7.04f });
        Children = [glow, halo, core, spec];
        // The box reaches half a core to each side of the origin, so Place can be used as the
        // middle of the bead.
        Pin = Pin.FromTop(-CoreSize / 2, -CoreSize / 2, CoreSize, CoreSize);
    }

    public State Phase { get; private set; }
    public Vector2 Place { get; private set; }
    public Vector2 Velocity => velocity;
    public float SizeFactor => sizeFactor;
    public Color SparkColor { get; private set; }

    /// <summary>Seconds until the next trail spark.</summary>
    public float SparkTimer { get; set; }

    public void Begin(
        Vector2 from, float delay, float flight, float seconds, float lane, float sizeFactor, bool affordable, bool single)
    {
        Place = start = target = from;
        this.delay = delay;
        // Tick divides by this, so it must stay above 0.
        this.flight = Math.Max(flight, 0.0001f);
        velocity = default;
        elapsed = 0;
        phaseTime = 0;
        SparkTimer = 0;
        scale = StartScale;
        this.sizeFactor = sizeFactor;
        this.lane = lane;
        jitter = Dice.Range(-0.5f, 0.5f);
        recoil = Dice.Range(0.6f, 1.6f);
        (bow, approach) = single ? (1, 0.14f) : (Dice.Range(0.6f, 1.5f), Dice.Range(0.08f, 0.2f));
        // The spring's lag shrinks with the flight's share of the whole hold, so that a short
        // flight still keeps to its path. A single mote flying 0.4 of 0.8 seconds gets 0.5 * 0.085
        // = 0.0425.
        smooth = (single ? 1 : Dice.Range(0.85f, 1.15f)) * this.flight / Math.Max(seconds, 0.0001f) * SmoothTime;
        wander = new Vector4(Dice.Range(0, 10), Dice.Range(0, 10), Dice.Range(0, 10), Dice.Range(0, 10));
        (core.Style.Fill, halo.Style.Fill, glow.Style.Fill) = affordable ? (whiteCore, whiteHalo, whiteGlow) : (redCore, redHalo, redGlow);
        SparkColor = affordable ? whiteSpark : redSpark;
        Phase = State.Flight;
        Style.Opacity = 1;
        // A mote with a delay stays hidden until Tick has counted it off. Leave takes a hidden
        // mote for one that has not set out.
        Shown = delay == 0;
        Pose();
    }

    public void Hide()
    {
        Phase = State.Idle;
        Shown = false;
    }

    /// <summary>False: it had not set out yet, or is gone.</summary>
    public bool Burst() => Leave(State.Burst);

    public void Dismiss()
    {
        // A burst runs to its end instead of turning into a fade.
        if (Phase != State.Burst) Leave(State.Fade);
    }

    public void Tick(float dt, Vector2 pointer, Sparks sparks)
    {
        if (Phase == State.Idle) return;
        phaseTime += dt;
        switch (Phase)
        {
            case State.Flight:
                elapsed += dt;
                if (elapsed < delay) return;
                Shown = true;
                // The time beyond the delay already counts as flight: with a delay of 0.1 and a
                // flight of 0.5, an elapsed time of 0.15 gives 0.1.
                float u = Math.Min((elapsed - delay) / flight, 1);
                // The path is worked out again from the finger's present place, so its end moves
                // along with the finger.
                target = Path(pointer, TossProgress(u));
                Spring(dt);
                scale = LaunchScale(u);
                sparks.EmitTrail(this, dt);
                if (u >= 1)
                {
                    Phase = State.Orbit;
                    phaseTime = 0;
                }
                break;
            case State.Orbit:
                // The wander grows from nothing to its full reach in 0.38 seconds, or the target
                // would jump when the orbit begins. After 0.19 seconds the reach is 16.
                target = pointer + Wander(phaseTime + elapsed) * (WanderAmp * Math.Min(phaseTime / WanderRamp, 1));
                Spring(dt);
                scale = 1 + 0.07f * MathF.Sin(4.1f * phaseTime + wander.X);
                sparks.EmitTrail(this, dt);
                break;
            case State.Fade:
                // The target is no longer renewed, so the mote drifts to where it was last
                // heading.
                Spring(dt);
                // The exponential makes the shrinking towards 0.55 independent of the frame rate.
                scale += (0.55f - scale) * (1 - MathF.Exp(-9 * dt));
                End(phaseTime / FadeSeconds, opacity: 1 - phaseTime / FadeSeconds);
                break;
            case State.Burst:
                float b = Math.Min(phaseTime / BurstSeconds, 1);
                scale = 1 + 5.5f * Ease.Out(b, 3);
                // The square holds the light back from fading at first: halfway through the burst
                // the opacity is still 0.75.
                End(b, opacity: 1 - b * b);
                break;
        }
        Pose();
    }

    bool Leave(State how)
    {
        if (Phase == State.Idle) return false;
        // Nothing has been seen of it yet, so there is nothing to fade or burst, and it goes idle
        // at once.
        if (!Shown)
        {
            Hide();
            return false;
        }
        Phase = how;
        phaseTime = 0;
        return true;
    }

    void End(float share, float opacity)
    {
        Style.Opacity = Math.Max(opacity, 0);
        if (share >= 1) Hide();
    }

    void Pose()
    {
        Style.Move = Place;
        Style.Scale = new Vector2(scale * sizeFactor);
    }

    /// <summary>Thrown to the side and a little backwards, then in a curve to the finger.</summary>
    Vector2 Path(Vector2 finger, float t)
    {
        Vector2 way = finger - start;
        // At least 1, or a finger right on the start would divide by zero.
        float length = Math.Max(way.Length(), 1);
        Vector2 along = way / length, side = new(-along.Y, along.X);
        // The sign of lane chooses the side and its size how far the way bends. The part taken off
        // along the way puts this point behind the start, which gives the backward swing.
        Vector2 thrown = start + side * (bow * length * lane * 0.36f + jitter * 34) - along * (length * 0.16f * recoil);
        Vector2 arriving = finger + side * (bow * length * lane * 0.2f) - along * (length * approach);
        float s = 1 - t;
        // A cubic Bezier curve: t = 0 gives the start and t = 1 the finger, while the two points
        // between them only bend it.
        return s * s * s * start + 3 * s * s * t * thrown + 3 * s * t * t * arriving + t * t * t * finger;
    }

    Vector2 Wander(float time) => new(
        0.62f * MathF.Sin(3.1f * time + wander.X) + 0.38f * MathF.Sin(5.3f * time + wander.Y),
        0.62f * MathF.Sin(2.7f * time + wander.Z) + 0.38f * MathF.Sin(4.7f * time + wander.W));

    /// <summary>Follows the target like a critically damped spring: it never swings over.</summary>
    void Spring(float dt)
    {
        // The fraction approximates exp(-x) and stays between 0 and 1 for any step forward in
        // time, so a long frame cannot make the spring blow up.
        float omega = 2 / smooth, x = omega * dt, damping = 1 / (1 + x + 0.48f * x * x + 0.235f * x * x * x);
        Vector2 change = Place - target, pull = (velocity + omega * change) * dt;
        velocity = (velocity - omega * pull) * damping;
        Vector2 next = target + (change + pull) * damping;
        // Positive when the step went past the target. From 0 towards 10, a step to 11 gives 10 *
        // 1, so the mote is set on 10 and stopped.
        if (Vector2.Dot(target - Place, next - target) > 0)
        {
            next = target;
            velocity = default;
        }
        Place = next;
    }

    /// <summary>It pops up, and settles to its size.</summary>
    static float LaunchScale(float u) => u <= PopProgress
        ? StartScale + (PopScale - StartScale) * Ease.Smooth(u / PopProgress)
        : PopScale - (PopScale - 1) * Ease.Smooth((u - PopProgress) / (1 - PopProgress));

    static float TossProgress(float u)
    {
        float x = Math.Clamp(u, 0, 1) * TossSteps;
        int i = (int)x;
        // Reads between two entries: u = 0.501 gives x = 128.256, so entry 128 plus 0.256 of the
        // step to the next. The end is returned directly, as no entry follows it.
        return i >= TossSteps ? 1 : toss[i] + (toss[i + 1] - toss[i]) * (x - i);
    }

    /// <summary>Sums up <see cref="TossSpeed"/>, which is high at the start, low in the middle and 0 at the end.</summary>
    static float[] BuildToss()
    {
        float[] sums = new float[TossSteps + 1];
        double sum = 0;
        for (int i = 0; i < TossSteps; i++)
        {
            float a = i / (float)TossSteps, b = (i + 1) / (float)TossSteps;
            // Simpson's rule: both ends and four times the middle of each slice, over 6, times the
            // slice's width.
            sum += (TossSpeed(a) + 4 * TossSpeed((a + b) / 2) + TossSpeed(b)) / 6 / TossSteps;
            sums[i + 1] = (float)sum;
        }
        // Dividing by the total makes the last entry 1, so the flight ends at the finger whatever
        // the speeds add up to.
        return Array.ConvertAll(sums, part => part / sums[^1]);
    }

    /// <summary>
    /// The first factor is 1.82 at both ends and 0.32 halfway. The second brakes over the last
    /// 0.38, where the first would speed up again.
    /// </summary>
    static float TossSpeed(float t) => (1.5f * (2 * t - 1) * (2 * t - 1) + 0.32f) * (1 - Ease.Smooth((t - 0.62f) / 0.38f));

    static Element Disc(string name, float span)
    {
        // A disc wider than the core gets a negative offset and so stays centred on it: the glow
        // is 114.4 wide and starts at -35.2.
        float side = CoreSize * span;
        return new Element
        {
            Name = name,
            TakesPointer = false,
            Pin = Pin.FromTop((CoreSize - side) / 2, (CoreSize - side) / 2, side, side),
            Style = { Radius = side / 2 },
        };
    }
}
