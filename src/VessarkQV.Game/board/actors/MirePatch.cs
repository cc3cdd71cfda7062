namespace VessarkQV.Game;

/// <summary>A mud pit. Its mud is drawn by <see cref="QVMireDualGrid"/>, together with that of its neighbours.</summary>
sealed class MirePatch : TowerView
{
    public MirePatch(BoardSite site, QVTower tower) : base(site, tower)
    {
        Node.Position += new Vector3(0, 0, BoardSite.WithinObjectDepthStep);
        Sprite patch = QVSpriteMap.HasTowerArt(Def.id) ? QVSpriteMap.TowerSprite(Def.id) : QVSpriteMap.MirePatchSprite;
        Body = site.Place("Patch", patch, BoardOrder.Traps, parent: Node);
        Body.Node.Scale = new Vector2(QVSpriteMap.ScaleForWorldWidth(patch, 1));
        Body.Enabled = !QVMireDualGrid.IsAvailable;
    }

    public override SpriteView Body { get; }

    protected override Rect BadgeBounds => new(-0.5f, -0.5f * Site.CellRatio, 1, Site.CellRatio);

    protected override bool Wear(string? perkId) => false;
}
