/*
 * Dresses the foot soldier and gives him his walk and his fall. His walk keeps the default numbers
 * of Fighter, so Dress alone makes him what he is. For the fall Undress starts from the same
 * figure and takes away spear, shield and cap, each in the frame in which the Losses take it over.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The foot soldier that comes in crowds: slate blue wool, steel cap, ginger moustache, a pale shield that is seen by night.
/// </summary>
static class Grunt
{
    const float Head = 19;

    static readonly Tone wool = new(0x9FBBD2, 0x6A8CAB, 0x45627F);

    public static readonly Fighter Fighter = new(frame => Dress(frame));

    /// <summary>Thrown on his back; spear, shield and cap go three different ways.</summary>
    public static readonly Fall Fall = new(frame => Undress(frame))
    {
        Turns = [-6, -16, -34, -56, -76, -90, -83, -90],
        Hops = [0, 7, 13, 12, 6, 3, 4, 0],
        Ways = [0, 2, 4, 6, 8, 10],
        Losses =
        [
            new(Cap, 5, 7) { Start = new(-42, -22), End = new(-74, -9), Arc = 8, Turn = -80, EndTurn = -150, Size = 0.8f },
            new(Gear.Spear, 2, 6) { Start = new(-14, -34), End = new(6, -4), Arc = 14, Turn = -13, EndTurn = 88 },
            new(Shield, 2, 6) { Start = new(22, -32), End = new(76, -8), Flat = 0.48f, InFront = true },
        ],
    };

    static Puppet Undress(int frame)
    {
        // No frame is passed on, so Dress sees 0 and the blink of the walk stays out of the fall.
        Puppet puppet = Dress(fallen: frame >= 4);
        if (frame >= 2)
        {
            puppet.InNearHand = null;
            puppet.InFarHand = null;
        }
        // The cap flies from frame 5, and without hair in its place his head would be bare.
        if (frame >= 5) puppet.Hat = Hair;
        return puppet;
    }

    static void Hair(Cutout cutout) =>
        cutout.Add(Blob(-18, -2, -17, -12, -8, -20, 4, -20, 14, -15, 12, -10, 0, -12, -10, -4), Palette.RedHair, 1.6f, 3);

    public static Puppet Dress(float frame = 0, bool fallen = false) => new()
    {
        Cloth = wool,
        Sleeve = wool,
        Face = cutout =>
        {
            Faces.Cheek(cutout, Head);
            // In step 6 alone the lids are down: a blink, for which Look also leaves out the gleam
            // in the pupils.
            Faces.Look(cutout, Head, 18, Palette.RedHair.Dark, 1.06f, fallen, lid: frame == 6 ? Palette.Skin.Base : null);
            Features.Moustache(cutout, Head, Palette.RedHair);
            Features.Nose(cutout, Head, Palette.Skin);
        },
        Hat = Cap,
        InFarHand = cutout => cutout.At(2, 0, () => Shield(cutout)),
        InNearHand = cutout => cutout.At(0, 0, () => Gear.Spear(cutout), -13),
    };

    public static void Cap(Cutout cutout) => Features.Cap(cutout, Head, Palette.Steel);

    /// <summary>
    /// Fixes size and colours, so that his hand and the Losses show the same shield.
    /// </summary>
    public static void Shield(Cutout cutout) => Gear.RoundShield(cutout, 17, Palette.Ivory, Palette.Red);
}
