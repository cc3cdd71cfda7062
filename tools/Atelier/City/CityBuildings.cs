using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The ten buildings of the city. Each fills its own cell and never leaves it: they are drawn in the order in which they were built, so
/// whatever stuck out would cover the wrong neighbour. The same pictures are the icons on the build cards.
/// </summary>
static partial class CityBuildings
{
    static readonly Tone marble = new(0xFFFFFF, 0xF2F0E8, 0xBFC3C9);

    /// <summary>Free-standing ones are turned by so many degrees.</summary>
    const float Yaw = -25;

    public static IEnumerable<Picture> All =>
    [
        Cell("senate", Senate, 200),
        Cell("wall", Wall) with { Bleeds = true },
        Cell("arrow_tower", ArrowTower), Cell("ice_tower", IceTower), Cell("cannon_tower", Catapult), Cell("ballista", Ballista),
        Cell("farm", Farm), Cell("warehouse", Warehouse), Cell("gold_mine", GoldMine), Cell("temple", Temple),
        .. Ruins,
    ];

    static Picture Cell(string name, Action<SKCanvas> paint, float size = 100) =>
        CityPictures.OnBoard("Buildings/" + name, size, size, paint);

    /// <param name="fit">Smaller than 1: so that its ink stays in the cell.</param>
    static void Paint(SKCanvas canvas, Action<Cutout> add, float outer = 3.2f, float fit = 1, float lift = 0)
    {
        // Before anything is added: shadows are painted at once.
        canvas.Translate(0, -lift);
        canvas.Scale(fit);
        Cutout cutout = new(outer / fit, 1.5f / fit);
        add(cutout);
        cutout.Paint(canvas);
    }

    /// <summary>A block of rampart as broad as its cell, so that neighbours join into one wall.</summary>
    public static void Wall(SKCanvas canvas) => Paint(canvas, cutout =>
    {
        Tone sandstone = new(0xE7D9BD, 0xC6B391, 0x8F7B5E);
        Tone merlon = new(0xFFF8E6, 0xE7D9BD, 0x8F7B5E);
        Site site = new(cutout, 0, 20);
        site.Box(0, 0, 0, 97.6f, 30, 88, sandstone, front =>
        {
            Surface.Courses(front, 98, 30, sandstone.Dark, 10, 24.4f, 5, -0.2f);
            front.Fill(Box(0, 0, 98, 5), sandstone.Dark);
        }, top =>
        {
            top.Fill(Box(0, 0, 98, 90), Palette.Rgb(0xD8C8A8));
            for (int slab = 1; slab < 4; slab++) top.Pen(Line(slab * 24.4f, 20, slab * 24.4f, 74), sandstone.Base, 2);
        });
        foreach (int z in new[] { 36, -36 })
            foreach (float x in new[] { -32.6f, 0, 32.6f })
                site.Box(x, 30, z, 19, 10, 15, merlon);
    });

    public static void ArrowTower(SKCanvas canvas) => Paint(canvas, cutout =>
    {
        Tone green = Palette.Green;
        Site site = new(cutout, 0, 26, Yaw);
        site.Shadow(canvas, 0, 0, 58, 54, 3, 7);
        site.Box(0, 0, 0, 58, 7, 54, Palette.DarkStone);
        site.Box(0, 7, 0, 46, 17, 42, Palette.Plaster, front =>
        {
            Surface.Courses(front, 46, 17, Palette.Plaster.Dark, 10, 18);
            front.Fill(RoundBox(15, -3, 15, 17, 5), Palette.DarkWood.Dark);
        });
        site.Box(0, 24, 0, 60, 4, 54, Palette.DarkWood);
        Action<SKCanvas> planks = face => Surface.Planks(face, 62, 10, green, 14);
        site.Box(0, 28, 24, 60, 10, 6, green, planks);
        site.Box(-27, 28, 0, 6, 10, 54, green);
        cutout.At(-4, 1, () => Archer.AddTo(cutout), scale: 0.89f);
        site.Box(27, 28, 0, 6, 10, 54, green, side: planks);
        site.Box(0, 28, -24, 60, 10, 6, green, planks);
        for (int merlon = 0; merlon < 3; merlon++) site.Box(-20 + merlon * 20, 38, -24, 14, 6, 6, green);
    }, fit: 0.97f, lift: 0.5f);

    /// <summary>A basin of frost with three great crystals.</summary>
    public static void IceTower(SKCanvas canvas)
    {
        canvas.Shadow(4, 25, 43, 21);
        Paint(canvas, cutout =>
        {
            Site site = new(cutout, 0, 24);
            site.Drum(0, 0, 0, 39, 37, 8, Palette.DarkStone, Palette.DarkStone.Light);
            site.Drum(0, 8, 0, 28, 33, 13, Palette.Plaster, inside: side =>
            {
                foreach (int angle in new[] { 55, 90, 125 })
                {
                    SKPoint gem = site.Hoop(0, 15, 0, 30, angle, angle + 1).Points[0];
                    side.Fill(Diamond(gem.X, gem.Y, 4, 5), Palette.Ice.Dark);
                }
            });
            site.Drum(0, 21, 0, 36, 36, 6, Palette.Blue, Palette.Ice.Light);
            Things.Crystal(cutout, 16, 0, 31, -32, 22, Palette.Ice);
            Things.Crystal(cutout, -15, 1, -30, -27, 21, Palette.Ice);
            Things.Crystal(cutout, 0, 3, 2, -44, 30, Palette.Ice);
            cutout.Add(Blob(-30, 2, -21, -5, -9, 0, 3, -6, 15, 0, 26, -4, 31, 3, 17, 10, 0, 12, -18, 10),
                new Tone(0xFFFFFF, 0xF4FBFF, 0xB9DDF0), 0, 4);
        });
    }
}
