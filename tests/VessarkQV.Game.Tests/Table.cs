namespace VessarkQV.Game.Tests;

/// <summary>A battle without a window, and a hand that plays it.</summary>
sealed class Table : IDisposable
{
    readonly Headless game;

    public QVGame Driver { get; }
    public QVSim Sim => Driver.Sim;

    const int Rich = 100_000;

    /// <summary>The tower on each card of the tray. There is no HUD: a press anywhere in the tray takes it.</summary>
    public string Card = "arrow";

    /// <param name="level">Counted from 1.</param>
    public Table(int level = 1, int width = 1080, int height = 1920, bool lessons = false)
    {
        game = new Headless(width, height);
        Driver = game.Root.Add(new QVGame());
        Driver.LoadLevel(level - 1, QVCampaignConfig.Level(level - 1), tutorialEnabled: lessons);
        Driver.BuildCardAtScreenPoint = pixel => pixel.Y < Driver.Layout.TrayPx ? QVValidate.FindTower(Sim.Cfg, Card) : -1;
        Sim.DevGiveGold(Rich);
        game.Step();
    }

    public Node Root => game.Root;
    public static Vector2 Tray => new(540, 200);

    /// <summary>The pixel in the middle of a cell.</summary>
    public Vector2 PixelOf((int X, int Y) cell) => PixelOf(cell.X, cell.Y);

    public Vector2 PixelOf(int x, int y)
    {
        Vector3 pixel = QVGame.Cam.ToScreen(Driver.WorldFromCellCenter(x, y));
        return new Vector2(pixel.X, pixel.Y);
    }

    /// <summary>The first cell that passes, from the upper left of the middle of the screen.</summary>
    public (int X, int Y) Find(Func<int, int, bool> isSo)
    {
        for (int row = 600; row < 1400; row += 20)
            for (int col = 100; col < 980; col += 20)
                if (Driver.CellFromScreen(new Vector2(col, 2000 - row)) is { X: >= 0 } cell && isSo(cell.X, cell.Y)) return cell;
        throw new InvalidOperationException("no such cell in sight");
    }

    public void Press(Vector2 at, int finger = 0) => Do(() => game.Press(at, finger));
    public void Move(Vector2 to, int finger = 0) => Do(() => game.Move(to, finger));
    public void Release(int finger = 0) => Do(() => game.Release(finger));
    public void Roll(float notches) => Do(() => game.Wheel(notches));
    public void SetFocus(bool has) => Do(() => game.SetFocus(has));
    public void SetAway(bool away) => Do(() => game.SetAway(away));
    public void Resize(int width, int height) => Do(() => game.Resize(width, height));

    public void Tap(Vector2 at)
    {
        Press(at);
        Release();
    }

    /// <summary>All of it between two frames.</summary>
    public void Swipe(Vector2 from, Vector2 to)
    {
        game.Press(from);
        game.Move(to);
        game.Release();
        game.Step(2);
    }

    public void Wait(float seconds)
    {
        for (float left = seconds; left > 0.001f; left -= 1 / 60f) game.Step();
    }

    void Do(Action what)
    {
        what();
        game.Step();
    }

    public void Dispose() => game.Dispose();
}
