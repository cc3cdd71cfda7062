using System.Runtime.CompilerServices;
using System.Text.Json.Nodes;

namespace Tests.Common;

/// <summary>
/// Texts that were right once, kept in the folder "golden". The first line that differs shows when something went another way.
/// Where it should, run the tests with UPDATE_GOLDEN=1 and read the difference like code.
/// </summary>
static class Golden
{
    /// <summary>Lines of a difference that are printed: a battle that goes another way never comes back.</summary>
    const int MostLines = 40;

    public static void Check(string name, string text, [CallerFilePath] string test = "")
    {
        string path = Path.Combine(Path.GetDirectoryName(test)!, "golden", name + ".txt");
        if (Environment.GetEnvironmentVariable("UPDATE_GOLDEN") == "1") File.WriteAllText(path, text);
        string[] differences = [.. Differences(Parts(File.ReadAllLines(path)), Parts(text.TrimEnd('\n').Split('\n'))).Take(MostLines)];
        if (differences.Length > 0) Assert.Fail(
            $"golden/{name}.txt says otherwise; UPDATE_GOLDEN=1 ./test accepts what is meant\n{string.Join('\n', differences)}");
    }

    /// <summary>Each line by its parts, with the first one before the others: it says what the line is about.</summary>
    static string[] Parts(string[] lines) =>
        [.. lines.Select(line => line.Split(", ")).SelectMany(parts => parts[1..].Select(part => $"{parts[0]}, {part}").Prepend(parts[0]))];

    static IEnumerable<string> Differences(string[] before, string[] now)
    {
        // How many parts the two texts have in common from here on.
        int[,] common = new int[before.Length + 1, now.Length + 1];
        for (int i = before.Length - 1; i >= 0; i--)
            for (int k = now.Length - 1; k >= 0; k--)
                common[i, k] = before[i] == now[k] ? common[i + 1, k + 1] + 1 : Math.Max(common[i + 1, k], common[i, k + 1]);

        int old = 0, fresh = 0;
        while (old < before.Length && fresh < now.Length)
        {
            if (before[old] == now[fresh])
            {
                old++;
                fresh++;
            }
            else if (common[old + 1, fresh] >= common[old, fresh + 1]) yield return "- " + before[old++];
            else yield return "+ " + now[fresh++];
        }
        while (old < before.Length) yield return "- " + before[old++];
        while (fresh < now.Length) yield return "+ " + now[fresh++];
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
