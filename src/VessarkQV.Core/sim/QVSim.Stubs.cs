/*
 * Both crowd steps have empty bodies, so calling them moves no enemy.
 */
namespace VessarkQV.Core;

public sealed partial class QVSim
{
    // movement
    void SolveCrowdSteps(double dt) { }
    void SolveCrowdLateral(double dt) { }
}
