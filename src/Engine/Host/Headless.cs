using System.Text;

namespace Engine;

#pragma warning disable CA1822 // A test speaks to its own object, whatever static state lies behind it.

/// <summary>
/// The whole frame without a window: a clock, preferences, a save folder and devices of its own, all in the hands of a test.
/// The engine's static state starts anew with each one, so tests run one after the other.
/// </summary>
public class Headless : IDisposable
{
    /// <summary>The smallest letters that a screen may have, in units.</summary>
    const float LeastLetters = 16;

    readonly Stage stage;
    readonly List<(LogLevel Level, string Line)> lines = [];
    readonly List<string> copied = [], opened = [];
    readonly Dictionary<int, Vector2> fingers = [];
    readonly string saveFolder = Directory.CreateTempSubdirectory("vessark-").FullName;
    bool ended;

    /// <param name="graphics">Draws the scene too, off screen. Without it the user interface is painted on a plain bitmap.</param>
    public Headless(int width = 1080, int height = 1920, string url = "", bool graphics = false, params string[] args)
    {
        Log.Written += Note;
        App.Headless = true;
        App.Begin(url == "" ? args : [.. args, "--url", url], saveFolder, Language.Other);
        App.CopyText = copied.Add;
        App.PasteText = () => copied.LastOrDefault("");
        App.OpenLink = opened.Add;
        Screen.Reset(width, height);
        Clock.Reset(runs: false);
        Dice.Seed(1);                                                // the same effects in every run
        Input.Reset();
        Errors.Reset();
        Web.Reset();
        Shader.Shared.Clear();
        Answer = null;
        SafeFile.Reset();
        KeptCopy.Reset();
        Prefs.Forget();
        Ui.Reset();
        Gui.Reset();
        Mixer.Open(device: false);
        stage = graphics ? Stage.Offscreen() : Stage.Bitmap();
        Scene.Begin(root => Root = root);
    }

    /// <summary>What games find in assets/data under that name from now on, whatever lies there. Null: no such file.</summary>
    public static void Pretend(string file, string? text = null) =>
        Web.StandIns[DataFile.Address(file)["file://".Length..]] = text == null ? null : Encoding.UTF8.GetBytes(text);

    /// <summary>The empty scene to build in; a fresh one after every <see cref="Scene.Reload"/>.</summary>
    public Node Root { get; private set; } = null!;

    /// <summary>The very first frame lasts 0 s, as it does in a window.</summary>
    public void Step(int frames = 1, float seconds = 1f / 60)
    {
        for (int i = 0; i < frames && !ended; i++) ended = !Loop.Step(stage, seconds);
    }

    public void Wait(float seconds) => Step((int)MathF.Round(seconds * 60));

    /// <summary>Finger 0 is the mouse, 1 and up are touches. Pixels from the bottom left.</summary>
    public void Press(Vector2 at, int finger = 0)
    {
        Move(at, finger, TouchPhase.Began);
        if (finger == 0) Input.Press(0, true);
    }

    public void Move(Vector2 to, int finger = 0) => Move(to, finger, TouchPhase.Moved);

    public void Release(int finger = 0)
    {
        if (finger == 0) Input.Press(0, false);
        else Input.Touched(finger, fingers[finger], TouchPhase.Ended);
    }

    /// <summary>The press ends without a release, as when the system takes the finger for something else.</summary>
    public void Cancel(int finger = 0)
    {
        if (finger != 0) Input.Touched(finger, fingers[finger], TouchPhase.Cancelled);
        else
        {
            Ui.CancelAll();
            Input.Press(0, false);
        }
    }

    /// <summary>An element of the first panel, by names from the outside in, as in "List/Row3/Buy".</summary>
    public Element At(string path) => path.Split('/').Aggregate(Scene.Find<Panel>()!.Root, (parent, name) =>
        parent.Find<Element>(name) ?? throw new ArgumentException($"no '{name}' of '{path}' on the screen"));

    /// <summary>Pressed and released in the middle of that element, a frame each, whatever lies over it.</summary>
    public void Tap(string path)
    {
        Element element = At(path);
        Press(element.Panel!.ToScreen(element.Bounds.Center));
        Step();
        Release();
        Step();
    }

    /// <summary>As who grows impatient: five presses a second where that element is now, whatever comes there.</summary>
    public void Drum(string path, int times)
    {
        Element element = At(path);
        Vector2 at = element.Panel!.ToScreen(element.Bounds.Center);
        for (int i = 0; i < times; i++)
        {
            Press(at);
            Step();
            Release();
            Step(11);
        }
    }

    /// <summary>What an element says.</summary>
    public string Read(string path) => ((Label)At(path)).Text;

    public void Wheel(float notches) => Input.Roll(notches);
    public void Hold(Key key) => Input.Press(key, true);
    public void Let(Key key) => Input.Press(key, false);
    public void Type(string text) => Input.Typed(text);

    // As with the devices above, the next frame sees it.
    public void Resize(int width, int height) => Screen.Resize(width, height);
    public void SetFocus(bool has) => Input.Focus(has);
    public void SetAway(bool away) => stage.IsAway = away;
    public void SetWall(DateTimeOffset time) => Clock.Wall = time;

    /// <summary>Null: every request fails.</summary>
    public Func<Request, (int Status, byte[] Body)>? Answer { get => Web.Answer; set => Web.Answer = value; }
    public IReadOnlyList<(LogLevel Level, string Line)> Lines => lines;

    /// <summary>Warnings and errors: a healthy run has none.</summary>
    public IEnumerable<string> Complaints => lines.Where(entry => entry.Level > LogLevel.Info).Select(entry => entry.Line);

    /// <summary>Texts on the first panel that are too small to be read, or larger than their boxes: a healthy screen has none.</summary>
    public IEnumerable<string> Illegible => Scene.Find<Panel>()!.Root.All<Label>()
        .Where(text => text.ShownInTree && text.Text != "" && !IsLegible(text))
        .Select(text => $"{PathOf(text)}, size {text.Resolved.FontSize:0.#}: {text.Text}");

    public IReadOnlyList<string> Copied => copied;
    public IReadOnlyList<string> Opened => opened;
    public int? QuitCode => App.QuitCode;

    /// <summary>The last frame as a PNG: panels and developer windows; with graphics the scene too.</summary>
    public byte[] Capture() => stage.Png();

    public void Dispose()
    {
        Scene.Reset();
        stage.Dispose();
        Log.Written -= Note;
        LateWriter.FinishAll();
        Directory.Delete(saveFolder, recursive: true);
        GC.SuppressFinalize(this);
    }

    static bool IsLegible(Label text)
    {
        float size = text.Resolved.FontSize;
        if (size < LeastLetters) return false;
        if (text is NumberLabel) return true; // It is fitted while it is painted.
        TextFit asItIs = new(size, size, text.Resolved.Wrap, Whole: false);
        return text.FitNow(asItIs) && (!text.Text.Contains('\n') || text.FitNow(asItIs with { Lines = true }));
    }

    static string PathOf(Element? element) =>
        element == null ? "" : element.Name == "" ? PathOf(element.Holder) : $"{PathOf(element.Holder)}/{element.Name}";

    void Note(LogLevel level, string line) => lines.Add((level, line));

    void Move(Vector2 to, int finger, TouchPhase phase)
    {
        fingers[finger] = to;
        if (finger == 0) Input.Point(to);
        else Input.Touched(finger, to, phase);
    }
}
