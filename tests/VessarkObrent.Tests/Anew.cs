[assembly: VessarkObrent.Tests.Anew]

namespace VessarkObrent.Tests;

/// <summary>After each test, and after its fixture is disposed of, numbers and texts are those of a program that starts.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
sealed class AnewAttribute : TestActionAttribute
{
    /// <summary>Files of people's own do not count here.</summary>
    public AnewAttribute()
    {
        Headless.Pretend(ObrentConfigLoader.FileName);
        foreach (string language in (string[])[ObrentLoc.En, ObrentLoc.ZhCN]) Headless.Pretend($"strings_obrent.{language}.json");
    }

    public override ActionTargets Targets => ActionTargets.Test;

    public override void AfterTest(NUnit.Framework.Interfaces.ITest test)
    {
        ObrentConfig.ResetToDefault();
        ObrentLoc.GlyphCoverageCheck = null;
        ObrentLoc.SetLanguage(ObrentLoc.ZhCN);
        ObrentLoc.ResetToBakedTable();
    }
}
