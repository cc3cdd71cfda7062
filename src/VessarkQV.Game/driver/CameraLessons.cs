namespace VessarkQV.Game;

/// <summary>
/// How far the player has moved the map. The first level teaches both movements, one after the other, and counts each only while
/// it is the one that is asked for.
/// </summary>
sealed class CameraLessons
{
    /// <summary>The logarithms of all zoom steps together: about a tenth nearer or further away.</summary>
    const float PlayerZoomTravelDone = 0.1f;

    /// <summary>Pixels under the finger.</summary>
    const float PlayerPanTravelDone = 60;

    float zoomTravel, panTravel;
    bool listensForZoom = true, listensForPan = true;

    public bool MapZoomedByPlayer { get; private set; }
    public bool MapPannedByPlayer { get; private set; }

    /// <summary>Chooses what counts now. The other distance starts again from zero.</summary>
    public void Listen(bool zoom, bool pan)
    {
        listensForZoom = zoom;
        listensForPan = pan;
        if (!zoom) zoomTravel = 0;
        if (!pan) panTravel = 0;
    }

    /// <param name="ratio">The new zoom over the old one.</param>
    public void CountZoom(float ratio)
    {
        if (!listensForZoom) return;
        zoomTravel += MathF.Abs(MathF.Log(ratio));
        MapZoomedByPlayer |= zoomTravel >= PlayerZoomTravelDone;
    }

    public void CountPan(float pixels)
    {
        if (!listensForPan) return;
        panTravel += pixels;
        MapPannedByPlayer |= panTravel >= PlayerPanTravelDone;
    }

    public void Begin()
    {
        zoomTravel = 0;
        panTravel = 0;
        MapZoomedByPlayer = false;
        MapPannedByPlayer = false;
        Listen(zoom: true, pan: true);
    }
}
