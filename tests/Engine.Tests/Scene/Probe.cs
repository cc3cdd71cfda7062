/*
 * Records the callbacks of components for the scene tests: the overrides go through Note, which
 * appends to one static list and then runs the action stored for that call, until Look returns and
 * empties the list. Since probes share the list, it shows their order across nodes.
 */
namespace Engine.Tests;

/// <summary>Writes down every callback it gets, and does what a test hangs on one of them.</summary>
sealed class Probe : Component
{
    public static readonly List<string> Calls = [];

    /// <summary>
    /// Still "?" in Added and SwitchedOn when New makes the probe, as Add calls both before New
    /// sets the name.
    /// </summary>
    public string Name = "?";
    /// <summary>
    /// The key is the exact text given to Note, such as "Away True".
    /// </summary>
    public readonly Dictionary<string, Action> Then = [];

    protected override void Added() => Note("Added");
    protected override void SwitchedOn() => Note("SwitchedOn");
    protected override void Start() => Note("Start");
    protected override void Frame() => Note("Frame");
    protected override void LateFrame() => Note("LateFrame");
    protected override void SwitchedOff() => Note("SwitchedOff");
    protected override void Destroyed() => Note("Destroyed");
    protected override void Away(bool away) => Note("Away " + away);
    protected override void Focus(bool has) => Note("Focus " + has);
    protected override void Quitting() => Note("Quitting");

    void Note(string call)
    {
        // Written before the action runs, so what the action causes stands behind its cause.
        Calls.Add($"{Name} {call}");
        if (Then.TryGetValue(call, out Action? then)) then();
    }

    public static Probe New(Node node, string name)
    {
        Probe probe = node.Add<Probe>();
        probe.Name = name;
        return probe;
    }

    /// <summary>All calls since the last look, in one line.</summary>
    public static string Look()
    {
        string calls = string.Join(", ", Calls);
        Calls.Clear();
        return calls;
    }
}
