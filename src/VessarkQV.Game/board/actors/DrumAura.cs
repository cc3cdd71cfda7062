namespace VessarkQV.Game;

/// <summary>How far a drummer is heard: a ring on the ground that flares with each beat, in pauses too.</summary>
sealed class DrumAura
{
    const double BeatsPerSecond = 1.15;
    const float AlphaFloor = 0.1f, AlphaPeak = 0.34f;

    readonly SpriteView ring;
    readonly double phase;

    public DrumAura(BoardSite site, EnemyView owner, QVEnemyDef def)
    {
        phase = owner.SpawnId * 37 % 100 * 0.01;
        ring = site.Place("DrumAura", QVSpriteMap.AuraRing, BoardOrder.Corpses, QVSpriteMap.EnemyColor(def.id), owner.Node);
        ring.Node.Position = new Vector3(0, owner.FootY, BoardSite.WithinObjectDepthStep);
        ring.Node.Scale = 2 * (float)def.slowResistRadius * new Vector2(1, site.CellRatio);
    }

    public void Follow()
    {
        double beat = Clock.Now * BeatsPerSecond + phase;
        float left = 1 - (float)(beat - Math.Floor(beat));
        ring.Color = ring.Color with { A = AlphaFloor + (AlphaPeak - AlphaFloor) * left * left * left };
    }
}
