using Player;
using VessarkQV.Core;

namespace Endurance;

/// <summary>The main game, played by the player of tools/Player: one endless battle after the other, through all levels.</summary>
sealed class CampaignLife : Life
{
    readonly Campaigner player;
    readonly Career career;
    int battles, waves;

    public CampaignLife()
    {
        player = new Campaigner("?lang=en", Career.Before(QVCampaignConfig.LevelCount));
        career = new Career(player);
    }

    public override string Progress => $"{battles} endless battles, {waves} waves";

    public override IEnumerable<string> Said => player.Said;
    public override IEnumerable<string> Complaints => player.Complaints;

    public override void LiveOn()
    {
        waves += career.PlayEndless(battles++ % QVCampaignConfig.LevelCount).Waves;
        Hours = player.Seconds / 3600;
    }

    public override void Dispose() => player.Dispose();
}
