namespace VessarkQV.Game;

/// <summary>A dialogue, one line at a time. A tap on a fully typed line goes on; a finger that rests speeds up the typing.</summary>
sealed class DialoguePage : Page
{
    readonly Veil veil = new(new Color(0.04f, 0.06f, 0.12f, 0.72f));
    readonly PortraitStage stage = new();
    readonly SpeechPlate plate = new();
    readonly InkButton skip;

    /// <summary>"dlgcps=30" in the page address: so many characters a second, whatever the language; -1: not given.</summary>
    readonly float typeCps = QVUrl.ParseSecondsParam(App.PageUrl, "dlgcps");

    QVDialogueLine[] lines = [];
    int index;
    int? count;
    Action? ended;
    bool isNewLine, holding, pressedOnTypedLine;

    /// <summary>When the whole line could be read, by <see cref="Clock.Now"/>; null: not yet.</summary>
    double? typed;

    /// <summary>The frame in which the last dialogue ended.</summary>
    int endedIn = -1;

    public DialoguePage(QVCampaignMotionDriver motion) : base("DialogueScreen")
    {
        skip = new InkButton("DialogueSkip", 34, QVInkChrome.Blue, motion, FinishDialogue)
        {
            Caption = { Words = () => QVLoc.T("campaign.skip") },
            Escape = FinishDialogue,
            Pin = Pin.FromTop(780, 120, 220, 100),
        };
        Children = [PressSurface(), stage, plate, skip];
        AddBehind(veil);
    }

    /// <summary>While it covers the screen, the typing waits.</summary>
    public QVSceneWipe? Curtain { get; set; }

    /// <summary>Nothing comes in where one dialogue follows at once on another: the page would blink.</summary>
    public override IEnumerable<Element> Rows => FollowsAtOnce ? [] : [veil, plate];

    bool FollowsAtOnce => Clock.Frame == endedIn;

    /// <summary>Called before the page opens, with at least one line.</summary>
    /// <param name="count">Not null: the number that the line's text names.</param>
    /// <param name="ended">Called after the last line or a skip. It may open another dialogue.</param>
    public void Play(QVDialogueLine[] lines, Action ended, int? count)
    {
        this.lines = lines;
        this.ended = ended;
        this.count = count;
        index = 0;
        isNewLine = true;
        holding = false;
        QVDialogueLine? first = lines.FirstOrDefault();
        skip.Purpose = first?.text ?? "";
        if (FollowsAtOnce && first != null) stage.Leave(onRight: !first.right); // Who speaks on stays.
        else stage.Empty();
    }

    /// <summary>After a change of language, a line that was fully typed is not typed again.</summary>
    protected override void Fill()
    {
        if (index >= lines.Length) return;
        QVDialogueLine line = lines[index];
        float cps = typeCps >= 0 ? typeCps : QVTypewriter.CpsFor(QVLoc.Lang);
        if (!isNewLine && plate.IsTyped) cps = 0;
        if (isNewLine) typed = null;
        isNewLine = false;
        stage.TakeStage(line.right, line.portrait);
        string text = count is { } number ? QVLoc.F(line.text, number) : QVLoc.TOr(line.text, line.text);
        plate.Say(QVLoc.TOr(line.speaker, line.speaker), text, line.right, cps);
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        if (!Shown) return;
        if (plate.IsTyped) typed ??= Clock.Now;
        if (Curtain?.Busy != true) plate.Tick(dt, holding);
        stage.Tick(dt);
    }

    /// <summary>Takes the presses on everything but the skip button: portraits and plate let them through.</summary>
    Element PressSurface()
    {
        Element surface = new() { Name = "DialogueAdvance", Pin = Pin.Whole() };
        surface.On(Pointing.Down, e =>
        {
            surface.Capture(e.Pointer);
            holding = true;
            pressedOnTypedLine = Input.Since >= typed;
        });
        surface.On(Pointing.Up, _ =>
        {
            bool goOn = holding && pressedOnTypedLine;
            holding = false;
            if (goOn) Advance();
        });
        surface.On(Pointing.Lost, _ => holding = false);
        return surface;
    }

    void Advance()
    {
        index++;
        isNewLine = true;
        if (index < lines.Length) Refresh();
        else FinishDialogue();
    }

    void FinishDialogue()
    {
        Action? then = ended;
        Shown = false;
        endedIn = Clock.Frame;
        ended = null;
        then?.Invoke();
    }
}
