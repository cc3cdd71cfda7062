using System.Runtime.CompilerServices;

namespace Tests.Common;

/// <summary>
/// Texts that were right once, kept in the folder "golden". The first line that differs shows when something went another way.
/// Where it should, run the tests with UPDATE_GOLDEN=1 and read the difference like code.
/// </summary>
static class Golden
{
    public static void Check(string name, string text, [CallerFilePath] string test = "")
    {
        string path = Path.Combine(Path.GetDirectoryName(test)!, "golden", name + ".txt");
        if (Environment.GetEnvironmentVariable("UPDATE_GOLDEN") == "1") File.WriteAllText(path, text);
        Assert.That(text.TrimEnd('\n').Split('\n'), Is.EqualTo(File.ReadAllLines(path)), "UPDATE_GOLDEN=1 accepts the change");
    }
}
