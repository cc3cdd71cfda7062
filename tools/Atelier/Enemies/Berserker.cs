using static Atelier.Shape;

namespace Atelier;

/// <summary>Two axes, no shirt, no fear: hair like a fire, and teal war paint across face and chest.</summary>
static class Berserker
{
    const float head = 18.5f;

    static readonly Tone paint = new(0x6FE0D4, 0x2FAFA6, 0x1C7377);

    public static readonly Fighter Fighter = new(frame => Dress(frame)) { Size = 0.95f, Stride = 1.2f, Swing = 0.7f, Lean = 7, Leap = 2 };

    public static Puppet Dress(float frame = 0, bool fallen = false) => new()
    {
        LegBone = 11, LegWidth = 11, Chest = 43, Waist = 31, Torso = 28, Skirt = 5, Head = head, Neck = 10, ArmWidth = 11, Hand = 6, HasBelt = false,
        Cloth = Palette.RuddySkin,
        Skin = Palette.RuddySkin,
        Sleeve = Palette.RuddySkin,
        Legs = paint,
        Boots = Palette.Fur,
        OnChest = PaintedChest,
        BehindHead = cutout => cutout.Add(Poly(-4, -18, -14, -34, -16, -22, -31, -28, -24, -14, -38, -10, -25, -2, -35, 9, -20, 9, -22, 22, -6, 12,
            6, -10), Palette.RedHair, 2.2f, 4.5f),
        Face = cutout =>
        {
            cutout.AddSpot(Poly(1, -16, 7, -16, 5, 17, 0, 17), paint.Base);
            Faces.Look(cutout, head, 26, Palette.RedHair.Dark, 1.16f, fallen);
            Features.Beard(cutout, head, Palette.RedHair, 0.8f);
            Faces.Shout(cutout, 9, 9, 12, 8 + 1.4f * MathF.Sin(frame * MathF.PI / 2));
            Features.Nose(cutout, head, Palette.RuddySkin, 1.05f);
        },
        Hat = cutout => cutout.Add(Poly(-19, 2, -19, -12, -12, -21, -6, -34, 1, -24, 10, -34, 11, -22, 20, -20, 16, -11, 8, -15, 0, -13, -7, -8, -10, 4),
            Palette.RedHair, 2, 3.4f),
        BehindFarHand = cutout => cutout.At(0, 0, () => Gear.Axe(cutout, 27, 12), 8),
        InNearHand = cutout => cutout.At(0, 0, () => cutout.Mirrored(() => Gear.Axe(cutout, 33, 14)), -24),
    };

    static void PaintedChest(SKCanvas canvas)
    {
        canvas.Pen(Curve(-15, 5, -9, 11, -12, 18), paint.Dark, 3.4f);
        canvas.Pen(Curve(-8, 3, -1, 10, -4, 18), paint.Dark, 3.4f);
        canvas.Pen(Curve(3, 9, 9, 12.5f, 15, 9), Palette.RuddySkin.Dark, 1.8f);
        canvas.Fill(Box(-22, 20, 44, 14), Palette.Fur.Base);
        canvas.Fill(Box(-22, 20, 44, 3.4f), Palette.Gold.Base);
        for (int x = -18; x <= 18; x += 6) canvas.Pen(Line(x, 27, x - 1, 33), Palette.Fur.Dark, 2);
    }
}
