/*
 * Builds two towers of given kinds one behind the other and taps a grid of pixels around them,
 * comparing what the game selects with what the pictures show. BuildPair sets up each pair and
 * leaves the rear tower at index 0 and the front one at index 1, which the test relies on. For
 * each pixel SeenAt finds the topmost opaque sprite without asking the picker, so the two answers
 * are independent. At least one tap in seven may not miss: each tower needs more than 85% right.
 */
namespace VessarkQV.Game.Tests;

/// <summary>A tap means the tower that is seen under it.</summary>
public sealed class TowerPickerTests
{
    static readonly string[] towers = ["house", "arrow", "brazier", "cannon", "ice", "ballista", "greekfire", "spikes"];

    /// <summary>
    /// Texture bytes by texture, so that thousands of samples do not read the same picture back
    /// again.
    /// </summary>
    readonly Dictionary<Texture, byte[]> pictures = [];

    /// <summary>Pictures move, and pickers know them at rest: at their edges a few taps may miss.</summary>
    [Test]
    public void Of_two_towers_a_tap_selects_the_one_whose_picture_is_there([ValueSource(nameof(towers))] string front)
    {
        using Table table = new();
        table.Root.Add(new QVBoardView(table.Driver, font: null));
        foreach (string behind in towers)
        {
            (int right, int all) inFront = default, atTheBack = default;
            (int x, int y) = BuildPair(table, front, behind);
            Vector2 middle = table.PixelOf(x, y);
            for (float up = -100; up < 300; up += 9)
                for (float along = -150; along < 250; along += 9)
                {
                    Vector2 pixel = middle + new Vector2(along, up);
                    // Pixels where no tower is drawn count for neither side.
                    if (SeenAt(pixel) is not { } seen) continue;
                    table.Driver.SelectAtScreenPoint(pixel);
                    int picked = table.Driver.HasSelection ? table.Sim.TowerIndexAt(table.Driver.SelX, table.Driver.SelY) : -1;
                    // The cell is compared, not the kind, because a tower is also paired with its
                    // own kind.
                    bool isFront = seen.EndsWith($"_{x}_{y}");
                    Count(ref isFront ? ref inFront : ref atTheBack, picked == (isFront ? 1 : 0));
                }
            Assert.That((float)inFront.right / inFront.all, Is.GreaterThan(0.85f), $"{front} before {behind}");
            Assert.That((float)atTheBack.right / atTheBack.all, Is.GreaterThan(0.85f), $"{behind} behind {front}");
        }

        static void Count(ref (int Right, int All) taps, bool isRight) => taps = (taps.Right + (isRight ? 1 : 0), taps.All + 1);
    }

    /// <returns>Where the one in front stands.</returns>
    static (int X, int Y) BuildPair(Table table, string front, string behind)
    {
        QVSim sim = table.Sim;
        while (sim.Towers.Count > 0) sim.Sell(0);
        // The rear tower stands its own footprint further up: with a side of 2 and y = 10 it goes
        // to row 8.
        int near = QVValidate.FindTower(sim.Cfg, front), far = QVValidate.FindTower(sim.Cfg, behind), side = sim.FootprintOfDef(far);
        (int x, int y) = table.Find((x, y) => sim.CanBuildAt(x, y, near) && sim.CanBuildAt(x, y - side, far));
        sim.Build(far, x, y - side);
        sim.Build(near, x, y);
        table.Wait(1);
        return (x, y);
    }

    /// <summary>The name of the tower that the board shows at a pixel, by the pictures themselves; null: none.</summary>
    string? SeenAt(Vector2 pixel)
    {
        Vector3 place = QVGame.Cam.ToWorld(new Vector3(pixel, 0));
        // The highest order wins, and at equal order the smallest Z.
        return (
            from tower in Scene.Roots.Single(root => root.Name == "BoardRoot").Children
            where tower.Name.StartsWith("Tower_")
            from view in Parts(tower)
            where view.Sprite is { } sprite && IsOpaque(sprite, view.Node.ToLocal(place))
            orderby view.Order descending, view.Node.WorldPosition.Z
            select tower.Name).FirstOrDefault();
    }

    static IEnumerable<SpriteView> Parts(Node node) =>
        node.Children.SelectMany(Parts).Concat(node.Get<SpriteView>() is { Enabled: true } view ? [view] : []);

    bool IsOpaque(Sprite sprite, Vector3 at)
    {
        Vector2 pixel = new Vector2(at.X - sprite.Bounds.X, at.Y - sprite.Bounds.Y) * sprite.PerUnit;
        // The sprite may be a part of its texture, so a point outside it would read a neighbour's
        // pixels.
        if (pixel.X < 0 || pixel.Y < 0 || pixel.X >= sprite.Pixels.Width || pixel.Y >= sprite.Pixels.Height) return false;
        if (!pictures.TryGetValue(sprite.Texture, out byte[]? rgba)) pictures[sprite.Texture] = rgba = sprite.Texture.Read();
        int x = (int)(sprite.Pixels.X + pixel.X), y = (int)(sprite.Pixels.Y + pixel.Y);
        // Four bytes to a pixel, alpha last: at x = 10, y = 2 in a width of 256 that is byte 2091.
        return rgba[4 * (y * sprite.Texture.Width + x) + 3] > 127;
    }
}
