namespace VessarkQV.Core;

/// <summary>A line of a dialogue, with its speaker and the side of the portrait.</summary>
public sealed class QVDialogueLine
{
    /// <summary>Key of the speaker's name, as "char.scout".</summary>
    public string speaker = "";

    /// <summary>Key of what is said, as "dlg.ostia.1".</summary>
    public string text = "";
    public string portrait = "";
    public bool right;
}

/// <summary>A plant on the board: "shrub_…" or "tree_…". Trees are in the way of builders.</summary>
public sealed class QVVegetationDef
{
    public string id = "";
    public int x;
    public int y;
}

/// <summary>A light on the board, only for show.</summary>
public sealed class QVLightDef
{
    public string id = "";
    public int x;
    public int y;
}
