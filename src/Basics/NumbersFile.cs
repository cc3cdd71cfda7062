using System.Reflection;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Basics;

/// <summary>A file that replaces all numbers of a game, or none.</summary>
public static class NumbersFile
{
    /// <summary>Says which rule a file breaks, and whether it breaks it for lack of numbers: what a file leaves out is 0.</summary>
    /// <param name="who">Who refuses it, for the log.</param>
    public static void TellRefusal<T>(string who, string file, string text, Exception error)
    {
        Log.Warn($"[{who}] {file} rejected, keeping previous config: {error.Message}");
        if (error is JsonException) return;
        Dictionary<string, JsonElement> given = Json.Read<Dictionary<string, JsonElement>>(text)!;
        string? missing = typeof(T).GetFields(BindingFlags.Public | BindingFlags.Instance)
            .Where(field => !field.IsDefined(typeof(JsonIgnoreAttribute)))
            .Select(field => field.Name).FirstOrDefault(name => !given.ContainsKey(name));
        if (missing != null) Log.Info($"[{who}] {file} must hold all numbers, but \"{missing}\" is missing");
    }
}
