namespace VessarkQV.Game;

/// <summary>Lets a range ring turn slowly.</summary>
sealed class QVRangeRingRotation(Node node)
{
    const float DegreesPerSecond = 42;

    public void Tick(float dt) => node.Angle = (node.Angle + DegreesPerSecond * dt) % 360;
}
