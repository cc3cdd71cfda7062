namespace VessarkQV.Core;

public sealed partial class QVSim
{
    /// <summary>
    /// All chance in a battle, from 0 up to but without 1. It depends on who asks (the id of a body or a shot) and what for (the salt,
    /// one for each use), never on when: so a copied battle goes on like its original.
    /// </summary>
    public static double Hash01(int seed, int salt)
    {
        unchecked
        {
            uint hash = (uint)salt * 668265263 + (uint)seed * 374761393 + 1;
            hash ^= hash >> 13;
            hash *= 1274126177;
            hash ^= hash >> 16;
            return hash / 4294967296.0;
        }
    }
}
