[assembly: VessarkQV.Core.Tests.CoreAnew]

namespace VessarkQV.Core.Tests;

/// <summary>
/// Each test begins, and its fixture with it, with the <see cref="TestNumbers"/> in force and all other static fields of the rules as when
/// the program starts. Where one is added that tests change, it belongs in here.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
sealed class CoreAnewAttribute : TestActionAttribute
{
    static readonly QVBallistaFeelDef ballista = BallistaFeel.ToDef();
    static readonly string numbers = Json.Write(TestNumbers.Battle());

    public CoreAnewAttribute() => Begin();

    public override ActionTargets Targets => ActionTargets.Test;

    public override void AfterTest(NUnit.Framework.Interfaces.ITest test) => Begin();

    static void Begin()
    {
        QVConfig.ApplyJson(numbers, "numbers of the tests");
        QVCampaignConfig.ResetTo(TestNumbers.Campaign, TestNumbers.Level);
        QVLoc.GlyphCoverageCheck = null;
        QVLoc.SetLanguage(QVLoc.ZhCN);
        QVLoc.ResetToBakedTable();
        QVSwarm.Count = 0;
        QVDragAssist.ResetToExperiment();
        BallistaFeel.ApplyDef(ballista, "code defaults");
        QVEventLog.LineSink = TelemetrySystem.LineSink = null;
    }
}
