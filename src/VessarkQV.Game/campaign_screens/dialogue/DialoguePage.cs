namespace VessarkQV.Game;

/// <summary>People speak, one line at a time. A tap goes on, a finger that rests makes them hurry.</summary>
sealed class DialoguePage : Page
{
    readonly SizedLabel speaker = new("DialogueSpeaker", 40, Face.Heading) { Style = { Box = new(36, 20, 420, 86), TextColor = Palette.TxtInk } };
    readonly SizedLabel text = new("DialogueText", 32, Face.Body)
    {
        Style = { Box = new(76, 108, 808, 310), TextAlign = Align.UpperLeft, Wrap = true },
    };
    readonly InkButton skip;

    QVDialogueLine[] lines = [];
    int index, count;
    Action? ended;

    public DialoguePage(QVCampaignMotionDriver motion) : base("DialogueScreen")
    {
        Style.Fill = new Color(0.04f, 0.06f, 0.12f, 0.72f);
        skip = new InkButton("DialogueSkip", 34, QVInkChrome.Blue, motion, FinishDialogue)
        {
            Caption = { Words = () => QVLoc.T("campaign.skip") },
            Style = { Box = new(780, 120, 220, 100) },
        };
        InkPanel plate = new("DialoguePlate", Palette.Ivory, band: true)
        {
            TakesPointer = false,
            Style = { Absolute = true, Left = 60, Bottom = 170, Width = 960, Height = 580 },
            Children = [speaker, text],
        };
        Children = [plate, skip];
        Clicked += Advance;
    }

    /// <param name="count">What a line's text may name as "{0}".</param>
    /// <param name="ended">The last line was read, or the player had enough. It may open another scene.</param>
    public void Play(QVDialogueLine[] lines, Action ended, int count = 0)
    {
        (this.lines, this.ended, this.count, index) = (lines, ended, count, 0);
        if (lines.Length == 0) FinishDialogue();
    }

    protected override void Fill()
    {
        if (index >= lines.Length) return;
        QVDialogueLine line = lines[index];
        speaker.Text = QVLoc.TOr(line.speaker, line.speaker);
        text.Text = string.Format(QVLoc.TOr(line.text, line.text), count);
    }

    void Advance()
    {
        index++;
        if (index < lines.Length) Refresh();
        else FinishDialogue();
    }

    void FinishDialogue()
    {
        Action? then = ended;
        (Shown, ended) = (false, null);
        then?.Invoke();
    }
}
