/*
 * Builds one mountain scene by adding shapes to a Vista and its cutout from back to front: peaks
 * and snow, the far legs, the body, then its load, and the head last. Elephant sets that order and
 * calls the two helpers, whose fixed coordinates match the body outline, so moving one part means
 * moving them all.
 */
using static Atelier.Shape;

namespace Atelier;

// The elephant that crossed the mountains.
static partial class Landmarks
{
    static readonly Tone hide = new(0xB9BFCC, 0x8790A6, 0x596180);

    static void Elephant(Vista vista)
    {
        vista.Peak(94, 226, 140, 172, 3);
        vista.Peak(214, 226, 130, 198, 5);
        vista.Ground(206, Vista.Snow, 8);
        // The far pair, darker than the near legs, which belong to the body outline. Their tops at
        // y 160 lie behind the belly, which hangs at about 178 to 182, so they are added first.
        foreach (int x in new[] { 104, 172 })
            vista.Cutout.Add(Poly(x, 160, x + 26, 160, x + 25, 212, x + 1, 212), Palette.Mix(hide.Base, hide.Dark, 0.55f));
        Shape body = Drawn($"""
            M76 150 C72 112 100 94 142 94 C186 92 210 108 212 146 C214 160 210 178 206 212 L178 212 L176 178 C156 184 128 184 112 178
            L110 212 L80 212 C80 190 78 170 76 150 Z
            """);
        vista.Cutout.Add(body, hide, 6);
        vista.Cutout.AddLine(Curve(78, 122, 66, 136, 68, 158), 5, taper: 0.7f);
        AddTowerOnItsBack(vista);
        AddHead(vista.Cutout);
    }

    static void AddTowerOnItsBack(Vista vista)
    {
        vista.Cutout.Add(Drawn($"M104 108 C126 116 158 116 184 106 L180 140 C156 148 128 148 106 142 Z"), Livery.Coral, 3, 6);
        // The outer studs sit higher, at y 137.4 against 139 in the middle, to follow the sagging
        // hem of the cloth.
        for (int i = 0; i < 5; i++) Ornament.Stud(vista.Cutout, 114 + i * 15.4f, 139 - MathF.Abs(i - 2) * 0.8f, 3.6f, Livery.Gold, 2.4f);
        vista.Wall(143, 108, 62, 32, Livery.Wood, 9, 0.18f, 2);
        vista.Flag(143, 70, 38, Livery.Gold, 34, toLeft: true);
    }

    static void AddHead(Cutout elephant)
    {
        Shape head = Drawn($"""
            M186 104 C196 84 226 80 242 98 C254 112 256 132 254 150 C254 172 260 186 272 186 C280 186 282 178 280 170 L292 170
            C296 190 286 202 270 202 C248 202 236 184 234 164 C222 168 206 166 196 156 Z
            """);
        elephant.Add(head, hide, 5, 5);
        for (int fold = 0; fold < 3; fold++) elephant.AddLine(Line(238, 164 + fold * 10, 250 + fold, 160 + fold * 10), 3, hide.Dark);
        elephant.Add(Drawn($"M228 152 C238 168 256 170 270 156 C262 180 238 184 222 164 Z"), Livery.Marble, 2, 3, 4.2f);
        Shape ear = Drawn($"M184 96 C204 88 222 102 220 126 C218 150 204 164 190 160 C176 146 172 110 184 96 Z");
        // Light mixed with itself stays as it is, so only base and dark move a quarter of the way
        // to it.
        elephant.Add(ear, hide.Toward(hide.Light, 0.25f), 4, 6);
        elephant.AddSpot(Oval(236, 118, 4.6f, 4.6f), Palette.Ink);
        elephant.AddLine(Curve(228, 110, 236, 106, 244, 112), 4, taper: 0.7f);
        elephant.Add(Drawn($"M214 88 C222 80 236 82 242 92 L238 102 C230 94 222 94 214 98 Z"), Livery.Gold, 2, 3, 4);
    }
}
