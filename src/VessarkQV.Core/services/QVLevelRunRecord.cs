using System.Text;

namespace VessarkQV.Core;

/// <summary>One level as it was played: how it went, and every action of the player.</summary>
public sealed class QVLevelRunRecord
{
    public const string EventName = "level_play";
    public const string ActBuild = "build", ActUpgrade = "upgrade", ActPerk = "perk", ActSell = "sell";

    /// <summary>A run is interrupted as long as nothing else ends it: that is what a killed program leaves behind.</summary>
    public const string OutcomeVictory = "victory", OutcomeDefeat = "defeat", OutcomeAbandon = "abandon", OutcomeRestart = "restart",
        OutcomeInterrupted = "interrupted";

    public const int AbandonedLivesLeft = -1;
    public const double UnknownEndT = -1;

    public string AppVersion = "";
    public string LevelId = "";
    public int LevelIndex = -1;
    public bool Endless;

    /// <summary>UTC, in milliseconds since 1970.</summary>
    public long StartedAtMs;

    /// <summary>Seconds played when the run ended.</summary>
    public double EndT = UnknownEndT;

    /// <summary>Seconds played so far, without pauses.</summary>
    public double Seconds;
    public string Outcome = "";
    public int Wave;
    public int Lives;
    public int Gold;
    public int Stars;
    public readonly List<Action> Actions = [];

    /// <summary>Known only for a battle that was fought to its end.</summary>
    public int LivesLeft => Outcome is OutcomeVictory or OutcomeDefeat ? Lives : AbandonedLivesLeft;

    public void Add(Action action) => Actions.Add(action);

    /// <summary>The run as members of an analytics event, without the braces around them.</summary>
    public string ToPropertiesJson()
    {
        StringBuilder json = new("\"game\":\"VessarkQV\"", Actions.Count * 96 + 256);
        Add(json, "app_version", AppVersion);
        Add(json, "level_id", LevelId);
        json.Append($",\"level_index\":{LevelIndex},\"endless\":{(Endless ? "true" : "false")},\"started_at_ms\":{StartedAtMs}");
        json.Append($",\"end_t\":{(EndT < 0 ? UnknownEndT : Rounded(EndT))},\"play_seconds\":{Rounded(Seconds)}");
        Add(json, "outcome", Outcome);
        json.Append($",\"lives_left\":{LivesLeft},\"wave\":{Wave},\"lives\":{Lives},\"gold\":{Gold},\"stars\":{Stars}");
        json.Append($",\"action_count\":{Actions.Count},\"actions\":[");
        for (int i = 0; i < Actions.Count; i++)
        {
            if (i > 0) json.Append(',');
            Actions[i].AppendTo(json);
        }
        return json.Append(']').ToString();
    }

    static void Add(StringBuilder json, string key, string text) =>
        json.Append($",\"{key}\":\"").AppendEscaped(text, withLetters: true).Append('"');

    static double Rounded(double seconds) => Math.Round(seconds, 2);

    /// <param name="t">Seconds played in this run.</param>
    /// <param name="ts">The battle's own clock.</param>
    /// <param name="level">After the action; 0 for a new tower.</param>
    public readonly record struct Action(double t, double ts, string act, int x, int y, string tower, int level, string? perk, int wave)
    {
        internal void AppendTo(StringBuilder json)
        {
            json.Append($"{{\"t\":{Rounded(t)},\"ts\":{Rounded(ts)}");
            Add(json, "act", act);
            json.Append($",\"x\":{x},\"y\":{y},\"wave\":{wave}");
            if (!string.IsNullOrEmpty(tower)) Add(json, "tower", tower);
            if (level > 0) json.Append($",\"level\":{level}");
            if (!string.IsNullOrEmpty(perk)) Add(json, "perk", perk);
            json.Append('}');
        }
    }
}
