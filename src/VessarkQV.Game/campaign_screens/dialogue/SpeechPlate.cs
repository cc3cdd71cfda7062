/*
 * Shows one spoken line at a time and tells the player how to go on. Say fills the name plate and
 * starts the typewriter; Tick must then run each frame to reveal more of the text. Both hand over
 * to TellHowToGoOn, which picks the hint and the caret by whether the typewriter has finished.
 * From then on Tick only moves the caret.
 */
namespace VessarkQV.Game;

/// <summary>The speaker's name and the line, typed letter by letter.</summary>
sealed class SpeechPlate : Element
{
    const float PlateWidth = 960, PlateHeight = 580, PlateBottom = 170, NamePlateInset = 36;

    readonly QVTypewriter typer = new();
    readonly SizedLabel speaker = new("DialogueSpeaker", 40, Face.Heading) { Style = { MinHeight = 86, Wrap = true } };
    readonly SizedLabel text = new("DialogueText", 32, Face.Body)
    {
        Pin = Pin.FromTop(76, 108, 808, 310),
        Style = { TextAlign = Align.UpperLeft, Wrap = true },
    };
    readonly SizedLabel hint = new("DialogueHint", 28, Face.Body)
    {
        Pin = Pin.FromTop(76, 442, 752, 60),
        Style = { TextAlign = Align.Right },
    };
    readonly SizedLabel caret = new("DialogueCaret", 30)
    {
        Text = "▼", Pin = Pin.FromTop(844, 442, 40, 60), Style = { TextColor = Palette.TxtInkDim },
    };
    readonly Element namePlate;
    float caretPhase;

    public SpeechPlate()
    {
        Name = "DialogueSpeech";
        TakesPointer = false;
        Pin = Pin.FromBottom((PanelSpace.Width - PlateWidth) / 2, PlateBottom, PlateWidth, PlateHeight);
        namePlate = new Element
        {
            Name = "DialogueNamePlate",
            TakesPointer = false,
            Style =
            {
                Absolute = true, Top = -58, MaxWidth = 870, Padding = new(24, 8, 24, 8),
                Fill = Palette.Blue, BorderColor = Palette.Ink, Border = 7, Radius = 22,
            },
            Children = [speaker],
        };
        Children =
        [
            new InkPanel("DialoguePlate", Palette.Ivory, band: true) { TakesPointer = false, Pin = Pin.Whole() },
            namePlate, text, hint, caret,
        ];
    }

    public bool IsTyped => typer.IsComplete;

    /// <param name="onRight">Where the speaker stands.</param>
    /// <param name="charactersPerSecond">0: all at once.</param>
    public void Say(string who, string what, bool onRight, float charactersPerSecond)
    {
        speaker.SetSize(QVLoc.Lang == QVLoc.En ? 53.2f : 40);
        speaker.Text = who;
        // One side is set and the other cleared, so nothing is left over from a speaker on the
        // other side, and a longer name widens the plate away from the fixed edge.
        namePlate.Style.Left = onRight ? null : NamePlateInset;
        namePlate.Style.Right = onRight ? NamePlateInset : null;
        typer.Begin(what, charactersPerSecond);
        text.Text = typer.Render();
        // Comes after Begin, because a line with speed 0 is already complete here and gets its
        // caret without waiting for a Tick.
        TellHowToGoOn();
    }

    /// <param name="hurried">The player wants to read on.</param>
    public void Tick(float dt, bool hurried)
    {
        if (IsTyped)
        {
            caretPhase += dt;
            PoseCaret();
            return;
        }
        typer.Tick(hurried ? dt * QVTypewriter.HoldSpeedUp : dt);
        text.Text = typer.Render();
        // Reached once per line, since later ticks return above; repeating it would reset the
        // caret's phase and freeze it.
        if (IsTyped) TellHowToGoOn();
    }

    void TellHowToGoOn()
    {
        hint.Text = QVLoc.T(IsTyped ? "campaign.tapContinue" : "campaign.holdToSpeed");
        caret.Shown = IsTyped;
        caretPhase = 0;
        PoseCaret();
    }

    /// <summary>Bobs and glows slowly.</summary>
    void PoseCaret()
    {
        // Swings between 1 and 0 in about 1.5 seconds (2π / 4.2). Phase 0 gives 1: full opacity,
        // no shift. At 0 the caret is at 0.18 opacity and 6 units lower.
        float glow = 0.5f + 0.5f * MathF.Cos(4.2f * caretPhase);
        caret.Style.Opacity = 0.18f + 0.82f * glow;
        caret.Style.Move = new Vector2(0, 6 - 6 * glow);
    }
}
