using static VessarkQV.Core.Tests.Refusals;

namespace VessarkQV.Core.Tests;

/// <summary>Board size, way, economy, enemies and waves.</summary>
public sealed class ValidationTests
{
    [Test]
    public void Way() => Check(Numbers,
        ("Value cannot be null. (Parameter 'f')", c => c.cloudShadow = null!),
        ("grid too small", c => c.gridCols = 2),
        ("grid too large", c => c.gridRows = 257),
        ("waypoints must be flat [x,y] pairs, >= 2 points", c => c.waypoints = null!),
        ("waypoints must be flat [x,y] pairs, >= 2 points", c => c.waypoints = [0, 0, 0, 3, 2]),
        ("waypoint (9,0) out of grid", c => c.waypoints = [0, 0, 9, 0]),
        ("path segment (0,0)->(1,1) not axis-aligned", c => c.waypoints = [0, 0, 1, 1]),
        ("zero-length path segment at (0,0)", c => c.waypoints = [0, 0, 0, 0]));

    [Test]
    public void Economy() => Check(Numbers,
        ("startGold out of range", c => c.startGold = 0),
        ("startLives out of range", c => c.startLives = 0),
        ("waveRewardBase out of range", c => c.waveRewardBase = -1),
        ("waveRewardPerWave out of range", c => c.waveRewardPerWave = -1),
        ("waveRewardPaidWaves out of range", c => c.waveRewardPaidWaves = 1_000_000_001),
        ("waveRewardBase and waveRewardPerWave cannot both be 0 — the economy would silently die",
            c => c.waveRewardBase = c.waveRewardPerWave = 0),
        (Fine, c => c.waveRewardBase = 0),
        ("bountyPct out of range", c => c.bountyPct = -1),
        ("sellRefundRate must be a finite number", c => c.sellRefundRate = double.NaN),
        ("sellRefundRate must be in [0,1]", c => c.sellRefundRate = 1.1),
        ("hpScaleBase must be in [1, 1000000000]", c => c.hpScaleBase = 0.5),
        ("upgradeCostMult2 must be in [0, 1000000000]", c => c.upgradeCostMult2 = 1e10),
        ("upgrade cost mults must be > 0", c => c.upgradeCostMult3 = 0),
        ("damageLevelMult must be > 0", c => c.damageLevelMult = 0),
        ("slowDuration must be > 0", c => c.slowDuration = 0),
        ("waveGapSeconds must be a finite number", c => c.waveGapSeconds = double.PositiveInfinity),
        ("goalYieldGold out of range", c => c.goalYieldGold = -1),
        ("goalYieldPeriod must be in [0, 1000000000]", c => c.goalYieldPeriod = -1),
        ("goalYieldGold is set but goalYieldPeriod is not — the defended building would pay on every tick", c => c.goalYieldPeriod = 0),
        ("b4.farmCost0 out of range", c => c.b4.farmCost0 = 0),
        ("b4.farmCostStep out of range", c => c.b4.farmCostStep = -1),
        ("b4.farmYield out of range", c => c.b4.farmYield = -1),
        ("b4.baseIncome out of range", c => c.b4.baseIncome = -1),
        ("b4.defenseTaxScale must be a positive int", c => c.b4.defenseTaxScale = 0),
        ("b4.bountyRate must be in [0,1]", c => c.b4.bountyRate = 1.1),
        ("b4.segFarmCap must be >= 1", c => c.b4.segFarmCap = 0),
        ("b4.stopWork must be in (0,1)", c => c.b4.stopWork = 1),
        ("b4.wsCost0 must be > 0", c => c.b4.wsCost0 = 0),
        ("b4.wsCostStep must be >= 0", c => c.b4.wsCostStep = -1),
        ("b4.wsBonus must be in (0,10]", c => c.b4.wsBonus = double.NaN),
        ("b4.wsMaxLinks must be >= 1", c => c.b4.wsMaxLinks = 0),
        ("b4.cartValue out of range", c => c.b4.cartValue = -1),
        ("b4.cartSpeed must be > 0", c => c.b4.cartSpeed = 0),
        ("b4.cartPeriod must be > 0", c => c.b4.cartPeriod = 0),
        ("b4.matureWaves must be >= 1", c => c.b4.matureWaves = 0),
        ("b4.harvestDisc must be in (0,1]", c => c.b4.harvestDisc = 0),
        ("b1.defenseTaxScale must be a positive int", c => c.b1 = new() { defenseTaxScale = 0, farmCost0 = 0 }),
        ("b1.bountyRate must be in [0,1]", c => c.b1.bountyRate = 1.1),
        ("b1.farmCost0 out of range", c => c.b1.farmCost0 = 0),
        ("b1.farmCostStep out of range", c => c.b1.farmCostStep = -1),
        ("b1.farmYield out of range", c => c.b1.farmYield = -1),
        ("b1.baseIncome out of range", c => c.b1.baseIncome = -1));

