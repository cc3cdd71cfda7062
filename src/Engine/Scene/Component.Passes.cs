using System.Reflection;

namespace Engine;

/// <summary>How the frame reaches the components: a list for each pass, of those that override it.</summary>
public abstract partial class Component
{
    internal static readonly Pass
        FramePass = new(nameof(Frame), static c => c.Frame()),
        LateFramePass = new(nameof(LateFrame), static c => c.LateFrame()),
        GuiPass = new(nameof(DrawGui), static c => c.RunGui()),
        AwayPass = new(nameof(Away), static c => c.Away(Scene.IsAway)),
        FocusPass = new(nameof(Focus), static c => c.Focus(Scene.HasFocus)),
        QuittingPass = new(nameof(Quitting), static c => c.Quitting());

    internal static readonly Pass[] Passes = [FramePass, LateFramePass, GuiPass, AwayPass, FocusPass, QuittingPass];

    /// <summary><see cref="Start"/> has run; no pass reaches it earlier.</summary>
    internal bool Started { get; private set; }

    internal void Enter<T>() where T : Component
    {
        foreach (Pass pass in Kind<T>.Passes) pass.Add(this);
        if (Kind<T>.NeedsStart) Scene.Newcomers.Add(this);
        Call(nameof(Added), static c => c.Added());
        Switch();
    }

    internal void Begin()
    {
        Started = true;
        Call(nameof(Start), static c => c.Start());
    }

    /// <summary>Twice: see <see cref="Gui"/>.</summary>
    void RunGui()
    {
        for (int run = 0; run < 2; run++)
        {
            Gui.Begin(this, drawing: run == 1);
            Call(nameof(DrawGui), static c => c.DrawGui());
        }
    }

    /// <summary>Runs one callback. What it throws is logged and stays here.</summary>
    internal void Call(string name, Action<Component> callback)
    {
        try
        {
            callback(this);
        }
        catch (Exception e)
        {
            Errors.Report($"{name} of {GetType().Name}", e);
        }
    }

    /// <summary>What a type overrides, found out when the first one is added.</summary>
    static class Kind<T> where T : Component
    {
        public static readonly Pass[] Passes = [.. Component.Passes.Where(pass => Overrides(pass.Name))];
        public static readonly bool NeedsStart = Passes.Length > 0 || Overrides(nameof(Start));

        static bool Overrides(string name) => typeof(T).GetMethods(BindingFlags.Instance | BindingFlags.NonPublic).Any(method =>
            method.Name == name && method.DeclaringType != typeof(Component) && method.GetBaseDefinition().DeclaringType == typeof(Component));
    }
}
