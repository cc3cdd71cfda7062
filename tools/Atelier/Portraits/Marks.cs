/*
 * Draws marks that lie on the skin or over the eyes, at fixed places on the shared skull. The
 * methods fit Wear, and People puts them in the Marks or OverEyes slot.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Scars, paint and other marks on a face.</summary>
static class Marks
{
    public static void Freckles(Cutout bust, Person person)
    {
        // Four lie on the near cheek and two on the far one, which shows less because the head
        // looks to the right.
        foreach ((float x, float y) in new[] { (204f, 226f), (213, 232), (222, 226), (208, 238), (288, 226), (295, 232) })
            bust.AddSpot(Oval(x, y, 2.3f, 2.3f), person.Skin.Dark);
    }

    public static void Scar(Cutout bust, Person person)
    {
        bust.AddLine(Curve(206, 206, 216, 222, 222, 244), 4.4f, person.Skin.Light, 0.7f);
        // The thinner dark line runs 4 to the right of the light one, so the scar gets a shaded
        // edge.
        bust.AddLine(Curve(210, 206, 220, 222, 226, 243), 2, person.Skin.Dark, 0.7f);
    }

    /// <summary>Blue war paint.</summary>
    public static void Woad(Cutout bust, Person person)
    {
        SKColor blue = Palette.Rgb(0x3D7FB5);
        bust.AddLine(Curve(196, 214, 214, 226, 232, 216), 7, blue, 0.7f);
        bust.AddLine(Curve(192, 230, 212, 244, 236, 232), 7, blue, 0.7f);
        bust.AddLine(Curve(252, 110, 256, 140, 254, 168), 8, blue, 0.5f);
        bust.AddLine(Curve(284, 214, 292, 224, 300, 218), 6, blue, 0.7f);
    }

    /// <summary>Worn with a helmet, which hides the cord's ends.</summary>
    public static void EyePatch(Cutout bust, Person person)
    {
        bust.AddLine(Curve(146, 168, 190, 168, 230, 178, 270, 164, 302, 150), 5.4f);
        // Follows the cord, so that it covers the cord's middle.
        bust.Add(Drawn($"M200 178 C216 170 240 170 252 178 C255 204 243 221 227 222 C210 220 198 204 200 178 Z"), Skins.Black, 3, 4, 4);
    }
}
