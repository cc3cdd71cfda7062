namespace VessarkQV.Game;

/// <summary>Blood and a number for each hit of the frame.</summary>
sealed class HitFeedback
{
    public HitFeedback(BoardSite site, EnemyViews enemies, QVBloodDecals blood, QVDamagePopups numbers) { }

    public void Follow() { }
}
