namespace Engine;

/// <summary>An element that took presses, and what they were for.</summary>
/// <param name="Place">From its own space to pixels from the top left.</param>
/// <param name="Clip">The pixels that its ancestors left.</param>
readonly record struct PressTarget(Element Element, Matrix3x2 Place, Vector2 Size, Rect Clip, Aim Aim)
{
    public bool Covers(Vector2 pixel) => Clip.Contains(pixel) && Element.Covered(pixel, Place, Size);
}
