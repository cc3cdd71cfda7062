namespace Engine;

/// <summary>
/// Presses on one spot, each shortly after the one before it. Who presses that fast does not see at once what has come there meanwhile. So
/// a press reaches what the last one has found, and anything else only when it has lain there for a moment.
/// </summary>
sealed class PressSeries
{
    /// <summary>Seconds that it takes to see something new; without a press they end a series. Double clicks take half of that.</summary>
    const float Moment = 0.4f;

    /// <summary>Seconds that a frame counts at most: who waits for a page that takes long to open sees nothing new meanwhile.</summary>
    const float LongestFrame = 0.1f;

    /// <summary>The radius of a spot as a share of the screen's shorter side: less than half of any button.</summary>
    const float Spot = 1 / 40f;

    /// <summary>Where the last press went down. Null: there is no series.</summary>
    Vector2? at;

    /// <summary>What the last press that got through was for, and what the picture showed there at the last look.</summary>
    Aim found, seen;

    /// <summary>When the player has seen what lies there now: a time of pictures, as <see cref="Input.Since"/>.</summary>
    double known;

    /// <summary>Seconds until the series ends.</summary>
    float endsIn;

    /// <summary>Called every frame, before its presses.</summary>
    public void Look(float seconds)
    {
        if (at is not { } spot) return;
        Aim now = Sight.At(spot);
        if (!seen.IsStill(now)) known = Sight.Time + Moment;
        seen = now;
        endsIn -= Math.Min(seconds, LongestFrame);
        if (endsIn <= 0) Break();
    }

    /// <summary>False: the press is not for what lies there now.</summary>
    /// <param name="hit">Null: the press goes past the user interface.</param>
    public bool Admits(Vector2 pixel, Element? hit)
    {
        Aim there = Aim.At(hit);
        // Nobody presses what does nothing: he knew what would come there. And what he saw greyed may have opened since.
        Aim meant = Input.Aim == Aim.Nothing ? there : Input.Aim with { IsEnabled = there.IsEnabled };
        if (!IsNear(pixel))
        {
            found = meant;
            known = 0;
        }
        seen = Sight.At(pixel);
        at = pixel;
        endsIn = float.PositiveInfinity; // Not before the press is over.
        // What is disabled does nothing, and may say why.
        if (!there.IsEnabled || found.IsStill(there)) return true;
        // The press may have waited for others, and these have changed something. A slow frame reads it long after it was made.
        if (!meant.IsStill(there) || Input.Since < known) return false;
        found = there;
        return true;
    }

    /// <summary>The press is over. One that carried something away is no part of a series.</summary>
    public void End(Vector2 pixel)
    {
        if (!IsNear(pixel)) Break();
        endsIn = Moment;
    }

    /// <summary>The player has moved what lies there, with the wheel or with this press.</summary>
    public void Break() => at = null;

    bool IsNear(Vector2 pixel) => at is { } spot && Vector2.Distance(pixel, spot) <= Spot * Math.Min(Screen.Width, Screen.Height);
}
