namespace Engine;

/// <summary>All nodes of the running game.</summary>
public static class Scene
{
    internal static readonly List<Node> AllRoots = [];
    internal static readonly List<Component> Newcomers = [];
    static Action<Node>? start;

    public static IReadOnlyList<Node> Roots => AllRoots;
    public static Camera Camera { get; private set; } = new();

    /// <summary>A notice of the engine lies over the game, which stands still as behind a minimised window. The player is there.</summary>
    public static bool IsCovered { get; internal set; }

    internal static bool IsAway { get; private set; }
    internal static bool HasFocus { get; private set; } = true;

    /// <summary>The first one, parents before children; also on inactive nodes.</summary>
    public static T? Find<T>() where T : Component => Find<T>(AllRoots);

    /// <summary>Destroys every root without <see cref="Node.Keep"/> and starts the game anew.</summary>
    public static void Reload()
    {
        while (AllRoots.FindLast(root => !root.Keep) is { } old) old.Destroy();
        start?.Invoke(new Node("Game"));
    }

    internal static void Begin(Action<Node> game)
    {
        start = game;
        Reload();
    }

    /// <summary>Nothing is left, kept nodes included.</summary>
    internal static void Reset()
    {
        while (AllRoots.Count > 0) AllRoots[^1].Destroy();
        foreach (Pass pass in Component.Passes) pass.DropGone();
        Newcomers.Clear();
        start = null;
        Camera = new Camera();
        IsCovered = false;
        IsAway = false;
        HasFocus = true;
    }

    // The passes of a frame, over all components in the order in which they were added.

    internal static void RunFrame()
    {
        foreach (Pass pass in Component.Passes) pass.DropGone();
        StartNewcomers();
        Component.FramePass.Run();
    }

    internal static void RunLateFrame() => Component.LateFramePass.Run();

    internal static void DrawGui() => Component.GuiPass.Run();

    /// <summary>True when that has changed for the game.</summary>
    /// <param name="away">The window is minimised.</param>
    internal static bool TellAway(bool away)
    {
        away |= IsCovered;
        if (away == IsAway) return false;
        IsAway = away;
        Component.AwayPass.Run();
        return true;
    }

    /// <summary>True when that has changed.</summary>
    internal static bool TellFocus(bool has)
    {
        if (has == HasFocus) return false;
        HasFocus = has;
        Component.FocusPass.Run();
        return true;
    }

    internal static void End() => Component.QuittingPass.Run();

    /// <summary>Components on inactive nodes go on waiting.</summary>
    static void StartNewcomers()
    {
        int count = Newcomers.Count, waiting = 0;
        for (int i = 0; i < count; i++)
        {
            Component component = Newcomers[i];
            if (component.On) component.Begin();
            else if (!component.Gone) Newcomers[waiting++] = component;
        }
        Newcomers.RemoveRange(waiting, count - waiting);
    }

    static T? Find<T>(IReadOnlyList<Node> nodes) where T : Component
    {
        for (int i = 0; i < nodes.Count; i++)
            if ((nodes[i].Get<T>() ?? Find<T>(nodes[i].Children)) is { } found) return found;
        return null;
    }
}
