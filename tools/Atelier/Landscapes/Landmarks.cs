/*
 * Turns a table of level keys and painter methods into pictures. For each one, All scales the
 * canvas, hands the painter a Vista round a fresh cutout, and paints the cutout once the painter
 * has returned. The painters get no canvas of their own, apart from the one passed to an inside
 * callback; they only add shapes, from back to front, so moving a call changes what hides what.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>One for each level, 300 x 225 units. They stand on the level's plaque, which hides the lowest 12 units.</summary>
static partial class Landmarks
{
    /// <summary>
    /// The key becomes the end of the picture's name, so renaming one renames its picture. Entries
    /// are set through the indexer: a repeated key would silently replace the earlier painter
    /// instead of throwing.
    /// </summary>
    static readonly Dictionary<string, Action<Vista>> painters = new()
    {
        ["palatine"] = Fort,
        ["capitoline"] = TempleOnItsRock,
        ["ostia"] = Lighthouse,
        ["hannibal"] = Elephant,
        ["alesia"] = HillFort,
        ["rubicon"] = Bridge,
        ["vallum"] = WallOverTheHills,
        ["aurelian"] = CityGate,
        ["catalaunum"] = TwoCamps,
        ["aquileia"] = BurningCity,
        ["campania"] = Volcano,
        ["vessa476"] = Ruin,
    };

    /// <summary>
    /// Lazy: each pass over it creates new Picture objects, and a painter runs only when its
    /// picture's callback is called.
    /// </summary>
    public static IEnumerable<Picture> All => painters.Select(landmark =>
        new Picture("VessarkQVArt/UI/Campaign/RoadmapA/landmark_" + landmark.Key, 600, 450, canvas =>
        {
            // Takes the painters' 300 by 225 units to 600 by 450, so the line of 4.6 comes out 9.2
            // wide.
            canvas.Scale(2);
            Cutout cutout = Cutout.OfPlates(4.6f);
            landmark.Value(new Vista(cutout));
            cutout.Paint(canvas);
        })
        {
            Bleeds = true,
        });

    static void Fort(Vista vista)
    {
        vista.Ground(200, Livery.Grass);
        vista.Palisade(24, 276, 204, 58, 14);
        AddWatchTower(vista, 84);
        AddWatchTower(vista, 214);
        vista.Cutout.Add(RoundBox(112, 126, 74, 20, 3), Livery.Wood, 3, 5);
        vista.Arch(149, 206, 56, 62);
        // An open leaf: the arch is 56 wide round x 149, so its left side is at 121, where the
        // leaf hangs. Its free edge at 140 leaves the rest of the gateway open.
        vista.Add(Poly(121, 206, 121, 168, 140, 160, 140, 206), Livery.Wood, right: 4, line: 4);
        vista.Flag(149, 126, 72, Livery.Coral, 44);
        vista.Bush(42, 216, 19, Livery.Pine, 1);
        vista.Bush(258, 216, 21, Livery.Pine, 2);
    }

    /// <summary>A timber tower with a cross of beams.</summary>
    static void AddWatchTower(Vista vista, float x)
    {
        vista.Add(Poly(x - 24, 206, x - 19, 112, x + 19, 112, x + 24, 206), Livery.Wood, right: 9);
        vista.Cutout.AddLine(Line(x - 20, 200, x + 18, 124), 4);
        vista.Cutout.AddLine(Line(x + 20, 200, x - 18, 124), 4);
        vista.Cutout.Add(Box(x - 24, 62, 48, 30), Livery.Marble.Base);
        // Starts at y 90, above the lower edge of the pale box at 92 and the top of the legs at
        // 112, and so hides both joints. It has to come after them.
        vista.Cutout.Add(RoundBox(x - 30, 90, 60, 26, 3), Livery.Wood, 3, 6);
        vista.PointedRoof(x, 66, 74, 30, Livery.Terracotta);
    }

    static void TempleOnItsRock(Vista vista)
    {
        vista.Add(Poly(24, 232, 44, 180, 70, 170, 84, 150, 216, 150, 236, 172, 258, 182, 276, 232), Vista.Rock, right: 16, below: 5);
        // Each step is 10 wider but starts 5 further left, so all stay centred on x 150: the first
        // runs from 122 to 178, the last from 107 to 193. They lie 15 apart and are 17 high, so
        // they overlap by 2 and leave no gap.
        for (int step = 0; step < 4; step++)
            vista.Cutout.Add(RoundBox(122 - step * 5, 154 + step * 15, 56 + step * 10, 17, 2), Livery.Marble, 3, 5, 4);
        vista.Temple(150, 158, 150, 150);
        foreach (int x in new[] { 50, 252 })
        {
            vista.Add(Poly(x - 7, 186, x - 4, 152, x + 4, 152, x + 7, 186), Livery.Brass, right: 3, line: 4);
            // Added before the bowl, whose rim at 138 lies above the fire's y of 142, so that the
            // bowl hides the foot of the flames.
            vista.Fire(x, 142, 38);
            vista.Cutout.Add(Drawn($"M{x - 18} 138 L{x + 18} 138 C{x + 16} 152 {x - 16} 152 {x - 18} 138 Z"), Livery.Gold, 2, 4, 4);
        }
    }

    static void Lighthouse(Vista vista)
    {
        vista.Sea(188);
        vista.Boat(232, 194);
        vista.Add(Poly(22, 226, 36, 184, 66, 174, 150, 174, 168, 190, 178, 226), Vista.Rock, right: 10, below: 4);
        // The storeys, 88, 60 and 40 wide, share the axis x 98 with the fire and its bowl; shift
        // them together.
        vista.Wall(98, 180, 88, 54, Livery.Marble, 11, 0.18f, 3);
        vista.Arch(92, 180, 22, 34);
        vista.Wall(98, 120, 60, 42, Livery.Marble, 9, 0.2f, 5);
        vista.Cutout.AddSpot(RoundBox(92, 92, 9, 15, 4.5f), Palette.Ink);
        vista.Add(Box(78, 50, 40, 30), Livery.Marble, right: 9);
        vista.Fire(98, 50, 34);
        vista.Cutout.Add(Poly(72, 46, 124, 46, 118, 58, 78, 58), Livery.Gold, 2, 4, 4);
    }

    /// <summary>Huts behind their palisade, and the ring that was laid round them.</summary>
    static void HillFort(Vista vista)
    {
        vista.Add(Drawn($"M24 232 C44 150 96 112 150 112 C206 112 256 150 276 232 Z"), Livery.Grass, right: 12, below: 6);
        vista.Palisade(92, 212, 122, 40, 12);
        AddHut(vista, 122, 100, 1);
        AddHut(vista, 176, 96, 1.15f);
        vista.Palisade(92, 212, 136, 30, 12);
        vista.Cutout.AddLine(Curve(40, 186, 100, 172, 150, 170, 210, 172, 262, 188), 11, Vista.Earth.Dark, 0.3f);
        // This palisade and the next leave a gap from x 122 to 180, in which the standard is
        // planted at 150.
        vista.Palisade(20, 122, 226, 46);
        vista.Palisade(180, 280, 226, 46);
        vista.Tower(58, 216, 32, 64, Livery.Wood, seed: 3, window: false);
        vista.Tower(244, 216, 32, 64, Livery.Wood, seed: 4, window: false);
        vista.Standard(150, 222, 78);
    }

    /// <summary>
    /// The size stretches widths and roof height round x, but the wall stays 24 high and the eaves
    /// stay at y - 8, just below the wall's top. At x 176, y 96 and size 1.15 the roof starts at
    /// 143.8 and peaks at 36.2, so it overlaps the first hut, which ends at 150.
    /// </summary>
    static void AddHut(Vista vista, float x, float y, float size)
    {
        float left = x - 28 * size, right = x + 28 * size;
        vista.Add(Box(x - 17 * size, y - 12, 34 * size, 24), Vista.Earth, right: 7);
        Shape thatch = Drawn($"M{left} {y - 8} L{x} {y - 52 * size} L{right} {y - 8} Q{x} {y - 1} {left} {y - 8} Z");
        vista.Cutout.Add(thatch, Livery.Gold.Toward(Vista.Earth.Base, 0.5f), 3, 4);
    }

    static void Bridge(Vista vista)
    {
        vista.Sea(196);
        vista.Add(Drawn($"M20 240 C16 190 24 158 48 158 C62 158 72 176 86 240 Z"), Livery.Grass, below: 5);
        vista.Add(Drawn($"M280 240 C284 190 276 156 252 156 C238 156 228 176 214 240 Z"), Livery.Grass, below: 5);
        // The three openings are bites in the lower edge, so the sea and the banks show through.
        // Each is 64 wide, twice the arc's radius of 32, which makes it a full half ellipse; the
        // middle one is 44 high, the others 38. Piers of 4 units remain between them.
        Shape bridge = Drawn($"""
            M16 184 L30 172 C96 140 206 140 270 172 L284 184 L284 216 L250 216 A32 38 0 0 0 186 216 L182 216 A32 44 0 0 0 118 216 L114 216
            A32 38 0 0 0 50 216 L16 216 Z
            """);
        vista.Add(bridge, Livery.Marble, below: 5, inside: canvas =>
        {
            for (int i = 1; i < 10; i++)
            {
                // Follows the hump of the roadway: y is about 172 at i = 1 and 156 at i = 5.
                float x = 20 + i * 25, y = 178 - 22 * MathF.Sin(i / 11f * MathF.PI);
                canvas.Pen(Line(x, y, x + 10, y), Livery.Marble.Dark, 3);
            }
        });
        foreach (int x in new[] { 36, 264 })
        {
            vista.Column(x, 176, 15, 66, Livery.Marble);
            vista.Cutout.Add(Oval(x, 96, 11, 11), Livery.Gold, 2, 4, 4);
        }
        vista.Standard(150, 156, 96);
        vista.Cypress(68, 170, 84);
        vista.Cypress(232, 170, 70);
    }
}
