namespace Engine;

/// <summary>All nodes of the running game.</summary>
public static class Scene
{
    public static IReadOnlyList<Node> Roots => throw new NotImplementedException();
    public static Camera Camera { get; } = new();

    public static T? Find<T>() where T : Component => throw new NotImplementedException();

    /// <summary>Destroys every node without <see cref="Node.Keep"/> and starts the game anew.</summary>
    public static void Reload() => throw new NotImplementedException();

    // The passes of a frame, over all components in the order in which they were added.
    internal static void Begin(Action<Node> start) => throw new NotImplementedException();
    internal static void RunFrame() => throw new NotImplementedException();
    internal static void RunRoutines() => throw new NotImplementedException();
    internal static void RunLateFrame() => throw new NotImplementedException();
    internal static void RunFrameEnd() => throw new NotImplementedException();
    internal static void TellAway(bool away) => throw new NotImplementedException();
    internal static void TellFocus(bool has) => throw new NotImplementedException();
    internal static void End() => throw new NotImplementedException();
}
