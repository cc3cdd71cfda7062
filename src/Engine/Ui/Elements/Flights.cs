namespace Engine;

/// <summary>
/// Small things that burst out of one place and fly to another, where they are gone: coins on their way to a purse. Add it to the panel's
/// root, over all that they fly across.
/// </summary>
/// <example><c>coins.Send(tile.Bounds.Center, purse.Bounds.Center, 5, TakeCoin)</c>, and each frame <c>coins.Tick(dt)</c></example>
public sealed class Flights : Element
{
    const float FlightSeconds = 0.7f, SecondsBetween = 0.05f, Burst = 130;

    /// <summary>The share of a flight in which it bursts out, and that after which it is drawn to the goal.</summary>
    const float Out = 0.4f, Home = 0.25f;

    record struct Flight(Vector2 From, Vector2 Side, Vector2 Goal, Action? Arrived, float Age);

    readonly Flight[] flights;
    int next;

    /// <param name="newThing">Pinned to the upper left corner of its parent.</param>
    /// <param name="most">All that ever fly at the same time are made now. Beyond that the oldest give way.</param>
    public Flights(Func<Element> newThing, int most = 32)
    {
        Name = "Flights";
        Pin = Pin.Whole();
        TakesPointer = false;
        flights = new Flight[most];
        Array.Fill(flights, new Flight { Age = FlightSeconds });
        for (int i = 0; i < most; i++)
        {
            Element thing = newThing();
            thing.Shown = false;
            Add(thing);
        }
    }

    /// <summary>From one point of the panel to another.</summary>
    /// <param name="arrived">Called for each that has reached its goal.</param>
    public void Send(Vector2 from, Vector2 goal, int count, Action arrived)
    {
        for (int i = 0; i < count; i++)
        {
            float angle = MathF.Tau * (i + 0.25f) / count;
            // Flat and high: they jump up more than down.
            Vector2 side = new Vector2(MathF.Cos(angle), 0.6f * MathF.Sin(angle) - 0.5f) * Burst;
            flights[next] = new Flight(from, side, goal, arrived, -i * SecondsBetween);
            next = (next + 1) % flights.Length;
        }
    }

    public void Tick(float dt)
    {
        for (int i = 0; i < flights.Length; i++)
        {
            ref Flight flight = ref flights[i];
            if (flight.Age >= FlightSeconds) continue;
            flight.Age += dt;
            bool flies = flight.Age is > 0 and < FlightSeconds;
            Children[i].Shown = flies;
            if (flies) Place(Children[i], flight);
            else if (flight.Age > 0) flight.Arrived?.Invoke();
        }
    }

    static void Place(Element thing, in Flight flight)
    {
        float way = flight.Age / FlightSeconds;
        // Not from the very middle, where the amount is written.
        Vector2 jumped = flight.From + flight.Side * (0.5f + 0.5f * Ease.Out(way / Out));
        Vector2 middle = new Vector2(thing.Box.Width, thing.Box.Height) / 2;
        thing.Style.Move = Vector2.Lerp(jumped, flight.Goal, Ease.In((way - Home) / (1 - Home))) - middle;
        thing.Style.Scale = new Vector2(0.6f + 0.4f * Ease.Out(way / Out) - 0.3f * Ease.In(way, 4));
    }
}
