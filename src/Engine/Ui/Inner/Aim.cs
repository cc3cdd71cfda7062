namespace Engine;

/// <summary>What a press is for: an element, and what that does now.</summary>
/// <param name="Path">A hash of its purpose, or of the names from the root down to it.</param>
readonly record struct Aim(Element? Element, int Path, bool IsEnabled)
{
    /// <summary>Past the user interface.</summary>
    public static readonly Aim None = new(null, 0, true);

    /// <summary>On the user interface, where a press does nothing.</summary>
    public static readonly Aim Nothing = new(null, 1, true);

    public static Aim At(Element? hit)
    {
        if (hit == null) return None;
        while (hit is { Answers: false }) hit = hit.Holder;
        return hit == null ? Nothing : new Aim(hit, PathOf(hit), hit.EnabledInTree);
    }

    /// <summary>The same element, one that was built in its place under its name, or one that does the same.</summary>
    public bool IsStill(Aim now) => Path == now.Path && IsEnabled == now.IsEnabled;

    public static int PathOf(Element element, int above) =>
        element.Purpose != "" ? element.Purpose.GetHashCode() : HashCode.Combine(above, element.Name);

    static int PathOf(Element? element) => element == null ? 0 : PathOf(element, PathOf(element.Holder));
}
