/*
 * Lists every picture of the enemies with its path and the painter that fills it. All joins two
 * kinds: those that march share one scheme of a still, eight steps and a fall, while the transport
 * has twelve frames of rowing and twelve of sinking. Each picture gets its frame through a small
 * lambda, and Enemy works out box, pivot and resolution.
 */
namespace Atelier;

/// <summary>The nine enemies. Each has one loud colour, an outline of its own, and something light that is still seen at night.</summary>
static class EnemyPictures
{
    const string Root = "AIGenAssets/VessarkQV/Enemies/";

    static readonly Enemy[] enemies =
    [
        new("grunt", "GruntWalk8fps", 1, 94, Grunt.Fighter.PaintWalk, Grunt.Fall.Paint),
        new("runner", "RunnerRun8fps", 0.85f, 80, Runner.Fighter.PaintWalk, Runner.Fall.Paint),
        new("armored", "ArmoredWalk8fps", 1.15f, 111, Armored.Fighter.PaintWalk, Armored.Fall.Paint),
        new("drummer", "DrummerMarch8fps", 0.95f, 104.5f, Drummer.Fighter.PaintWalk, Drummer.Fall.Paint),
        new("druid", "DruidWalk8fps", 0.95f, 93, Druid.Fighter.PaintWalk, Druid.Fall.Paint),
        new("chariot", "ChariotRide8fps", 1.3f, 89, Chariot.Paint, ChariotCrash.Paint),
        new("berserker", "BerserkerWalk8fps", 1.05f, 97, Berserker.Fighter.PaintWalk, Berserker.Fall.Paint),
        new("boss", "BossWalk8fps", 2.2f, 181.5f, Boss.Fighter.PaintWalk, Boss.Fall.Paint),
    ];

    static readonly Enemy transport = new("transport", "TransportRow6fps", 3.8f, 264.5f, Transport.PaintRowing, ShipWreck.Paint);

    /// <summary>
    /// Eight enemies with 1 + 8 + 12 pictures and the transport with 1 + 12 + 12 make 193.
    /// </summary>
    public static IEnumerable<Picture> All => [.. enemies.SelectMany(Marching), .. Sailing];

    /// <summary>
    /// Falls go through FallPicture, since a lying body needs the wider box. The sinking ship uses
    /// Frames and keeps the box in which it rowed.
    /// </summary>
    static IEnumerable<Picture> Marching(Enemy enemy) =>
    [
        Still(enemy),
        .. Frames(enemy, enemy.Walk, 8, enemy.Paint),
        .. Enumerable.Range(0, Fall.Frames).Select(frame =>
            enemy.FallPicture($"{Root}{Capital(enemy.Id)}Death8fps/{frame:00}", canvas => enemy.Fall(canvas, frame))),
    ];

    static IEnumerable<Picture> Sailing =>
    [
        Still(transport),
        .. Frames(transport, transport.Walk, 12, transport.Paint),
        .. Frames(transport, "TransportSink6fps", 12, transport.Fall),
    ];

    static Picture Still(Enemy enemy) => enemy.Picture(Root + "enemy_" + enemy.Id, canvas => enemy.Paint(canvas, 0));

    /// <summary>
    /// Two digits keep the names in order: 02 comes before 10.
    /// </summary>
    static IEnumerable<Picture> Frames(Enemy enemy, string folder, int count, Action<SKCanvas, int> paint) =>
        Enumerable.Range(0, count).Select(frame => enemy.Picture($"{Root}{folder}/{frame:00}", canvas => paint(canvas, frame)));

    /// <summary>
    /// Turns "grunt" into "Grunt" for the folder of his fall. The id must not be empty.
    /// </summary>
    static string Capital(string id) => char.ToUpperInvariant(id[0]) + id[1..];
}
