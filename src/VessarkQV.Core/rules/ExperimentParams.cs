namespace VessarkQV.Core;

/// <summary>The experiment in which players build farms for gold. Money is gold, shares are 0 to 1.</summary>
public sealed class B1Params
{
    /// <summary>Price of the first farm, and what each further one costs more.</summary>
    public int farmCost0 = 100;
    public int farmCostStep = 22;

    /// <summary>What a farm pays for each wave.</summary>
    public int farmYield = 46;

    /// <summary>Comes on top of each wave's reward.</summary>
    public int baseIncome = 20;

    /// <summary>Defence gets dearer by what was spent on it before, divided by this.</summary>
    public int defenseTaxScale = 2000;

    /// <summary>Building is allowed only between waves.</summary>
    public bool buildPhaseOnly = true;

    /// <summary>Share of its hit points that a dead enemy pays instead of its bounty; 0: the bounty.</summary>
    public double bountyRate = 0.1;

    // --- No rule reads these; files may have them
    public int spikeWave;
    public double spikeMult = 1.2;
    public bool forecastEnabled = true;

    // --- Points by which automatic players compare battles: for a victory, and for each life, farm and coin
    public double scoreWin = 1000;
    public double scoreLives = 15;
    public double scoreFarmFinal = 40;
    public double scoreFarmsLost = -30;
    public double scoreGold = 0.05;
}

/// <summary>The experiments in which farms stand beside the road, where enemies can get at them.</summary>
public sealed class B4Params
{
    // --- As in the experiment above
    public int farmCost0 = 90;
    public int farmCostStep = 22;
    public int farmYield = 76;
    public int baseIncome = 20;
    public int defenseTaxScale = 2000;
    public double bountyRate = 0.1;

    /// <summary>Most farms and workshops together beside one stretch of the road.</summary>
    public int segFarmCap = 2;

    /// <summary>Share of its hit points below which a building stops working.</summary>
    public double stopWork = 0.5;

    // --- Carts bring the gold of the farms home. Speed is cells a second, the period seconds
    public int cartValue = 76;
    public double cartSpeed = 0.8;
    public double cartPeriod = 2.5;

    /// <summary>Waves until a farm gives its full yield.</summary>
    public int matureWaves = 2;

    /// <summary>Share of its store that a farm pays when it is harvested early.</summary>
    public double harvestDisc = 0.5;

    // --- Workshops make farms near them yield more
    public bool wsEnabled;
    public int wsCost0 = 150;
    public int wsCostStep = 30;

    /// <summary>Share that a farm yields more.</summary>
    public double wsBonus = 0.6;

    /// <summary>Farms that one workshop serves.</summary>
    public int wsMaxLinks = 2;

    // --- Points, as above
    public double scoreWin = 1000;
    public double scoreLives = 15;
    public double scoreFarmFinal = 40;
    public double scoreFarmsLost = -30;
    public double scoreGold = 0.05;
}
