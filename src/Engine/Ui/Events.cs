/*
 * Carries pointer input to elements: Scroll and Slider receive it in Act, branch on its Pointing
 * kind, and capture the pointer to keep a drag going.
 */
namespace Engine;

public enum Pointing { Down, Move, Up, Cancel, Leave, Lost, Wheel }

/// <summary>What a pointer did. Reused: keep nothing of it.</summary>
public sealed class PointerEvent
{
    public Element Target => throw new NotImplementedException();
    public Element At => throw new NotImplementedException();
    public int Pointer => throw new NotImplementedException();
    public Vector2 Position => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}
