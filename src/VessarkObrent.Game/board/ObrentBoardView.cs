/*
 * Owns the CityBoard, builds a new one when there is none or it is outdated, and ticks it at game
 * speed. It also compares the city with the last frame's to let it hop for progress.
 */
namespace VessarkObrent.Game;

/// <summary>Shows the city. It only reads the game.</summary>
public sealed class ObrentBoardView(ObrentGame game) : Component
{
    const int HopsForEra = 3, HopsForSegment = 1;

    readonly BoardLook look = ObrentLayoutB.Active ? new GreyLook() : new PaintedLook();
    CityBoard? board;
    (Sim2? City, int Era, int Segments) shown;

    /// <summary>How often the city still has to hop for what it has achieved.</summary>
    int joy;

    protected override void LateFrame()
    {
        if (board is not { IsOutdated: false }) RebuildBoard();
        board!.Tick(Clock.Delta * game.Speed);

        // Asked even while the game is covered, because NewJoy also updates shown. The larger joy
        // waits; hops do not add up.
        joy = Math.Max(joy, NewJoy(game.Sim));
        if (joy == 0 || game.IsCovered) return;
        board.Celebrate(joy);
        joy = 0;
    }

    int NewJoy(Sim2 city)
    {
        (Sim2? before, int era, int segments) = shown;
        shown = (city, city.Era, city.SegmentsSurvived);
        // Another city, or the first one, is only remembered: its progress was not made on this
        // board.
        if (city != before) return 0;
        return city.Era > era ? HopsForEra : city.SegmentsSurvived > segments && !city.SenateDown ? HopsForSegment : 0;
    }

    protected override void Destroyed() => board?.Destroy();

    void RebuildBoard()
    {
        board?.Destroy();
        board = new CityBoard(game, look);
    }
}
