using static Atelier.Shape;

namespace Atelier;

/// <summary>Drives the others on: purple from cap to knee, a red drum on his belly, always singing.</summary>
static class Drummer
{
    const float head = 18;

    public static readonly Fighter Fighter = new(frame => Dress(frame)) { Stride = 1, Swing = 0, Lean = -3, Gesture = Beat };

    public static Puppet Dress(float frame = 0, bool fallen = false) => new()
    {
        Head = head, HasBelt = false,
        Cloth = Palette.Purple,
        Sleeve = Palette.Purple,
        Legs = Palette.Ivory,
        Face = cutout =>
        {
            Faces.Cheek(cutout, head);
            Faces.Look(cutout, head, 4, Palette.DarkHair.Dark, 1.06f, fallen);
            Faces.Shout(cutout, 8, 11, 8, 5 + 2 * MathF.Abs(MathF.Sin(frame * MathF.PI / 4)));
            Features.Moustache(cutout, head, Palette.DarkHair, 1.4f);
            Features.Nose(cutout, head, Palette.Skin);
        },
        Hat = Cap,
        Front = cutout => cutout.At(9, -4, () => Gear.Drum(cutout), 14),
        InFarHand = cutout =>
        {
            cutout.At(0, 0, () => Gear.Drumstick(cutout), 16);
            cutout.Add(Oval(0, 0, 5.2f, 5.2f), Palette.Skin, 1.2f, 2.4f);
        },
        InNearHand = cutout => cutout.At(0, 0, () => Gear.Drumstick(cutout), 62),
    };

    /// <summary>One stick after the other, a beat for each foot.</summary>
    static Pose Beat(Pose pose, float frame)
    {
        float beat = MathF.Sin(frame * MathF.PI / 2);
        return pose with { NearArm = new Limb(-8, 60 + 46 * MathF.Max(0, beat)), FarArm = new Limb(54, 26 + 46 * MathF.Max(0, -beat)) };
    }

    public static void Cap(Cutout cutout)
    {
        Shape cloth = Blob(-19, -4, -19, -16, -10, -24, -14, -36, -4, -33, 6, -25, 16, -17, 19, -8, 6, -9, -6, -7);
        cutout.Add(cloth, Palette.Purple, 2, 4);
        cutout.Add(Curve(-19, -5, -6, -8.5f, 8, -9.5f, 19, -8).Tube(5.4f, 5), Palette.Gold, 1.4f, 1.6f, 1.3f);
    }
}
