[assembly: VessarkQV.Core.Tests.CoreAnew]

namespace VessarkQV.Core.Tests;

/// <summary>
/// After each test, and after its fixture is disposed of, the static fields of the rules are as when the program starts. Where one is added
/// that tests change, it belongs in here.
/// </summary>
[AttributeUsage(AttributeTargets.Assembly)]
sealed class CoreAnewAttribute : TestActionAttribute
{
    static readonly QVBallistaFeelDef ballista = BallistaFeel.ToDef();

    public override ActionTargets Targets => ActionTargets.Test;

    public override void AfterTest(NUnit.Framework.Interfaces.ITest test)
    {
        QVConfig.ResetToDefault();
        QVCampaignConfig.ResetToDefault();
        QVLoc.GlyphCoverageCheck = null;
        QVLoc.SetLanguage(QVLoc.ZhCN);
        QVLoc.ResetToBakedTable();
        QVSwarm.Count = 0;
        QVDragAssist.ResetToExperiment();
        BallistaFeel.ApplyDef(ballista, "code defaults");
        QVEventLog.LineSink = TelemetrySystem.LineSink = null;
    }
}
