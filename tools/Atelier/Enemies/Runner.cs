/*
 * Describes one kind of enemy twice, walking and falling, with the same puppet for both. Dress
 * builds a new puppet for a frame, and Undress takes that one and removes what he has lost by
 * then, so a fall can't change the walk. Hair and mouth follow a sine that repeats every four
 * frames.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>The fast one: yellow tunic, red headband, hair in the wind.</summary>
static class Runner
{
    /// <summary>
    /// The band and hair in Headband are drawn with plain numbers from -17.5 to 17.5, so they must
    /// change with it.
    /// </summary>
    const float Head = 17.5f;

    /// <summary>
    /// Must stand above Fall, which reads its Size: static fields get their values in the order of
    /// the text. Fall's standing pose also repeats the 1.42, 1.55 and 17 from here, and they must
    /// stay equal for the fall to begin from this walk.
    /// </summary>
    public static readonly Fighter Fighter = new(frame => Dress(frame))
    {
        Size = 0.92f, Stride = 1.42f, Swing = 1.55f, Lean = 17, Leap = 6,
    };

    /// <summary>He trips over his own feet and goes once head over heels.</summary>
    public static readonly Fall Fall = new(frame => Undress(frame))
    {
        Size = Fighter.Size,
        Turns = [20, 48, 92, 150, 210, 256, 280, 270],
        HalfDepth = 18,
        Hops = [0, 4, 8, 8, 6, 2, 5, 0],
        Ways = [-16, -14, -10, -4, 4, 10, 14, 16],
        Standing = Pose.Walk(0, 1.42f, 1.55f, 17),
        Struck = new(new Limb(70, 90), new Limb(96, 80), new Limb(120, 20), new Limb(140, 10), Lean: 14, Nod: 10),
        Losses = [new(Gear.Javelin, 1, 5) { Start = new(0, -26), End = new(-45, -3), Arc = 26, Turn = 68, EndTurn = 262 }],
    };

    static Puppet Undress(int frame)
    {
        Puppet puppet = Dress(frame, fallen: frame >= 5);
        // From frame 1 the javelin in Fall's Losses takes over, or there would be two. It starts
        // from the same 68 degrees as in his hand and has made a fifth of its way in that frame.
        if (frame >= 1) puppet.InNearHand = null;
        // He lies on his hair.
        if (frame >= 5) puppet.BehindHead = null;
        return puppet;
    }

    public static Puppet Dress(float frame = 0, bool fallen = false) => new()
    {
        LegBone = 13, LegWidth = 8.6f, Chest = 27, Waist = 24, Torso = 22, Skirt = 7, Head = Head, ArmWidth = 7.4f,
        Cloth = Palette.Yellow,
        Sleeve = Palette.Yellow,
        Legs = Palette.Skin,
        BehindHead = cutout => Mane(cutout, MathF.Sin(frame * MathF.PI / 2)),
        Face = cutout =>
        {
            Faces.Cheek(cutout, Head);
            // Now and then he looks back.
            Faces.Look(cutout, Head, 12, Palette.DarkHair.Base, 1.06f, fallen, Faces.IsDistracted(frame) ? -0.45f : 0.28f);
            // He pants at every step.
            Faces.Shout(cutout, 9.5f, 9.2f, 8.5f, 5.2f + 1.2f * MathF.Sin(frame * MathF.PI / 2));
            Features.Nose(cutout, Head, Palette.Skin, 0.85f);
        },
        Hat = Headband,
        InNearHand = cutout => cutout.At(0, 0, () => Gear.Javelin(cutout), 68),
    };

    /// <param name="flutter">-1 to 1.</param>
    static void Mane(Cutout cutout, float flutter)
    {
        // Upper strands subtract it and lower ones add it, so the hair fans out and closes: its
        // two tips are 17.8 units apart at 1, and 8.2 at -1. The roots stay.
        float up = 2.4f * flutter;
        Shape hair = Blob(-8, -12, -18, -15, -30, -8 - up, -39, -10 - up, -33, -2 - up, -38, 3 + up, -26, 4 + up, -14, 6);
        cutout.Add(hair, Palette.DarkHair, 1.6f, 3);
    }

    static void Headband(Cutout cutout)
    {
        Shape hair = Blob(-17, -2, -17.5f, -12, -9, -19, 2, -20, 13, -16, 17, -8, 10, -9, 0, -10, -8, -6, -12, 3);
        cutout.Add(hair, Palette.DarkHair, 1.6f, 3);
        cutout.Add(Curve(-17.5f, -5, -6, -8.5f, 8, -10, 17.5f, -9).Tube(5, 4.4f), Palette.Red, 1.2f, 1.4f, 1.2f);
        cutout.Add(Poly(-17, -5, -31, -12, -28, -6, -33, -1), Palette.Red, 1.2f, 1.4f, 1.2f);
    }
}
