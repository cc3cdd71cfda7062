namespace Engine;

/// <summary>How an element answers the pointer: factors on the colours of its box. It takes <paramref name="Fade"/> seconds.</summary>
/// <param name="Sink">
/// Units by which the element, with all that hangs in it, sinks into the ground while it is pressed. This is drawn only: its box stays.
/// </param>
public sealed record Tints(
    float Normal = 1, float Hover = 1, float Pressed = 0.8f, float Disabled = 1, float Fade = 0.1f, float Sink = 0);

public partial class Element
{
    float tint = 1, tintGoal = 1, tintSpeed, sunk;

    /// <summary>Null: the element looks the same whatever the pointer does.</summary>
    public Tints? Tints;

    /// <summary>The element whose colours change; null: this one.</summary>
    public Element? TintTarget;

    /// <summary>Once a frame, for everything from here down.</summary>
    internal void Animate()
    {
        if (Tints != null) FadeTint(Tints, TintTarget ?? this);
        Update();
        foreach (Element child in children) child.Animate();
    }

    /// <summary>What this kind of element does by itself in every frame, after the layout.</summary>
    private protected virtual void Update() { }

    void FadeTint(Tints tints, Element target)
    {
        float goal = tints.Normal, depth = 0;
        if (!EnabledInTree) goal = tints.Disabled;
        else if (Pointers.AnyPresses(this))
        {
            goal = tints.Pressed;
            depth = tints.Sink;
        }
        else if (Pointers.AnyOver(this)) goal = tints.Hover;

        if (goal != target.tintGoal)
        {
            target.tintGoal = goal;
            target.tintSpeed = MathF.Abs(goal - target.tint) / Math.Max(tints.Fade, 0.001f);
        }
        float step = target.tintSpeed * Clock.Delta;
        target.tint += Math.Clamp(goal - target.tint, -step, step);
        sunk = Ease.Toward(sunk, depth, tints.Sink * Clock.Delta / Math.Max(tints.Fade, 0.001f));
    }
}
