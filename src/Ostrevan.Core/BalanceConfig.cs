namespace Ostrevan.Core;

/// <summary>Every number that the economy runs on, as in a numbers file. What a file leaves out is 0 or empty here, and refused.</summary>
public sealed class BalanceConfig
{
    public int classCount = GameConfig.DefaultClassCount;

    /// <summary>Owning so many of an industry doubles its output, each time.</summary>
    public int[] milestoneThresholds = [];

    /// <summary>Times the price of the industry's first unit.</summary>
    public double managerCostMultiplier;

    /// <summary>Output factor for each prestige point, compounded.</summary>
    public double prestigePerPointMult;
    public double prestigeCoefficient;
    public double prestigeDivisor;

    /// <summary>What a tap pays, in seconds of all output.</summary>
    public double clickFractionOfPerSec;
    public double clickMinimum;

    /// <summary>Without a manager an industry stops after so many seconds of output.</summary>
    public double capWindowSeconds;
    public IndustryConfig[] industries = [];
    public WonderConfig[] wonders = [];
}

public sealed class IndustryConfig
{
    public int id;
    public string name = "";
    public string nameEra2 = "";

    /// <summary>1 farming, 2 crafts, 3 culture, 4 trade, 5 the army.</summary>
    public int classId;

    /// <summary>Output of one unit a second.</summary>
    public double prodBase;

    /// <summary>Each unit costs this many times the one before.</summary>
    public double rate;

    /// <summary>Price of the first unit.</summary>
    public double baseCost;
}

public sealed class WonderConfig
{
    public string name = "";
    public string blurb = "";

    /// <summary>Output factor for each class, from class 1 on.</summary>
    public double[] classMult = [];
}
