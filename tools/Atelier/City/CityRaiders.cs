namespace Atelier;

/// <summary>
/// The city's enemies: the same figures as in the tower defence game, each in a box as large as the board shows it, with a
/// health bar above.
/// </summary>
static class CityRaiders
{
    public static IEnumerable<Picture> All =>
    [
        Raider("grunt", 78, Grunt.Dress(), Pose.Walk(7.3f, 0.8f), -5, 33.4f, 0.75f),
        Raider("runner", 76, Runner.Dress(), Pose.Walk(0, 1.15f, 1.3f, 12), 2, 32, 0.81f),
        Raider("armored", 86, Armored.Dress(), Pose.Walk(7.4f, 0.7f, 0.5f, 2), -7, 37, 0.75f),
        Raider("boss", 100, Boss.Dress(), Pose.Walk(7.4f, 0.8f, 0.6f), 3.6f, 43.5f, 0.81f),
    ];

    /// <param name="foot">Below the middle of the box.</param>
    static Picture Raider(string id, float box, Puppet puppet, Pose pose, float x, float foot, float size) =>
        CityPictures.OnBoard("Enemies/" + id, box, box, canvas =>
        {
            canvas.Shadow(x + 1, foot, (puppet.Chest * 0.42f + 13) * size, 6);
            Cutout cutout = new(3, 1.4f);
            cutout.At(x, foot, () => puppet.AddTo(cutout, pose), scale: size);
            cutout.Paint(canvas);
        });
}
