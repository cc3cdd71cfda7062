namespace VessarkQV.Game;

/// <summary>
/// A frame round the part of the board that is played on: the camera of a battle stays in it, and towers stand there. It grows with the
/// road.
/// </summary>
sealed class PlayFrame : Thing
{
    /// <summary>At every zoom.</summary>
    const float Pixels = 4;
    const int Order = 101;

    readonly QVGame game;
    readonly Node root = new("MapEditorPlayFrame");
    readonly SpriteView[] sides;
    readonly Written<(int, int, int, int, float)> drawn = new();

    public PlayFrame(QVGame game)
    {
        this.game = game;
        sides = [Side(), Side(), Side(), Side()];
    }

    public void Follow()
    {
        QVSim sim = game.Sim;
        float pixels = game.ScreenPixelsPerWorldUnit, line = Pixels / pixels;
        if (!drawn.Changes((sim.PlayX, sim.PlayY, sim.PlayCols, sim.PlayRows, pixels))) return;
        double width = sim.PlayCols, height = sim.PlayRows, middleX = sim.PlayX + width / 2, middleY = sim.PlayY + height / 2;
        float across = (float)width + line, up = (float)(height * game.CellRatio) + line;
        Lay(sides[0], middleX, sim.PlayY, across, line);
        Lay(sides[1], middleX, sim.PlayY + height, across, line);
        Lay(sides[2], sim.PlayX, middleY, line, up);
        Lay(sides[3], sim.PlayX + width, middleY, line, up);
    }

    public override void Destroy()
    {
        base.Destroy();
        root.Destroy();
    }

    SpriteView Side() => new Node("Side", root).Add(new SpriteView
    {
        Sprite = QVSpriteMap.Solid,
        Order = Order,
        Color = new Color(1, 0.98f, 0.9f, 0.85f),
    });

    void Lay(SpriteView side, double x, double y, float width, float height)
    {
        side.Node.Position = game.WorldFromGrid(x, y);
        side.Node.Scale = QVSpriteMap.ScaleForWorldSize(side.Sprite, width, height);
    }
}
