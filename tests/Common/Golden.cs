using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;

namespace Tests.Common;

/// <summary>
/// Texts that were right once, kept in the folder "golden". The first line that differs shows when something went another way.
/// Where it should, run the tests with UPDATE_GOLDEN=1 and read the difference like code.
/// </summary>
static class Golden
{
    public static void Check(string name, string text, [CallerFilePath] string test = "")
    {
        string path = Path.Combine(Path.GetDirectoryName(test)!, "golden", name + ".txt");
        if (Environment.GetEnvironmentVariable("UPDATE_GOLDEN") == "1") File.WriteAllText(path, text);
        Assert.That(text.TrimEnd('\n').Split('\n'), Is.EqualTo(File.ReadAllLines(path)), "UPDATE_GOLDEN=1 accepts the change");
    }

    /// <summary>The numbers that a game ships with: a line for each price, tower and wave. What is 0, false or empty stays out.</summary>
    public static void CheckShipped(JsonNode numbers, string name = "shipped-numbers", [CallerFilePath] string test = "") =>
        Check(name, string.Concat(Lines("", numbers).Select(line => line + "\n")), test);

    static IEnumerable<string> Lines(string name, JsonNode value) => value switch
    {
        JsonObject record => Filled(record).SelectMany(field => Lines($"{name} {field.Key}", field.Value!)),
        JsonArray list when list.All(item => item is JsonObject) => list.Select(item => $"{name}: {Tell(item!)}".Trim()),
        _ => [$"{name}: {Tell(value)}".Trim()],
    };

    static string Tell(JsonNode value) => value switch
    {
        JsonObject record => string.Join(", ", Filled(record).Select(field => $"{field.Key} {Tell(field.Value!)}")),
        JsonArray list => $"[{string.Join("; ", list.Select(item => Tell(item!)))}]",
        _ => value.ToString(),
    };

    static IEnumerable<KeyValuePair<string, JsonNode?>> Filled(JsonObject record) =>
        record.Where(field => field.Value is { } value && value.ToJsonString() is not ("0" or "false" or "\"\"" or "[]"));
}
