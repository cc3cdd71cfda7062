namespace VessarkQV.Game;

/// <summary>
/// Every flame that shines in the night: beside towers, at the goal, in fire baskets. Light that is only added would wash ink to orange.
/// So most of it brightens what it falls on instead; that at most doubles a colour, and so it is drawn twice.
/// </summary>
sealed class Torches(BoardSite site)
{
    /// <summary>Shares of the strength in the numbers: for the light that brings colours back, and for the glow that is added.</summary>
    const float Colors = 1.7f, Haze = 0.2f;

    /// <summary>How much brighter all of them burn after a victory, and the seconds until they are calm again.</summary>
    const float FlareStrength = 0.9f, FlareSeconds = 1.2f;

    /// <summary>What all lights together bring to a place, where one alone brings 1. With more, rows of towers burn out to white.</summary>
    const float Most = 1;

    readonly List<Torch> torches = [];

    /// <summary>A light has come or gone out, so the others have more or less to share.</summary>
    bool isStale;
    float seconds, flareLeft;

    /// <summary>A tower's own light, at its node.</summary>
    /// <param name="other">A light in the same place. While that is on, the tower's is not: two would bleach it.</param>
    public void Attach(Node node, QVTowerDef tower, Node? other)
    {
        Vector3 at = node.WorldPosition;
        Light(QVMath.IsBeacon(tower) ? Flame.Prop : Flame.Tower, node, 3.1f * at.X + 5.7f * at.Y, tower, other);
    }

    /// <summary>At its parent's place, and gone with it. Null when there is no night in this battle.</summary>
    /// <param name="phase">Any number. Equal ones flicker in step.</param>
    /// <param name="tower">The tower whose fire it is: rain puts out some.</param>
    /// <param name="other">See <see cref="Attach"/>.</param>
    public Node? Light(Flame flame, Node parent, float phase, QVTowerDef? tower = null, Node? other = null)
    {
        if (!QVNightSceneEffect.NightIsOn(site.Game)) return null;
        (float strength, float cells) = Measure(flame);
        if (strength <= 0 || NightLight.FireHaze is not { } haze || NightLight.FireColors is not { } colors) return null;
        Vector2 size = QVSpriteMap.ScaleForWorldSize(QVSpriteMap.FireLight, cells, cells * site.CellRatio);
        Node node = new("NightTorch", parent) { Scale = size };
        torches.Add(new Torch(
            node, Glow(node, colors), Glow(node, colors), Glow(node, haze), flame, phase % MathF.Tau, tower, other));
        isStale = true;
        return node;
    }

    public void Flare() => flareLeft = FlareSeconds;

    public void Tick(float dt)
    {
        seconds += dt;
        flareLeft = Math.Max(flareLeft - dt, 0);
        float night = QVNightSceneEffect.NightAmount(site.Game);
        if (torches.RemoveAll(torch => torch.Node.Gone) > 0) isStale = true;
        foreach (Torch torch in torches)
        {
            bool burns = torch.Other is not { Active: true } && !site.Sim.DousedByRain(torch.Tower);
            isStale |= burns != torch.Burns;
            torch.Burns = burns;
        }
        if (isStale) ShareLight();
        foreach (Torch torch in torches) Shine(torch, torch.Burns ? night : 0);
    }

    /// <summary>Each light is the weaker, the more of the others fall on its place.</summary>
    void ShareLight()
    {
        isStale = false;
        foreach (Torch torch in torches)
        {
            (float own, _) = Measure(torch.Flame);
            float all = 0;
            foreach (Torch other in torches)
                if (other.Burns) all += LightOf(other, torch.Node.WorldPosition);
            if (all > 0) torch.Share = Math.Min(1, Most * own / all);
        }
    }

    /// <summary>Falls off as its shader shows it.</summary>
    float LightOf(Torch torch, Vector3 place)
    {
        (float strength, float cells) = Measure(torch.Flame);
        Vector3 way = place - torch.Node.WorldPosition;
        float share = 1 - (way.X * way.X + way.Y * way.Y / (site.CellRatio * site.CellRatio)) / (cells * cells / 4);
        return share > 0 ? strength * share * share : 0;
    }

    static SpriteView Glow(Node node, Material material) =>
        node.Add(new SpriteView { Sprite = QVSpriteMap.FireLight, Material = material, Order = BoardOrder.Torches, Color = Color.Clear });

    void Shine(Torch torch, float night)
    {
        QVNightSceneDef def = QVConfig.Data.nightScene;
        float strength = night * torch.Share * Measure(torch.Flame).Strength * Flicker(def, torch.Phase)
            * (1 + FlareStrength * flareLeft / FlareSeconds);
        // By day there is nothing to draw.
        torch.Once.Enabled = torch.Twice.Enabled = torch.Haze.Enabled = strength > 0;
        torch.Once.Color = torch.Twice.Color = NightLight.LightColor(def.torchR, def.torchG, def.torchB, strength * Colors);
        torch.Haze.Color = NightLight.LightColor(def.torchR, def.torchG, def.torchB, strength * Haze);
    }

    /// <summary>The sum of two waves, which never repeats.</summary>
    float Flicker(QVNightSceneDef def, float phase)
    {
        if (def.torchFlickerHz <= 0) return 1;
        float turn = MathF.Tau * def.torchFlickerHz * seconds + phase;
        return 1 + Math.Clamp(def.torchFlickerAmount, 0, 1) * (0.65f * MathF.Sin(turn) + 0.35f * MathF.Sin(2.37f * turn + 1.1f));
    }

    static (float Strength, float Cells) Measure(Flame flame)
    {
        QVNightSceneDef def = QVConfig.Data.nightScene;
        return flame switch
        {
            Flame.Tower => (def.towerTorchIntensity, def.towerTorchCells),
            Flame.Goal => (def.goalTorchIntensity, def.goalTorchCells),
            _ => (def.propTorchIntensity, def.propTorchCells),
        };
    }

    sealed record Torch(
        Node Node, SpriteView Once, SpriteView Twice, SpriteView Haze, Flame Flame, float Phase, QVTowerDef? Tower, Node? Other)
    {
        public bool Burns { get; set; }

        /// <summary>What the others leave it of its strength.</summary>
        public float Share { get; set; } = 1;
    }
}
