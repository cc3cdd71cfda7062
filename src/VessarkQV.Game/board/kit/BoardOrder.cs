namespace VessarkQV.Game;

/// <summary>The drawing order on the board, from the ground up. Within one order, what stands lower on the screen is in front.</summary>
static class BoardOrder
{
    // --- The ground. BoardSite.PlaceOnGround has these drawn before the blood
    public const int GroundPlate = -22, Terrain = -21, SeaLanes = -15, Tiles = -10, GridLines = -9, RoadSketch = -8;

    // --- What lies on it
    public const int Bridges = -4, Traps = -3, Spikes = -2, RoadEdges = 2, Fires = 5, StuckArrows = 8;

    /// <summary>Also the beats of drummers.</summary>
    public const int Corpses = 9;

    /// <summary>Everything that stands: towers, enemies, shots, walls, plants, props, gates.</summary>
    public const int Standing = 10;

    /// <summary>The outline of an enemy behind a tower.</summary>
    public const int Outlines = 11;
    public const int Ice = 31, Smoke = 32;

    // --- The sky, with the lights that shine through the night
    public const int Clouds = 90, Night = 91, Vignette = 92, RoadGlows = 93, RoadLights = 94, Torches = 95, RainMist = 96, Rain = 97;

    // --- Marks for the player. Range rings and the marks on lit enemies take two orders
    public const int Selection = 100, BeaconRings = 100, RangeRing = 101, LitMarks = 101, HealthBars = 103, CoachMarks = 105, Numbers = 105;
    public const int BuildableHints = 106, Drop = 107, RangePath = 107, DropRing = 108, BuffArrows = 108, Alerts = 113;
}
