namespace Engine;

/// <summary>Things that have just become more: each jumps to a larger size and settles.</summary>
public sealed class Bumps
{
    const float Seconds = 0.4f, Swelling = 0.2f;

    readonly Flock<Element> elements = new(Seconds, Show, static element => element.Style.Scale = null);

    public void Add(Element element) => elements.Add(element);

    public void Tick(float dt) => elements.Tick(dt);

    static void Show(Element element, float age)
    {
        float left = 1 - age / Seconds;
        element.Style.Scale = new Vector2(1 + Swelling * left * left * MathF.Cos(age / Seconds * 1.5f * MathF.Tau));
    }
}
