/*
 * Keeps one campaign and the name of its source in static state, which begins as a new
 * QVCampaignData and can be set only from inside QVCampaignConfig.
 */
namespace VessarkQV.Core;

public static partial class QVCampaign
{
    public static QVConfigData BuildConfig(QVConfigData baseCfg, QVLevelDef? level) => throw new NotImplementedException();
    public static void Validate(QVCampaignData data) => throw new NotImplementedException();
    public static QVCampaignData CreateDefault() => throw new NotImplementedException();
}

public static class QVCampaignConfig
{
    public static QVCampaignData Data { get; private set; } = new();
    public static string Source { get; private set; } = "default (baked-in)";
    /// <summary>
    /// Read from Data at each call, so it follows whatever Data holds; levels must not be null.
    /// </summary>
    public static int LevelCount => Data.levels.Length;
    public static QVLevelDef? Level(int index) => throw new NotImplementedException();
    public static bool ApplyJson(string? json, string sourceName) => throw new NotImplementedException();
    public static void ResetToDefault() => throw new NotImplementedException();
    public static string ToJson() => throw new NotImplementedException();
}
