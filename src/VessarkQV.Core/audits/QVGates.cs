/*
 * Runs the six gates and gathers their results into one report, in the order listed. Each gate
 * receives only the config, the facts or both, never another gate's result. The helpers here give
 * the gates culture-independent text and resolve a wave's entries to enemy definitions.
 */
using System.Globalization;

namespace VessarkQV.Core;

/// <summary>Asks the numbers of the main game six questions about their design. Each has a file of its own.</summary>
public static partial class QVGates
{
    public static QVGateReport RunAll(QVConfigData cfg, QVGateFacts facts) => new(
    [
        JudgePressureCurve(cfg),
        JudgeWaveEquivalent(cfg),
        JudgeRangePrices(cfg),
        JudgeArmour(cfg, facts),
        JudgePause(facts),
        JudgeAnchor(cfg, facts),
    ]);

    /// <summary>
    /// An interpolated string converts to FormattableString only by itself, not when joined with +,
    /// so callers wrap each piece separately.
    /// </summary>
    static string Text(FormattableString text) => text.ToString(CultureInfo.InvariantCulture);
    static string Percent(double share) => Text($"{share * 100:F0}%");
    static string List(IEnumerable<double> values, string format) =>
        "[" + string.Join(',', values.Select(value => value.ToString(format, CultureInfo.InvariantCulture))) + "]";

    /// <summary>The enemies of a wave; unknown kinds are left out.</summary>
    static IEnumerable<(QVEnemyDef Enemy, int Count)> EnemiesOf(QVConfigData cfg, QVWaveDef wave)
    {
        // A null entry list yields nothing. FindEnemy answers with an index, and a negative one
        // means an unknown kind.
        foreach (QVWaveEntry entry in wave.entries ?? [])
            if (QVValidate.FindEnemy(cfg, entry.enemy) is >= 0 and int index)
                yield return (cfg.enemies[index], entry.count);
    }

    /// <summary>
    /// Looks at no source itself: the verdict rests on the supplied facts, and the fixed text is
    /// used only when a failure comes without evidence.
    /// </summary>
    static QVGateResult JudgePause(QVGateFacts facts)
    {
        QVGateResult gate = new("G5", "Can the player pause at any time? Can commands be queued while paused?");
        if (facts.PlayerPauseFound) return gate.Pass(facts.PauseEvidence);
        return gate.Fail(facts.PauseEvidence.Length > 0
            ? facts.PauseEvidence
            : "No pause-related source audit facts were supplied (facts.PlayerPauseFound unset) — treated as not found.");
    }
}
