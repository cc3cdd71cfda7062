namespace Engine;

/// <summary>
/// The whole frame without a window: a clock, preferences, a save folder and devices of its own, all in the hands of a test.
/// The engine's static state starts anew with each one, so tests run one after the other.
/// </summary>
public sealed class Headless : IDisposable
{
    /// <param name="graphics">Draws the board too, off screen. Without it the user interface is painted on a plain bitmap.</param>
    public Headless(int width = 1080, int height = 1920, string url = "", bool graphics = false, params string[] args) => throw new NotImplementedException();

    public Node Root => throw new NotImplementedException();
    public void Step(int frames = 1, float seconds = 1f / 60) => throw new NotImplementedException();

    /// <summary>Finger 0 is the mouse, 1 and up are touches. Pixels from the bottom left.</summary>
    public void Press(Vector2 at, int finger = 0) => throw new NotImplementedException();
    public void Move(Vector2 to, int finger = 0) => throw new NotImplementedException();
    public void Release(int finger = 0) => throw new NotImplementedException();
    public void Cancel(int finger = 0) => throw new NotImplementedException();
    public void Wheel(float notches) => throw new NotImplementedException();
    public void Hold(Key key) => throw new NotImplementedException();
    public void Let(Key key) => throw new NotImplementedException();
    public void Type(string text) => throw new NotImplementedException();

    public void Resize(int width, int height) => throw new NotImplementedException();
    public void SetFocus(bool has) => throw new NotImplementedException();
    public void SetAway(bool away) => throw new NotImplementedException();
    public void SetWall(DateTimeOffset time) => throw new NotImplementedException();

    /// <summary>Null: every request fails.</summary>
    public Func<Request, (int Status, byte[] Body)>? Answer { get; set; }
    public IReadOnlyList<(LogLevel Level, string Line)> Lines => throw new NotImplementedException();
    public IReadOnlyList<string> Copied => throw new NotImplementedException();
    public IReadOnlyList<string> Opened => throw new NotImplementedException();
    public int? QuitCode => throw new NotImplementedException();

    /// <summary>The last frame as a PNG: panels and developer windows; with graphics the board too.</summary>
    public byte[] Picture() => throw new NotImplementedException();

    public void Dispose() => throw new NotImplementedException();
}
