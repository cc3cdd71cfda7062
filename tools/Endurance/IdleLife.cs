namespace Endurance;

/// <summary>One of the small games, in frames as long as its rules allow.</summary>
abstract class IdleLife(Game game, string url) : Life
{
    readonly Headless program = Begin(game, url);

    public sealed override IEnumerable<string> Said => program.Lines.Select(line => line.Line);
    public sealed override IEnumerable<string> Complaints => program.Complaints;

    /// <param name="speed">Game seconds in one second of frames.</param>
    protected void Step(int frames, float seconds, double speed)
    {
        program.Step(frames, seconds);
        Hours += frames * seconds * speed / 3600;
    }

    protected void Tap(string path) => program.Tap(path);

    public sealed override void Dispose() => program.Dispose();

    static Headless Begin(Game game, string url)
    {
        Headless program = new(url: url);
        game.Start(program.Root);
        program.Step(20);
        return program;
    }
}
