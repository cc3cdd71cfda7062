using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// Signs beside a tower whose own picture does not show its perk. (0, 0) is the middle of the lower edge. The games
/// make each picture as high as they want it, whatever it holds; so the heights here are theirs.
/// </summary>
static class PerkBadges
{
    static readonly Tone slime = new(0xD6F07A, 0x8FC23A, 0x55832A), pitch = new(0x6E6470, 0x3A333C, 0x231E26);

    public static IEnumerable<Picture> All =>
    [
        Badge("arrow_eagle", 68, 110, AddStandard),
        Badge("arrow_guard", 36, 95, AddGuard),
        Badge("greekfire_naphtha", 36, 95, AddPitch),
        Badge("greekfire_sacredfire", 32, 95, AddAltar),
        Badge("brazier_sighting", 34, 95, AddTarget),
        Badge("brazier_sacredflame", 36, 78, AddCoins),
        Badge("mudpit_slimetrail", 34, 78, AddBoot),
        Badge("mudpit_slime", 38, 78, AddSnail),
    ];

    static Picture Badge(string name, float halfWidth, float height, Action<Cutout> add) =>
        Picture.OfThing("VessarkQVArt/Perks/perk_" + name, new SKRect(-halfWidth, -height, halfWidth, 0), canvas =>
        {
            Cutout cutout = new(2.6f, 1.3f);
            cutout.At(0, -1, () => add(cutout));
            cutout.Paint(canvas);
        });

    /// <summary>The archers see further. It is planted on the left of their parapet, so that it hides none of them.</summary>
    static void AddStandard(Cutout cutout) => cutout.At(-41, -24, () => Things.Standard(cutout, 51, 20));

    /// <summary>The archers shoot faster.</summary>
    static void AddGuard(Cutout cutout) => cutout.At(-5, -4, () => new Puppet
    {
        Cloth = Palette.Red, Sleeve = Palette.Red, Legs = Palette.Skin,
        Face = face =>
        {
            Features.Eyes(face, 19, 12);
            Features.Nose(face, 19, Palette.Skin);
        },
        Hat = hat => Features.CrestedHelmet(hat, 19, Palette.Gold, Palette.Red),
        InNearHand = hand => hand.At(0, 0, () => Things.Spear(hand, 44, 20), -9),
        InFarHand = Things.LegionShield,
    }.AddTo(cutout, new Pose(new Limb(-4, 0), new Limb(5, 2), new Limb(-12, 20), new Limb(26, 50))), scale: 0.88f);

    /// <summary>The fire sticks and slows: a barrel that overflows with pitch.</summary>
    static void AddPitch(Cutout cutout)
    {
        cutout.Add(Blob(-30, -6, -12, -13, 14, -12, 30, -7, 20, -3, -16, -3), pitch, 1.6f, 0);
        cutout.Add(Blob(-19, -8, -23, -30, -18, -52, 18, -52, 23, -30, 19, -8, 0, -5), Palette.Wood, 2, 5, inside: barrel =>
        {
            foreach (int x in new[] { -10, 0, 10 }) barrel.Pen(Line(x, -52, x, -4), Palette.Wood.Dark, 1.5f);
            foreach (int y in new[] { -40, -18 }) barrel.Pen(Curve(-24, y, 0, y + 4, 24, y), Palette.Iron.Dark, 4);
        });
        cutout.Add(Blob(-20, -52, -10, -60, 10, -60, 20, -52, 17, -36, 11, -44, 4, -42, 0, -26, -5, -42, -12, -46, -16, -38), pitch, 2, 3);
        Flame.AddTo(cutout, 0, -55, 24, 32, 0.1f);
    }

    /// <summary>The fire never goes out: an altar of Vesta.</summary>
    static void AddAltar(Cutout cutout)
    {
        Site site = new(cutout, 0, -14);
        site.Drum(0, 0, 0, 20, 19, 6, Palette.Plaster, Palette.Plaster.Light);
        site.Drum(0, 6, 0, 13, 13, 22, Palette.Plaster, inside: side => side.Fill(Diamond(0, -24, 5, 7), Palette.Gold.Base));
        site.Drum(0, 28, 0, 16, 21, 8, Palette.Gold, Palette.Soot.Dark);
        Flame.AddTo(cutout, 0, -44, 31, 43, 0.6f);
        foreach ((float x, float y) in new[] { (-23f, -66f), (22, -76) }) cutout.AddSpot(Star(x, y, 8, 1.8f, 4), Palette.FireWhite);
    }

