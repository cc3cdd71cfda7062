[assembly: Ostrevan.Tests.Anew]

namespace Ostrevan.Tests;

/// <summary>Each test begins with the <see cref="TestNumbers"/>, whatever was in force before.</summary>
[AttributeUsage(AttributeTargets.Assembly)]
sealed class AnewAttribute : TestActionAttribute
{
    /// <summary>A file of people's own does not count here.</summary>
    public AnewAttribute() => Headless.Pretend(ConfigLoader.FileName);

    public override ActionTargets Targets => ActionTargets.Test;

    public override void BeforeTest(NUnit.Framework.Interfaces.ITest test) => TestNumbers.Apply();
}
