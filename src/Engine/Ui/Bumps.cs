namespace Engine;

/// <summary>Elements whose number has just grown: each jumps to a larger size and settles.</summary>
public sealed class Bumps
{
    const float Seconds = 0.45f;

    readonly Flock<(Element Element, float Swelling)> elements = new(Seconds, Show, static one => one.Element.Style.Scale = null);

    /// <param name="swelling">By which share it is larger at first. Large things need less.</param>
    public void Add(Element element, float swelling = 0.2f) => elements.Add((element, swelling));

    public void Tick(float dt) => elements.Tick(dt);

    /// <summary>It lingers near its full size: one that shrinks at once is over before anybody has looked.</summary>
    static void Show((Element Element, float Swelling) one, float age) =>
        one.Element.Style.Scale = new Vector2(1 + one.Swelling * (1 - Ease.Smooth(age / Seconds)));
}
