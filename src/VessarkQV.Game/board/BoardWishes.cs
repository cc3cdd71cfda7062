namespace VessarkQV.Game;

/// <summary>Settings of the board that outlive a battle.</summary>
sealed class BoardWishes
{
    public bool Visible { get; set; } = true;

    // The map editor shows these all the time.
    public bool GridLinesForced { get; set; }
    public bool EndpointMarkersForced { get; set; }

    /// <summary>The HUD shows the alerts at the entrances; the board only says where they belong.</summary>
    public bool AlertsDrawnByUi { get; set; }
}
