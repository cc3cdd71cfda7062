namespace VessarkQV.Core;

public sealed class B1Params
{
    public int farmCost0 = 100;
    public int farmCostStep = 22;
    public int farmYield = 46;
    public int baseIncome = 20;
    public int defenseTaxScale = 2000;
    public bool buildPhaseOnly = true;
    public double bountyRate = 0.1;
    public int spikeWave;
    public double spikeMult = 1.2;
    public bool forecastEnabled = true;
    public double scoreWin = 1000;
    public double scoreLives = 15;
    public double scoreFarmFinal = 40;
    public double scoreFarmsLost = -30;
    public double scoreGold = 0.05;
}

public sealed class B4Params
{
    public int farmCost0 = 90;
    public int farmCostStep = 22;
    public int farmYield = 76;
    public int baseIncome = 20;
    public int defenseTaxScale = 2000;
    public double bountyRate = 0.1;
    public int segFarmCap = 2;
    public double stopWork = 0.5;
    public int cartValue = 76;
    public double cartSpeed = 0.8;
    public double cartPeriod = 2.5;
    public int matureWaves = 2;
    public double harvestDisc = 0.5;
    public bool wsEnabled;
    public int wsCost0 = 150;
    public int wsCostStep = 30;
    public double wsBonus = 0.6;
    public int wsMaxLinks = 2;
    public double scoreWin = 1000;
    public double scoreLives = 15;
    public double scoreFarmFinal = 40;
    public double scoreFarmsLost = -30;
    public double scoreGold = 0.05;
}
