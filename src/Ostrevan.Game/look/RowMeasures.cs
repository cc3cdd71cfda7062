namespace Ostrevan.Game;

/// <summary>The row of an industry is built the same way in both looks, in two sizes.</summary>
/// <param name="Left">Where the texts begin, as a share of the row.</param>
sealed record RowMeasures(
    float Height, float Spacing, Insets Around, float Radius, float StrokeW, float Opacity, float RingX, float Ring, float RingInset,
    float Left, float LockSize, float NameSize, float BadgeSize, float StatusSize, float SlotLow, float SlotHigh,
    float BuySize, float HireSize, ButtonShape Button)
{
    public static readonly RowMeasures Small = new(
        Height: 112, Spacing: 8, Around: new(4, 4, 4, 8), Radius: 11, StrokeW: 3, Opacity: 0.94f, RingX: 0.065f, Ring: 82, RingInset: 6,
        Left: 0.125f, LockSize: 26, NameSize: 26, BadgeSize: 24, StatusSize: 24, SlotLow: 0.12f, SlotHigh: 0.27f,
        BuySize: 24, HireSize: 24, Button: new(10, 3, 3));

    public static readonly RowMeasures Large = new(
        Height: 210, Spacing: 12, Around: new(6, 6, 6, 12), Radius: 16, StrokeW: 4, Opacity: 1, RingX: 0.085f, Ring: 118, RingInset: 8,
        Left: 0.17f, LockSize: 34, NameSize: 34, BadgeSize: 24, StatusSize: 24, SlotLow: 0.10f, SlotHigh: 0.32f,
        BuySize: 26, HireSize: 24, Button: new(14, 4, 5));
}
