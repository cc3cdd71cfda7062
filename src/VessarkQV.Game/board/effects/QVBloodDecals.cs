namespace VessarkQV.Game;

/// <summary>What hits leave on the ground.</summary>
sealed class QVBloodDecals
{
    public QVBloodDecals(BoardSite site) { }

    /// <param name="seed">Whose it is: the same victim bleeds in the same way.</param>
    public void Spawn(Vector3 ground, double amount, bool killed, int seed) { }

    public void Tick(float dt) { }

    /// <summary>Once a frame, while the board is seen.</summary>
    public void Render() { }
}
