namespace VessarkQV.Game;

/// <summary>
/// What is seen at night without a lamp: fire, and moonlight along the edge of each enemy, whose dark armour has no shape on a dark road.
/// It is a second picture above the night, and shows only where nothing stands in front.
/// </summary>
sealed class NightSight
{
    const string ShaderPath = "Shaders/VessarkQVNightSight";
    const float EdgeCells = 0.03f;

    static readonly Color moonlight = new(0.66f, 0.78f, 1, 0.8f);

    // Shared by all, so that they are drawn at once. What lies on the ground comes last: the first picture in a place is the one seen.
    static Material? standing, lying;

    readonly BoardSite site;
    readonly SpriteView source, copy;
    readonly bool isEdge;

    NightSight(BoardSite site, SpriteView source, Material material, bool isEdge)
    {
        this.site = site;
        this.source = source;
        this.isEdge = isEdge;
        copy = site.Place("NightSight", source.Sprite, BoardOrder.Torches, parent: source.Node);
        copy.Material = material;
        if (isEdge) copy.Extra = new Vector4(QVOcclusionOutline.WidthInTexels(source.Sprite, EdgeCells, source.Node.WorldScale.X), 0, 0, 0);
    }

    /// <summary>Moonlight on a body. Null where it never gets dark, like the others.</summary>
    /// <param name="seen">How much of the body itself is seen by night, from 0 to 1.</param>
    public static NightSight? EdgeOf(BoardSite site, SpriteView body, float seen)
    {
        NightSight? edge = Make(site, body, isEdge: true);
        if (edge != null) edge.copy.Extra = edge.copy.Extra with { Y = seen };
        return edge;
    }

    /// <summary>A flame in the air or on an enemy.</summary>
    public static NightSight? FlameOf(BoardSite site, SpriteView flame) => Make(site, flame);

    /// <summary>Burning ground.</summary>
    public static NightSight? PoolOf(BoardSite site, SpriteView pool) => Make(site, pool, isLying: true);

    /// <summary>After its source has changed.</summary>
    public void Follow()
    {
        float night = QVNightSceneEffect.NightAmount(site.Game);
        copy.Enabled = night > 0 && source.Enabled;
        if (!copy.Enabled) return;
        copy.Sprite = source.Sprite;
        copy.FlipX = source.FlipX;
        copy.Color = (isEdge ? moonlight : source.Color) with { A = night * source.Color.A * (isEdge ? moonlight.A : 1) };
        // The nearest has to come first, so its depth is turned round.
        copy.Node.Position = new Vector3(0, 0, -2 * source.Node.WorldPosition.Z);
    }

    static NightSight? Make(BoardSite site, SpriteView source, bool isEdge = false, bool isLying = false) =>
        IsOn(site) ? new NightSight(site, source, isLying ? lying! : standing!, isEdge) : null;

    static bool IsOn(BoardSite site)
    {
        if (!QVNightSceneEffect.NightIsOn(site.Game)) return false;
        if (standing.Exists()) return true;
        if (Assets.Load<Shader>(ShaderPath) is not { Works: true } shader) return false;
        standing = new Material(shader, "Night sight") { Queue = Material.UsualQueue + 1 };
        lying = new Material(standing) { Queue = Material.UsualQueue + 2 };
        return true;
    }
}
