using static VessarkQV.Core.QVValidate;

namespace VessarkQV.Core;

/// <summary>
/// The waves of endless battles. Each brings more hit points than the one before, shared among all enemies that come by then; ships and
/// bosses are on top.
/// </summary>
public static class QVEndlessWaves
{
    /// <summary>An enemy, the first wave that it comes with, and its weight when the hit points are shared out.</summary>
    public readonly record struct Rung(string Enemy, int FromWave, double Share);

    public static readonly Rung[] Ladder =
    [
        new("grunt", 1, 1),
        new("runner", 2, 0.7),
        new("drummer", 3, 0.26),
        new("armored", 4, 0.58),
        new("druid", 5, 0.26),
        new("chariot", 6, 0.44),
        new("berserker", 7, 0.4),
    ];

    public static readonly Rung ShipRung = new("transport", 8, 0);

    /// <summary>With ships and what rounding adds, they stay below <see cref="MaxSpawnsPerWave"/>.</summary>
    const int MaxTroops = 400, MaxBosses = 90;

    /// <summary>Keeps the pressure of very late waves finite. Their size has reached its limit long before.</summary>
    const double MaxPressure = 1e300;

    public static QVWaveDef[] Table(QVConfigData cfg)
    {
        QVWaveDef[] waves = new QVWaveDef[Math.Max(cfg.endless.waveCount, 1)];
        for (int i = 0; i < waves.Length; i++) waves[i] = Wave(cfg, i + 1);
        return waves;
    }

    public static QVWaveDef Wave(QVConfigData cfg, int waveNumber)
    {
        ArgumentNullException.ThrowIfNull(cfg);
        ArgumentOutOfRangeException.ThrowIfLessThan(waveNumber, 1);
        return new() { interval = IntervalFor(cfg.endless, waveNumber), entries = Entries(cfg, waveNumber) };
    }

    static QVWaveEntry[] Entries(QVConfigData cfg, int waveNumber)
    {
        List<QVWaveEntry> troops = Troops(cfg, waveNumber);
        if (troops.Count == 0) return [new() { enemy = cfg.enemies.Length > 0 ? cfg.enemies[0].id : "grunt", count = 1 }];

        int ships = HasSeaRoute(cfg) && FindEnemy(cfg, ShipRung.Enemy) >= 0 ? ShipCount(waveNumber) : 0;
        if (ships > 0) troops.Insert(0, new() { enemy = ShipRung.Enemy, count = ships });
        int bosses = FindEnemy(cfg, "boss") >= 0 ? Math.Min(BossCount(cfg.endless, waveNumber), MaxBosses) : 0;
        if (bosses > 0) troops.Add(new() { enemy = "boss", count = bosses });
        return [.. troops];
    }

    /// <summary>At least one of each kind. Too many are scaled down together.</summary>
    static List<QVWaveEntry> Troops(QVConfigData cfg, int waveNumber)
    {
        QVEndlessParams p = cfg.endless;
        double pressure = Math.Min(p.basePressure * Math.Pow(p.pressureGrowth, waveNumber - 1), MaxPressure);
        Rung[] rungs = Array.FindAll(Ladder, rung => waveNumber >= rung.FromWave && FindEnemy(cfg, rung.Enemy) >= 0);
        double shares = rungs.Sum(rung => rung.Share);
        double[] wanted = Array.ConvertAll(rungs, rung =>
        {
            double hp = QVMath.HpForWave(cfg, cfg.enemies[FindEnemy(cfg, rung.Enemy)], waveNumber);
            return Math.Max(pressure * (rung.Share / shares) / Math.Max(hp, 1), 1);
        });

        double most = Math.Clamp(p.maxBodiesPerWave, 1, MaxTroops), sum = wanted.Sum(), scale = sum > most ? most / sum : 1;
        List<QVWaveEntry> troops = [];
        for (int i = 0; i < rungs.Length; i++)
        {
            double count = Math.Round(scale * wanted[i], MidpointRounding.AwayFromZero);
            troops.Add(new() { enemy = rungs[i].Enemy, count = (int)Math.Clamp(count, 1, most) });
        }
        return troops;
    }

    /// <summary>Seconds between two spawns.</summary>
    public static double IntervalFor(QVEndlessParams p, int waveNumber) =>
        Math.Max(p.startInterval * Math.Pow(p.intervalDecay, waveNumber - 1), p.minInterval);

    public static int BossCount(QVEndlessParams p, int waveNumber)
    {
        int since = waveNumber - p.bossFirstWave;
        if (p.bossFirstWave < 1 || p.bossEveryWaves < 1 || since < 0 || since % p.bossEveryWaves != 0) return 0;
        return p.bossStackEveryWaves < 1 ? 1 : since / p.bossStackEveryWaves + 1;
    }

    /// <summary>Ships come only where there is one.</summary>
    public static bool HasSeaRoute(QVConfigData cfg) => QVValidate.HasSeaRoute(cfg);

    public static int ShipCount(int wave) => wave < ShipRung.FromWave ? 0 : wave < 20 ? 1 : wave < 34 ? 2 : 3;
}
