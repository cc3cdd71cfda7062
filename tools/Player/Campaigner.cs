using System.Text.RegularExpressions;

namespace Player;

/// <summary>
/// A simulated player of the whole game, without a window. He finds elements on the screen by name, reads them, and presses where they
/// are: what is covered by something else cannot be pressed.
/// </summary>
public sealed partial class Campaigner : IDisposable
{
    /// <summary>Seconds to wait for something before it counts as missing.</summary>
    const float Patience = 15;

    /// <summary>Seconds between the sight of an element and the press on it: pages come in row by row, and it may still move.</summary>
    const float Hesitation = 0.6f;

    readonly Headless program;

    /// <param name="saved">Keys and texts that an earlier run has left.</param>
    public Campaigner(string url = "?lang=en", params ReadOnlySpan<(string Key, string Text)> saved) : this(url, (1080, 1920), saved) { }

    /// <param name="screen">In pixels.</param>
    /// <inheritdoc cref="Campaigner(string, ReadOnlySpan{ValueTuple{string, string}})"/>
    public Campaigner(string url, (int Width, int Height) screen, ReadOnlySpan<(string Key, string Text)> saved)
    {
        program = new Headless(screen.Width, screen.Height, url);
        foreach ((string key, string text) in saved) Prefs.Set(key, text);
        Entry.Game.Start(program.Root);
        WaitUntil(() => Scene.Find<QVFlow>() != null, "the start");
    }

    public IEnumerable<string> Said => program.Lines.Select(line => line.Line);
    public IEnumerable<string> Complaints => program.Complaints;

    /// <summary>Time played since the program began.</summary>
    public float Seconds { get; private set; }

    /// <summary>Presses come from a finger on a touch screen instead of a mouse.</summary>
    public bool Touches { get; init; }

    int Pointer => Touches ? 1 : 0;

    // --- What is on the screen

    public bool Sees(string name) => Look(name) != null;

    /// <summary>The first element of that name on the screen; null: there is none.</summary>
    public Element? Look(string name) => Panel.Root.All<Element>().FirstOrDefault(element => element.Name == name && IsShown(element));

    /// <summary>Empty when it is not there.</summary>
    public string Read(string label) => Look(label) is Label shown ? shown.PlainText : "";

    /// <summary>All numbers in a text on the screen.</summary>
    public int[] ReadNumbers(string label) => [.. Digits().Matches(Read(label)).Select(number => int.Parse(number.Value))];

    /// <summary>Where a painted hand points: its long finger ends at the upper left of the picture.</summary>
    public Vector2 FingertipOf(string hand)
    {
        Rect picture = Look(hand)!.Bounds;
        return new Vector2(picture.X, picture.Y) + new Vector2(0.28f, 0.1f) * picture.Size;
    }

    // --- Presses

    /// <summary>Waits until a button can be pressed, and presses it.</summary>
    public void Tap(string name) => Hold(name, seconds: 0);

    /// <summary>A press that lasts.</summary>
    public void Hold(string name, float seconds)
    {
        WaitFor(name);
        Press(Look(name)!.Bounds.Center, seconds);
    }

    /// <summary>Carries something from one place to another.</summary>
    public void Drag(string from, string to)
    {
        WaitFor(from);
        WaitFor(to);
        Drag(Look(from)!.Bounds.Center, Look(to)!.Bounds.Center);
    }

    /// <param name="at">In panel units, like all places here.</param>
    public void Press(Vector2 at, float seconds = 0)
    {
        FingerDown(at);
        Wait(seconds);
        FingerUp();
    }

    public void Drag(Vector2 from, Vector2 to, int frames = 12)
    {
        FingerDown(from);
        for (int i = 1; i <= frames; i++) FingerTo(Vector2.Lerp(from, to, (float)i / frames));
        FingerUp();
    }

    public void FingerDown(Vector2 at)
    {
        program.Press(Panel.ToScreen(at), Pointer);
        Step();
    }

    public void FingerTo(Vector2 at)
    {
        program.Move(Panel.ToScreen(at), Pointer);
        Step();
    }

    public void FingerUp()
    {
        program.Release(Pointer);
        Step();
    }

    public void Wheel(Vector2 at, float notches)
    {
        program.Wheel(notches);
        program.Move(Panel.ToScreen(at));
        Step();
    }

    // --- Waiting

    public void Wait(float seconds) => Step((int)MathF.Round(seconds * 60));

    /// <summary>One frame takes so long.</summary>
    public void Stall(float seconds)
    {
        program.Step(1, seconds);
        Seconds += seconds;
    }

    /// <summary>Waits until an element can be pressed, and scrolls its list until it is in sight.</summary>
    public void WaitFor(string name)
    {
        WaitUntil(() => Sees(name) && Scene.Find<QVSceneWipe>()?.Busy != true, name);
        Wait(Hesitation);
        BringIntoSight(name);
    }

    public void WaitUntil(Func<bool> isSo, string what)
    {
        for (float waited = 0; !isSo(); waited += 0.1f)
        {
            if (waited > Patience) throw new TimeoutException($"{what} never came.\n{string.Join('\n', Complaints)}");
            Wait(0.1f);
        }
    }

    /// <summary>The screen without the board, as a PNG.</summary>
    public byte[] Capture() => program.Capture();

    public void Dispose() => program.Dispose();

    static Panel Panel => Scene.Find<Panel>()!;

    static bool IsShown(Element? element)
    {
        for (; element != null; element = element.Holder)
            if (!element.Shown || element.Style.Opacity == 0) return false;
        return true;
    }

    void Step(int frames = 1)
    {
        program.Step(frames);
        Seconds += frames / 60f;
    }

    void BringIntoSight(string name)
    {
        const int MostPulls = 30;
        for (int pull = 0; pull < MostPulls && Look(name) is { } wanted && ListAround(wanted) is { } list; pull++)
        {
            Rect window = list.Bounds;
            float beyond = wanted.Bounds.Center.Y - window.Center.Y, before = wanted.Bounds.Y;
            if (MathF.Abs(beyond) < 0.35f * window.Height) return;
            Vector2 way = new(0, -Math.Clamp(beyond, -0.4f * window.Height, 0.4f * window.Height));
            Drag(window.Center - way / 2, window.Center + way / 2);
            Wait(0.5f);
            if (MathF.Abs(Look(name)!.Bounds.Y - before) < 1) return; // The end of the list.
        }
    }

    static Scroll? ListAround(Element? element)
    {
        while (element is not (null or Scroll)) element = element.Holder;
        return element as Scroll;
    }

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Digits();
}
