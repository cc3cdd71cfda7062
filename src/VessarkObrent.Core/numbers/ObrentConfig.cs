namespace VessarkObrent.Core;

/// <summary>
/// The numbers in force. A city keeps those that it began with; new ones replace the whole tree and hold for the next city.
/// </summary>
public static class ObrentConfig
{
    const string BuiltIn = "default (baked-in)";

    public static ObrentConfigData Data { get; private set; } = ObrentDefaults.Create();

    /// <summary>Where they come from, for the log and the developer panel.</summary>
    public static string Source { get; private set; } = BuiltIn;

    /// <summary>False when there is no text, or when it breaks a rule (then the log says which one): the old numbers stay.</summary>
    public static bool ApplyJson(string? json)
    {
        if (string.IsNullOrWhiteSpace(json)) return false;
        try
        {
            if (Json.Read<ObrentConfigData>(json) is not { } numbers) return false;
            ObrentValidate.Validate(numbers);
            Finite.Require(numbers, ObrentValidate.MaxNumber);
            Data = numbers;
            Source = $"numbers_obrent.json ({json.Length} bytes)";
            return true;
        }
        catch (Exception error)
        {
            NumbersFile.TellRefusal<ObrentConfigData>("ObrentConfig", "numbers_obrent.json", json, error);
            return false;
        }
    }

    public static string ToJson() => Json.Write(Data, pretty: true);

    public static void ResetToDefault()
    {
        Data = ObrentDefaults.Create();
        Source = BuiltIn;
    }
}
