using System.Collections;

namespace Engine;

/// <summary>A data file that may replace built-in data: fetches it, has it applied, and says what came of it.</summary>
/// <param name="fallback">How the status begins when the built-in data stays.</param>
/// <param name="apply">Gets the text and the file's name; false: it is refused as a whole, and the log says why.</param>
/// <param name="namesFile">The status says which file was refused.</param>
public sealed class OverrideFile(string name, string fallback, Func<string, string, bool> apply, bool namesFile = true)
{
    public string Name { get; set; } = name;

    /// <summary>What came of the last load, for people.</summary>
    public string LastStatus { get; private set; } = "not loaded yet";

    /// <summary>The last load replaced the data.</summary>
    public bool LastApplied { get; private set; }

    public string BuildUrl(bool cacheBust) => DataFile.Address(Name, cacheBust);

    public IEnumerator LoadAsync(bool cacheBust)
    {
        LastApplied = false;
        using Request request = Web.Get(BuildUrl(cacheBust));
        yield return request;
        LastStatus = Take(request);
    }

    /// <summary>To be called when the data turned out to be of no use later on, and the built-in data is back.</summary>
    public void Refuse()
    {
        LastApplied = false;
        LastStatus = Refusal;
    }

    string Prefix => namesFile ? Name + " " : "";
    string Refusal => $"{fallback} ({Prefix}parse/validate failed)";

    string Take(Request request)
    {
        if (!request.Ok) return $"{fallback} (no override: {request.Error})";
        if (string.IsNullOrWhiteSpace(request.Text)) return $"{fallback} ({Prefix}empty)";
        LastApplied = apply(request.Text, Name);
        return LastApplied ? $"loaded {Name} ({request.Text.Length} bytes)" : Refusal;
    }
}
