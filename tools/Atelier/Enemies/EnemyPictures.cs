namespace Atelier;

/// <summary>The nine enemies. Each has one loud colour, an outline of its own, and something light that is still seen at night.</summary>
static class EnemyPictures
{
    const string Root = "AIGenAssets/VessarkQV/Enemies/";

    static readonly Enemy[] enemies =
    [
        new("grunt", "GruntWalk8fps", 1, 94, Grunt.Fighter.PaintWalk),
        new("runner", "RunnerRun8fps", 0.85f, 80, Runner.Fighter.PaintWalk),
        new("armored", "ArmoredWalk8fps", 1.15f, 111, Armored.Fighter.PaintWalk),
        new("drummer", "DrummerMarch8fps", 0.95f, 104.5f, Drummer.Fighter.PaintWalk),
        new("druid", "DruidWalk8fps", 0.95f, 93, Druid.Fighter.PaintWalk),
        new("chariot", "ChariotRide8fps", 1.3f, 89, Chariot.Paint),
        new("berserker", "BerserkerWalk8fps", 1.05f, 97, Berserker.Fighter.PaintWalk),
        new("boss", "BossWalk8fps", 2.2f, 181.5f, Boss.Fighter.PaintWalk),
    ];

    public static IEnumerable<Picture> All => enemies.SelectMany(Pictures);

    static IEnumerable<Picture> Pictures(Enemy enemy) =>
    [
        enemy.Picture(Root + "enemy_" + enemy.Id, canvas => enemy.Paint(canvas, 0)),
        .. Enumerable.Range(0, 8).Select(frame => enemy.Picture($"{Root}{enemy.Walk}/{frame:00}", canvas => enemy.Paint(canvas, frame))),
    ];
}
