/*
 * Marks each landing shot with one flash that stays in place while it grows and fades; Spawn
 * starts it and Tick must run for it to end.
 */
namespace VessarkQV.Game;

/// <summary>The flash where a shot lands.</summary>
sealed class Impacts(BoardSite site)
{
    const float LifeSeconds = 0.18f;

    /// <summary>Cells.</summary>
    const float UsualWidth = 0.34f;

    readonly ShortLives<Flash> flashes = new(() => new Flash(site.Place("HitImpact", null, BoardOrder.Ice)));

    /// <param name="aoeRadius">Cells.</param>
    public void Spawn(Vector3 place, double aoeRadius)
    {
        if (QVSpriteMap.HitSprite is not { } sprite) return;
        bool grows = site.Sim.Cfg.impactFx is { enabled: true, flashScalesWithBlast: true };
        // The radius is doubled into a width: 0.5 cells gives 1, while 0.1 gives 0.2 and is raised
        // to 0.34.
        float width = grows ? MathF.Max(2 * (float)aoeRadius, UsualWidth) : UsualWidth;
        flashes.Begin(LifeSeconds).Dress(sprite, Color.White, place, Vector3.Zero, width, site.CellRatio);
    }

    public void Tick(float dt) => flashes.Tick(dt);
}
