namespace VessarkQV.Game;

/// <summary>The selected cell, the range of its tower, and whom it helps.</summary>
sealed class SelectionMarks
{
    public SelectionMarks(BoardSite site) { }

    /// <summary>Each frame, and at once when another cell is selected.</summary>
    public void Follow() { }
}
