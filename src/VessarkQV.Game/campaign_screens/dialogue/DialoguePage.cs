namespace VessarkQV.Game;

/// <summary>People speak, one line at a time. A tap on a line that was said goes on; a finger that rests makes them hurry.</summary>
sealed class DialoguePage : Page
{
    readonly Veil veil = new(new Color(0.04f, 0.06f, 0.12f, 0.72f));
    readonly PortraitStage stage = new();
    readonly SpeechPlate plate = new();

    /// <summary>"dlgcps=30" in the page address: so many characters a second, whatever the language; -1: not given.</summary>
    readonly float typeCps = QVUrl.ParseSecondsParam(App.PageUrl, "dlgcps");

    QVDialogueLine[] lines = [];
    int index;
    int? count;
    Action? ended;
    bool isNewLine, holding, pressedOnTypedLine;

    public DialoguePage(QVCampaignMotionDriver motion) : base("DialogueScreen")
    {
        Children =
        [
            PressSurface(), stage, plate,
            new InkButton("DialogueSkip", 34, QVInkChrome.Blue, motion, FinishDialogue)
            {
                Caption = { Words = () => QVLoc.T("campaign.skip") },
                Pin = Pin.FromTop(780, 120, 220, 100),
            },
        ];
        AddBehind(veil);
    }

    /// <summary>Until it is open, nobody begins to speak.</summary>
    public QVSceneWipe? Curtain { get; set; }

    public override IEnumerable<Element> Rows => [veil, plate];

    /// <summary>Before the page opens. There has to be a line.</summary>
    /// <param name="count">Not null: the number that the line's text names.</param>
    /// <param name="ended">The last line was read, or the player had enough. It may open another scene.</param>
    public void Play(QVDialogueLine[] lines, Action ended, int? count)
    {
        this.lines = lines;
        this.ended = ended;
        this.count = count;
        index = 0;
        isNewLine = true;
        holding = false;
        stage.Empty();
    }

    /// <summary>The same line again, in another language, is typed again only if it was not yet read to its end.</summary>
    protected override void Fill()
    {
        if (index >= lines.Length) return;
        QVDialogueLine line = lines[index];
        float cps = typeCps >= 0 ? typeCps : QVTypewriter.CpsFor(QVLoc.Lang);
        if (!isNewLine && plate.IsTyped) cps = 0;
        isNewLine = false;
        stage.TakeStage(line.right, line.portrait);
        string text = count is { } number ? QVLoc.F(line.text, number) : QVLoc.TOr(line.text, line.text);
        plate.Say(QVLoc.TOr(line.speaker, line.speaker), text, line.right, cps);
    }

    public override void Tick(float dt)
    {
        base.Tick(dt);
        if (!Shown) return;
        if (Curtain?.Busy != true) plate.Tick(dt, holding);
        stage.Tick(dt);
    }

    /// <summary>Everything but the button: people and plate let presses through.</summary>
    Element PressSurface()
    {
        Element surface = new() { Name = "DialogueAdvance", Pin = Pin.Whole() };
        surface.On(Pointing.Down, e =>
        {
            surface.Capture(e.Pointer);
            holding = true;
            pressedOnTypedLine = plate.IsTyped;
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
        index = index + 1;
        isNewLine = true;
        if (index < lines.Length) Refresh();
        else FinishDialogue();
    }

    void FinishDialogue()
    {
        Action? then = ended;
        Shown = false;
        ended = null;
        then?.Invoke();
    }
}
