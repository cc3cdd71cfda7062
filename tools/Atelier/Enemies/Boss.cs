/*
 * Describes the boss: puppet, walk and fall. Dress builds a new puppet for each frame, with a
 * cloak that sways by the frame number. Undress strips it of the hammer and later the helmet, from
 * the frames at which the Losses of Fall show them flying. Helmet and Gear.Hammer draw these
 * things both on him and in flight, so a change to either shows in both places.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>The chieftain: twice as large as his men, which a small head shows best. Horns, red cloak, bronze, and a hammer.</summary>
static class Boss
{
    /// <summary>
    /// With Size this gives 15.5 * 1.72, about 27, against about 19 for the armoured one: 1.4 times
    /// the head, while his chest is 2.1 times as wide.
    /// </summary>
    const float Head = 15.5f;

    /// <summary>
    /// Stays above Fall, which reads Size from it. Both Losses repeat 1.72 as a number, so a new
    /// size must be entered there too. Gesture replaces the far arm of whatever pose it gets, so
    /// that arm does not swing with the walk.
    /// </summary>
    public static readonly Fighter Fighter = new(frame => Dress(frame))
    {
        Size = 1.72f, Steps = 1, Stride = 0.7f, Swing = 0.6f, Lean = 5, Gesture = (pose, _) => pose with { FarArm = new Limb(34, 40) },
    };

    /// <summary>First to his knees, then all of him. The helmet turns on the ground for a while.</summary>
    public static readonly Fall Fall = new(frame => Undress(frame))
    {
        Size = Fighter.Size,
        Turns = [-6, -12, -5, 7, 13, 5, -12, -44, -90, -85, -90],
        Hops = [0, 0, 0, 0, 0, 0, 0, 0, 0, 5, 0],
        Ways = [0, -4, -4, 0, 0, 0, -4, -8, -10],
        Grip = 0.5f,
        HalfDepth = 31,
        Landing = 8,
        Standing = Pose.Walk(0, 0.7f, 0.6f, 5),
        Struck = new(new Limb(40, 120), new Limb(30, 110), new Limb(-40, 30), new Limb(60, 60), Lean: 6, Nod: 12),
        Resting = new(new Limb(12, 30), new Limb(20, 40), new Limb(20, 10), new Limb(14, 20)),
        Losses =
        [
            new(Gear.Hammer, 2, 4) { Start = new(-60, -90), End = new(102, -22), Arc = 12, Turn = -27, EndTurn = 90, Size = 1.72f },
            new(Helmet, 7, 10) { Start = new(-90, -110), End = new(-164, -12), Arc = 24, Turn = -60, EndTurn = -346, Size = 1.72f },
        ],
    };

    static Puppet Undress(int frame)
    {
        // Fallen from frame 7, when he tips from -12 to -44 degrees; he lands at 8.
        Puppet puppet = Dress(frame, fallen: frame >= 7);
        // Hammer and helmet start at frames 2 and 7 in Losses, and these checks must match. The
        // puppet is new at each call, so clearing its parts does not touch another frame.
        if (frame >= 2) puppet.InNearHand = null;
        if (frame >= 7) puppet.Hat = null;
        return puppet;
    }

    /// <summary>
    /// HasBelt is off because Cuirass paints belt and strips. The hammer is held at -27 degrees,
    /// the Turn with which its flight begins.
    /// </summary>
    public static Puppet Dress(float frame = 0, bool fallen = false) => new()
    {
        LegBone = 11.5f, LegWidth = 14, HipWidth = 9, Chest = 57, Waist = 44, Torso = 36, Skirt = 7, Head = Head, Neck = 6,
        ArmWidth = 14.5f, ArmBone = 14, Hand = 8, HasBelt = false,
        Cloth = Palette.Bronze,
        Skin = Palette.RuddySkin,
        Sleeve = Palette.RuddySkin,
        Boots = Palette.Fur,
        Cuff = Palette.Gold,
        Back = cutout => Cloak(cutout, 2.5f * MathF.Sin(frame * MathF.PI / 4)),
        OnChest = Cuirass,
        OverChest = Collar,
        Face = cutout =>
        {
            // Later parts cover earlier ones: the moustache lies on the beard, and the nose on
            // both.
            Faces.Cheek(cutout, Head);
            Faces.Look(cutout, Head, 26, Palette.DarkHair.Dark, 1.1f, fallen);
            Features.Beard(cutout, Head, Palette.DarkHair, 1.3f);
            Features.Moustache(cutout, Head, Palette.DarkHair);
            Features.Nose(cutout, Head, Palette.RuddySkin, 1.15f);
        },
        Hat = Helmet,
        InNearHand = cutout => cutout.At(0, 0, () => Gear.Hammer(cutout), -27),
    };

    static void Cloak(Cutout cutout, float sway)
    {
        Tone red = Palette.Red;
        // Only the points of the hem take the sway, so the shoulders stay still. It repeats every
        // 8 frames: 0 at frame 0, 2.5 at 2, which moves the hem's corner from -36 to -38.5, and
        // -2.5 at 6.
        Shape cloth = Blob(-22, -3, 20, -3, 26, 16, 20, 44, 8 - sway, 52, -8 - sway, 49, -22 - sway, 56, -36 - sway, 47, -33, 20);
        cutout.Add(cloth, red, 2.4f, 6, inside: canvas =>
        {
            // The lower ends of the folds take the same sway as the hem, or they would slide
            // across the cloth.
            canvas.Pen(Curve(-20, 14, -24, 34, -21 - sway, 54), red.Dark, 2.4f);
            canvas.Pen(Curve(-9, 20, -9, 34, -8 - sway, 50), red.Dark, 2.4f);
        });
    }

    static void Collar(Cutout cutout)
    {
        // Reaches from -31 to 30, wider than the cloak's top edge of -22 to 20.
        Shape fur = Blob(-31, 3, -25, -6, -12, -9, 0, -6, 12, -9, 24, -6, 30, 3,
            26, 12, 17, 9, 10, 14, 2, 8, -6, 13, -13, 9, -20, 15, -28, 11);
        cutout.Add(fur, Palette.Fur, 2.2f, 4.5f);
    }

    static void Cuirass(SKCanvas canvas)
    {
        canvas.Pen(Curve(-14, 15, -4, 19, 3, 14, 11, 18, 20, 13), Palette.Bronze.Dark, 2);
        canvas.Pen(Line(3, 14, 3, 27), Palette.Bronze.Dark, 2);
        canvas.Fill(Box(-30, 29, 60, 5), Palette.Leather.Dark);
        canvas.Fill(Oval(3, 31, 6, 5.4f), Palette.Gold.Dark);
        // The light oval is smaller and a little up and to the left, which leaves a thicker dark
        // rim at the lower right.
        canvas.Fill(Oval(2.4f, 30.4f, 4.4f, 4), Palette.Gold.Light);
        canvas.Fill(Box(-30, 34, 60, 12), Palette.Red.Dark);
        // Nine strips 5.4 wide at a distance of 7.4 let the dark red below show through as gaps of
        // 2.
        for (int i = -4; i <= 4; i++) canvas.Fill(Box(i * 7.4f - 2.9f, 34, 5.4f, 12), Palette.Red.Base);
    }

    public static void Helmet(Cutout cutout)
    {
        // The horns come first, so that the cap covers their roots.
        Features.Horn(cutout, -12, -12, -1, 21, Palette.Ivory);
        Features.Horn(cutout, 11, -13, 1, 19, Palette.Ivory);
        // Cap and nose guard move up together by 2.5, the horns do not. Only the cap follows Head;
        // horns and guard are fixed numbers.
        cutout.At(0, -2.5f, () =>
        {
            Features.Cap(cutout, Head, Palette.Gold, knob: false, rivets: false);
            cutout.Add(Poly(4, -18, 9, -17, 9, -4, 6.5f, -0.5f, 4, -4), Palette.Gold, 1, 1.4f, 1.2f);
        });
    }
}
