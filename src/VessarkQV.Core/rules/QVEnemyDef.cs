namespace VessarkQV.Core;

public sealed class QVEnemyDef
{
    public string id = "";
    public double hp;
    public double speed;
    public int bounty;
    public int livesCost;
    public double armor;
    public double slowFactor;
    public bool scaleHp;
    public int raidCost;
    public string attackBehavior = "";
    public double biteDamage;
    public double biteStop;
    public double rangedDps;
    public double rangedRange;
    public double rangedPeriod;
    public double slowResistPct;
    public double slowResistRadius;
    public double healPerSec;
    public double healRadius;
    public double regenPerSec;
    public double dodge;
    public QVWaveEntry[]? cargo;
    public string cargoDelivery = "";
    public double unloadSeconds;
    public double pressureWeight;
}
