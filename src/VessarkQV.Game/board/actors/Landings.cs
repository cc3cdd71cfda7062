/*
 * Turns each shot that ended this frame into the marks it leaves on the board. Follow passes each
 * end to Land, which picks the effects by the tower's look, the attack kind and whether the shot
 * stuck or hit.
 */
namespace VessarkQV.Game;

/// <summary>What shots leave where they land: ice, smoke, stuck arrows, flashes.</summary>
sealed class Landings(BoardSite site, Impacts impacts, IceEffects ice, QVSmokePuffs smoke, QVStuckArrows arrows)
{
    public void Follow()
    {
        foreach (ref readonly QVProjectileEnd end in site.Game.ProjectileEndsThisFrame) Land(end);
    }

    void Land(in QVProjectileEnd end)
    {
        string tower = site.Sim.Cfg.towers[end.towerDefIndex].id;
        Vector2 drift = QVShipDisplay.ProjectileOffset(site.Sim, end.displayTargetIsShip, end.kind, (float)end.x, (float)end.y, 1);
        Vector3 place = site.Game.WorldFromGrid(end.x + drift.X, end.y + drift.Y);
        // Freezing is settled first and returns, so such a shot leaves its burst but no smoke,
        // arrow or impact.
        if (TowerLook.Of(tower).Freezes)
        {
            ice.SpawnBurst(place, end.aoeRadius);
            return;
        }
        if (end.kind != QVAttackKind.Piercing) smoke.EmitBlast(place, end.aoeRadius);
        if (end.stuck)
        {
            // The smoke is already out by now; only the arrow is withheld.
            if (!site.KeepsTraces(end.x, end.y)) return;
            float facing = (float)double.RadiansToDegrees(Math.Atan2(end.facingY, end.facingX));
            arrows.Add(place, facing, QVSpriteMap.ProjectileSprite(tower) ?? QVSpriteMap.Diamond, TowerLook.Of(tower).ShotWidth);
        }
        else if (end.hit && end.kind == QVAttackKind.Ballistic) impacts.Spawn(place, end.aoeRadius);
    }
}
