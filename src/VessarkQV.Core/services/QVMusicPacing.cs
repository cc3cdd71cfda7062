namespace VessarkQV.Core;

/// <summary>
/// Keeps the music of a battle from tiring: a background track plays three times and rests, cues keep their distance, and a crowd has its
/// own track only while it lasts. All times are seconds of a clock that pauses do not stop.
/// </summary>
public sealed class QVMusicPacing
{
    /// <summary>After the third pass of a background track.</summary>
    public const float RestSeconds = 10;

    /// <summary>How long the crowd's track is heard at least and at most, and how long it stays away after the longest time.</summary>
    public const float MinHoldSeconds = 6, MaxHoldSeconds = 120, CooldownSeconds = 120;

    const string Crowd = "crowd";
    const int Passes = 3;
    const float PauseAfterCue = 2, PauseBetweenCues = 30;

    string? cycleId;
    string? cueId;
    float cueUntil;
    float nextShipAt;
    bool cueStarted;
    float crowdBlockedUntil;
    float crowdAudibleAt = -1;

    /// <summary>Which time the background track is playing, from 1 to 3.</summary>
    public int Pass { get; private set; } = 1;

    /// <summary>No background track begins before this time.</summary>
    public float RestUntil { get; private set; }

    /// <summary>The crowd's track is wanted.</summary>
    public bool CrowdHolding { get; private set; }

    /// <summary>A background track, which has to rest.</summary>
    public static bool IsBed(string? id) => id is "menu" or "early" or "late" or "night" or "rain";

    // --- Background tracks

    public bool CanStart(string id, float now) => !IsBed(id) || now >= RestUntil;

    /// <summary>The same track once more goes on counting.</summary>
    public void Starting(string id)
    {
        if (!IsBed(id) || id == cycleId) return;
        cycleId = id;
        Pass = 1;
    }

    /// <summary>A track has played to its end.</summary>
    public void Completed(string id, float now)
    {
        if (!IsBed(id)) return;
        if (Pass < Passes)
        {
            Pass++;
            return;
        }
        Pass = 1;
        RestUntil = now + RestSeconds;
    }

    // --- Cues

    /// <summary>True when the cue is accepted: from now on it is wanted, for the given number of seconds.</summary>
    public bool TryCue(string id, float now, float duration)
    {
        if (CrowdHolding || !CueIsOver(now) || now < nextShipAt) return false;
        cueId = id;
        cueStarted = false;
        cueUntil = now + duration;
        return true;
    }

    bool CueIsOver(float now) => cueId == null || now >= cueUntil + PauseAfterCue;

    /// <summary>A track can be heard now. A cue that never became audible does not delay the next.</summary>
    public void CueStarted(string id, float now)
    {
        if (id == Crowd)
        {
            if (CrowdHolding && crowdAudibleAt < 0) crowdAudibleAt = now;
        }
        else if (id == cueId && !cueStarted)
        {
            cueStarted = true;
            nextShipAt = cueUntil + PauseBetweenCues;
        }
    }

    /// <summary>What is wanted instead of a background track, if anything.</summary>
    public string? CueAt(float now)
    {
        if (CrowdHolding) return Crowd;
        return now < cueUntil ? cueId : null;
    }

    // --- The crowd

    /// <param name="dense">The board has been crowded for a while.</param>
    /// <param name="thin">It has been nearly empty for a while.</param>
    /// <param name="urgent">Something is more important: a boss, or the last wave.</param>
    public void ObserveCrowd(bool dense, bool thin, bool urgent, float now)
    {
        if (urgent) ReleaseCrowd(now, capped: false);
        else if (!CrowdHolding) CrowdHolding = dense && now >= crowdBlockedUntil && CueIsOver(now);
        else if (crowdAudibleAt < 0) CrowdHolding = !thin;
        else if (now - crowdAudibleAt >= MaxHoldSeconds) ReleaseCrowd(now, capped: true);
        else if (thin && now - crowdAudibleAt >= MinHoldSeconds) ReleaseCrowd(now, capped: false);
    }

    /// <param name="capped">It has had its longest time, and stays away for a while.</param>
    public void ReleaseCrowd(float now, bool capped)
    {
        if (capped && crowdAudibleAt >= 0) crowdBlockedUntil = now + CooldownSeconds;
        CrowdHolding = false;
        crowdAudibleAt = -1;
    }
}
