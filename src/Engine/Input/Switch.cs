namespace Engine;

/// <summary>A button or key. The devices report between the frames, and a frame sees one change at most.</summary>
struct Switch
{
    bool reported;

    public bool Held { get; private set; }

    /// <summary>In this frame.</summary>
    public bool HasChanged { get; private set; }
    public bool WentDown => Held && HasChanged;

    /// <summary>False: it was so already.</summary>
    public bool Report(bool down)
    {
        bool changes = down != reported;
        reported = down;
        return changes;
    }

    public void NextFrame() => HasChanged = false;

    public void Turn(bool down)
    {
        HasChanged = down != Held;
        Held = down;
    }
}
