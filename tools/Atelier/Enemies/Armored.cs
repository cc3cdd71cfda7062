/*
 * Describes the armoured enemy: how he is dressed, walks and falls. Dress builds a new Puppet at
 * each call; Fighter uses it for the living figure, and Fall gets it through Undress, which takes
 * away what he has dropped by that frame. The dropped things are drawn by the Losses of Fall, so
 * both must agree on the frames.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>A walking tower: scales, a closed helmet with a navy crest, a shield as high as his chest.</summary>
static class Armored
{
    const float Head = 18;

    static readonly Tone navy = new(0x4F77C4, 0x2C4C96, 0x1B2F62);

    /// <summary>
    /// Has to stay above Fall, whose initializer reads Size from it; static fields are set in the
    /// order they are written.
    /// </summary>
    public static readonly Fighter Fighter = new(_ => Dress()) { Size = 1.04f, Steps = 1, Stride = 1.1f, Swing = 0.5f, Lean = 2 };

    /// <summary>He sways, falls stiffly, and the ground shakes. His shield stands a little longer.</summary>
    public static readonly Fall Fall = new(frame => Undress(frame))
    {
        Size = Fighter.Size,
        Turns = [4, 7, 2, -5, -13, -28, -56, -90, -84, -90],
        Hops = [0, 0, 0, 0, 0, 0, 0, 0, 3, 0],
        Ways = [0, 0, 0, 0, 1, 3, 7, 14],
        Grip = 0.8f,
        Landing = 7,
        Standing = Pose.Walk(0, 0.6f, 0.5f, 2),
        Struck = new(new Limb(4, 4), new Limb(-4, 4), new Limb(-24, 10), new Limb(30, 20)),
        Resting = new(new Limb(4, 4), new Limb(-4, 4), new Limb(10, 10), new Limb(20, 20)),
        Losses =
        [
            new(Gear.Sword, 6, 8) { Start = new(-46, -40), End = new(-71, -4), Arc = 10, Turn = -60, EndTurn = -96 },
            new(Shield, 4, 10) { Start = new(34, -32), End = new(52, -9), Arc = 0, Turn = 0, EndTurn = 8, Flat = 0.3f, InFront = true },
        ],
    };

    static Puppet Undress(int frame)
    {
        // From frame 6 he counts as fallen, with his turn at -56 on the way to -90, and this
        // reaches only his face.
        Puppet puppet = Dress(fallen: frame >= 6);
        // Frames 4 and 6 are the first numbers of shield and sword in Losses. If they differ, a
        // thing shows twice or not at all for a while.
        if (frame >= 4) puppet.InFarHand = null;
        if (frame >= 6) puppet.InNearHand = null;
        return puppet;
    }

    public static Puppet Dress(bool fallen = false) => new()
    {
        LegBone = 9.5f, LegWidth = 12.5f, HipWidth = 8, Chest = 45, Waist = 43, Torso = 31, Skirt = 8,
        Head = Head, Neck = 10, ArmWidth = 11.5f, Hand = 6.2f, BareArms = false,
        Cloth = Palette.Steel,
        Sleeve = Palette.Steel,
        Legs = navy,
        Boots = Palette.Iron,
        OnChest = Scales,
        Face = cutout => Faces.Look(cutout, Head, 20, null, 1.1f, fallen),
        Hat = Helmet,
        InFarHand = cutout => cutout.At(3, 1, () => Shield(cutout)),
        InNearHand = cutout => cutout.At(0, 0, () => Gear.Sword(cutout), -14),
    };

    /// <summary>
    /// Serves both the hand and the loss, so it is drawn round its own origin and each of them
    /// places it.
    /// </summary>
    public static void Shield(Cutout cutout) => Gear.TallShield(cutout, navy);

    static void Scales(SKCanvas canvas)
    {
        // Each arc spans x - 4 to x + 4 and meets the next, so a row runs unbroken from -28 to 28.
        foreach (float y in new[] { 9f, 17, 33 })
            for (float x = -24; x <= 24; x += 8)
                canvas.Pen(Curve(x - 4, y, x, y + 4.5f, x + 4, y), Palette.Steel.Dark, 1.7f);
    }

    static void Helmet(Cutout cutout)
    {
        // The crest goes first, so that the bowl covers its foot. These shapes are fixed numbers
        // and do not follow Head.
        cutout.Add(Blob(-20, -20, -16, -33, -2, -39, 12, -35, 17, -25, 8, -20, -6, -20), navy, 2.2f, 4);
        // It leaves the eyes free, with a bar between them.
        Shape bowl = Blob(-19, 0, -18, -14, -8, -22, 4, -22.5f, 15, -17, 19, -8, 12, -8.5f, 3, -8, -1, -3, -1, 8, 6, 11, 13, 8.5f, 16.5f, 9,
            13, 17, 4, 20, -8, 18, -16, 12);
        // The opening is part of the outline, which turns in at (19, -8), back to x -1 and out
        // again at (16.5, 9).
        cutout.Add(bowl, Palette.Steel, 2, 4.4f);
        cutout.Add(Rod(8.5f, -15, 10, 6, 4.6f, 3.4f), Palette.Gold, 1, 1.2f, 1.2f);
    }
}
