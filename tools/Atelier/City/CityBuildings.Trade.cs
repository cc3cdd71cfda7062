/*
 * Paints the farm, the warehouse, the gold mine and the temple, each as a pile of parts in one
 * Cutout. The class's Paint helper shifts and scales the canvas, passes the Cutout to the
 * building's lambda and paints it once the lambda returns; shadows go straight to the canvas, so
 * they end up underneath. Parts are added from back to front, so moving a line changes what covers
 * what. A Site turns heights and ground positions into canvas points, with z falling towards the
 * viewer; flat parts use canvas units, where y grows downwards.
 */
using static Atelier.Shape;

namespace Atelier;

// What feeds the city.
static partial class CityBuildings
{
    /// <summary>Hut, corn and cabbages on brown soil: the only building that lies flat.</summary>
    public static void Farm(SKCanvas canvas) => Paint(canvas, cutout =>
    {
        Tone soil = new(0xB98A5B, 0x95683F, 0x6B472C);
        cutout.Add(RoundBox(-45, -20, 90, 64, 9), soil, 2.4f, 5, inside: ground =>
        {
            // Furrows at y 3, 20 and 37, on soil that runs from -20 to 44.
            for (int furrow = 0; furrow < 3; furrow++) ground.Pen(Line(-42, 3 + furrow * 17, 42, 3 + furrow * 17), soil.Dark, 3);
        });
        Foliage.AddTo(cutout, 31, -24, 14, 15, Palette.Leaf, 5, 7);
        Site hut = new(cutout, -13, -4, Yaw);
        hut.Box(0, 0, 0, 38, 19, 26, Palette.Plaster, front =>
        {
            front.Fill(Box(0, 0, 40, 5), Palette.Red.Base);
            front.Fill(RoundBox(8, -3, 11, 15, 4), Palette.DarkWood.Dark);
            front.Fill(Box(25, 5, 7, 7), Palette.Soot.Base);
        });
        // The roof starts at 19, the height of the walls, and repeats their breadth of 38 and
        // depth of 26; change them together.
        hut.RidgeAcross(0, 19, 0, 38, 13, 26, Palette.Straw, Palette.Plaster, 5);
        AddCorn(cutout, 38);
        // Cabbages at x 12, 25 and 38: a step of 13 just clears their breadth of 12.4, and the
        // last ends at 44.2, inside the soil's edge at 45.
        for (int i = 0; i < 3; i++) cutout.Add(Oval(12 + i * 13, 9, 6.2f, 5.8f), Palette.Green, 2, 3, 1.3f);
    });

    /// <summary>A hedge of ears.</summary>
    static void AddCorn(Cutout cutout, float y)
    {
        const int ears = 7;
        // Seven ears share the breadth from -39 to 39, about 11.14 each. An ear is 10.2 broad, so
        // the points keep running from left to right and the outline does not cross itself.
        const float pitch = 78f / ears;
        List<SKPoint> edge = new() { new(-39, y) };
        for (int i = 0; i < ears; i++)
        {
            // The half puts each ear in the middle of its share: the first at about -33.4, the
            // last at 33.4.
            float x = -39 + (i + 0.5f) * pitch;
            edge.AddRange([new(x - 5, y - 11), new(x - 2.6f, y - 19), new(x + 0.5f, y - 22), new(x + 3.4f, y - 18), new(x + 5.2f, y - 11)]);
        }
        edge.Add(new(39, y));
        cutout.Add(new Shape([.. edge]), Palette.Straw, 2.4f, 5, 1.4f, canvas =>
        {
            // Starts at 1 because the stalk lines mark the six borders between ears, not the outer
            // edges.
            for (int i = 1; i < ears; i++) canvas.Pen(Line(-39 + i * pitch, y - 11, -39 + i * pitch, y - 2), Palette.Straw.Dark, 1.8f);
        });
    }

