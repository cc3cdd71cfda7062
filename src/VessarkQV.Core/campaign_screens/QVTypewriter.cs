namespace VessarkQV.Core;

/// <summary>Shows a line of dialogue letter by letter, with pauses at punctuation.</summary>
public sealed class QVTypewriter
{
    /// <summary>The text behind this tag takes up its room in the line, but is invisible.</summary>
    public const string HideTag = "<alpha=#00>";

    /// <summary>Characters a second. Chinese ones come slower, since each says more.</summary>
    public const float CpsCjk = 24, CpsLatin = 52;

    /// <summary>Factor on the speed while the player holds the page.</summary>
    public const float HoldSpeedUp = 5;

    /// <summary>Pauses after the end of a sentence, after a part of it, and where it trails off, in characters.</summary>
    public const float DwellSentence = 7, DwellClause = 3.5f, DwellTrail = 2.5f;

    float cps;
    float credit;
    string? rendered;

    public string Text { get; private set; } = "";

    /// <summary>How many characters of <see cref="Text"/> are visible.</summary>
    public int Revealed { get; private set; }
    public bool IsComplete => Revealed >= Text.Length;
    public string Visible => Text[..Revealed];

    /// <param name="charactersPerSecond">0: all at once.</param>
    public void Begin(string? line, float charactersPerSecond)
    {
        Text = line ?? "";
        cps = charactersPerSecond;
        credit = 0;
        Revealed = cps > 0 ? 0 : Text.Length;
        rendered = null;
    }

    public void Tick(float dt)
    {
        if (dt <= 0 || IsComplete || cps <= 0) return;
        credit += cps * dt;
        int before = Revealed;
        while (!IsComplete && credit >= NextCost())
        {
            credit -= NextCost();
            Revealed++;
            SnapToCharBoundary();
        }
        if (IsComplete) credit = 0;
        if (Revealed != before) rendered = null;
    }

    /// <summary>A pause is paid with the letter that comes after it.</summary>
    float NextCost() => Revealed == 0 ? 1 : 1 + Dwell(Text[Revealed - 1]);

    /// <summary>Never stops inside a surrogate pair or a tag, which would show as garbage.</summary>
    void SnapToCharBoundary()
    {
        if (IsComplete) return;
        char last = Text[Revealed - 1];
        if (char.IsHighSurrogate(last)) Revealed++;
        if (last != '<' || !char.IsAsciiLetter(Text[Revealed]) && Text[Revealed] != '/') return;
        int end = Text.IndexOfAny(['<', '>'], Revealed);
        if (end >= 0 && Text[end] == '>') Revealed = end + 1;
    }

    public void CompleteNow()
    {
        credit = 0;
        Revealed = Text.Length;
        rendered = null;
    }

    /// <summary>The text with its hidden part behind <see cref="HideTag"/>, for a label that reads tags.</summary>
    public string Render() => rendered ??= IsComplete ? Text : Text.Insert(Revealed, HideTag);

    public static float Dwell(char c) => c switch
    {
        '.' or '!' or '?' or '。' or '！' or '？' => DwellSentence,
        ',' or ':' or ';' or '、' or '，' or '：' or '；' => DwellClause,
        '—' or '…' => DwellTrail,
        _ => 0,
    };

    public static float CpsFor(string language) => language == "zh-CN" ? CpsCjk : CpsLatin;
}
