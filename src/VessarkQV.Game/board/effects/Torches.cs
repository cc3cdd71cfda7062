namespace VessarkQV.Game;

/// <summary>
/// Every flame that shines in the night: beside towers, at the goal, in fire baskets. They flicker. Light that is only added would wash ink
/// to orange, so most of it gives what it falls on its own colours back. That at most doubles them, and so it is done twice.
/// </summary>
sealed class Torches(BoardSite site)
{
    /// <summary>Of the numbers' strength: by day again, and the air around it.</summary>
    const float Colors = 1.7f, Haze = 0.2f;

    /// <summary>How much brighter all of them burn for joy, and the seconds until they are calm again.</summary>
    const float FlareStrength = 0.9f, FlareSeconds = 1.2f;

    readonly List<Torch> torches = [];
    float seconds, flareLeft;

    /// <summary>A tower's own light, at its node.</summary>
    public void Attach(Node node, QVTowerDef tower)
    {
        Vector3 at = node.WorldPosition;
        Light(QVMath.IsBeacon(tower) ? Flame.Prop : Flame.Tower, node, 3.1f * at.X + 5.7f * at.Y, tower);
    }

    /// <summary>At its parent's place, and gone with it. Null when there is no night in this battle.</summary>
    /// <param name="phase">Any number. Equal ones flicker in step.</param>
    /// <param name="tower">Rain puts out the fires of some.</param>
    public Node? Light(Flame flame, Node parent, float phase, QVTowerDef? tower = null)
    {
        if (!QVNightSceneEffect.NightIsOn(site.Game)) return null;
        (float strength, float cells) = Measure(flame);
        if (strength <= 0 || NightLight.FireHaze is not { } haze || NightLight.FireColors is not { } colors) return null;
        var node = new Node("NightTorch", parent) { Scale = QVSpriteMap.ScaleForWorldSize(QVSpriteMap.FireLight, cells, cells * site.CellRatio) };
        torches.Add(new Torch(node, Glow(node, colors), Glow(node, colors), Glow(node, haze), flame, phase % MathF.Tau, tower));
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
        if (torch.Tower != null && site.Sim.DousedByRain(torch.Tower)) night = 0;
        QVNightSceneDef def = QVConfig.Data.nightScene;
        float strength = night * Measure(torch.Flame).Strength * Flicker(def, torch.Phase) * (1 + FlareStrength * flareLeft / FlareSeconds);
        // By day there is nothing to draw.
        torch.Once.Enabled = torch.Twice.Enabled = torch.Haze.Enabled = strength > 0;
        torch.Once.Color = torch.Twice.Color = NightLight.LightColor(def.torchR, def.torchG, def.torchB, strength * Colors);
        torch.Haze.Color = NightLight.LightColor(def.torchR, def.torchG, def.torchB, strength * Haze);
    }

    /// <summary>Two waves that never meet again in the same way.</summary>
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

    sealed record Torch(Node Node, SpriteView Once, SpriteView Twice, SpriteView Haze, Flame Flame, float Phase, QVTowerDef? Tower);
}
