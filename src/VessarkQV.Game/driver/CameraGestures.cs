namespace VessarkQV.Game;

/// <summary>Zooms with the wheel, zooms and moves with two fingers. Gestures that begin over the user interface are ignored.</summary>
sealed class CameraGestures(BoardCamera camera)
{
    const float WheelZoomPerNotch = 0.12f;

    /// <summary>Two fingers that only move never keep their distance exactly.</summary>
    const float PinchSlopPixels = 6;

    Vector2 center;
    float distance;

    /// <summary>Two fingers are down; neither was over the user interface when the second one came.</summary>
    bool together, ours;

    /// <summary>True while two fingers move the map.</summary>
    public bool Follow()
    {
        // Several notches in one frame zoom as far as one after the other.
        float notches = MathF.Abs(Input.Wheel);
        if (notches > 0.01f && !OverUi.Mouse)
            camera.ZoomBy(MathF.Pow(1 + MathF.Sign(Input.Wheel) * WheelZoomPerNotch, notches), Input.Mouse);
        ReadOnlySpan<Touch> touches = Input.Touches;
        if (touches.Length >= 2) return Pinch(touches[0], touches[1]);
        if (together && ours) camera.Release();
        together = false;
        return false;
    }

    bool Pinch(Touch first, Touch second)
    {
        Vector2 middle = (first.Position + second.Position) / 2;
        float apart = Vector2.Distance(first.Position, second.Position);
        if (!together)
        {
            together = true;
            ours = !OverUi.Finger(first) && !OverUi.Finger(second);
            distance = apart;
        }
        else if (ours) Move(middle, apart);
        center = middle;
        distance = apart;
        return ours;
    }

    void Move(Vector2 middle, float apart)
    {
        Vector2 way = (middle - center) / camera.PixelsPerWorldUnit;
        camera.PanBy(-way.X, -way.Y);
        if (MathF.Abs(apart - distance) > PinchSlopPixels && distance > 1) camera.ZoomBy(apart / distance, middle);
    }
}
