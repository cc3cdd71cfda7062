namespace VessarkQV.Game;

/// <summary>One enemy or ship, with what he carries above his head.</summary>
sealed class EnemyView
{
    // World units above the point where he walks.
    public float FootY { get; }
    public float HeadY { get; }

    public bool FacingRight { get; }
}
