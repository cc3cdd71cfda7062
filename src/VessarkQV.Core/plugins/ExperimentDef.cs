namespace VessarkQV.Core;

/// <summary>Another way to play: numbers and texts of its own, rules that join the battle, and what the screen shows of them.</summary>
public sealed class ExperimentDef
{
    public string id = "";
    public string displayName = "";

    /// <summary>Name of the numbers file.</summary>
    public string configFile = "";

    /// <summary>Names of the text files begin with it.</summary>
    public string stringsPrefix = "";

    /// <summary>The rules to attach to each battle, in this order.</summary>
    public string[] simMechanicIds = [];
    public string[] viewMechanicIds = [];
}
