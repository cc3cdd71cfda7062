namespace VessarkQV.Game;

/// <summary>The hand that shows where to press.</summary>
sealed class QVCoachHand : Element
{
    public const float BobAmplitude = 10, BobHz = 1.6f;

    /// <summary>The fingertip, as a share of the picture from its top left.</summary>
    public const float FingerX = 0.28f, FingerY = 0.1f;

    public QVCoachHand(string name)
    {
        (Name, TakesPointer, Shown) = (name, false, false);
        Style.Fill = Palette.Ivory;
    }

    /// <summary>The upper left corner of a hand that points there.</summary>
    public static Vector2 Origin(Vector2 target, float side) => target - new Vector2(FingerX, FingerY) * side;

    /// <summary>How far below its place the hand is, so many seconds after it came.</summary>
    public static float Bob(float pulse) => BobAmplitude * MathF.Sin(2 * MathF.PI * BobHz * pulse);
}
