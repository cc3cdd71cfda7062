namespace Engine;

/// <summary>The one orthographic view of the world.</summary>
public sealed class Camera
{
    public Vector3 Position = new(0, 0, -10);

    /// <summary>Half the height of the view, in world units.</summary>
    public float Size = 5;
    public Color Clear = Color.Black;

    public float Aspect => (float)Screen.Width / Screen.Height;
    public Rect View => throw new NotImplementedException();

    /// <summary>To pixels from the bottom left; z is kept.</summary>
    public Vector3 ToScreen(Vector3 world) => throw new NotImplementedException();
    public Vector3 ToWorld(Vector3 screen) => throw new NotImplementedException();
}