    static void Warehouse(SKCanvas canvas) => Paint(canvas, cutout =>
    {
        Tone brick = new(0xE0A070, 0xBF7145, 0x84452E);
        Tone roof = new(0xC08A58, 0x96623C, 0x633D28);
        Site site = new(cutout, -1, 20, Yaw);
        // Uses the canvas after Paint has scaled it, so the shadow shrinks and moves with the
        // building.
        site.Shadow(canvas, 0, 0, 72, 56, 3, 8);
        site.Box(0, 0, 0, 72, 4, 54, Palette.DarkStone);
        site.Box(0, 4, 2, 66, 31, 46, brick, front =>
        {
            Surface.Courses(front, 66, 31, brick.Dark, 9, 16, 4);
            // The door begins 4 below the foot of the wall, as much as its corner radius, so its
            // lower corners lie beyond the face and it meets the ground squarely.
            front.Fill(RoundBox(17, -4, 33, 28, 4), Palette.DarkWood.Dark);
            front.Fill(Box(20, -2, 12.4f, 23), Palette.Straw.Base);
            front.Fill(Box(34.4f, -2, 12.4f, 23), Palette.Straw.Base);
            front.Pen(Line(21, 1, 32, 20), Palette.Straw.Dark, 2.2f);
            front.Pen(Line(46, 1, 35, 20), Palette.Straw.Dark, 2.2f);
        }, side: side => Surface.Courses(side, 48, 27, Palette.DarkWood.Dark, 9, 16, 7));
        // 35 is the plinth's 4 plus the wall's 31; the z of 2, the breadth and the depth repeat
        // the wall's.
        site.RidgeAcross(0, 35, 2, 66, 19, 46, roof, brick, 6);
        // The plinth ends at z -27, so crate and jar stand on the ground in front of it and have
        // to come after the walls.
        AddCrate(cutout, site.At(34, 0, -42));
        SKPoint jar = site.At(-27, 0, -37);
        cutout.At(jar.X + 3, jar.Y + 1, () => Things.Amphora(cutout, 22, Palette.Terracotta));
    }, fit: 0.96f, lift: 0.5f);

    static void AddCrate(Cutout cutout, SKPoint place) => cutout.At(place.X - 4, place.Y - 5, () =>
        cutout.Add(RoundBox(-10, -16, 20, 18, 2), Palette.Wood, 2.4f, 4, inside: canvas =>
        {
            canvas.Pen(Line(-8, -13, 8, 0), Palette.Wood.Dark, 2);
            canvas.Pen(Line(8, -13, -8, 0), Palette.Wood.Dark, 2);
        }));

    /// <summary>A grey hill with a timbered mouth; lumps of gold on the rock and in the cart.</summary>
    static void GoldMine(SKCanvas canvas)
    {
        // Painted before Paint moves the canvas, so the lift of 1.5 raises the hill but not its
        // shadow.
        canvas.Shadow(3, 27, 45, 18);
        Paint(canvas, cutout =>
        {
            Tone rock = new(0xB9B0B0, 0x8C8287, 0x5E555E);
            Shape hill = Poly(-44, 34, -42, 8, -30, -8, -22, -30, -4, -43, 14, -38, 26, -22, 38, -6, 44, 16, 43, 35, 10, 41,
                -24, 40).Rounded(5);
            cutout.Add(hill, rock.Base, inside: inside =>
            {
                // Both faces reach past the hill's outline, to x 50 where the hill ends at 44, so
                // no strip of base colour stays along the edge; the inside callback keeps them to
                // the hill.
                inside.Fill(Poly(-50, 10, -32, -10, -24, -34, -4, -48, 10, -42, -2, -22, -18, -12, -26, 8), rock.Light);
                inside.Fill(Poly(10, -50, 50, -10, 50, 50, 24, 50, 30, 12, 16, -10, 18, -28), rock.Dark);
            });
            AddLump(cutout, -5, -28, 9);
            AddLump(cutout, -30, 4, 8);
            AddLump(cutout, 29, -1, 8);
            // Mouth, posts, beam and cart are all centred on x -1. The posts cover the mouth's
            // sides and the beam the tops of the posts, hence this order.
            cutout.Add(RoundBox(-19, -8, 36, 48, 12), Palette.Soot.Dark);
            foreach (int x in new[] { -22, 12 }) cutout.Add(Box(x, -6, 8, 46), Palette.Wood, 1.4f, 2);
            cutout.Add(RoundBox(-27, -13, 52, 10, 2), Palette.Wood, 2, 3);
            // Gold goes in before the cart: the first two lumps reach down to about y 24, and the
            // cart, whose rim is at 20, hides their lower parts.
            AddLump(cutout, -7, 18, 8);
            AddLump(cutout, 6, 17, 8);
            AddLump(cutout, 0, 12, 9);
            cutout.Add(Poly(-17, 20, 15, 20, 11, 38, -13, 38), Palette.Iron, 2.4f, 5);
            foreach (int x in new[] { -8, 7 }) cutout.Add(Oval(x, 39, 5.4f, 5.4f), Palette.DarkWood, 1.4f, 2);
        }, lift: 1.5f);
    }

