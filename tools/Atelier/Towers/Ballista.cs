/*
 * Paints the ballista's stand, either alone, for a bow that is turned separately, or with the bow
 * already on it. Both ways share PaintBase, which stacks drums from the ground up, and both put
 * the bow's waist at Joint.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>A great bow that turns on a fixed stand.</summary>
static class Ballista
{
    /// <summary>Where the bow sits on its stand, above the ground.</summary>
    const float Joint = 70;

    public static Picture Base
    {
        get
        {
            Picture stand = Tower.Standing(Tower.Folder + "tower_ballista_base", 48, 97, PaintBase, Tower.EngineSize);
            // The pivot is a share of the picture, which is 97 units high: 70 / 97 is the height
            // of the joint.
            return stand with { Pivot = new SKPoint(0.5f, Joint / 97) };
        }
    }

    /// <summary>In one picture, aimed to the upper right.</summary>
    public static void PaintWhole(SKCanvas ground, Cutout cutout)
    {
        PaintBase(ground, cutout);
        cutout.At(0, -Joint, () => BallistaHead.Plain.AddTo(cutout, 1, true), 35);
    }

    static void PaintBase(SKCanvas ground, Cutout cutout)
    {
        ground.Shadow(4, -25, 44, 20);
        Site site = new(cutout, 0, -27.5f);
        site.Drum(0, 0, 0, 41, 38, 12, Palette.DarkStone, Palette.DarkStone.Light, side =>
        {
            for (int joint = 0; joint < 6; joint++)
            {
                // Six joints from 20 to 160 degrees; the first point of a hoop that begins at that
                // angle is the joint's foot.
                SKPoint foot = site.Hoop(0, 0, 0, 41, 20 + joint * 28).Points[0];
                side.Pen(Line(foot.X, foot.Y, foot.X * 0.97f, foot.Y - 12), Palette.DarkStone.Dark, 1.5f);
            }
        });
        site.Drum(0, 12, 0, 29, 25, 22, Palette.Plaster, inside: side =>
            side.Pen(site.Hoop(0, 24, 0, 27, 40, 130), Palette.Plaster.Dark, 1.5f));
        site.Drum(0, 34, 0, 33, 33, 9, Palette.Purple);
        // The lid's middle is at -73.5: the site lies at -27.5 and the drums reach 46 above it.
        site.Drum(0, 43, 0, 33, 33, 3, Palette.Wood, Palette.Wood.Base, onLid: lid =>
            lid.Pen(Oval(0, -73.5f, 24, 13), Palette.Wood.Dark, 1.4f));
    }
}
