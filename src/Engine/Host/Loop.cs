namespace Engine;

/// <summary>One frame, the same with and without a window. The order is part of the contract with the games.</summary>
internal static class Loop
{
    public static void Step(Stage stage, double real)
    {
        // Clock and devices; web; pointers; Start and Frame; routines; LateFrame; layout; picture; end of frame; show.
        throw new NotImplementedException();
    }
}
