namespace VessarkQV.Game;

/// <summary>
/// The motes that gather round a finger that buys. They leave the purse, circle the finger and, when the purchase is done, burst into
/// sparks with a golden ring; else they fade. The higher the price, the more of them. Points are in the layer's coordinates.
/// </summary>
sealed class QVHoldOrb
{
    const int MaxMotes = 22;
    const float StaggerShare = 0.28f, EarliestArrival = 0.86f;
    const float ShockDiameter = 780, ShockStartDiameter = 90, ShockSeconds = 0.4f;

    readonly Element root;
    readonly Element moteLayer = new() { Name = "HoldOrbMotes", TakesPointer = false, Pin = Pin.FromTop(0, 0, 0, 0) };
    readonly Element shock = new() { Name = "HoldOrbShockRing", TakesPointer = false, Shown = false, Pin = Pin.FromTop(0, 0, 0, 0) };
    readonly Sparks sparks = new();
    readonly List<Mote> motes = [];

    /// <summary>How many of the motes are in use, from the first.</summary>
    int fanSize;
    Vector2 pointer, shockCenter;

    /// <summary>Seconds since the ring began; -1: there is none.</summary>
    float shockTime = -1;

    public QVHoldOrb() =>
        root = new Element
        {
            Name = "HoldOrbSwarm",
            TakesPointer = false,
            Pin = Pin.FromTop(0, 0, 0, 0),
            Children = [sparks, shock, moteLayer],
        };

    public static int MoteCountForPrice(int price) => price switch
    {
        <= 0 => 1,
        <= 500 => 5,
        <= 900 => 7,
        <= 1400 => 9,
        <= 2200 => 12,
        <= 3600 => 15,
        <= 5200 => 18,
        _ => MaxMotes,
    };

    public void Attach(Element layer)
    {
        if (root.Parent != layer) layer.Add(root);
        root.ToFront();
    }

    /// <param name="seconds">Time within which they reach the finger.</param>
    /// <param name="affordable">False: the motes are red instead of golden.</param>
    public void Begin(Vector2 from, Vector2 to, float seconds, bool affordable, int count)
    {
        for (int i = 0; i < fanSize; i++) motes[i].Hide();
        pointer = to;
        fanSize = Math.Clamp(count, 1, MaxMotes);
        while (motes.Count < fanSize)
        {
            motes.Add(new Mote());
            moteLayer.Add(motes[^1]);
        }
        bool single = fanSize == 1;
        float size = single ? 1 : 0.56f - 0.3f * Math.Clamp((fanSize - 5) / 17f, 0, 1);
        sparks.Interval = Math.Max(fanSize * 0.25f, 1) * Sparks.ShortestInterval;
        for (int i = 0; i < fanSize; i++)
        {
            float delay = i == 0 ? 0 : seconds * StaggerShare * Dice.Range(0, 1);
            float arrival = single ? 1 : Dice.Range(EarliestArrival, 1);
            float lane = single ? 0 : (i + 0.5f) / fanSize - 0.5f + Dice.Range(-0.16f, 0.16f);
            motes[i].Begin(from, delay, (seconds - delay) * arrival, seconds, lane, size, affordable, single);
        }
    }

    public void SetPointer(Vector2 point)
    {
        for (int i = 0; i < fanSize; i++)
        {
            if (motes[i].Phase is not (Mote.State.Flight or Mote.State.Orbit)) continue;
            pointer = point;
            return;
        }
    }

    /// <summary>After a purchase: the motes burst.</summary>
    public void Burst()
    {
        bool any = false;
        for (int i = 0; i < fanSize; i++)
        {
            if (!motes[i].Burst()) continue;
            sparks.Spray(motes[i], Math.Min(150 / fanSize, 16));
            any = true;
        }
        if (!any) return;
        shockCenter = pointer;
        shockTime = 0;
        shock.Shown = true;
        TickShock(0);
    }

    /// <summary>Without a purchase: the motes fade.</summary>
    public void Dismiss()
    {
        for (int i = 0; i < fanSize; i++) motes[i].Dismiss();
    }

    public void Tick(float dt)
    {
        dt = Math.Max(dt, 0);
        for (int i = 0; i < fanSize; i++) motes[i].Tick(dt, pointer, sparks);
        sparks.Tick(dt);
        if (shockTime >= 0) TickShock(dt);
    }

    void TickShock(float dt)
    {
        shockTime += dt;
        float age = Math.Min(shockTime / ShockSeconds, 1), way = Ease.Out(age, 3);
        float diameter = ShockStartDiameter + (ShockDiameter - ShockStartDiameter) * way;
        shock.Pin!.Size = new(diameter);
        shock.Style.Move = shockCenter;
        shock.Style.Radius = diameter / 2;
        shock.Style.Border = 26 - 24 * way;
        shock.Style.BorderColor = new Color(1, 0.88f, 0.52f, (1 - age) * (1 - 0.4f * age));
        if (age < 1) return;
        shockTime = -1;
        shock.Shown = false;
    }
}
