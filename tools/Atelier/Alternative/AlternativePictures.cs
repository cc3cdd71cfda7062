namespace Atelier;

/// <summary>
/// What the board shows in its plain look: few kinds of towers and enemies, without animations. Nearly all have the painters
/// of the full look.
/// </summary>
static class AlternativePictures
{
    public const string Root = "VessarkQVAlter/Art/";

    /// <summary>The games make towers that wide, in hundredths of a cell, and hold them half a cell above the ground.</summary>
    const float Width = 155, Hold = 50;

    public static IEnumerable<Picture> All =>
    [
        OfTower("tower-arrow-world", 172, ArrowTower.Paint),
        OfTower("tower-ice-world", 226, IceTower.Paint),
        OfTower("tower-cannon-world", 106, (ground, cutout) => Catapult.Plain.Paint(ground, cutout, 0, true), Tower.EngineSize),
        OfTower("tower-ballista-world", 132, Ballista.PaintWhole, Tower.EngineSize),
        Standees.Of(Root + "enemy-infantry", 1, 92, Grunt.Fighter),
        Standees.Of(Root + "enemy-fast", 0.85f, 80, Runner.Fighter),
        Standees.Of(Root + "enemy-heavy", 1.15f, 108, Armored.Fighter),
        Standees.Of(Root + "enemy-boss", 2.2f, 176, Boss.Fighter),
        Copy("projectile-arrow", "proj_arrow"),
        Copy("projectile-stone", "proj_stone"),
        Copy("projectile-ballista", "proj_ballista"),
        EffectPictures.Round(Root + "projectile-ice", 38, 20, Shots.Icicle),
        Copy("vfx-hit-impact", "fx_hit"),
        Gates.Palisade(Root + "terrain-spawn-gate"),
        Gates.Arch(Root + "terrain-goal-gate"),
        DesertTile,
        .. AlternativeHud.All,
    ];

    static Picture OfTower(string name, float height, Action<SKCanvas, Cutout> paint, float drawnAt = 1) =>
        Tower.Standing(Root + name, Width / 2, height, paint, drawnAt) with { Pivot = new SKPoint(0.5f, Hold / height) };

    static Picture Copy(string name, string effect) =>
        EffectPictures.All.Single(picture => picture.Name == effect) with { Path = Root + name };

    /// <summary>The tile of the sheet that is desert in all four corners.</summary>
    static Picture DesertTile => new(Root + "terrain-desert-tile", 128, 128, canvas =>
    {
        canvas.Translate(-2 * 128, -128);
        GroundPictures.All.Single(picture => picture.Name == "terrain_desert").Paint(canvas);
    })
    { PerUnit = 128, Bleeds = true };
}
