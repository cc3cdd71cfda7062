/*
 * Draws short-lived sparks from a pool that grows on demand up to MaxSparks. EmitTrail and Spray
 * choose place and speed and go through Spawn, which has TakeSpark find an element and starts it
 * with Begin; Tick then moves the burning ones until their life runs out. Shown is the pool's only
 * record of use: a hidden spark is free to be taken again.
 */
namespace VessarkQV.Game;

/// <summary>What motes leave behind on their way, and what flies off when they burst. Burnt-out ones are used again.</summary>
sealed class Sparks : Element
{
    public const float ShortestInterval = 0.013f;
    const int MaxSparks = 300, MostInAFrame = 4;
    const float SparkLife = 0.85f, SparkGravity = 120, SparkDrag = 1.6f, MoteSize = 44;

    readonly List<Spark> sparks = [];

    public Sparks()
    {
        Name = "HoldOrbSparks";
        TakesPointer = false;
        Pin = Pin.FromTop(0, 0, 0, 0);
    }

    /// <summary>Seconds between two sparks in the trail of a mote.</summary>
    public float Interval { get; set; } = ShortestInterval;

    public void EmitTrail(Mote mote, float dt)
    {
        // The timer runs below zero and each spark pays back one Interval, so the trail's density
        // does not hang on the frame rate. From a timer of 0 and an Interval of 0.013, a dt of
        // 0.033 gives three sparks and leaves 0.006. What a long frame still owes after
        // MostInAFrame sparks stays in the timer.
        mote.SparkTimer -= dt;
        for (int i = 0; i < MostInAFrame && mote.SparkTimer <= 0; i++)
        {
            mote.SparkTimer += Interval;
            Vector2 off = Dice.InDisc() * mote.SizeFactor * 9.68f;
            Spawn(mote, mote.Place + off, Dice.InDisc() * 42 - mote.Velocity * 0.06f, size: 1, life: 1);
        }
    }

    /// <summary>Throws sparks to all sides.</summary>
    public void Spray(Mote mote, int count)
    {
        // Directions are spread evenly, each turned on by up to 0.16 of a full turn. Without the
        // cast to float, i / count would be an integer division and give 0 for each spark.
        for (int i = 0; i < count; i++)
        {
            (float sin, float cos) = MathF.SinCos(2 * MathF.PI * ((float)i / count + 0.16f * Dice.Range(0, 1)));
            Spawn(mote, mote.Place, new Vector2(cos, sin) * Dice.Range(760, 1440), size: 1.5f, life: 1.25f);
        }
    }

    public void Tick(float dt)
    {
        foreach (Spark spark in sparks)
            if (spark.Shown) spark.Tick(dt);
    }

    void Spawn(Mote mote, Vector2 place, Vector2 velocity, float size, float life)
    {
        // The mote's size counts only in part: a SizeFactor of 0.26 still gives about 0.74 of the
        // side at 1.
        float side = Dice.Range(0.22f, 0.48f) * ((mote.SizeFactor - 1) * 0.35f + 1) * MoteSize * size;
        TakeSpark().Begin(place, velocity, side, SparkLife * life * Dice.Range(0.72f, 1.28f), mote.SparkColor);
    }

    /// <summary>One that has burnt out, a new one, or the oldest.</summary>
    Spark TakeSpark()
    {
        Spark? oldest = null;
        foreach (Spark spark in sparks)
        {
            if (!spark.Shown) return spark;
            if (oldest == null || spark.Age > oldest.Age) oldest = spark;
        }
        // Reached only when no spark is hidden, so in a full pool oldest is set. It is cut short,
        // whatever life it had left.
        if (sparks.Count >= MaxSparks) return oldest!;
        Spark added = new();
        sparks.Add(added);
        Add(added);
        return added;
    }

    sealed class Spark : Element
    {
        Vector2 place, velocity;
        float life, spin, phase;

        public Spark()
        {
            Name = "HoldOrbSpark";
            TakesPointer = false;
            Shown = false;
            Pin = Pin.FromTop(0, 0, 0, 0);
            Style.Radius = 2;
        }

        public float Age { get; private set; }

        public void Begin(Vector2 place, Vector2 velocity, float side, float life, Color color)
        {
            this.place = place;
            this.velocity = velocity;
            this.life = life;
            Age = 0;
            spin = Dice.Range(-220, 220);
            phase = Dice.Range(0, 10);
            Pin!.Size = new(side);
            Style.Fill = color;
            Style.Opacity = 1;
            Shown = true;
            Style.Move = place;
        }

        public void Tick(float dt)
        {
            Age += dt;
            if (Age >= life)
            {
                Shown = false;
                return;
            }
            // The factor stops at 0, so a dt above 0.625 halts the spark instead of throwing it
            // backwards.
            velocity = (velocity + new Vector2(0, SparkGravity * dt)) * Math.Max(0, 1 - SparkDrag * dt);
            place += velocity * dt;
            float u = Age / life, flicker = 0.72f + 0.28f * MathF.Sin(26 * Age + phase);
            Style.Move = place;
            Style.Opacity = (1 - u * u) * flicker;
            Style.Scale = new Vector2(1 - 0.75f * u * u);
            Style.Turn = spin * Age + 36 * phase;
        }
    }
}
