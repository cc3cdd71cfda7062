namespace VessarkQV.Game;

/// <summary>
/// Where the six slots of the loadout lie: four diamonds in a row and two below, in the gaps between them. Lengths are units of the
/// battle's tray, or of one slot's picture.
/// </summary>
static class QVSlotLattice
{
    public const int SlotCount = 6;

    // One slot's picture: its size, the middle and the half size of its ivory face, and what lies on it.
    public const float SlotW = 258.4902f, SlotH = 265.4576f;
    public const float FaceOffsetX = 130.2902f, FaceOffsetY = 134.1223f, FaceDesignW = 192.3f, IvoryHalfW = 96.15f, IvoryHalfH = 97.19511f;
    public const float ArtX = 64.7422f, ArtY = 52.15129f, ArtSize = 129.0058f;
    public const float PriceX = 52.84804f, PriceY = 177.4974f, PriceW = 151.8792f, PriceH = 65.87532f;
    public const float LockX = 77.55128f, LockY = 77.76948f, LockSize = 102.4727f;
    public const float CaptionX = 54.35062f, CaptionY = 157.5578f, CaptionW = 151.8792f, CaptionH = 65.87532f, CaptionCentreY = 190.4955f;

    // The whole lattice as it is painted on the tray.
    public const float PaintedLeft = 20.70163f, PaintedTop = 22.85815f, PaintedWidth = 1038.5967f, PaintedHeight = 387.8337f;
    public const float PaintedHalfW = 128.5484f, PaintedHalfH = 129.9418f;

    /// <summary>Distance between neighbours in the upper row; distance from a slot to the one below it, both across and down.</summary>
    public const float CenterPitch = 255.9f, JunctionDrop = 127.95f;

    const float VoidSide = 175.5402f;

    public static readonly string[] Art =
        ["ui_slot_coral", "ui_slot_teal", "ui_slot_gold", "ui_slot_gold", "ui_slot_teal", "ui_slot_coral"];

    /// <summary>The lower slots lie on top.</summary>
    public static readonly int[] PaintOrder = [0, 1, 3, 5, 2, 4];

    /// <summary>Middle of a slot's face on the tray. Any other number counts as the last slot.</summary>
    public static Vector2 FaceCenter(int slot) => slot switch
    {
        0 => new(149.25f, 152.8f),
        1 => new(405.15f, 152.8f),
        2 => new(277.2f, 280.75f),
        3 => new(674.85f, 152.8f),
        4 => new(802.8f, 280.75f),
        _ => new(930.75f, 152.8f),
    };

    /// <summary>Place of a slot's picture in a lattice at the origin, <paramref name="k"/> times as large as the tray's.</summary>
    public static Rect SlotRect(int slot, float originX, float originY, float k)
    {
        Vector2 corner = FaceCenter(slot) - new Vector2(PaintedLeft + FaceOffsetX, PaintedTop + FaceOffsetY);
        return new Rect(originX + corner.X * k, originY + corner.Y * k, SlotW * k, SlotH * k);
    }

    /// <summary>How wide the ivory face is at this height of a slot's picture.</summary>
    public static float IvoryWidthAt(float y) => Math.Max(0, FaceDesignW * (1 - Math.Abs(y - FaceOffsetY) / IvoryHalfH));

    /// <summary>The scale at which the whole lattice fits a box.</summary>
    public static float FitScale(float width, float height) => Math.Min(width / PaintedWidth, height / PaintedHeight);

    /// <summary>The square between the two lower slots, standing on the lattice's foot.</summary>
    /// <param name="inset">The share of it that is wanted.</param>
    public static Rect VoidRect(float originX, float originY, float k, float inset)
    {
        float side = inset * VoidSide * k;
        return new Rect(originX + PaintedWidth / 2 * k - side / 2, originY + PaintedHeight * k - side, side, side);
    }
}
