using static Atelier.Shape;

namespace Atelier;

/// <summary>The nine towers. (0, 0) is the middle of the footprint's lower edge; no picture has anything below it.</summary>
static class TowerPictures
{
    public static IEnumerable<Picture> All => [GreekFire];

    /// <summary>A brick kiln with a glowing mouth and a bronze cauldron.</summary>
    static Picture GreekFire => Picture.OfThing("VessarkQVArt/Towers/tower_greekfire", new SKRect(-50, -156, 50, 0), canvas =>
    {
        canvas.Shadow(5, -22, 44, 19);
        var brick = new Tone(0xD98A62, 0xB9603F, 0x823C2C);
        var cutout = new Cutout(3.2f, 1.5f);
        var site = new Site(cutout, 0, -28);
        site.Drum(0, 0, 0, 42, 40, 9, Palette.DarkStone, Palette.DarkStone.Light);
        site.Drum(0, 9, 0, 35, 27, 52, brick, inside: inside => inside.Fill(RoundBox(-13, -53, 25, 42, 12.5f), Palette.DarkStone.Base));
        site.Drum(0, 60, 0, 28, 30, 7, Palette.DarkStone, Palette.DarkStone.Light);
        site.Drum(0, 66, 0, 19, 34, 18, Palette.Bronze, Palette.Soot.Dark);
        Flame.AddTo(cutout, -1, -104, 50, 47, 0);
        cutout.Paint(canvas);
    });
}
