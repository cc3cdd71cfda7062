/*
 * Dresses the druid and supplies the numbers for his walk and his fall. Fighter calls Dress for
 * each step; Fall calls Undress, which takes the same figure and empties his hand once the staff
 * is a loose thing. Frame numbers tie the two halves of the fall together: what Undress removes
 * has to turn up among the Losses in that same frame.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>The healer: a green robe down to the feet, a white beard, a crook.</summary>
static class Druid
{
    const float Head = 17.5f;

    static readonly Tone robe = new(0x93D06A, 0x5BA546, 0x357236);

    /// <summary>
    /// Stride, Swing and Lean come back as the arguments of Standing in Fall. Change them in both
    /// places, or his legs and back jump when he is struck.
    /// </summary>
    public static readonly Fighter Fighter = new(frame => Dress(frame)) { Stride = 0.62f, Swing = 0.35f, Lean = 3 };

    /// <summary>He sinks forward; his staff stays upright, and flowers grow where he lies.</summary>
    public static readonly Fall Fall = new(frame => Undress(frame))
    {
        Turns = [2, 6, 10, 16, 30, 56, 84, 90],
        Ways = [0, 0, 2, 4, 6, 8, 10],
        Grip = 0.5f,
        HalfDepth = 22,
        Landing = 6,
        Standing = Pose.Walk(0, 0.62f, 0.35f, 3),
        Struck = new(new Limb(50, 120), new Limb(40, 110), new Limb(40, 30), new Limb(70, 40), Lean: 8, Nod: 12),
        Resting = new(new Limb(4, 20), new Limb(0, 10), new Limb(150, 10), new Limb(160, 10)),
        Losses =
        [
            new(Gear.Staff, 2, 3) { Start = new(-20, -30), End = new(-26, -26), Arc = 0, Turn = -8, EndTurn = -4 },
            Flower(-8, 7, Palette.Yellow),
            Flower(16, 8, Palette.Ivory),
            Flower(44, 9, Palette.Red),
            Flower(66, 8, Palette.Yellow),
        ],
    };

    /// <summary>It comes out of the ground in that frame.</summary>
    static Loose Flower(float x, int frame, Tone petals)
    {
        // The root rises 8 units, from 12 to 4, within one frame. It ends below the ground line
        // and in front of him, so the flowers stand nearer to us than his body.
        return new Loose(Add, frame, frame + 1) { Start = new(x, 12), End = new(x, 4), Arc = 0, InFront = true };

        void Add(Cutout cutout)
        {
            // The stem ends at -11, under the blossom round -14, which is added later and hides
            // the joint.
            cutout.Add(Rod(0, 0, 0, -11, 3), Palette.Leaf, line: 1);
            cutout.Add(Star(0, -14, 6.5f, 4, 5).Rounded(2), petals, 1, 1.6f, 1.1f);
            cutout.AddSpot(Oval(0, -14, 1.8f, 1.8f), Palette.Orange.Base);
        }
    }

    static Puppet Undress(int frame)
    {
        // His eyes close in frame 5, one before he lands.
        Puppet puppet = Dress(frame, fallen: frame >= 5);
        // From frame 2 the staff is one of the Losses, where it starts with the same turn of -8
        // degrees as in his hand. With another number here it would be seen twice or not at all
        // for a while.
        if (frame >= 2) puppet.InNearHand = null;
        return puppet;
    }

    public static Puppet Dress(float frame = 0, bool fallen = false)
    {
        // One swing takes eight frames: 0 in frame 0, 2 in frame 2, -2 in frame 6, and 0 again in
        // frame 8, so the walk repeats without a jerk in the hanging cord.
        float sway = 2 * MathF.Sin(frame * MathF.PI / 4);
        return new Puppet
        {
            LegBone = 9, Chest = 28, Waist = 33, Torso = 30, Skirt = 15,
            Head = Head, Neck = 11, ArmWidth = 10, BareArms = false, HasBelt = false,
            Cloth = robe,
            Sleeve = robe,
            Legs = Palette.Leather,
            OnChest = canvas =>
            {
                canvas.Pen(Curve(-22, 21, 0, 26, 22, 20), Palette.Gold.Base, 3.4f);
                canvas.Pen(Line(3, 25, 4 + sway, 39), Palette.Gold.Base, 2.8f);
            },
            BehindHead = cutout => cutout.Add(Blob(-14, -14, -22, 0, -20, 15, -10, 20, 8, 18, 16, 8, 12, -10), robe, 1.8f, 4),
            Face = cutout =>
            {
                Faces.Look(cutout, Head, -8, Palette.GreyHair.Base, 1.06f, fallen);
                Faces.Cheek(cutout, Head);
                Features.Beard(cutout, Head, Palette.GreyHair, 1.5f);
                Features.Moustache(cutout, Head, Palette.GreyHair, 0.6f);
                Features.Nose(cutout, Head, Palette.Skin, 1.1f);
            },
            Hat = Hood,
            InNearHand = cutout => cutout.At(0, 0, () => Gear.Staff(cutout), -8),
        };
    }

    static void Hood(Cutout cutout)
    {
        // The outline runs over the top of the head and comes back along the brow, which leaves
        // the face free. The back of the hood is the shape in BehindHead.
        Shape hood = Blob(-20, 8, -21, -8, -14, -21, -2, -26, 10, -23, 17, -14, 18, -5, 11, -11, 0, -13, -9, -8, -11, 4, -13, 14);
        cutout.Add(hood, robe, 2.2f, 5);
    }
}
