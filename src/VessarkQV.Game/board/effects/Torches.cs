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

    readonly List<Torch> torches = [];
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
        return node;
    }

    public void Flare() => flareLeft = FlareSeconds;

    public void Tick(float dt)
    {
        seconds += dt;
        flareLeft = Math.Max(flareLeft - dt, 0);
        float night = QVNightSceneEffect.NightAmount(site.Game);
        for (int i = torches.Count - 1; i >= 0; i--)
        {
            if (torches[i].Node.Gone) torches.RemoveAt(i);
            else Shine(torches[i], night);
        }
    }

    static SpriteView Glow(Node node, Material material) =>
        node.Add(new SpriteView { Sprite = QVSpriteMap.FireLight, Material = material, Order = BoardOrder.Torches, Color = Color.Clear });

    void Shine(Torch torch, float night)
    {
        if (torch.Other is { Active: true } || torch.Tower != null && site.Sim.DousedByRain(torch.Tower)) night = 0;
        QVNightSceneDef def = QVConfig.Data.nightScene;
        float strength = night * Measure(torch.Flame).Strength * Flicker(def, torch.Phase) * (1 + FlareStrength * flareLeft / FlareSeconds);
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
        Node Node, SpriteView Once, SpriteView Twice, SpriteView Haze, Flame Flame, float Phase, QVTowerDef? Tower, Node? Other);
}