    /// <summary>
    /// Scales a lump of unit size before rounding it, so corners and edges grow with it: a radius
    /// of 8 gives corners of 2. The last width, 1.4, stays the same at every size.
    /// </summary>
    static void AddLump(Cutout cutout, float x, float y, float radius)
    {
        Shape lump = Poly(-1, 0.3f, -0.5f, -0.8f, 0.5f, -0.9f, 1, 0, 0.5f, 0.8f, -0.5f, 0.8f).Scale(radius, radius).Rounded(radius * 0.25f);
        cutout.Add(lump.Move(x, y), Palette.Gold, radius * 0.25f, radius * 0.5f, 1.4f);
    }

    /// <summary>Round, under a blue cone: the only round roof in the city.</summary>
    static void Temple(SKCanvas canvas)
    {
        canvas.Shadow(3, 24, 44, 22);
        Paint(canvas, cutout =>
        {
            Site site = new(cutout, 0, 22);
            // Every height is the sum of those below: steps of 5 and 4 put the wall at 9, its 25
            // put the ring at 34, and the ring's 7 put the cone at 41. Changing one moves all that
            // follow.
            site.Drum(0, 0, 0, 43, 42, 5, marble, marble.Light);
            site.Drum(0, 5, 0, 36, 35, 4, marble, marble.Light);
            site.Drum(0, 9, 0, 22, 22, 25, new Tone(Palette.Stone.Base, Palette.Stone.Dark, Palette.DarkStone.Dark), inside: wall =>
            {
                wall.Fill(RoundBox(-8, -8, 16, 36, 7), Palette.Soot.Dark);
                wall.Fill(RoundBox(-5.5f, -4, 11, 32, 5), Palette.FireYellow);
            });
            // Pairs run from the back to the front, as nearer pillars must cover farther ones: 4
            // degrees gives z -2, 40 gives about -18.6 and 72 about -27.6.
            foreach (int angle in new[] { 176, 4, 140, 40, 108, 72 })
            {
                (float sin, float cos) = MathF.SinCos(angle * MathF.PI / 180);
                // From 9 up by 26 is 35, one more than the ring's foot at 34, so no gap shows
                // under the ring.
                site.Drum(29 * cos, 9, -29 * sin, 4.6f, 4.2f, 26, marble);
            }
            site.Drum(0, 34, 0, 36, 36, 7, marble, inside: side => side.Pen(site.Hoop(0, 37.5f, 0, 36), Palette.Gold.Base, 3.2f));
            site.Cone(0, 41, 0, 40, 21, Ware.Azure);
            // Placed in canvas units, not through the site, so it does not follow when the heights
            // change.
            cutout.Add(Oval(0, -41.5f, 4.4f, 4.4f), Palette.Gold, 1.2f, 1.6f);
        });
    }
}
