[assembly: VessarkQV.Game.Tests.GameAnew]

namespace VessarkQV.Game.Tests;

/// <summary>Does for the game what <see cref="Core.Tests.CoreAnewAttribute"/> does for its rules.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
sealed class GameAnewAttribute : TestActionAttribute
{
    public GameAnewAttribute() => Headless.Hide(
        QVConfigLoader.FileName, QVCampaign.FileName, AnalyticsReceiver.ConfigFileName,
        "strings_qv.en.json", "strings_qv.zh-CN.json", "strings_qv.zh-TW.json");

    public override ActionTargets Targets => ActionTargets.Test;

    public override void AfterTest(NUnit.Framework.Interfaces.ITest test)
    {
        QVConfigLoader.ActiveFileName = QVConfigLoader.FileName;
        QVStringsLoader.ActivePrefix = "strings_qv";
        QVSpriteMap.UseAlterArt = QVSpriteMap.ForceGraybox = false;
        QVAudio.Muted = Font.Traditional = false;
    }
}
