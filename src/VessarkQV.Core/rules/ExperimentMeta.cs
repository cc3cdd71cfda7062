namespace VessarkQV.Core;

/// <summary>Which experiment a numbers file was made for. Only people read it.</summary>
public sealed class ExperimentMeta
{
    public string id = "";
    public string display_name = "";
    public string[] sim_mechanics = [];
    public string[] view_mechanics = [];
}

/// <summary>The pressure that each wave was designed for, and where the curve comes from.</summary>
public sealed class QVPressureCurveDef
{
    public string source = "";
    public double[]? targetPressure;
}
