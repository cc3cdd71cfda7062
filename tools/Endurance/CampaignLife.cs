using Player;

namespace Endurance;

/// <summary>Vessark by the finger of its usual player: one endless battle after the other, through all levels.</summary>
sealed class CampaignLife : Life
{
    readonly Campaigner player;
    readonly Career career;
    int battles, waves;

    public CampaignLife()
    {
        player = new Campaigner("?lang=en", Career.Before(VessarkQV.Core.QVCampaignConfig.LevelCount));
        career = new Career(player);
    }

    public override string Progress => $"{battles} endless battles, {waves} waves";

    public override IEnumerable<string> Said => player.Said;
    public override IEnumerable<string> Complaints => player.Complaints;

    public override void LiveOn()
    {
        waves += career.PlayEndless(battles++ % VessarkQV.Core.QVCampaignConfig.LevelCount).Waves;
        Hours = player.Seconds / 3600;
    }

    public override void Dispose() => player.Dispose();
}
