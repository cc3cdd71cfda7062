using System.Collections;

namespace Engine;

/// <summary>Behaviour on a node. Override only the passes that you need: the others then cost nothing.</summary>
public abstract partial class Component : Thing
{
    bool enabled = true;
    Node? node;

    /// <summary>Known from <see cref="Added"/> on, not yet in the constructor.</summary>
    public Node Node => node ?? throw new InvalidOperationException($"{GetType().Name} is on no node yet; Node.Add puts it on one");

    /// <summary>False stops the passes, as an inactive node does. Routines and event handlers go on.</summary>
    public bool Enabled
    {
        get => enabled;
        set
        {
            enabled = value;
            Switch();
        }
    }

    /// <summary>Enabled, on an active node.</summary>
    internal bool On { get; private set; }

    /// <summary>Runs to the first wait before it returns. See <see cref="Wait"/> for what the steps may yield.</summary>
    public Routine Run(IEnumerator steps)
    {
        if (Gone) throw new InvalidOperationException($"{GetType().Name} is destroyed and runs nothing");
        return new Routine(this, steps);
    }

    /// <summary>Removes it from its node, which stays.</summary>
    public override void Destroy()
    {
        if (Gone) return;
        base.Destroy();
        node?.Forget(this);
        Switch();
        Routine.StopAll(this);
        if (node != null) Call(nameof(Destroyed), static c => c.Destroyed());
    }

    /// <summary>Raises <see cref="SwitchedOn"/> or <see cref="SwitchedOff"/> when that changed.</summary>
    internal void Switch()
    {
        bool on = enabled && !Gone && node is { ActiveInTree: true };
        if (on == On) return;
        On = on;
        if (on) Call(nameof(SwitchedOn), static c => c.SwitchedOn());
        else Call(nameof(SwitchedOff), static c => c.SwitchedOff());
    }

    // In the order of a component's life.
    protected virtual void Added() { }
    protected virtual void SwitchedOn() { }

    /// <summary>Once, in the frame after it was added and before its first <see cref="Frame"/>.</summary>
    protected virtual void Start() { }
    protected virtual void Frame() { }
    protected virtual void LateFrame() { }
    protected virtual void DrawGui() { }
    protected virtual void SwitchedOff() { }
    protected virtual void Destroyed() { }

    /// <summary>The window was minimised or the engine's own notice came over the game; or nothing hides it any more.</summary>
    protected virtual void Away(bool away) { }
    protected virtual void Focus(bool has) { }
    protected virtual void Quitting() { }
}
