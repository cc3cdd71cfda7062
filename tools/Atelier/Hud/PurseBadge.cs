using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// Carries the gold in a battle. Before one it is turned upside down and is the button to march: so it has neither light nor shadow, and
/// its two chevrons point to the tip.
/// </summary>
static class PurseBadge
{
    const float Width = 257, Height = 316.8f;

    /// <summary>In shares of the picture; the march button takes presses inside the same outline, turned.</summary>
    static readonly Shape outline = Poly(0.5f, 1, 0.095f, 0.71f, 0, 0.635f, 0, 0.575f, 0.095f, 0.55f, 0.095f, 0.33f,
        0.5f, 0, 0.905f, 0.33f, 0.905f, 0.55f, 1, 0.575f, 1, 0.635f, 0.905f, 0.71f).Scale(Width, Height);

    public static Picture Picture => HudPictures.Plate("ui_wave_badge", 391, 482, 391 / Width, badge =>
    {
        badge.AddSpot(outline.Rounded(5), Palette.Ink);
        badge.AddSpot(Inner(5.5f), Livery.FrameGold);
        badge.AddDetail(canvas => Ornament.Stripes(canvas, Inner(5.5f), Livery.FrameStripe));
        badge.AddSpot(Inner(19), Palette.Ink);
        badge.AddSpot(Inner(24), Livery.Crimson.Base);
        badge.AddSpot(Inner(31), Livery.Crimson.Light);
        badge.AddSpot(Inner(33.5f), Livery.Crimson.Base);
        AddChevron(badge, Height * 0.775f, 40);
        AddChevron(badge, Height * 0.775f + 15, 27);
    });

    static Shape Inner(float inset) =>
        outline.Scale(1 - 2 * inset / Width, 1 - 2.24f * inset / Height, Width / 2, Height / 2).Rounded(7);

    static void AddChevron(Cutout badge, float y, float size) => badge.AddDetail(canvas =>
        canvas.Pen(Line(Width / 2 - size * 0.55f, y, Width / 2, y + size * 0.42f, Width / 2 + size * 0.55f, y), Livery.Gold.Base, 6));
}
