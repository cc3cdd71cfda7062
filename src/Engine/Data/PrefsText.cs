using System.Text.Json;

namespace Engine;

/// <summary>What a file of preferences holds.</summary>
/// <param name="Values">Each is a string, a float or an int.</param>
/// <param name="Writes">
/// How many writes have led to it, on all computers: the later of two files has more, however wrong the clocks are. Older programs do not
/// count, so theirs has none.
/// </param>
/// <param name="Runs">Names the latest runs that have led to it, and the last write of each.</param>
sealed record PrefsText(Dictionary<string, object> Values, long Writes, Dictionary<string, long> Runs)
{
    /// <summary>One list for each kind: the number 1 alone would not say whether it was a float.</summary>
    sealed class Lists
    {
        public long writes;
        public Dictionary<string, long> runs = [];
        public Dictionary<string, string?> texts = [];
        public Dictionary<string, float> floats = [];
        public Dictionary<string, int> ints = [];
    }

    /// <summary>Throws a <see cref="JsonException"/> when the text is damaged.</summary>
    public static PrefsText Read(string text)
    {
        Lists lists = Json.Read<Lists>(text) ?? throw new JsonException("it is empty");
        Dictionary<string, object> values = [];
        foreach ((string key, string? value) in lists.texts)
            if (value != null) values[key] = value;
        foreach ((string key, float number) in lists.floats) values[key] = number;
        foreach ((string key, int number) in lists.ints) values[key] = number;
        return new PrefsText(values, lists.writes, lists.runs);
    }

    /// <summary>The other one's last write has led to it: somebody has played on from there.</summary>
    public bool Follows(PrefsText other) =>
        other.Runs.Any(run => run.Value == other.Writes && Runs.GetValueOrDefault(run.Key) >= run.Value);

    public string Write()
    {
        Lists lists = new() { writes = Writes, runs = Runs };
        foreach ((string key, object value) in Values)
            if (value is string text) lists.texts[key] = text;
            else if (value is float number) lists.floats[key] = number;
            else lists.ints[key] = (int)value;
        return Json.Write(lists, pretty: true);
    }
}
