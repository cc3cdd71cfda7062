namespace VessarkQV.Game;

/// <summary>Blood and a number for each hit of the frame.</summary>
sealed class HitFeedback(BoardSite site, EnemyViews enemies, QVBloodDecals blood, QVDamagePopups numbers)
{
    /// <summary>World units from the place of an enemy whose view is gone: down to its feet, and up to its number.</summary>
    const float GoneFoot = -0.24f, GoneNumber = 0.3f;

    /// <summary>World units from the feet down to the blood.</summary>
    const float BloodBelowFoot = 0.08f;

    public void Follow()
    {
        foreach (QVHit hit in site.Game.HitsThisFrame) Show(hit);
    }

    void Show(in QVHit hit)
    {
        Vector2 at = new((float)hit.x, (float)hit.y);
        if (hit.displayVictimIsShip) at += QVShipDisplay.Offset(site.Sim, at.X, at.Y);
        Vector3 place = site.Game.WorldFromGrid(at.X, at.Y);

        EnemyView? victim = enemies.Peek(hit.targetSpawnId);
        float foot = victim?.FootY ?? GoneFoot;
        float number = victim == null ? GoneNumber : victim.HeadY + (float)site.Sim.Cfg.damagePopups.spawnAboveHead;

        // A little to the side, so that enemies in file do not all leave the same trace.
        int id = hit.targetSpawnId;
        if (!hit.burn && site.KeepsTraces(hit.x, hit.y))
            blood.Spawn(place + new Vector3((id * 13 % 7 - 3) * 0.05f, foot - BloodBelowFoot, 0), hit.amount, hit.killed, id);
        numbers.Spawn(place + new Vector3((id * 7 % 5 - 2) * 0.06f, number, 0), hit.amount, hit.killed, hit.crit, foot - number);
    }
}
