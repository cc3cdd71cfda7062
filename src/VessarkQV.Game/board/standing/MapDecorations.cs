namespace VessarkQV.Game;

/// <summary>Rocks, fences, aqueducts: what the level has put beside the road.</summary>
sealed class MapDecorations
{
    readonly BoardSite site;
    readonly List<Prop> props = [];

    public MapDecorations(BoardSite site)
    {
        this.site = site;
        Rebuild();
    }

    public void Rebuild()
    {
        foreach (Prop prop in props) prop.Body.Node.Destroy();
        props.Clear();
        foreach (QVMapDecorationDef def in site.Level?.decorations ?? [])
            if (QVMapDecoration.TryFootprint(def.id, out int width, out int height))
                Add(def, width, height);
    }

    /// <summary>See <see cref="BoardSite.Built"/>.</summary>
    public void HideUnderTowers()
    {
        foreach (Prop prop in props) prop.Body.Node.Active = !site.IsBuiltOver(prop.Cells);
    }

    public void Tick(float battleDt)
    {
        foreach (Prop prop in props)
        {
            if (prop.Clock is not { } clock) continue;
            clock.Tick(battleDt);
            prop.Body.Sprite = clock.CurrentSprite;
        }
    }

    void Add(QVMapDecorationDef def, int width, int height)
    {
        QVFrameAnimationClock? clock = QVSpriteMap.CreateMapDecorationAnimation(def.id);
        // So that torches side by side do not burn in step.
        clock?.Tick((float)(Math.Abs(17 * def.x + 31 * def.y) % clock.FrameCount / clock.FramesPerSecond));
        if ((clock?.CurrentSprite ?? QVSpriteMap.MapDecorationSprite(def.id)) is not { } sprite)
        {
            Log.Warn($"[QVBoardView] missing map decoration sprite '{def.id}'");
            return;
        }
        SpriteView body = site.Place($"Decoration_{def.id}_{def.x}_{def.y}", sprite, BoardOrder.Standing);
        body.Node.Position = PlaceOf(def, sprite, width, height);
        QVOcclusionOutline.MarkOccluder(body);
        props.Add(new Prop(body, clock, site.Keys(def.x, def.y, width, height)));
    }

    /// <summary>Props stand on the lower edge of their cells. A fence hangs from the upper one, but with the depth of the lower.</summary>
    Vector3 PlaceOf(QVMapDecorationDef def, Sprite sprite, int width, int height)
    {
        Vector3 foot = BoardSite.Standing(site.Game.WorldFromGrid(def.x + width / 2f, def.y + height));
        return QVMapDecoration.UsesTopEdgeAnchor(def.id)
            ? foot + new Vector3(0, height * site.CellRatio, 0)
            : foot - new Vector3(0, sprite.Bounds.Y, 0);
    }

    sealed record Prop(SpriteView Body, QVFrameAnimationClock? Clock, int[] Cells);
}
