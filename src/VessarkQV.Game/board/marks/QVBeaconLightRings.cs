namespace VessarkQV.Game;

/// <summary>How far the beacons shine, as one line round all of them.</summary>
sealed class QVBeaconLightRings
{
    public QVBeaconLightRings(BoardSite site) { }

    public void Follow(float dt) { }
}
