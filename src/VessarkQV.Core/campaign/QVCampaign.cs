namespace VessarkQV.Core;

/// <summary>The rules around a level: which numbers it is played by, what a levels file must keep to, and what a victory is worth.</summary>
public static partial class QVCampaign
{
    public const double CampaignHpGrowth = 1;
    public const int MaxStars = 2;
    public const string FileName = "levels_qv.json";

    /// <summary>0 for a defeat, 1 for a victory, 2 for one that cost few lives.</summary>
    public static int Stars(QVLevelDef level, int livesLeft, bool won)
    {
        if (!won || livesLeft < 1) return 0;
        return livesLeft >= Math.Max(level.starLives2, level.starLives3) ? MaxStars : 1;
    }
}
