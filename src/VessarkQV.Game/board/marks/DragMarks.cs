namespace VessarkQV.Game;

/// <summary>Where the carried tower could stand, where it would, and what it would reach.</summary>
sealed class DragMarks
{
    public DragMarks(BoardSite site, Ground ground) { }

    public void Follow() { }
}
