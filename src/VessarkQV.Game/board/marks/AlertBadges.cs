namespace VessarkQV.Game;

/// <summary>Badges at the edge of the screen that point to where the next wave comes from.</summary>
sealed class AlertBadges
{
    public AlertBadges(BoardSite site, BoardWishes wishes) { }

    /// <summary>One for each entrance in use, also while the HUD draws them.</summary>
    public ReadOnlySpan<AlertMarker> Markers => [];

    public void Follow(float dt) { }
}
