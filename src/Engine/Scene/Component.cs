using System.Collections;

namespace Engine;

/// <summary>Behaviour on a node. Override only the passes that you need: the others then cost nothing.</summary>
public abstract class Component : Thing
{
    public Node Node { get; internal set; } = null!;
    public bool Enabled { get; set; } = true;

    public Routine Run(IEnumerator steps) => throw new NotImplementedException();

    protected virtual void Added() { }
    protected virtual void SwitchedOn() { }
    protected virtual void Start() { }
    protected virtual void Frame() { }
    protected virtual void LateFrame() { }
    protected virtual void DrawGui() { }
    protected virtual void SwitchedOff() { }
    protected virtual void Destroyed() { }
    protected virtual void Away(bool away) { }
    protected virtual void Focus(bool has) { }
    protected virtual void Quitting() { }
}
