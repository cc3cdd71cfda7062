using System.Text.Json;

namespace VessarkObrent.Core;

/// <summary>Turns a saved city into text and back. It does not store the text.</summary>
public static class ObrentSave
{
    public static string ToJson(ObrentSaveData save) => Json.Write(save);

    /// <summary>Null: there is no city in it. Only a text that cannot be read at all is worth a warning.</summary>
    public static ObrentSaveData? FromJson(string? text)
    {
        if (string.IsNullOrWhiteSpace(text)) return null;
        try
        {
            return Json.Read<ObrentSaveData>(text) is { version: ObrentSaveData.CurrentVersion, buildings: not null } save ? save : null;
        }
        catch (JsonException error)
        {
            Log.Warn("[ObrentSave] save blob rejected (discarding): " + error.Message);
            return null;
        }
    }
}
