namespace VessarkQV.Game;

/// <summary>A mark on an enemy that a beacon lights for the towers. It pulses, in pauses too.</summary>
sealed class LitMark
{
    /// <summary>Shares of the enemy's width, and of the way from its feet to the top of its head.</summary>
    const float Width = 0.26f, BodyFraction = 0.52f;
    const float EdgeScale = 1.18f, BreathHz = 0.55f, BreathAmount = 0.11f;

    static readonly Color red = new(0.93f, 0.16f, 0.13f), ink = new(0.06f, 0.05f, 0.04f, 0.85f);

    readonly SpriteView mark, edge;
    readonly float scale, phase;

    public LitMark(BoardSite site, EnemyView owner, float ownerWidth)
    {
        scale = ownerWidth * Width;
        phase = owner.SpawnId * 41 % 100 * 0.01f;
        edge = site.Place("LitMarkEdge", QVSpriteMap.AimReticle, BoardOrder.LitMarks, ink, owner.Node);
        mark = site.Place("LitMark", QVSpriteMap.AimReticle, BoardOrder.LitMarks + 1, red, owner.Node);
        edge.Node.Position = mark.Node.Position =
            new Vector3(0, float.Lerp(owner.FootY, owner.HeadY, BodyFraction), -BoardSite.WithinObjectDepthStep);
    }

    /// <summary>Whether a beacon shows the enemy to the towers. They do not aim at a ship that is being unloaded.</summary>
    public static bool LitMarkVisible(QVSim? sim, QVEnemy? enemy) =>
        sim != null && enemy is { alive: true } and not { isShip: true, unloadTimer: > 0 }
        && sim.LitByBeacon(enemy.posX + enemy.offX, enemy.posY + enemy.offY);

    public void Follow(bool isLit)
    {
        mark.Enabled = edge.Enabled = isLit;
        if (!isLit) return;
        double breath = Math.Sin((Clock.Real * BreathHz + phase) * Math.Tau);
        mark.Node.Scale = new Vector2(scale * (1 + BreathAmount * (float)breath));
        edge.Node.Scale = mark.Node.Scale * EdgeScale;
    }
}
