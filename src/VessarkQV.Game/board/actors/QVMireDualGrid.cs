namespace VessarkQV.Game;

/// <summary>The surface of all mud pits together.</summary>
sealed class QVMireDualGrid
{
    public QVMireDualGrid(BoardSite site) { }

    public void Follow(float dt) { }
}
