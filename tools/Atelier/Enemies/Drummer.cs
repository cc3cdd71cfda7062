/*
 * Dresses the drummer and gives him his march and his fall. In the march Fighter works out a
 * walking pose and hands it to Beat, which replaces both arms with drumming ones. In the fall
 * Undress takes away the drum and then each stick, in the very frames in which the Losses let them
 * fly.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Drives the others on: purple from cap to knee, a red drum on his belly, always singing.</summary>
static class Drummer
{
    const float Head = 18;

    public static readonly Fighter Fighter = new(frame => Dress(frame)) { Stride = 1, Swing = 0, Lean = -3, Gesture = Beat };

    /// <summary>He sits down, looks after his drum as it rolls away, and lies back.</summary>
    public static readonly Fall Fall = new(frame => Undress(frame))
    {
        Turns = [-4, -8, -6, -4, -4, -6, -18, -44, -76, -90, -90],
        Hops = [0, 8, 4, 0],
        Ways = [0, -4, -8, -10, -10, -10, -12, -14, -16, -18],
        HalfDepth = 23,
        Landing = 8,
        Standing = Pose.Walk(0, 1, 0, -3),
        Struck = new(new Limb(84, 6), new Limb(78, 10), new Limb(30, 20), new Limb(70, 20)),
        Losses =
        [
            new(Gear.Drum, 1, 9) { Start = new(12, -26), End = new(74, -15), Arc = 6, Turn = 14, EndTurn = 450, InFront = true },
            new(Gear.Drumstick, 2, 6) { Start = new(24, -44), End = new(34, -2), Arc = 22, Turn = 16, EndTurn = 286 },
            new(Gear.Drumstick, 3, 7) { Start = new(-20, -40), End = new(-70, -2), Arc = 22, Turn = 62, EndTurn = -100 },
        ],
    };

    static Puppet Undress(int frame)
    {
        // Eyes shut in frame 8, the frame of Landing.
        Puppet puppet = Dress(frame, fallen: frame >= 8);
        // The drum goes in frame 1, the far stick in 2, the near one in 3: the first frames of the
        // three Losses. Their Turn values 14, 16 and 62 repeat the angles in Dress, so that each
        // thing leaves as it was held.
        if (frame >= 1) puppet.Front = null;
        if (frame >= 2) puppet.InFarHand = null;
        if (frame >= 3) puppet.InNearHand = null;
        return puppet;
    }

    public static Puppet Dress(float frame = 0, bool fallen = false) => new()
    {
        Head = Head, HasBelt = false,
        Cloth = Palette.Purple,
        Sleeve = Palette.Purple,
        Legs = Palette.Ivory,
        Face = cutout =>
        {
            Faces.Cheek(cutout, Head);
            // He sings the high notes with closed eyes.
            bool isHigh = Faces.IsDistracted(frame) && !fallen;
            Faces.Look(cutout, Head, isHigh ? -14 : 4, Palette.DarkHair.Dark, 1.06f, fallen, lid: isHigh ? Palette.Skin.Base : null);
            // Frames 5 and 6 have the round mouth, 9.5 by 9.5. Otherwise it is 8 wide and opens
            // from 5 in frame 0 to 7 in frame 2, and is back at 5 in frame 4.
            Faces.Shout(cutout, 8, 11, isHigh ? 9.5f : 8, isHigh ? 9.5f : 5 + 2 * MathF.Abs(MathF.Sin(frame * MathF.PI / 4)));
            Features.Moustache(cutout, Head, Palette.DarkHair, 1.4f);
            Features.Nose(cutout, Head, Palette.Skin);
        },
        Hat = Cap,
        Front = cutout => cutout.At(9, -4, () => Gear.Drum(cutout), 14),
        InFarHand = cutout =>
        {
            cutout.At(0, 0, () => Gear.Drumstick(cutout), 16);
            // Added after the stick, so that the fist closes over it.
            cutout.Add(Oval(0, 0, 5.2f, 5.2f), Palette.Skin, 1.2f, 2.4f);
        },
        InNearHand = cutout => cutout.At(0, 0, () => Gear.Drumstick(cutout), 62),
    };

    /// <summary>One stick after the other, a beat for each foot.</summary>
    static Pose Beat(Pose pose, float frame)
    {
        // The beat is 0, 1, 0, -1 over four frames. In frame 1 the near arm bends from 60 to 106
        // degrees, in frame 3 the far one from 26 to 72; Max keeps one arm at rest while the other
        // moves.
        float beat = MathF.Sin(frame * MathF.PI / 2);
        return pose with { NearArm = new Limb(-8, 60 + 46 * MathF.Max(0, beat)), FarArm = new Limb(54, 26 + 46 * MathF.Max(0, -beat)) };
    }

    public static void Cap(Cutout cutout)
    {
        Shape cloth = Blob(-19, -4, -19, -16, -10, -24, -14, -36, -4, -33, 6, -25, 16, -17, 19, -8, 6, -9, -6, -7);
        cutout.Add(cloth, Palette.Purple, 2, 4);
        // The gold band comes last and covers the lower edge of the cloth.
        cutout.Add(Curve(-19, -5, -6, -8.5f, 8, -9.5f, 19, -8).Tube(5.4f, 5), Palette.Gold, 1.4f, 1.6f, 1.3f);
    }
}
