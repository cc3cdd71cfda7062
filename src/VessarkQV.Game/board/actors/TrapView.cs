namespace VessarkQV.Game;

/// <summary>Spikes in the road. They rise when an enemy steps on them, strike, and sink while the trap is set again.</summary>
sealed class TrapView : TowerView
{
    /// <summary>How far drawn spikes stick out while they wait, from 0 to 1.</summary>
    const float ArmedRise = 0.45f;

    /// <summary>Seconds for which they shine after striking.</summary>
    const float ShineSeconds = 0.12f;

    const float PitWidth = 0.86f, SpikesWidth = 0.62f;

    IReadOnlyList<Sprite>? frames;
    float sinceStrike;

    public TrapView(BoardSite site, QVTower tower) : base(site, tower)
    {
        frames = QVSpriteMap.TrapRiseFrames(Def.id, null);
        if (frames == null)
        {
            SpriteView pit = site.Place("Pit", QVSpriteMap.Solid, BoardOrder.Traps, QVSpriteMap.TrapPit, Node);
            pit.Node.Scale = new Vector2(PitWidth, PitWidth * site.CellRatio);
        }
        Sprite spikes = frames?[0] ?? QVSpriteMap.TowerSprite(Def.id);
        Body = site.Place("Spikes", spikes, frames == null ? BoardOrder.Spikes : BoardOrder.Traps, parent: Node);
        if (frames != null)
        {
            // It lies flat, so it is as high as its cell.
            Body.Node.Scale = new Vector2(1, site.CellRatio);
            Body.Node.Position = new Vector3(0, site.CellRatio * TowerArt.BottomAlignedLocalY(Body.Sprite, 1), 0);
        }
        Move(0);
    }

    public override SpriteView Body { get; }

    protected override Rect BadgeBounds => new(-0.5f, -0.5f * Site.CellRatio, 1, Site.CellRatio);

    protected override bool Wear(string? perkId)
    {
        if (QVSpriteMap.TrapRiseFrames(Def.id, perkId) is not { } next) return false;
        frames = next;
        return true;
    }

    protected override void Move(float battleDt)
    {
        sinceStrike = Tower.trapState == QVTrapState.Rearming ? sinceStrike + battleDt : 0;
        float rise = RiseOf(Tower, Def);
        if (frames == null) ShowDrawn(Tower.trapState == QVTrapState.Rearming ? rise : float.Lerp(ArmedRise, 1, rise));
        else Body.Sprite = frames[(int)MathF.Round(rise * (frames.Count - 1))];
    }

    /// <summary>How far the spikes are out, from 0 to 1.</summary>
    public static float RiseOf(QVTower tower, QVTowerDef def)
    {
        switch (tower.trapState)
        {
            case QVTrapState.Rearming:
                return Share(tower.trapTimer, def.fireRate > 1e-6 ? 1 / def.fireRate : 1);
            case QVTrapState.Winding:
                double windup = QVMath.WindupOf(def), delay = def.riseDelay > 0 && def.riseDelay < windup ? def.riseDelay : 0;
                return Share(windup - delay - tower.trapTimer, windup - delay);
            default:
                return 0;
        }
    }

    /// <summary>1 when the whole is 0.</summary>
    static float Share(double part, double whole) => whole <= 1e-6 ? 1 : (float)Math.Clamp(part / whole, 0, 1);

    void ShowDrawn(float rise)
    {
        float width = SpikesWidth * float.Lerp(0.55f, 1, rise);
        Body.Node.Scale = new Vector2(width, width * Site.CellRatio);
        (Color calm, float glow) = Tower.trapState == QVTrapState.Rearming
            ? (QVSpriteMap.TrapSpikesSpent, 1 - sinceStrike / ShineSeconds)
            : (QVSpriteMap.TrapSpikesArmed, (rise - ArmedRise) / (1 - ArmedRise));
        Body.Color = Color.Lerp(calm, QVSpriteMap.TrapSpikesStriking, Math.Clamp(glow, 0, 1));
    }
}
