/*
 * Gathers the text of each line that Log writes between set-up and tear-down, so that derived
 * tests can assert on it.
 */
namespace Tests.Common;

/// <summary>Tests that read what is logged meanwhile.</summary>
public abstract class LoggedTests
{
    protected readonly List<string> log = [];

    [SetUp]
    public void Listen()
    {
        log.Clear();
        Log.Written += Note;
    }

    [TearDown]
    public void StopListening() => Log.Written -= Note;

    void Note(LogLevel level, string line) => log.Add(line);
}
