namespace VessarkQV.Core;

public sealed partial class QVSim
{
    /// <summary>
    /// All chance in a battle. It depends on who asks (the id of a body or a shot) and what for (the salt, one for each use), never on
    /// when: so a copied battle goes on like its original.
    /// </summary>
    public static double Hash01(int seed, int salt) => QVMath.Hash01(seed, salt);
}
