namespace VessarkQV.Game;

/// <summary>Rings on the cells where a lesson wants a tower.</summary>
sealed class CoachMarks
{
    public CoachMarks(BoardSite site) { }

    public void Follow() { }
}