    /// <summary>Towers near the fire aim better: a straw target with an arrow in its middle.</summary>
    static void AddTarget(Cutout cutout) => cutout.At(4, -4, () =>
    {
        cutout.Add(Rod(-14, -40, -24, -3.5f, 5), Palette.Wood, 1.2f, 1.6f);
        cutout.Add(Rod(14, -40, 24, -3.5f, 5), Palette.Wood, 1.2f, 1.6f);
        cutout.Add(Oval(0, -54, 30, 31), Palette.Plaster, 2, 4, inside: face =>
        {
            face.Fill(Oval(0, -54, 23, 24), Palette.Red.Base);
            face.Fill(Oval(0, -54, 15, 16), Palette.White);
            face.Fill(Oval(0, -54, 8, 8.5f), Palette.Gold.Base);
        });
        cutout.Add(Rod(1, -54, 22, -75, 4), Palette.Wood, 1, 1.2f);
        cutout.Add(Diamond(24, -78, 8, 10), Palette.Red, 1, 1.6f);
    }, scale: 0.8f);

    /// <summary>Enemies that fall in its light drop more gold.</summary>
    static void AddCoins(Cutout cutout)
    {
        for (int i = 0; i < 3; i++) Ornament.Coin(cutout, 13, -10 - 8 * i, 18, 7, 2.6f);
        for (int i = 0; i < 2; i++) Ornament.Coin(cutout, -15, -10 - 8 * i, 18, 7, 2.6f);
        Ornament.Coin(cutout, -8, -50, 21, 21, 2.6f);
    }

    /// <summary>The mud sticks to enemies that leave it.</summary>
    static void AddBoot(Cutout cutout)
    {
        cutout.Add(Blob(-27, -8, -14, -15, 12, -16, 28, -10, 20, -3.5f, -16, -3.5f), slime, 1.6f, 3);
        cutout.Add(Blob(-13, -62, 7, -62, 7, -36, 22, -30, 26, -18, 20, -12, -12, -12, -15, -30), Palette.Leather, 2, 5, inside: boot =>
        {
            foreach (int y in new[] { -52, -43, -34 }) boot.Pen(Line(-16, y, 10, y + 2), Palette.Leather.Dark, 2.4f);
        });
        cutout.Add(RoundBox(-17, -66, 28, 10, 3), Palette.Wood, 1.4f, 3);
        cutout.Add(Blob(-18, -30, -12, -26, -5, -29, 4, -24, 12, -28, 26, -24, 29, -12,
            22, -6, 14, -12, 6, -5, -4, -11, -12, -5, -18, -12), slime, 2, 3);
    }

    /// <summary>The mud slows even more.</summary>
    static void AddSnail(Cutout cutout)
    {
        cutout.Add(Rod(20, -24, 17, -46, 4.4f), slime, 1, 1.4f);
        cutout.Add(Rod(23, -24, 28, -44, 4.4f), slime, 1, 1.4f);
        cutout.Add(Blob(-30, -4, -22, -13, 6, -16, 14, -30, 26, -32, 31, -22, 24, -8, 16, -3.5f), slime, 2, 4);
        foreach ((float x, float y) in new[] { (17f, -48f), (28, -46) })
        {
            cutout.Add(Oval(x, y, 4.6f, 4.8f), Palette.White);
            cutout.AddSpot(Oval(x + 1.2f, y, 2, 2.4f), Palette.Ink);
        }
        cutout.Add(Oval(-6, -30, 20, 19), Palette.Orange, 2.4f, 5);
        Shape spiral = Curve(9, -22, -2, -16, -17, -22, -19, -34, -7, -42, 5, -36, 4, -27, -5, -25, -10, -31, -5, -34);
        cutout.AddLine(spiral, 2.6f, Palette.Orange.Dark);
    }
}
