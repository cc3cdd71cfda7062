using System.Text.Json;

namespace VessarkObrent.Core;

/// <summary>Turns a saved city into text and back. It does not store the text.</summary>
public static class ObrentSave
{
    /// <summary>No city lives that long: the enemies of each wave are stronger.</summary>
    public const int LastWave = 10_000;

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

    /// <summary>False: the player could do nothing with such a city, and perhaps not even see it.</summary>
    public static bool IsPlayable(ObrentSaveData save, ObrentConfigData numbers)
    {
        if (save.gold < 0 || save.nextWave > LastWave) return false;
        return Array.TrueForAll(save.buildings ?? [], building => building != null && Enum.IsDefined((BKind)building.kind)
            && IsOnBoard(building.x, building.w, numbers.gridCols) && IsOnBoard(building.y, building.h, numbers.gridRows)
            && Math.Abs(building.hp) <= ObrentValidate.MaxNumber && Math.Abs(building.maxHp) <= ObrentValidate.MaxNumber);
    }

    static bool IsOnBoard(int from, int size, int board) => from >= 0 && from < board && size <= board - from;
}
