namespace Engine;

/// <summary>The one orthographic view of the world.</summary>
public sealed class Camera
{
    public Vector3 Position = new(0, 0, -10);

    /// <summary>Half the height of the view, in world units.</summary>
    public float Size = 5;
    public Color Clear = Color.Black;

#pragma warning disable CA1822 // part of what a camera is, though there is only one screen
    public float Aspect => (float)Screen.Width / Screen.Height;
#pragma warning restore CA1822

    /// <summary>The part of the world that is seen; y up.</summary>
    public Rect View => new(Position.X - Size * Aspect, Position.Y - Size, 2 * Size * Aspect, 2 * Size);

    /// <summary>To pixels from the bottom left; z is kept.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        float pixels = Screen.Height / (2 * Size);
        return new((world.X - Position.X) * pixels + Screen.Width / 2f, (world.Y - Position.Y) * pixels + Screen.Height / 2f, world.Z);
    }

    public Vector3 ToWorld(Vector3 screen)
    {
        float pixels = Screen.Height / (2 * Size);
        return new((screen.X - Screen.Width / 2f) / pixels + Position.X, (screen.Y - Screen.Height / 2f) / pixels + Position.Y, screen.Z);
    }
}
