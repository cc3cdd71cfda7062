namespace VessarkQV.Game;

/// <summary>The fire baskets that belong to a level.</summary>
sealed class Braziers
{
    const string LightId = "brazier_1x1";

    /// <summary>From the basket's foot to its flame, in cells.</summary>
    const float FlameHeight = 0.6875f;

    readonly BoardSite site;
    readonly List<Brazier> braziers = [];

    public Braziers(BoardSite site, Torches torches)
    {
        this.site = site;
        foreach (QVLightDef light in site.Level?.lights ?? [])
            if (light.id == LightId) braziers.Add(Stand(light.x, light.y, torches));
    }

    /// <summary>The light of one that stands where a tower does; null: there is none. Rain puts it out.</summary>
    /// <param name="side">Cells that the tower covers each way.</param>
    public Node? LightAt(int x, int y, int side)
    {
        foreach (Brazier brazier in braziers)
            if (brazier.X >= x && brazier.X < x + side && brazier.Y >= y && brazier.Y < y + side) return brazier.Glow;
        return null;
    }

    /// <summary>See <see cref="BoardSite.Built"/>. Only the basket is hidden: its light stays.</summary>
    public void HideUnderTowers()
    {
        foreach (Brazier brazier in braziers) brazier.Body.Node.Active = !site.Built.Contains(site.Key(brazier.X, brazier.Y));
    }

    public void Tick(float battleDt)
    {
        Sprite? doused = site.Sim.IsRaining ? QVSpriteMap.DousedBodySprite(QVSpriteMap.BrazierTowerId, null) : null;
        foreach (Brazier brazier in braziers)
        {
            if (brazier.Fire is not { } fire) continue;
            fire.Tick(battleDt);
            brazier.Body.Sprite = doused ?? fire.CurrentSprite;
            if (brazier.Glow != null) brazier.Glow.Active = doused == null;
        }
    }

    Brazier Stand(int x, int y, Torches torches)
    {
        QVFrameAnimationClock? fire = QVSpriteMap.CreateBrazierPropAnimation();
        // Neighbours burn out of step. Half a frame more, so that rounding never shows the one before.
        if (fire != null && (3 * x + 5 * y) % fire.FrameCount is var ahead and > 0)
            fire.Tick((float)((ahead + 0.5) / fire.FramesPerSecond));
        Sprite sprite = fire?.CurrentSprite ?? QVSpriteMap.BrazierSprite;
        float scale = QVSpriteMap.HasBrazierArt ? 1 : QVSpriteMap.ScaleForWorldWidth(sprite, 1);

        Vector3 foot = BoardSite.Standing(site.Game.WorldFromGrid(x + 0.5, y + 1));
        SpriteView body = site.Place($"Brazier_{x}_{y}", sprite, BoardOrder.Standing);
        body.Node.Scale = new Vector2(scale);
        body.Node.Position = foot - new Vector3(0, scale * sprite.Bounds.Y, 0);
        QVOcclusionOutline.MarkOccluder(body);

        Node? glow = torches.Light(Flame.Prop, site.Root, phase: 2.3f * x + 4.1f * y);
        if (glow != null) glow.Position = foot with { Y = foot.Y + FlameHeight, Z = 0 };
        return new Brazier(x, y, body, glow, fire);
    }

    /// <param name="Glow">Null where it never gets dark.</param>
    sealed record Brazier(int X, int Y, SpriteView Body, Node? Glow, QVFrameAnimationClock? Fire);
}
