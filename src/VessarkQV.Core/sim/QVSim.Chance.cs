namespace VessarkQV.Core;

public sealed partial class QVSim
{
    /// <summary>
    /// All chance in a battle. It depends on the id of a body or a shot (the seed) and on the use (the salt, one for each), never on the
    /// time: so a copied battle goes on like its original.
    /// </summary>
    public static double Hash01(int seed, int salt) => QVMath.Hash01(seed, salt);
}
