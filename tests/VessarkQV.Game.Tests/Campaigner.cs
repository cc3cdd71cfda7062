/*
 * Plays the started game through its screen, for tests that run over many pages. The constructor
 * starts the program and waits for the flow to exist; after that a test taps, drags and waits for
 * states by name. All waiting goes through WaitUntil, which steps the program and gives up with
 * the log's complaints in the message. Flow, game and panel are looked up in the scene on each use
 * and never kept.
 */
namespace VessarkQV.Game.Tests;

/// <summary>Somebody who plays the whole game, without a window: taps what is there and waits for what comes.</summary>
sealed class Campaigner : IDisposable
{
    /// <summary>
    /// Seconds of the program's time, counted in frames, so a slow machine doesn't use it up
    /// sooner.
    /// </summary>
    const float Patience = 15;

    readonly Headless program;

    /// <param name="saved">Keys and texts that an earlier run has left.</param>
    public Campaigner(string url = "?lang=en", params ReadOnlySpan<(string Key, string Text)> saved)
    {
        program = new Headless(url: url);
        // The saved texts must be in place before the game starts, which is when an earlier run's
        // state is read.
        foreach ((string key, string text) in saved) Prefs.Set(key, text);
        Entry.Game.Start(program.Root);
        WaitUntil(() => Scene.Find<QVFlow>() != null, "the start");
    }

    public static QVFlow Flow => Scene.Find<QVFlow>()!;
    public static QVGame Game => Scene.Find<QVGame>()!;
    public static QVSim Sim => Game.Sim;

    public IEnumerable<string> Said => program.Lines.Select(line => line.Line);
    public IEnumerable<string> Complaints => program.Lines.Where(line => line.Level != LogLevel.Info).Select(line => line.Line);

    /// <summary>A button may still be on its way, or behind the curtain.</summary>
    public void Tap(string name)
    {
        // No wipe in the scene gives null, which counts as not busy.
        WaitUntil(() => Visible(name) != null && Scene.Find<QVSceneWipe>()?.Busy != true, name);
        // An element may be shown and still be sliding in, so it gets time to settle, and its
        // place is read only afterwards.
        Wait(0.6f);
        program.Press(Screen.ToScreen(Visible(name)!.Bounds.Center));
        program.Step();
        program.Release();
        program.Step();
    }

    /// <summary>Carries something from one place to another.</summary>
    public void Drag(string from, string to)
    {
        WaitUntil(() => Visible(from) != null && Visible(to) != null, from);
        Wait(0.6f);
        // Both places are read before the press, so nothing that the drag itself changes can shift
        // the path.
        Vector2 start = Visible(from)!.Bounds.Center, end = Visible(to)!.Bounds.Center;
        program.Press(Screen.ToScreen(start));
        for (int i = 0; i <= 12; i++)
        {
            program.Step();
            // Thirteen moves, from exactly the start at 0/12 to exactly the end at 12/12.
            program.Move(Screen.ToScreen(Vector2.Lerp(start, end, i / 12f)));
        }
        program.Step();
        program.Release();
        program.Step();
    }

    public void Reach(QVFlow.State state) => WaitUntil(() => Flow.Current == state, state.ToString());

    public void Wait(float seconds) => program.Step((int)MathF.Round(seconds * 60));

    public void Dispose() => program.Dispose();

    static Panel Screen => Scene.Find<Panel>()!;

    static Element? Visible(string name) => Screen.Root.All<Element>().FirstOrDefault(element => element.Name == name && IsShown(element));

    static bool IsShown(Element? element)
    {
        // An element inside a hidden one is hidden too, whatever its own flag says, so all its
        // holders are asked.
        for (; element != null; element = element.Holder)
            if (!element.Shown) return false;
        return true;
    }

    void WaitUntil(Func<bool> isSo, string what)
    {
        // The condition is tested before the first wait, so what is already so costs no frame.
        for (float waited = 0; !isSo(); waited += 0.1f)
        {
            if (waited > Patience) throw new TimeoutException($"{what} never came.\n{string.Join('\n', Complaints)}");
            Wait(0.1f);
        }
    }
}
