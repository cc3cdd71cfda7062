/*
 * Paints six of the level pictures, one method each, called through the painters table with a
 * Vista that gathers the shapes. The methods share no changing state and do not call each other.
 * Each adds its scene from back to front on the same 300 by 225 grid, so the order of calls
 * decides what hides what, and neighbouring shapes fit together only by matching numbers.
 */
using static Atelier.Shape;

namespace Atelier;

// From the emperors' walls to what was left of them.
static partial class Landmarks
{
    static void WallOverTheHills(Vista vista)
    {
        Tone stone = Livery.Granite.Toward(Livery.Marble.Base, 0.5f);
        vista.Add(Drawn($"M20 250 C14 176 44 140 80 146 C120 152 130 176 160 172 C200 164 226 124 254 132 C280 142 286 190 280 250 Z"),
            Livery.Grass, below: 6);
        Shape wall = Drawn($"""
            M26 148 C44 118 92 118 140 146 C190 166 232 118 270 114 L272 158 C232 166 190 208 140 190 C92 164 50 160 28 186 Z
            """);
        vista.Add(wall, stone, below: 4, inside: canvas =>
        {
            // Short dashes in two staggered rows: i % 2 * 16 lowers the odd ones by 16, and the
            // sine makes both rows wave. For i = 1 that gives x 34 and y about 164. What falls
            // outside the wall, such as most of the first dash at x 16, is cut off by inside.
            for (int i = 0; i < 16; i++)
                canvas.Fill(RoundBox(16 + i * 18, 140 + 12 * MathF.Sin(i * 0.75f) + i % 2 * 16, 12, 4, 2), stone.Dark);
        });
        vista.Tower(150, 208, 78, 96, stone, seed: 7);
        vista.Arch(146, 208, 28, 42);
        vista.Flag(150, 84, 54, Livery.Teal, 38);
        vista.Tower(252, 170, 36, 58, stone, Livery.Terracotta, 8);
        vista.Tower(48, 190, 34, 52, stone, Livery.Terracotta, 9);
        vista.Bush(84, 224, 24, Livery.Pine, 3);
        vista.Bush(222, 226, 28, Livery.Pine, 4);
    }

    static void CityGate(Vista vista)
    {
        vista.Ground(206, Livery.Grass, 8);
        vista.Wall(150, 216, 272, 80, Vista.Brick, 15, 0.05f, 3);
        vista.Wall(150, 210, 128, 116, Vista.Brick, 14, 0.1f, 8);
        vista.Cutout.Add(RoundBox(86, 118, 128, 12, 2), Livery.Marble, 2, 3, 4);
        // The surround is 42 wide and tops out at 155; the opening in it is 29 wide and 47 high,
        // up to 163. That leaves a marble rim of 6.5 at the sides and 8 above, provided the arch
        // is added second.
        foreach (int x in new[] { 126, 174 })
        {
            vista.Cutout.Add(Drawn($"M{x - 21} 210 L{x - 21} 176 A21 21 0 0 1 {x + 21} 176 L{x + 21} 210 Z"), Livery.Marble, 3, line: 4);
            vista.Arch(x, 210, 29, 47);
        }
        for (int i = 0; i < 5; i++) vista.Arch(110 + i * 20, 146, 10, 16);
        foreach (int x in new[] { 66, 234 })
        {
            vista.Tower(x, 216, 56, 142, Vista.Brick, seed: (uint)x);
            vista.Flag(x, 58, 46, Livery.Coral, 36);
        }
    }

    static void TwoCamps(Vista vista)
    {
        vista.Ground(186, Livery.Of(0xC9B056), 14);
        vista.Tent(74, 217, 92, 72, Livery.Coral);
        vista.Tent(232, 217, 92, 72, Vista.Earth);
        vista.Standard(120, 214, 120);

        // The enemy's standard: a moon and a black tail.
        vista.Cutout.AddLine(Line(184, 214, 184, 84), 5);
        vista.Cutout.Add(Poly(160, 92, 208, 92, 204, 106, 164, 106), Livery.Wood, 2, 3, 4);
        Shape tail = Drawn($"""
            M166 106 C160 130 160 150 168 164 C174 150 178 150 184 166 C190 150 196 150 202 164 C208 150 208 128 202 106 Z
            """);
        vista.Cutout.Add(tail, new Tone(0x55536A, 0x35323F, 0x201D29), 0, 4, 4);
        // A crescent with its horns up: the disc spans y 40 to 84 and the one cut out of it 33 to
        // 67, which leaves 17 units at the bottom, just where the pole ends.
        vista.Cutout.Add(Oval(184, 62, 22, 22).Without(Oval(184, 50, 17, 17)), Livery.Gold, 2, 4, 4.2f);
        for (int i = 0; i < 7; i++)
            vista.Cutout.AddLine(Curve(36 + i * 34, 214, 39 + i * 34, 205, 44 + i * 34, 199), 4, Livery.Gold.Dark, 0.7f);
    }

