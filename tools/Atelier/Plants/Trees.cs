/*
 * Draws trees by adding a trunk to the cutout and then leaf masses that hide its upper end. Trunk
 * and Berries are the shared helpers, and Shrubs uses Berries for its blossoms too. The ground is
 * y 0 and up is negative; trunks start a little below it.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>A trunk and one to five masses of leaves, the farthest first.</summary>
static class Trees
{
    public static void Elm(Cutout cutout, Tone leaf)
    {
        Trunk(cutout, 0, 2, 2, -60, 13, 9);
        Foliage.AddTo(cutout, 18, -72, 30, 26, leaf, 3);
        Foliage.AddTo(cutout, -16, -78, 33, 29, leaf, 5);
        Foliage.AddTo(cutout, 3, -104, 32, 27, leaf, 8);
    }

    /// <summary>
    /// Has its own, slightly smaller measures with Elm's seeds, so a change to Elm does not reach
    /// it.
    /// </summary>
    public static void AutumnElm(Cutout cutout)
    {
        Trunk(cutout, 0, 2, 2, -56, 12, 8);
        Foliage.AddTo(cutout, 17, -70, 28, 25, Palette.YellowLeaf, 3);
        Foliage.AddTo(cutout, -15, -74, 31, 28, Palette.YellowLeaf, 5);
        Foliage.AddTo(cutout, 4, -98, 28, 24, Palette.YellowLeaf, 8);
    }

    public static void Linden(Cutout cutout)
    {
        Trunk(cutout, 0, 2, 0, -50, 11, 8);
        Foliage.AddTo(cutout, 0, -80, 37, 38, Palette.Leaf, 12, 11);
    }

    /// <summary>Two pale trunks that part near the ground.</summary>
    public static void Olive(Cutout cutout)
    {
        Trunk(cutout, 4, 2, -14, -50, 12, 7, Palette.Stone);
        // Starts at (2, -12), within the first trunk's width, so that it seems to branch off.
        Trunk(cutout, 2, -12, 20, -56, 9, 6, Palette.Stone);
        Foliage.AddTo(cutout, 20, -68, 27, 21, Palette.OliveLeaf, 4, 8);
        Foliage.AddTo(cutout, -16, -72, 31, 24, Palette.OliveLeaf, 6, 9);
        Foliage.AddTo(cutout, 5, -92, 25, 19, Palette.OliveLeaf, 9, 8);
    }

    /// <summary>
    /// The masses stack upwards and narrow from 25 to 23 to 17, which gives the slim outline.
    /// </summary>
    public static void Poplar(Cutout cutout)
    {
        Trunk(cutout, 0, 2, 0, -60, 9, 7, Palette.Stone);
        Foliage.AddTo(cutout, 0, -62, 25, 26, Palette.Leaf, 4, 7);
        Foliage.AddTo(cutout, 1, -94, 23, 27, Palette.Leaf, 7, 7);
        Foliage.AddTo(cutout, 0, -122, 17, 22, Palette.Leaf, 2, 6);
    }

    public static void Orange(Cutout cutout)
    {
        Trunk(cutout, 0, 2, 0, -46, 11, 8);
        Foliage.AddTo(cutout, 0, -70, 34, 31, Palette.DarkLeaf, 6, 10);
        // Comes after the leaves so that the fruits lie on them; the spread of 26 by 22 is smaller
        // than the mass of 34 by 31.
        Berries(cutout, -3, -74, 26, 22, Palette.Orange, 8, 4, 1);
    }

    public static void Oak(Cutout cutout)
    {
        Trunk(cutout, 0, 3, -3, -54, 19, 12);
        // A side bough: it begins inside the trunk at (0, -34) and its end at (24, -62) is covered
        // by the leaves added next.
        cutout.Add(Curve(0, -34, 14, -50, 24, -62).Tube(9, 7), Palette.DarkWood, 1.2f, 2);
        Foliage.AddTo(cutout, 31, -74, 27, 24, Palette.Leaf, 3, 8);
        Foliage.AddTo(cutout, -31, -76, 28, 25, Palette.Leaf, 5, 8);
        Foliage.AddTo(cutout, 1, -82, 36, 30, Palette.Leaf, 2, 10);
        Foliage.AddTo(cutout, 14, -110, 30, 25, Palette.Leaf, 8, 9);
        Foliage.AddTo(cutout, -17, -114, 29, 25, Palette.Leaf, 6, 9);
    }

    public static void Trunk(Cutout cutout, float x, float y, float topX, float topY, float width, float topWidth, Tone? bark = null)
    {
        // The middle point is at half the height but has only a quarter of the lean, so a trunk
        // rises steeply and bends further up. From (4, 2) to (-14, -50) it is (-0.5, -24).
        Shape middle = Curve(x, y, x + (topX - x) * 0.25f, (y + topY) / 2, topX, topY);
        cutout.Add(middle.Tube(width, topWidth), bark ?? Palette.DarkWood, 1.4f, 3);
    }

    /// <summary>Round fruits or flowers, spread like the seeds of a sunflower.</summary>
    public static void Berries(Cutout cutout, float x, float y, float radiusX, float radiusY, Tone tone, int count, float radius, int turn)
    {
        for (int i = 0; i < count; i++)
        {
            // The square root spreads the berries evenly over the area instead of crowding them in
            // the centre. With a count of 6, reach grows from 0.25 to 0.77, so centres stay inside
            // the given radii. The step of 2.4 radians, about 137.5 degrees, keeps neighbours
            // apart, and turn shifts the start. A count of 0 draws nothing.
            float reach = 0.8f * MathF.Sqrt((i + 0.6f) / count);
            (float sin, float cos) = MathF.SinCos(i * 2.4f + turn);
            float left = x + radiusX * reach * cos, top = y + radiusY * reach * sin;
            // The order matters: a dark disc 1 larger leaves a rim round the base colour, then a
            // small glint goes up and to the left.
            cutout.AddSpot(Oval(left, top, radius + 1, radius + 1), tone.Dark);
            cutout.AddSpot(Oval(left, top, radius, radius), tone.Base);
            cutout.AddSpot(Oval(left - radius * 0.3f, top - radius * 0.35f, radius * 0.4f, radius * 0.4f), tone.Light);
        }
    }
}
