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

    static readonly Dictionary<Type, Kind> kinds = [];

    /// <summary><see cref="Start"/> has run; no pass reaches it earlier.</summary>
    internal bool Started { get; private set; }

    internal void Enter(Node to)
    {
        if (Gone) throw new InvalidOperationException($"{GetType().Name} is destroyed and cannot be added");
        if (node != null) throw new InvalidOperationException($"{GetType().Name} is on \"{node.Name}\" already");
        node = to;
        to.Know(this);
        if (!kinds.TryGetValue(GetType(), out Kind? kind)) kinds[GetType()] = kind = new Kind(GetType());
        foreach (Pass pass in kind.Passes) pass.Add(this);
        if (kind.NeedsStart) Scene.Newcomers.Add(this);
        Call(nameof(Added), static c => c.Added());
        Switch();
    }

    internal void Begin()
    {
        Started = true;
        Call(nameof(Start), static c => c.Start());
        // It was not there when the others heard of it.
        if (On && Scene.IsAway) Call(nameof(Away), static c => c.Away(true));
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
    sealed class Kind
    {
        public readonly Pass[] Passes;
        public readonly bool NeedsStart;

        public Kind(Type type)
        {
            Passes = [.. Component.Passes.Where(pass => Overrides(type, pass.Name))];
            NeedsStart = Passes.Length > 0 || Overrides(type, nameof(Start));
        }

        static bool Overrides(Type type, string name) => type.GetMethods(BindingFlags.Instance | BindingFlags.NonPublic).Any(method =>
            method.Name == name
            && method.DeclaringType != typeof(Component)
            && method.GetBaseDefinition().DeclaringType == typeof(Component));
    }
}
