namespace VessarkQV.Core;

/// <summary>How enemies find their way and hold it. Distances are cells.</summary>
public sealed class QVNavParams
{
    /// <summary>"flow": they steer freely, by what each cell costs on the way to the goal. Any other text: by the waypoints.</summary>
    public string mode = "";

    /// <summary>What a step beside the road costs, in steps on it.</summary>
    public double offRoadCost = 60;

    /// <summary>Weight of cells beside the road, compared to road cells, when a body that stands between them looks for its way.</summary>
    public double offRoadBias = 1.5;

    /// <summary>Walkers this near to each other lean aside, each to its own side; weight 0: none do.</summary>
    public double boidsRadius = 1;
    public double boidsWeight = 0.7;

    /// <summary>How strongly the road holds walkers, and the lane ships; 0: not at all.</summary>
    public double containStrength = 0.6;

    /// <summary>"neighbour": they lean across the way that the others around them take. Any other text: across their own.</summary>
    public string boidsBasis = "flow";

    /// <summary>Enemies this near to the middle of a goal cell have arrived.</summary>
    public double goalRadius = 0.5;

    /// <summary>1: they turn gradually between two cells; 0: at once.</summary>
    public double cornerCut = 1;

    /// <summary>No rule reads it; files may have it.</summary>
    public double turnRate;
}

/// <summary>
/// How enemies get past each other. Distances are cells. Lane, offset, smallest speed and corners matter only where enemies follow the
/// waypoints.
/// </summary>
public sealed class QVCrowdParams
{
    public bool enabled = true;
    public double bodyRadius = 0.06;

    /// <summary>Each enemy has a lane of its own, at most this far from the middle of the way.</summary>
    public double laneHalfWidth = 0.26;

    /// <summary>Pushing may move it further out, but no further than this.</summary>
    public double maxOffset = 0.44;

    /// <summary>How quickly a body takes on a new speed: the share of the difference, per second.</summary>
    public double traction = 8;

    /// <summary>How many seconds ahead a body reacts to those in front.</summary>
    public double reactionTime = 0.2;

    /// <summary>Sideways speed for each cell away from the own lane.</summary>
    public double lanePull = 1.2;

    /// <summary>Share of an overlap that each pass removes.</summary>
    public double contactStiffness = 0.55;
    public int contactIterations = 2;

    /// <summary>Distance at which a body gives way, in body widths.</summary>
    public double yieldMargin = 2;

    /// <summary>Fastest movement sideways, in cells a second; 0: no limit.</summary>
    public double maxLatSpeed = 0.8;

    /// <summary>Share of its speed that a body keeps, however slow those ahead are.</summary>
    public double minSpeedFactor;

    /// <summary>Corners are rounded over so much of the way before and behind them.</summary>
    public double cornerSmoothing = 0.6;
}

/// <summary>What all shots have in common. Distances are cells, times are seconds.</summary>
public sealed class QVCombatParams
{
    /// <summary>Scatter for each cell of range, of towers without one of their own.</summary>
    public double aimError = 0.06;

    /// <summary>Factor on the scatter of a blast that is meant for a ship.</summary>
    public double shipAimScatterMult = 0.8;

    /// <summary>A body this near to where a shot lands is hit; a ship has its own radius.</summary>
    public double hitRadius = 0.42;
    public double shipBodyRadius = 1;

    /// <summary>The shortest flight.</summary>
    public double minFlightTime = 0.12;

    /// <summary>Height of the flight for each cell of its length, of towers without one of their own.</summary>
    public double arcPerCell = 0.12;
    public double maxArc = 1.1;

    // --- Bolts go through all enemies in their way

    /// <summary>Length of their flight, as a factor on the tower's range.</summary>
    public double pierceRangeMult = 1.15;
    public double pierceRadius = 0.26;

    /// <summary>Slower than this share of their first speed, they fade from sight.</summary>
    public double pierceFadeFraction = 0.35;

    /// <summary>Factor on the damage from each body to the next.</summary>
    public double pierceDamageFalloff = 0.7;

    // --- Towers with a head to turn

    /// <summary>They follow enemies that are still out of range, up to this factor.</summary>
    public double turnRangeMult = 1.35;

    /// <summary>They shoot when the target is so close to where the head points.</summary>
    public double fireToleranceDeg = 4;

    // --- Night. In the light of a fire basket, enemies are not missed for the dark
    public double nightMissChance = 0.25;

    /// <summary>How far such a shot goes astray, in hit radii.</summary>
    public double nightMissSpread = 2.2;

    /// <summary>Factor on the scatter of shots at enemies in the light, also by day.</summary>
    public double beaconAimMult = 0.8;

    // --- Rain

    /// <summary>Factor on the speed of enemies; above 1 and 0 change nothing.</summary>
    public double rainSpeedMul = 0.7;

    /// <summary>Factor on the blasts of towers that slow; below 1 changes nothing.</summary>
    public double rainIceAoeMul = 1.5;

    // --- Lucky hits
    public double critChance = 0.01;
    public double critMult = 3;

    /// <summary>Every shot hits when it is fired; what flies is only for show.</summary>
    public bool instantHit;

    // --- Arrows in the ground
    public int maxStuckArrows = 100;
    public double stuckArrowFadeSeconds = 0.6;
}

/// <summary>Burning ground, and the burns that enemies take from it. Times are seconds.</summary>
public sealed class QVFireParams
{
    /// <summary>How long the ground burns.</summary>
    public double patchDuration = 3;

    /// <summary>How long an enemy burns after leaving it, and the time from one hurt to the next.</summary>
    public double burnDuration = 2.1;
    public double burnTickInterval = 0.3;
    public int maxPatches = 300;

    /// <summary>Burns grow with the hit points of later waves.</summary>
    public bool burnScalesWithWave = true;
}
