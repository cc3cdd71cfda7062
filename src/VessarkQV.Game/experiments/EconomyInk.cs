/*
 * Fixes the colours of the economy overlays in one place, as static fields that are set once and
 * read by the marks, rings, buttons and rows. A fourth number is the alpha, which lets what lies
 * beneath show through.
 */
namespace VessarkQV.Game;

/// <summary>The colours of the experiments' overlays.</summary>
static class EconomyInk
{
    public static readonly Color
        PanelBg = new(0.09f, 0.10f, 0.12f, 0.92f), BtnBgDisabled = new(0.14f, 0.15f, 0.17f),
        BtnFarm = new(0.45f, 0.36f, 0.10f), BtnHarvest = new(0.16f, 0.40f, 0.20f), BtnWorkshop = new(0.42f, 0.26f, 0.14f);

    /// <summary>
    /// A forecast that warns is written in TxtWarn, one that does not in TxtMain.
    /// </summary>
    public static readonly Color
        TxtMain = new(0.92f, 0.92f, 0.88f), TxtDim = new(0.65f, 0.66f, 0.62f),
        TxtWarn = new(1, 0.72f, 0.30f), TxtBad = new(1, 0.45f, 0.45f);

    // On the board
    public static readonly Color
        FarmYellow = new(0.93f, 0.80f, 0.30f), FarmIdle = new(0.55f, 0.50f, 0.35f), WorkshopCopper = new(0.78f, 0.45f, 0.22f),
        CartBrown = new(0.72f, 0.48f, 0.22f), LinkDot = new(0.35f, 0.95f, 0.55f), HitFlash = new(1, 0.30f, 0.25f),
        BurnRed = new(0.95f, 0.25f, 0.15f, 0.85f), HpBack = new(0.08f, 0.08f, 0.08f, 0.85f), HpOk = new(0.30f, 0.80f, 0.30f),
        HpBad = new(0.90f, 0.25f, 0.20f), SegmentFree = new(0.95f, 0.85f, 0.40f, 0.20f), SegmentFull = new(0.90f, 0.30f, 0.25f, 0.30f);

    /// <summary>
    /// RingReady gives only the hue of a ripe ring, since the ring puts a pulsing alpha in its
    /// place.
    /// </summary>
    public static readonly Color
        RingTrack = new(0.06f, 0.06f, 0.06f, 0.70f), RingGrow = new(0.35f, 0.85f, 0.40f), RingReady = new(1, 0.84f, 0.20f),
        StoredInk = new(0.10f, 0.08f, 0.02f);
}
