namespace VessarkQV.Core;

/// <summary>The enemies that one generated wave may have.</summary>
public sealed class QVWaveSpec
{
    /// <summary>They come in any case.</summary>
    public (string Enemy, int Count)[] fixedEntries = [];

    /// <summary>They fill up what is missing to the wave's pressure.</summary>
    public string[] flexiblePool = [];
}

/// <summary>One spec for each wave, in order.</summary>
public sealed class QVWavePoolPlan
{
    public QVWaveSpec[] specs = [];
}

/// <summary>
/// Composes waves that bring a wanted sum of hit points as exactly as whole enemies can. The same numbers always give the same waves.
/// It is meant for pools of two or three kinds: every further kind makes the search forty times longer.
/// </summary>
public static class QVWaveGenerator
{
    /// <summary>How far above and below the first guess counts are tried.</summary>
    const int MaxRadius = 20;

    /// <summary>A wave so close to its pressure needs no further search.</summary>
    const double ExactEnough = 1e-6;

    /// <summary>Throws when a wave misses its pressure by more than the tolerance: then its pool or the curve has to change.</summary>
    public static (QVWaveDef[] Waves, double[] Efforts, double[] RelErrors) GenerateWaves(QVConfigData cfg, double[] targetPressure,
        QVWavePoolPlan pools, double[] intervals, double maxRelError)
    {
        if (pools.specs.Length != targetPressure.Length) throw new ArgumentException("targetPressure/pools length mismatch");
        if (intervals.Length != targetPressure.Length) throw new ArgumentException("targetPressure/intervals length mismatch");

        QVWaveDef[] waves = new QVWaveDef[targetPressure.Length];
        double[] efforts = new double[waves.Length], relErrors = new double[waves.Length];
        for (int i = 0; i < waves.Length; i++)
        {
            QVWaveEntry[] entries = SolveWave(cfg, i + 1, targetPressure[i], pools.specs[i], out efforts[i], out relErrors[i]);
            if (relErrors[i] > maxRelError)
                throw new InvalidOperationException(
                    $"wave {i + 1}: best achievable relative error {relErrors[i]:P2} exceeds tolerance {maxRelError:P0} " +
                    $"(target={targetPressure[i]:F1}, actual={efforts[i]:F1}) -- widen the flexible pool (add a finer-grained " +
                    "enemy type) or adjust the curve for this wave.");
            waves[i] = new QVWaveDef { entries = entries, interval = intervals[i] };
        }
        return (waves, efforts, relErrors);
    }

    public static QVWaveEntry[] SolveWave(QVConfigData cfg, int waveNumber, double target, QVWaveSpec? spec,
        out double actualEffort, out double relError)
    {
        if (spec == null || spec.fixedEntries.Length + spec.flexiblePool.Length == 0)
            throw new ArgumentException($"wave {waveNumber}: empty wave spec (no fixed entries, no flexible pool)");

        List<QVWaveEntry> entries = [];
        foreach ((string enemy, int count) in spec.fixedEntries) entries.Add(new() { enemy = enemy, count = count });
        double fixedEffort = EffortOf(entries);

        if (spec.flexiblePool.Length > 0)
        {
            QVEnemyDef[] pool = Array.ConvertAll(spec.flexiblePool, Find);
            double[] unit = Array.ConvertAll(pool, enemy => QVMath.HpForWave(cfg, enemy, waveNumber));
            int[] naive = NaiveCounts(cfg, waveNumber, pool, unit, Math.Max(target - fixedEffort, 0));
            int[] counts = BestCounts(unit, naive, fixedEffort, target);
            for (int i = 0; i < pool.Length; i++)
                if (counts[i] > 0) entries.Add(new() { enemy = pool[i].id, count = counts[i] });
        }

        // A wave must not be empty.
        if (entries.Count == 0) entries.Add(new() { enemy = spec.flexiblePool[0], count = 1 });
        actualEffort = EffortOf(entries);
        relError = RelError(actualEffort, target);
        return [.. entries];

        QVEnemyDef Find(string id)
        {
            int index = QVValidate.FindEnemy(cfg, id);
            return index >= 0 ? cfg.enemies[index] : throw new ArgumentException($"wave {waveNumber}: unknown enemy '{id}'");
        }

        double EffortOf(List<QVWaveEntry> wave)
        {
            double sum = 0;
            foreach (QVWaveEntry entry in wave) sum += QVMath.HpForWave(cfg, Find(entry.enemy), waveNumber) * entry.count;
            return sum;
        }
    }

