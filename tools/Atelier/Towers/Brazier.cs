/*
 * Paints the brazier from back to front: post, basket, then fire or ashes, and last the front lip
 * of the basket. The lip must follow the fire, so that the flames seem to rise from inside.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>A fire basket on a stone post.</summary>
static class Brazier
{
    /// <param name="isGolden">It has a perk.</param>
    /// <param name="fire">0 to 1 is one round of its flickering; null: rain has put it out.</param>
    public static void Paint(SKCanvas ground, Cutout cutout, bool isGolden, float? fire)
    {
        Tone metal = isGolden ? Palette.Gold : Palette.Iron;
        AddPost(ground, cutout, isGolden);
        AddBasket(cutout, metal, fire != null);
        // Only null means that the fire is out; 0 is a burning phase like any other.
        if (fire is { } phase) Flame.AddTo(cutout, 0, -79, 39, 52, phase);
        else AddAshes(cutout);
        Shape lip = Blob(-27, -86, -18, -77.5f, 0, -74, 18, -77.5f, 27, -86, 27, -81, 17, -73, 0, -69.5f, -17, -73, -27, -81);
        cutout.Add(lip, metal, 1.6f, 1.6f);
    }

    static void AddPost(SKCanvas ground, Cutout cutout, bool isGolden)
    {
        Site site = new(cutout, 0, -19, Tower.Yaw);
        site.Shadow(ground, 0, 0, 42, 40, 3);
        site.Box(0, 0, 0, 42, 8, 40, Palette.DarkStone);
        site.Box(0, 8, 0, 27, 34, 26, isGolden ? Palette.Red : Palette.Stone, front =>
        {
            // The star sits in the middle of the front, which is 27 x 34 units.
            if (isGolden) front.Fill(Star(13.5f, 17, 9, 3.8f, 5, 180), Palette.Gold.Light);
            else Surface.Courses(front, 27, 34, Palette.Stone.Dark, 11, 15);
        });
        site.Box(0, 42, 0, 35, 6, 33, isGolden ? Palette.Gold : Palette.Stone);
    }

    static void AddBasket(Cutout cutout, Tone metal, bool isLit)
    {
        Site site = new(cutout, 0, -19);
        // The post ends at 42 + 6 = 48, so the basket, starting at 47, is sunk into it by 1 and no
        // gap shows.
        site.Drum(0, 47, 0, 13, 27, 20, metal, Palette.Soot.Dark, side => side.Pen(site.Hoop(0, 53, 0, 18), metal.Dark, 2.2f), lid =>
        {
            // The basket's top is 47 + 20 = 67 above the site, which lies at -19: together -86.
            if (isLit) lid.Fill(Oval(0, -86, 22, 9), Palette.FireRed);
        });
    }

    static void AddAshes(Cutout cutout)
    {
        cutout.Add(Blob(-14, -84, -6, -92, 4, -88, 13, -91, 16, -83, 2, -80), Palette.Soot, 1.2f, 2.5f);
        Smoke.AddTo(cutout, -4, -90, 34);
    }
}
