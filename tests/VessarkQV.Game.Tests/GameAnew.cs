[assembly: VessarkQV.Game.Tests.GameAnew]

namespace VessarkQV.Game.Tests;

/// <summary>Does for the game what <see cref="Core.Tests.CoreAnewAttribute"/> does for its rules.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
sealed class GameAnewAttribute : TestActionAttribute
{
    /// <summary>Files of people's own do not count here.</summary>
    public GameAnewAttribute()
    {
        Headless.Pretend(QVConfigLoader.FileName);
        Headless.Pretend(QVCampaign.FileName);
        Headless.Pretend(AnalyticsReceiver.ConfigFileName);
        foreach (string language in QVLoc.Languages) Headless.Pretend($"strings_qv.{language}.json");
    }

    public override ActionTargets Targets => ActionTargets.Test;

    public override void AfterTest(NUnit.Framework.Interfaces.ITest test)
    {
        QVConfigLoader.ActiveFileName = QVConfigLoader.FileName;
        QVStringsLoader.ActivePrefix = "strings_qv";
        QVSpriteMap.UseAlterArt = QVSpriteMap.ForceGraybox = false;
        QVAudio.Muted = Font.Traditional = false;
    }
}
