[assembly: VessarkObrent.Tests.Anew]

namespace VessarkObrent.Tests;

/// <summary>After each test, and after its fixture is disposed of, numbers and texts are those of a program that starts.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
sealed class AnewAttribute : TestActionAttribute
{
    public AnewAttribute() => Headless.Hide(ObrentConfigLoader.FileName, "strings_obrent.en.json", "strings_obrent.zh-CN.json");

    public override ActionTargets Targets => ActionTargets.Test;

    public override void AfterTest(NUnit.Framework.Interfaces.ITest test)
    {
        ObrentConfig.ResetToDefault();
        ObrentLoc.GlyphCoverageCheck = null;
        ObrentLoc.SetLanguage(ObrentLoc.ZhCN);
        ObrentLoc.ResetToBakedTable();
    }
}
