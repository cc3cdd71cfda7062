namespace VessarkQV.Core;

/// <summary>Movement along the waypoints: everybody has a lane, keeps his distance and makes room for those beside him.</summary>
public sealed partial class QVSim
{
    void SolveLaneSteps(double dt) { }
    void SolveLanes(QVCrowdParams numbers, double dt) { }
}
