namespace VessarkQV.Core;

public sealed class QVNavParams
{
    public string mode = "";
    public double offRoadCost = 60;
    public double offRoadBias = 1.5;
    public double boidsRadius = 1;
    public double boidsWeight = 0.7;
    public double containStrength = 0.6;
    public string boidsBasis = "flow";
    public double goalRadius = 0.5;
    public double cornerCut = 1;
    public double turnRate;
}

public sealed class QVCrowdParams
{
    public bool enabled = true;
    public double bodyRadius = 0.06;
    public double laneHalfWidth = 0.26;
    public double maxOffset = 0.44;
    public double traction = 8;
    public double reactionTime = 0.2;
    public double lanePull = 1.2;
    public double contactStiffness = 0.55;
    public int contactIterations = 2;
    public double yieldMargin = 2;
    public double maxLatSpeed = 0.8;
    public double minSpeedFactor;
    public double cornerSmoothing = 0.6;
}

public sealed class QVCombatParams
{
    public double aimError = 0.06;
    public double shipAimScatterMult = 0.8;
    public double hitRadius = 0.42;
    public double shipBodyRadius = 1;
    public double minFlightTime = 0.12;
    public double arcPerCell = 0.12;
    public double maxArc = 1.1;
    public double pierceRangeMult = 1.15;
    public double pierceRadius = 0.26;
    public double pierceFadeFraction = 0.35;
    public double pierceDamageFalloff = 0.7;
    public double turnRangeMult = 1.35;
    public double fireToleranceDeg = 4;
    public double nightMissChance = 0.25;
    public double nightMissSpread = 2.2;
    public double beaconAimMult = 0.8;
    public double rainSpeedMul = 0.7;
    public double rainIceAoeMul = 1.5;
    public double critChance = 0.01;
    public double critMult = 3;
    public bool instantHit;
    public int maxStuckArrows = 100;
    public double stuckArrowFadeSeconds = 0.6;
}

public sealed class QVFireParams
{
    public double patchDuration = 3;
    public double burnDuration = 2.1;
    public double burnTickInterval = 0.3;
    public int maxPatches = 300;
    public bool burnScalesWithWave = true;
}
