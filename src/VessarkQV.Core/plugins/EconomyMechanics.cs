namespace VessarkQV.Core;

// The economies of the experiments. Their rules are not written yet: a battle with one of them goes on like any other.

/// <summary>Farms that pay after each wave.</summary>
public sealed class B1EconSim : SimMechanicBase
{
    public override string Id => "b1_econ";
}

/// <summary>Farms beside the road, which enemies raid.</summary>
public sealed class B4CEconSim : SimMechanicBase
{
    public override string Id => "b4c_econ";
}

/// <summary>Farms that send their yield home by cart.</summary>
public sealed class B4F1EconSim : SimMechanicBase
{
    public override string Id => "b4f1_econ";
}

/// <summary>Farms whose harvest ripens over waves.</summary>
public sealed class B4F3EconSim : SimMechanicBase
{
    public override string Id => "b4f3_econ";
}
