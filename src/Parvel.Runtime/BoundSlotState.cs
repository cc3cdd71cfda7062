namespace Parvel.Runtime;

/// <summary>Which slots of a painted frame already hold an element.</summary>
sealed class BoundSlotState
{
    /// <summary>Of the frame; empty before the first slot.</summary>
    public string AssetId = "";
    public readonly HashSet<string> SlotIds = [];
}
