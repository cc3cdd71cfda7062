namespace Engine;

/// <summary>
/// Presses on one spot, each shortly after the one before it. Nobody who presses that fast has seen what came there meanwhile, so all of
/// them are for what the first one found. Moving to another spot or waiting a moment begins a new series.
/// </summary>
sealed class PressSeries
{
    /// <summary>Seconds from the end of a press in which the next one belongs to it. Double clicks take half of that.</summary>
    const float Pause = 0.4f;

    /// <summary>Seconds. What was pressed while a page took long to open is read only after it, and did not come late.</summary>
    const float LongestFrame = 0.1f;

    /// <summary>The radius of a spot as a share of the screen's shorter side: less than half of any button.</summary>
    const float Spot = 1 / 40f;

    /// <summary>What the first press found, and all that it hung in then. Empty: it went past the user interface.</summary>
    readonly List<Element> found = [];

    /// <summary>What the first press found could be pressed, or the player has seen since that it can.</summary>
    bool isOpen;
    bool goesOn;

    /// <summary>Seconds since the last press ended, and since one found it disabled.</summary>
    float rested, sinceClosed;
    Vector2 at;

    /// <summary>Called every frame.</summary>
    public void Rest(float seconds)
    {
        seconds = Math.Min(seconds, LongestFrame);
        rested += seconds;
        sinceClosed += seconds;
    }

    /// <summary>False: the press is not for what lies there now.</summary>
    /// <param name="hit">Null: the press goes past the user interface.</param>
    public bool Admits(Vector2 pixel, Element? hit)
    {
        hit = AnswerOf(hit);
        bool isNext = goesOn && rested < Pause && IsNear(pixel), isSame = IsFound(hit);
        // What the series began with still lies where it was: the player has moved on to its neighbour.
        if (isNext && !isSame && IsFound(AnswerOf(Ui.At(at)))) isNext = false;
        at = pixel;
        goesOn = true;
        bool isClosed = hit?.EnabledInTree == false;
        if (isClosed) sinceClosed = 0;
        // Whoever goes on pressing a price until it can be paid wants to pay it.
        if (isNext) return isSame && (isClosed || (isOpen |= sinceClosed >= Pause));
        isOpen = !isClosed;
        found.Clear();
        for (; hit != null; hit = hit.Holder) found.Add(hit);
        return true;
    }

    /// <summary>The press is over. One that carried something away is no part of a series.</summary>
    public void End(Vector2 pixel)
    {
        goesOn &= IsNear(pixel);
        rested = 0;
    }

    /// <summary>The player has moved what lies there, with the wheel or with this press.</summary>
    public void Break() => goesOn = false;

    static Element? AnswerOf(Element? hit)
    {
        while (hit is { Answers: false }) hit = hit.Holder;
        return hit;
    }

    /// <summary>The same element, or the one that was built in its place under its name.</summary>
    bool IsFound(Element? hit)
    {
        foreach (Element before in found)
        {
            if (hit == before) return true;
            if (hit == null || before.IsAttached || before.Name != hit.Name || before.GetType() != hit.GetType()) return false;
            hit = hit.Holder;
        }
        return hit == null;
    }

    bool IsNear(Vector2 pixel) => Vector2.Distance(pixel, at) <= Spot * Math.Min(Screen.Width, Screen.Height);
}
