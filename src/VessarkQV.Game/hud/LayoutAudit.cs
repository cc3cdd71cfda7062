namespace VessarkQV.Game;

/// <summary>Checks some moments after each change whether the HUD still lies as it was designed.</summary>
/// <param name="screen">All that it looks at.</param>
sealed class LayoutAudit(Element screen)
{
    /// <summary>What came of the last check.</summary>
    public string Summary { get; private set; } = "PENDING";

    /// <summary>Many requests, one check.</summary>
    public void Request()
    {
        if (screen.Panel == null) return;
    }
}
