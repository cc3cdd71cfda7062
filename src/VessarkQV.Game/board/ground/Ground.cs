namespace VessarkQV.Game;

/// <summary>The ground of the board with its roads, sea lanes and grid lines.</summary>
sealed class Ground
{
    public Ground(BoardSite site, BoardWishes wishes) { }

    /// <summary>The road has changed since the last <see cref="Refresh"/>.</summary>
    public bool IsStale => false;

    /// <summary>Lines lie between the cells now.</summary>
    public bool GridLinesVisible => false;

    /// <summary>Shows the road and the level's ground as they are now.</summary>
    public void Refresh() { }

    /// <summary>Where the ground is one picture, it reaches as far as the camera sees.</summary>
    public void FitPlate() { }

    /// <param name="wanted">A tower is on its way. The map editor's wish counts too.</param>
    public void ApplyGridVisibility(bool wanted) { }
}
