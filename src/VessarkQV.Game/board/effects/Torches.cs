namespace VessarkQV.Game;

/// <summary>Every flame that shines in the night: beside towers, at the goal, in fire baskets. They flicker.</summary>
sealed class Torches(BoardSite site)
{
    readonly List<Torch> torches = [];
    float seconds;

    /// <summary>A tower's own light, at its node.</summary>
    public void Attach(Node node, QVTowerDef tower)
    {
        Vector3 at = node.WorldPosition;
        Light(QVMath.IsBeacon(tower) ? Flame.Prop : Flame.Tower, node, 3.1f * at.X + 5.7f * at.Y, tower);
    }

    /// <summary>At its parent's place, and gone with it. Null when there is no night in this battle.</summary>
    /// <param name="phase">Any number. Equal ones flicker in step.</param>
    /// <param name="tower">Rain puts out the fires of some.</param>
    public SpriteView? Light(Flame flame, Node parent, float phase, QVTowerDef? tower = null)
    {
        if (!QVNightSceneEffect.NightIsOn(site.Game)) return null;
        (float strength, float cells) = Measure(flame);
        if (strength <= 0 || NightLight.AdditiveMaterial is not { } material) return null;
        SpriteView glow = site.Place("NightTorch", QVSpriteMap.GlowSprite, BoardOrder.Torches, Color.Clear, parent);
        glow.Material = material;
        glow.Node.Scale = QVSpriteMap.ScaleForWorldSize(glow.Sprite, cells, cells * site.CellRatio);
        torches.Add(new Torch(glow, flame, phase % MathF.Tau, tower));
        return glow;
    }

    public void Follow(float dt)
    {
        seconds += dt;
        float night = QVNightSceneEffect.NightAmount(site.Game);
        for (int i = torches.Count - 1; i >= 0; i--)
        {
            Torch torch = torches[i];
            if (torch.Glow.Gone) torches.RemoveAt(i);
            else torch.Glow.Color = ColorOf(torch, night);
        }
    }

    Color ColorOf(Torch torch, float night)
    {
        if (torch.Tower != null && site.Sim.DousedByRain(torch.Tower)) night = 0;
        QVNightSceneDef def = QVConfig.Data.nightScene;
        return NightLight.LightColor(def.torchR, def.torchG, def.torchB, night * Measure(torch.Flame).Strength * Flicker(def, torch.Phase));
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

    sealed record Torch(SpriteView Glow, Flame Flame, float Phase, QVTowerDef? Tower);
}
