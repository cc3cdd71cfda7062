namespace VessarkObrent.Game;

/// <summary>Shows the city. It only reads the game.</summary>
public sealed class ObrentBoardView(ObrentGame game) : Component
{
    readonly BoardLook look = ObrentLayoutB.Active ? new GreyLook() : new PaintedLook();
    CityBoard? board;

    protected override void LateFrame()
    {
        if (board is not { IsOutdated: false }) RebuildBoard();
        board!.Follow(Clock.Delta * game.Speed);
    }

    protected override void Destroyed() => board?.Destroy();

    void RebuildBoard()
    {
        board?.Destroy();
        board = new CityBoard(game, look);
    }
}
