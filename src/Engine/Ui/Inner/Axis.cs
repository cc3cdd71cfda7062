namespace Engine;

/// <summary>Boxes seen along one axis: 0 runs to the right, 1 down.</summary>
static class Axis
{
    public static float Before(this Insets insets, int axis) => axis == 0 ? insets.Left : insets.Top;

    public static float Both(this Insets insets, int axis) => axis == 0 ? insets.Left + insets.Right : insets.Top + insets.Bottom;
}
