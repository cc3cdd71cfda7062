namespace Parvel.Runtime;

/// <summary>Which slots of a painted frame already hold an element.</summary>
sealed class BoundSlotState
{
    /// <summary>The frame's id; empty before the first slot is bound.</summary>
    public string AssetId = "";
    public readonly HashSet<string> SlotIds = [];
}
