namespace VessarkQV.Game;

/// <summary>Numbers that jump out of whoever is hit.</summary>
sealed class QVDamagePopups
{
    public QVDamagePopups(BoardSite site, Font? font) { }

    /// <param name="landOffsetY">How far the ground is below the place.</param>
    public void Spawn(Vector3 place, double amount, bool killed, bool crit, float landOffsetY) { }

    public void Tick(float dt) { }
}
