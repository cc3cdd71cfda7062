using System.Collections;

namespace VessarkQV.Game;

/// <summary>Fetches the campaign file. Its levels are tried with the numbers in force, so these are loaded first.</summary>
public static class QVCampaignLoader
{
    static readonly OverrideFile file = new(QVCampaign.FileName, "using baked campaign", QVCampaignConfig.ApplyJson);

    public static string LastStatus => file.LastStatus;
    public static bool LastApplied => file.LastApplied;

    public static string BuildUrl(bool cacheBust) => file.BuildUrl(cacheBust);
    public static IEnumerator LoadAsync(bool cacheBust) => file.LoadAsync(cacheBust);
}
