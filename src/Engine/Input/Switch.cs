namespace Engine;

/// <summary>
/// A button or key. The devices report between the frames; each frame sees one change at most, so that a click that is
/// shorter than a frame is still a press in one frame and a release in the next.
/// </summary>
struct Switch
{
    int unseen;

    /// <summary>It is down, whether a frame has seen it or not.</summary>
    public bool Reported { get; private set; }
    public bool Held { get; private set; }
    public bool WentDown { get; private set; }

    /// <summary>False: nothing changed.</summary>
    public bool Report(bool down)
    {
        if (down == Reported) return false;
        Reported = down;
        unseen++;
        return true;
    }

    /// <param name="moves">False: a change has to wait for a later frame.</param>
    public void NextFrame(bool moves = true)
    {
        WentDown = false;
        if (unseen == 0 || !moves) return;
        unseen--;
        Held = WentDown = !Held;
    }
}
