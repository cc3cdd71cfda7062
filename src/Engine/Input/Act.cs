namespace Engine;

enum ActKind { Move, Button, Touch, Key, Letters, Wheel, Focus }

/// <summary>Something that the player did.</summary>
/// <param name="Which">The button, finger or key.</param>
/// <param name="On">The button or the key goes down, the window gets the focus.</param>
/// <param name="At">Where the mouse or the finger is.</param>
/// <param name="Phase">The finger's.</param>
readonly record struct Act(
    ActKind Kind, int Which = 0, bool On = false, Vector2 At = default, TouchPhase Phase = default, float Notches = 0, string Letters = "")
{
    /// <summary>See <see cref="Input.Since"/>.</summary>
    public double Since { get; init; }

    /// <summary>What lay under a press in the picture that the player saw.</summary>
    public Aim Aim { get; init; }

    public bool IsMove => Kind == ActKind.Move || Kind == ActKind.Touch && Phase == TouchPhase.Moved;

    /// <summary>It may change what the next one is for, and has a frame of its own.</summary>
    public bool IsAlone => !IsMove && Kind is ActKind.Button or ActKind.Touch or ActKind.Focus;
}
