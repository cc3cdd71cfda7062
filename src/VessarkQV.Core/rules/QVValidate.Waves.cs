/*
 * Rejects a config whose waves break a rule, and changes nothing in it. CheckWaves passes its
 * checks to EachWave, which runs them wave by wave in order and marks an ArgumentException with
 * its wave before it goes on to the caller. CheckEntries must come before CheckCargoOverride,
 * which indexes c.enemies with FindEnemy's result and so needs known ids.
 */
namespace VessarkQV.Core;

/// <summary>Waves: their enemies, their entrances, and what their ships carry instead of the usual men.</summary>
public static partial class QVValidate
{
    /// <summary>Under this key an error's data hold the wave that has caused it: the messages do not say which it is.</summary>
    internal const string BrokenWave = nameof(BrokenWave);

    static void CheckWaves(QVConfigData c)
    {
        Require(c.waves is { Length: > 0 }, "waves empty");
        EachWave(c, wave =>
        {
            Require(wave?.entries is { Length: > 0 }, "wave with no entries");
            CheckNumber("wave", wave.interval);
            Require(wave.interval > 0, "wave interval must be > 0");
            CheckNumber("wave", wave.waveGapSeconds);
            // Two numbers make one entrance: a length of 6 gives 3, so indices 0 to 2 pass.
            // Without a list there is one, index 0.
            int entrances = c.spawnCells == null ? 1 : c.spawnCells.Length / 2;
            foreach (int entrance in wave.entrances ?? [])
                Require(entrance >= 0 && entrance < entrances, $"wave entrance {entrance} is out of range (level has {entrances})");
            CheckEntries(c, wave.entries);
            if (wave.cargo is { Length: > 0 }) CheckCargoOverride(c, wave.entries, wave.cargo);
        });
    }

    static void EachWave(QVConfigData c, Action<QVWaveDef> check)
    {
        foreach (QVWaveDef wave in c.waves)
        {
            try
            {
                check(wave);
            }
            catch (ArgumentException error)
            {
                // Other exception types pass unmarked. For a null wave the key is there, but its
                // value is null.
                error.Data[BrokenWave] = wave;
                throw;
            }
        }
    }

    static void CheckEntries(QVConfigData c, QVWaveEntry[] entries)
    {
        // A long, because in an int 1 + 2147483647 would wrap below zero and pass the limit.
        long bodies = 0;
        foreach (QVWaveEntry entry in entries)
        {
            Require(entry != null, "wave has an empty entry");
            Require(entry.count > 0, "wave entry count must be > 0");
            Require(FindEnemy(c, entry.enemy) >= 0, $"wave references unknown enemy '{entry.enemy}'");
            bodies += entry.count;
            Require(bodies <= MaxSpawnsPerWave, $"wave spawns more than {MaxSpawnsPerWave} enemies");
        }
    }

    static void CheckCargoOverride(QVConfigData c, QVWaveEntry[] entries, QVWaveEntry[] cargo)
    {
        QVEnemyDef[] carriers = [.. entries.Select(entry => c.enemies[FindEnemy(c, entry.enemy)]).Where(QVMath.CarriesCargo)];
        string? burst = carriers.LastOrDefault(QVMath.UnloadsOnDeath)?.id;
        Require(burst == null,
            $"a wave authors a cargo override and sends '{burst}', which unloads on death — the override is read where a HULL is " +
            $"spawned, so '{burst}' would ignore it and land the roster's men");
        // Must precede the uses of carriers[0]: TrueForAll accepts an empty array, so the index
        // further down would throw.
        Require(carriers.Length > 0, "a wave authors a cargo override but sends nothing that carries cargo");
        // One kind in two entries is the same element of c.enemies twice, and passes.
        Require(Array.TrueForAll(carriers, ship => ship == carriers[0]),
            "a wave authors a cargo override and sends two kinds of carrier — one hold cannot say what each of them lands");
        ValidateCargoManifest(c, cargo, "a wave's cargo override", carriers[0].id);
    }
}