    [Test]
    public void Enemies() => Check(Numbers,
        ("enemies empty", c => c.enemies = []),
        ("enemy missing id", c => c.enemies[3] = null!),
        ("enemy grunt hp must be > 0", c => c.Enemy("grunt").hp = 0),
        ("enemy grunt speed must be > 0", c => c.Enemy("grunt").speed = 0),
        ("enemy grunt bounty out of range", c => c.Enemy("grunt").bounty = -1),
        ("enemy grunt livesCost out of range", c => c.Enemy("grunt").livesCost = 0),
        ("enemy grunt armor must be in [0, 1000000000]", c => c.Enemy("grunt").armor = -1),
        ("enemy grunt slowFactor must be in [0,1]", c => c.Enemy("grunt").slowFactor = 1.1),
        ("enemy grunt raidCost out of range", c => c.Enemy("grunt").raidCost = -1),
        ("enemy grunt attackBehavior 'Bite' invalid (none|bite|ranged)", c => c.Enemy("grunt").attackBehavior = "Bite"),
        ("enemy grunt biteDamage must be in (0,1]", c => c.Enemy("grunt").attackBehavior = "bite"),
        ("enemy grunt biteStop must be in (0,5]", c => { c.Enemy("grunt").attackBehavior = "bite"; c.Enemy("grunt").biteDamage = 1; }
    ),
        ("enemy grunt rangedDps must be in [0,1]", c => { c.Enemy("grunt").attackBehavior = "ranged"; c.Enemy("grunt").rangedDps = 1.1; }
    ),
        ("enemy grunt rangedRange must be in (0,10]", c => c.Enemy("grunt").attackBehavior = "ranged"),
        ("enemy grunt rangedPeriod must be in (0,10]",
            c => { c.Enemy("grunt").attackBehavior = "ranged"; c.Enemy("grunt").rangedRange = 1; }
    ),
        ("enemy druid healPerSec must be in [0, 1000000000]", c => c.Enemy("druid").healPerSec = -1),
        ("enemy runner dodge must be <= 0.9", c => c.Enemy("runner").dodge = 0.91),
        (Fine, c => c.Enemy("runner").dodge = 0.9),
        ("enemy druid heals but healRadius must be in (0,10] cells", c => c.Enemy("druid").healRadius = 0),
        ("enemy grunt healRadius must be <= 10 cells", c => c.Enemy("grunt").healRadius = 10.1),
        ("enemy drummer slowResistPct must be <= 0.85", c => c.Enemy("drummer").slowResistPct = 0.86),
        ("enemy drummer carries a drum but slowResistRadius must be in (0,10] cells", c => c.Enemy("drummer").slowResistRadius = 0),
        ("enemy grunt slowResistRadius must be <= 10 cells", c => c.Enemy("grunt").slowResistRadius = 10.1));

    [Test]
    public void Waves() => Check(Numbers,
        ("waves empty", c => c.waves = []),
        ("wave with no entries", c => c.waves[1] = null!),
        ("wave with no entries", c => c.waves[1].entries = []),
        ("wave has an empty entry", c => c.waves[1].entries![0] = null!),
        ("wave interval must be > 0", c => c.waves[1].interval = 0),
        ("wave waveGapSeconds must be in [0, 1000000000]", c => c.waves[1].waveGapSeconds = -1),
        ("wave entrance 1 is out of range (level has 1)", c => c.waves[1].entrances = [0, 1]),
        ("wave entry count must be > 0", c => c.waves[1].entries![0].count = 0),
        ("wave references unknown enemy 'Grunt'", c => c.waves[1].entries![0].enemy = "Grunt"),
        ("wave spawns more than 500 enemies", c => c.waves[1].entries = [Of("grunt", 300), Of("runner", int.MaxValue)]),
        (Fine, c => c.waves[1].entries = [Of("grunt", 300), Of("runner", 200)]),
        ("a wave authors a cargo override and sends 'chariot', which unloads on death — the override is read where a HULL is spawned, " +
            "so 'chariot' would ignore it and land the roster's men",
            c => c.waves[1] = new() { interval = 1, entries = [Of("chariot", 1)], cargo = [Of("grunt", 1)] }),
        ("a wave authors a cargo override but sends nothing that carries cargo", c => c.waves[1].cargo = [Of("grunt", 1)]),
        ("a wave authors a cargo override and sends two kinds of carrier — one hold cannot say what each of them lands",
            c =>
            {
                c.Enemy("chariot").cargoDelivery = "";
                c.waves[1] = new() { interval = 1, entries = [Of("chariot", 1), Of("transport", 1)], cargo = [Of("grunt", 1)] };
            }
    ),
        ("a wave's cargo override carries itself",
            c => c.waves[1] = new() { interval = 1, entries = [Of("transport", 1)], cargo = [Of("transport", 1)] }),
        ("enemy transport unloadSeconds must be <= 10 — the hull is untouchable while it fades",
            c => c.Enemy("transport").unloadSeconds = 10.1),
        ("enemy transport cargoDelivery is 'Moor' — it must be 'moor', 'death', or empty",
            c => c.Enemy("transport").cargoDelivery = "Moor"),
        ("enemy transport says how it unloads ('moor') but carries nothing", c => c.Enemy("transport").cargo = null),
        ("enemy transport has a cargo slot with no enemy id", c => c.Enemy("transport").cargo = [null!]),
        ("enemy transport carries 0 of 'grunt' — a cargo count must be > 0", c => c.Enemy("transport").cargo = [Of("grunt", 0)]),
        ("enemy transport carries unknown enemy 'trojan'", c => c.Enemy("transport").cargo = [Of("trojan", 1)]),
        ("enemy transport carries itself", c => c.Enemy("transport").cargo = [Of("transport", 1)]),
        ("enemy transport carries 'chariot', which is itself a carrier — cargo depth is one",
            c => c.Enemy("transport").cargo = [Of("chariot", 1)]),
        ("enemy transport carries 25 soldiers; the ceiling is 24", c => c.Enemy("transport").cargo = [Of("grunt", 12), Of("runner", 13)]),
        (Fine, c => c.Enemy("transport").cargo = [Of("grunt", 12), Of("runner", 12)]));
}