    /// <summary>The first guess: the effort is shared out by pressure weight.</summary>
    static int[] NaiveCounts(QVConfigData cfg, int waveNumber, QVEnemyDef[] pool, double[] unit, double effort)
    {
        double[] weights = Array.ConvertAll(pool, enemy =>
            enemy.pressureWeight > 0 ? enemy.pressureWeight : QVMath.PressureWeight(cfg, enemy));
        double sum = weights.Sum();
        int[] counts = new int[pool.Length];
        for (int i = 0; i < pool.Length; i++)
        {
            double count = Math.Round(effort * (sum > 0 ? weights[i] / sum : 1.0 / pool.Length) / unit[i]);
            if (!(count <= int.MaxValue - MaxRadius))
                throw new ArgumentException($"wave {waveNumber}: '{pool[i].id}' with {unit[i]} hit points cannot fill {effort}");
            counts[i] = (int)Math.Max(count, 0);
        }
        return counts;
    }

    /// <summary>The counts that come closest; of equally good ones the first in the order of the search.</summary>
    static int[] BestCounts(double[] unit, int[] naive, double fixedEffort, double target)
    {
        double missing = Math.Max(target - fixedEffort, 0);
        int[] best = naive;
        double bestError = Math.Abs(Effort(unit, naive) - missing);
        for (int radius = 1; radius <= MaxRadius; radius++)
        {
            foreach (int[] candidate in Rim(naive, radius))
            {
                double error = Math.Abs(Effort(unit, candidate) - missing);
                if (error >= bestError) continue;
                best = candidate;
                bestError = error;
            }
            if (RelError(fixedEffort + Effort(unit, best), target) <= ExactEnough) break;
        }
        return best;
    }

    /// <summary>Only the perturbations that no smaller radius has, in their order: the others were tried before.</summary>
    static IEnumerable<int[]> Rim(int[] naive, int radius)
    {
        foreach (int[] others in Perturbations(naive[..^1], radius))
        {
            bool onRim = false;
            for (int i = 0; i < others.Length; i++) onRim |= Math.Abs(others[i] - naive[i]) == radius;
            for (int last = naive[^1] - radius; last <= naive[^1] + radius; last += onRim ? 1 : 2 * radius)
                if (last >= 0) yield return [.. others, last];
        }
    }

    public static double RelErrorOf(double[] unit, int[] counts, double target) => RelError(Effort(unit, counts), target);

    static double RelError(double effort, double target) => Math.Abs(effort - target) / Math.Max(target, 1e-9);

    static double Effort(double[] unit, int[] counts)
    {
        double sum = 0;
        for (int i = 0; i < unit.Length; i++) sum += unit[i] * counts[i];
        return sum;
    }

    /// <summary>All counts from 0 up that differ from the given ones by the radius at most. The last one counts up fastest.</summary>
    public static IEnumerable<int[]> Perturbations(int[] naive, int radius)
    {
        int[] lowest = Array.ConvertAll(naive, count => Math.Max(count - radius, 0));
        int[] counts = [.. lowest];
        while (true)
        {
            yield return [.. counts];
            int i = naive.Length - 1;
            for (; i >= 0 && counts[i] == naive[i] + radius; i--) counts[i] = lowest[i];
            if (i < 0) yield break;
            counts[i]++;
        }
    }
}
