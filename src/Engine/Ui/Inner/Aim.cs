namespace Engine;

/// <summary>What a press is for: an element, and what that does now.</summary>
/// <param name="Path">A hash of the names and purposes from the root down to it.</param>
readonly record struct Aim(Element? Element, int Path, bool IsEnabled)
{
    /// <summary>Past the user interface.</summary>
    public static readonly Aim None = new(null, 0, true);

    /// <summary>On the user interface, where a press does nothing.</summary>
    public static readonly Aim Nothing = new(new Element(), 0, true);

    public static Aim At(Element? hit)
    {
        if (hit == null) return None;
        while (hit is { Answers: false }) hit = hit.Holder;
        return hit == null ? Nothing : new Aim(hit, PathOf(hit), hit.EnabledInTree);
    }

    /// <summary>The same element, or the one that was built in its place under its name.</summary>
    public bool IsStill(Aim now) =>
        Path == now.Path && IsEnabled == now.IsEnabled && (Element == now.Element || Element is { IsAttached: false });

    public static int PathOf(Element element, int above) => HashCode.Combine(above, element.Name, element.Purpose);

    static int PathOf(Element? element) => element == null ? 0 : PathOf(element, PathOf(element.Holder));
}
