/*
 * Draws each sign on a field of 76 by 76 units, 152 pixels at two per unit, with a thinner line
 * than other plates have by default. Parts added later cover earlier ones, and the signs rely on
 * that order.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>What is special about a level or a wave.</summary>
static class StatusIcons
{
    public static Picture Night => Icon("night", icon =>
    {
        icon.Add(Oval(36, 39, 29, 29).Without(Oval(50, 30, 24, 24)), Livery.Gold, 3, 5);
        icon.Add(Star(57, 27, 13, 5.6f, 5), Livery.Gold.Base, line: 4);
    });

    public static Picture Rain => Icon("rain", icon =>
    {
        Shape drop = Drawn($"M0 -10 C5 -2 7 2 7 6 C7 10 4 13 0 13 C-4 13 -7 10 -7 6 C-7 2 -5 -2 0 -10 Z").Turn(12);
        foreach ((float x, float y) in new[] { (20f, 54f), (38, 60), (56, 54) }) icon.Add(drop.Move(x, y), Livery.Of(0x4FA3E0), 0, 3, 3.6f);
        // Joined into one shape, so that ink runs round the whole cloud and not through it. Its
        // base at 46 hides the tips of the outer drops, which begin near 44.
        Shape cloud = Oval(24, 31, 14, 14).And(Oval(42, 23, 18, 18)).And(Oval(57, 33, 12, 12)).And(RoundBox(10, 28, 58, 18, 9));
        icon.Add(cloud, Livery.Steel, 3, 6);
    });

    public static Picture Ship => Icon("ship", icon =>
    {
        icon.AddLine(Line(38, 6, 38, 52), 5);
        Shape sail = Drawn($"M14 14 C26 18 50 18 62 14 C66 24 66 32 62 40 C50 44 26 44 14 40 C18 32 18 24 14 14 Z");
        icon.Add(sail, Livery.Marble, 0, 5, inside: canvas =>
        {
            // The stripes are longer than the sail; the clip of inside trims them to its curved
            // edges.
            foreach (int x in new[] { 25, 45 }) canvas.Fill(Box(x, 10, 8, 40), Livery.Coral.Base);
        });
        icon.Add(Drawn($"M6 44 C14 50 24 50 38 50 C54 50 62 48 70 38 C72 54 64 66 52 66 L22 66 C12 66 6 56 6 44 Z"), Livery.Wood, 3, 5);
    });

    static Picture Icon(string name, Action<Cutout> add) => HudPictures.Plate("ui_status_" + name, 152, 152, 2, add, 4.4f);
}
