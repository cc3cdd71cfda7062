namespace VessarkQV.Game;

/// <summary>Dust: of building and tearing down, and where blasts land.</summary>
sealed class QVSmokePuffs
{
    public QVSmokePuffs(BoardSite site) { }

    public enum Kind { Place, Upgrade, Demolish }

    /// <param name="scale">How much larger than a usual tower it is.</param>
    public void Emit(Kind kind, Vector3 place, float scale) { }

    /// <param name="aoeRadius">Cells.</param>
    public void EmitBlast(Vector3 place, double aoeRadius) { }

    public void Tick(float dt) { }
}
