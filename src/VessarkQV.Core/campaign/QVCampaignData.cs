namespace VessarkQV.Core;

/// <summary>A whole campaign, as a levels file has it: the levels in the order in which they are played.</summary>
public sealed class QVCampaignData
{
    public QVLevelDef[] levels = [];
}
