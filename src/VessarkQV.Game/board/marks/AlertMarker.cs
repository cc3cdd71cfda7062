namespace VessarkQV.Game;

/// <summary>A badge at the edge of the screen, and the arrow on it that points to an entrance. World units.</summary>
/// <param name="AngleDegrees">The arrow's, counter-clockwise; 0 points up.</param>
public readonly record struct AlertMarker(
    Vector3 BadgeWorld, Vector3 ArrowWorld, float AngleDegrees, float BadgeWorldWidth, float ArrowWorldWidth);
