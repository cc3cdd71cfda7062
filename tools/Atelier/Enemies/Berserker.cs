/*
 * Describes the enemy with two axes: his puppet, his walk and his fall. Dress makes a fresh puppet
 * for a frame, in which only the mouth depends on the frame number; limbs are moved by the pose.
 * Undress takes that puppet and removes the axes once the Losses of Fall have them in flight. Hair
 * and paint are fixed shapes in the head's or chest's own coordinates.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Two axes and no shirt: hair like a fire, and teal war paint across face and chest.</summary>
static class Berserker
{
    const float Head = 18.5f;

    static readonly Tone paint = new(0x6FE0D4, 0x2FAFA6, 0x1C7377);

    /// <summary>
    /// Fall copies Size from here while the class is set up, so this field must come first.
    /// </summary>
    public static readonly Fighter Fighter = new(frame => Dress(frame)) { Size = 0.95f, Stride = 1.2f, Swing = 0.7f, Lean = 7, Leap = 2 };

    /// <summary>He roars once more with both arms up, and falls on his face.</summary>
    public static readonly Fall Fall = new(frame => Undress(frame))
    {
        Size = Fighter.Size,
        Turns = [-8, -14, -10, -4, 2, 12, 38, 74, 90, 84, 90],
        Hops = [0, 3, 0, 0, 0, 0, 0, 0, 0, 4, 0],
        Ways = [0, -4, -6, -6, -4, 0, 4, 8, 10],
        Grip = 0.6f,
        HalfDepth = 26,
        Landing = 8,
        Standing = Pose.Walk(0, 1.2f, 0.7f, 7),
        Struck = new(new Limb(16, 10), new Limb(-16, 10), new Limb(-150, -20), new Limb(150, 20), Lean: -4, Nod: -14),
        Resting = new(new Limb(8, 10), new Limb(-10, 14), new Limb(150, 20), new Limb(176, 10)),
        Losses =
        [
            new(NearAxe, 5, 8) { Start = new(-24, -84), End = new(-62, -12), Arc = 8, Turn = -20, EndTurn = -278 },
            new(FarAxe, 5, 9) { Start = new(28, -84), End = new(66, -3), Arc = 8, Turn = 8, EndTurn = 86 },
        ],
    };

    static Puppet Undress(int frame)
    {
        // At frame 7 his turn is 74 of the 90 degrees, and the face changes to that of the fallen
        // one frame before he lands at 8.
        Puppet puppet = Dress(frame, fallen: frame >= 7);
        // Both axes have 5 as their first frame in Losses; change the numbers together.
        if (frame >= 5)
        {
            puppet.InNearHand = null;
            // The far axe hangs in BehindFarHand, not in InFarHand, so this is the one to clear.
            puppet.BehindFarHand = null;
        }
        return puppet;
    }

    /// <summary>
    /// Cloth, Skin and Sleeve share one tone, which makes chest and arms look bare. HasBelt is off
    /// because PaintedChest draws a fur belt itself.
    /// </summary>
    public static Puppet Dress(float frame = 0, bool fallen = false) => new()
    {
        LegBone = 11, LegWidth = 11, Chest = 43, Waist = 31, Torso = 28, Skirt = 5,
        Head = Head, Neck = 10, ArmWidth = 11, Hand = 6, HasBelt = false,
        Cloth = Palette.RuddySkin,
        Skin = Palette.RuddySkin,
        Sleeve = Palette.RuddySkin,
        Legs = paint,
        Boots = Palette.Fur,
        OnChest = PaintedChest,
        BehindHead = Mane,
        Face = cutout =>
        {
            // The stripe lies directly on the skin; eyes, beard, mouth and nose follow, each over
            // what came before. The mouth has to come after the beard or it would be covered.
            cutout.AddSpot(Poly(1, -16, 7, -16, 5, 17, 0, 17), paint.Base);
            Faces.Look(cutout, Head, 26, Palette.RedHair.Dark, 1.16f, fallen);
            Features.Beard(cutout, Head, Palette.RedHair, 0.8f);
            // The mouth's last measure swings once in 4 frames: 8, 9.4, 8, 6.6, or 5 more each
            // while he is distracted.
            Faces.Shout(cutout, 9, 9, 12, (Faces.IsDistracted(frame) ? 13 : 8) + 1.4f * MathF.Sin(frame * MathF.PI / 2));
            Features.Nose(cutout, Head, Palette.RuddySkin, 1.05f);
        },
        Hat = Fringe,
        BehindFarHand = cutout => cutout.At(0, 0, () => FarAxe(cutout), 8),
        InNearHand = cutout => cutout.At(0, 0, () => cutout.Mirrored(() => NearAxe(cutout)), -24),
    };

    /// <summary>
    /// Dress mirrors this axe in the hand, but the loss takes it unmirrored, so its Turn counts
    /// from the axe as drawn here.
    /// </summary>
    static void NearAxe(Cutout cutout) => Gear.Axe(cutout, 33, 14);

    /// <summary>
    /// Held at 8 degrees in Dress, which is also where its Turn in Losses begins.
    /// </summary>
    static void FarAxe(Cutout cutout) => Gear.Axe(cutout, 27, 12);

    static void Mane(Cutout cutout)
    {
        // The inner points, such as (6, -10) and (-6, 12), end behind the head, which hides where
        // the spikes join.
        Shape spikes = Poly(-4, -18, -14, -34, -16, -22, -31, -28, -24, -14, -38, -10, -25, -2, -35, 9, -20, 9, -22, 22, -6, 12, 6, -10);
        cutout.Add(spikes, Palette.RedHair, 2.2f, 4.5f);
    }

    static void Fringe(Cutout cutout)
    {
        // Worn as the Hat, in the same tone as the mane, so the head sits between two layers of
        // one head of hair. A new Head size needs both redrawn.
        Shape spikes = Poly(-19, 2, -19, -12, -12, -21, -6, -34, 1, -24, 10, -34, 11, -22, 20, -20,
            16, -11, 8, -15, 0, -13, -7, -8, -10, 4);
        cutout.Add(spikes, Palette.RedHair, 2, 3.4f);
    }

    static void PaintedChest(SKCanvas canvas)
    {
        canvas.Pen(Curve(-15, 5, -9, 11, -12, 18), paint.Dark, 3.4f);
        canvas.Pen(Curve(-8, 3, -1, 10, -4, 18), paint.Dark, 3.4f);
        canvas.Pen(Curve(3, 9, 9, 12.5f, 15, 9), Palette.RuddySkin.Dark, 1.8f);
        // The belt spans y 20 to 34; the gold edge goes over its top, and seven short strokes mark
        // the fur below.
        canvas.Fill(Box(-22, 20, 44, 14), Palette.Fur.Base);
        canvas.Fill(Box(-22, 20, 44, 3.4f), Palette.Gold.Base);
        for (int x = -18; x <= 18; x += 6) canvas.Pen(Line(x, 27, x - 1, 33), Palette.Fur.Dark, 2);
    }
}
