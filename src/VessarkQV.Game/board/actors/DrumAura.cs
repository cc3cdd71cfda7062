namespace VessarkQV.Game;

/// <summary>How far a drummer is heard: a ring on the ground that flares with each beat, in pauses too.</summary>
sealed class DrumAura
{
    const double BeatsPerSecond = 1.15;
    const float AlphaFloor = 0.1f, AlphaPeak = 0.34f, EdgeFloor = 0.18f, EdgePeak = 0.6f;

    static readonly Color ink = new(0.2f, 0.07f, 0.36f);

    readonly BoardSite site;

    /// <summary>The edge lets the ring be seen: dark on the pale paving of the day, light and above the dark by night.</summary>
    readonly SpriteView ring, edge;
    readonly double phase;

    public DrumAura(BoardSite site, EnemyView owner, QVEnemyDef def)
    {
        this.site = site;
        phase = owner.SpawnId * 37 % 100 * 0.01;
        ring = site.Place("DrumAura", QVSpriteMap.AuraRing, BoardOrder.Corpses, QVSpriteMap.EnemyColor(def.id), owner.Node);
        edge = site.Place("DrumAuraEdge", QVSpriteMap.AuraRingOutline, BoardOrder.Corpses, ink, owner.Node);
        ring.Node.Position = new Vector3(0, owner.FootY, BoardSite.WithinObjectDepthStep);
        edge.Node.Position = new Vector3(0, owner.FootY, 2 * BoardSite.WithinObjectDepthStep);
        ring.Node.Scale = edge.Node.Scale = 2 * (float)def.slowResistRadius * new Vector2(1, site.CellRatio);
    }

    public void Follow()
    {
        double beat = Clock.Now * BeatsPerSecond + phase;
        float left = 1 - (float)(beat - Math.Floor(beat));
        float beating = left * left * left;
        ring.Color = ring.Color with { A = AlphaFloor + (AlphaPeak - AlphaFloor) * beating };
        float night = QVNightSceneEffect.NightAmount(site.Game);
        Color rim = Color.Lerp(ink, ring.Color, night);
        edge.Order = night > 0.5f ? BoardOrder.BeaconRings : BoardOrder.Corpses;
        edge.Color = rim with { A = EdgeFloor + (EdgePeak - EdgeFloor) * beating };
    }
}
