using System.Reflection;

namespace Engine;

/// <summary>How the frame reaches the components: a list for each pass, of those that override it.</summary>
public abstract partial class Component
{
    internal static readonly Pass
        Frames = new(nameof(Frame), static c => c.Frame()),
        LateFrames = new(nameof(LateFrame), static c => c.LateFrame()),
        Guis = new(nameof(DrawGui), static c => c.DrawGui()),
        Aways = new(nameof(Away), static c => c.Away(Scene.IsAway)),
        Focuses = new(nameof(Focus), static c => c.Focus(Scene.HasFocus)),
        Quits = new(nameof(Quitting), static c => c.Quitting());

    internal static readonly Pass[] Passes = [Frames, LateFrames, Guis, Aways, Focuses, Quits];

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

        static bool Overrides(string name)
        {
            MethodInfo original = typeof(Component).GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic)!;
            for (Type type = typeof(T); type != typeof(Component); type = type.BaseType!)
                foreach (MethodInfo method in type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    if (method.GetBaseDefinition() == original) return true;
            return false;
        }
    }
}
