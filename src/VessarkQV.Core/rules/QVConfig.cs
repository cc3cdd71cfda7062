namespace VessarkQV.Core;

/// <summary>
/// The numbers in force. Fetch them once per use and never write into them: a battle that needs others works on a copy. New numbers replace
/// the whole tree, so code that still holds the old one keeps reading consistent values.
/// </summary>
public static class QVConfig
{
    const string BuiltIn = "default (baked-in)";

    public static QVConfigData Data { get; private set; } = QVDefaults.Create();

    /// <summary>Where they come from, for people.</summary>
    public static string Source { get; private set; } = BuiltIn;

    /// <summary>False when there is no text, or when it breaks a rule (then the log says which one): the old numbers stay.</summary>
    public static bool ApplyJson(string? json, string sourceName)
    {
        if (string.IsNullOrWhiteSpace(json)) return false;
        try
        {
            if (Json.Read<QVConfigData>(json) is not { } numbers) return false;
            QVValidate.Validate(numbers);
            Finite.Require(numbers, QVValidate.MaxNumber);
            Data = numbers;
            Source = $"{sourceName} ({json.Length} bytes)";
            return true;
        }
        catch (Exception error)
        {
            NumbersFile.TellRefusal<QVConfigData>("QVConfig", sourceName, json, error);
            return false;
        }
    }

    public static void ResetToDefault()
    {
        Data = QVDefaults.Create();
        Source = BuiltIn;
    }

    public static string ToJson() => Json.Write(Data, pretty: true);
}