    static void BurningCity(Vista vista)
    {
        vista.Smoke(130, 118, 44, 0.8f, Livery.Of(0x6A6474));
        vista.Ground(206, Vista.Earth, 8);
        vista.Wall(150, 216, 270, 72, Livery.Marble, 15, 0.05f, 4);
        vista.Tower(64, 216, 50, 116, Livery.Marble, seed: 3);
        vista.Fire(66, 92, 56);
        vista.Tower(232, 216, 54, 104, Livery.Marble, Livery.Terracotta, 5);
        vista.Fire(128, 142, 48);
        vista.Fire(170, 146, 62);
        vista.Arch(150, 210, 44, 50);
        // A gate leaf hanging askew: it starts at the arch's left side, 150 - 44 / 2 = 128, but
        // its top drops from 176 to 184 and its foot stops at 142.
        vista.Add(Poly(128, 210, 128, 176, 146, 184, 142, 210), Livery.Wood, right: 4, line: 4);
    }

    static void Volcano(Vista vista)
    {
        vista.Smoke(150, 66, 24, 1, Vista.Snow);
        vista.Add(Drawn($"M20 250 C24 200 88 180 126 66 C138 74 158 74 170 66 C208 176 276 196 280 250 Z"), Livery.Of(0x8C7A86),
            right: 22, below: 4);
        vista.Cutout.Add(Oval(148, 67, 20, 6), Livery.Coral.Base, line: 4);
        vista.Cutout.AddLine(Curve(144, 71, 138, 98, 148, 122), 8, Livery.Coral.Base, 0.6f);
        vista.Ground(200, Livery.Grass, 12);
        vista.House(104, 208, 92, 36, Livery.Marble, Livery.Terracotta, door: false);
        for (int i = 0; i < 4; i++) vista.Column(70 + i * 23, 208, 8, 32, Livery.Marble);
        vista.Cypress(174, 212, 86);
        vista.Cypress(198, 214, 66);
        for (int i = 0; i < 4; i++) vista.Bush(220 + i * 15, 214 + i % 2 * 6, 13, Livery.Pine, (uint)i + 1);
        vista.StonePine(44, 214, 88, 3);
    }

    static void Ruin(Vista vista)
    {
        Tone marble = Livery.Marble.Toward(Livery.Granite.Light, 0.25f);
        vista.Ground(206, Vista.Earth, 8);
        // One outline with the break in it: the left pier reaches the ground at 210, while the
        // right side ends ragged at about 152. The stump added below begins at 170, so a gap stays
        // open between them.
        Shape arch = Poly(60, 210, 60, 70, 206, 70, 214, 84, 202, 92, 216, 106, 204, 122, 210, 140, 192, 152, 184, 150, 178, 130,
            160, 116, 140, 114, 120, 124, 110, 146, 110, 210);
        vista.Add(arch, marble, right: 10, below: 4);
        vista.Cutout.Add(RoundBox(52, 58, 150, 17, 2), marble, 3, 4);
        vista.Cutout.Add(RoundBox(52, 104, 58, 12, 2), marble, 2, 3, 4);
        vista.Column(78, 210, 14, 92, marble);
        vista.Add(Poly(190, 212, 192, 176, 204, 182, 214, 170, 232, 180, 234, 212), marble, right: 8, below: 4);
        // The column is built at (0, 0) because At first moves the origin to its foot. The turn of
        // -14 degrees therefore leans it to the left round that foot instead of swinging it round
        // the picture's corner.
        vista.Cutout.At(252, 206, () => vista.Column(0, 0, 16, 44, marble), -14);
        vista.Cutout.Add(Poly(150, 214, 158, 194, 178, 198, 182, 214), marble, 3, 4);
        foreach ((float x, float y, float radius) in new[] { (64f, 76f, 15f), (84, 66, 12), (200, 84, 11), (198, 212, 14), (48, 212, 18) })
            vista.Bush(x, y, radius, Livery.Pine, (uint)x);
        vista.Cutout.At(146, 44, () => Ornament.FeatheredEagle(vista.Cutout, 34, Livery.Brass, 4), -9);
    }
}
