/*
 * Turns changes in the battle into sounds each time the game raises Stepped. Listen takes a fresh
 * snapshot when the simulation object changes, then runs the Hear methods. Shots and landings come
 * from the frame's own lists; traps, lives, wave and phase are compared with the values kept from
 * the previous call. Placed and refused towers sound straight from their events.
 */
namespace VessarkQV.Game;

/// <summary>Plays the sounds of a battle by watching it.</summary>
/// <param name="flow">Null: a battle without menus.</param>
sealed class BattleSounds(QVGame game, QVFlow? flow) : Component
{
    readonly Dictionary<QVTower, QVTrapState> traps = [];

    // As they were in the last frame.
    QVSim? sim;
    QVPhase phase;
    int wave, lives;

    protected override void Added()
    {
        game.Stepped += Listen;
        game.TowerPlaced += QVAudio.PlayTowerPlaced;
        game.BuildRefused += PlayRefusal;
    }

    /// <summary>
    /// Without this the game would keep calling a destroyed component.
    /// </summary>
    protected override void Destroyed()
    {
        game.Stepped -= Listen;
        game.TowerPlaced -= QVAudio.PlayTowerPlaced;
        game.BuildRefused -= PlayRefusal;
    }

    static void PlayRefusal(QVBuildBlock why, Vector2 pixel) => QVAudio.PlayReview("denied");

    void Listen()
    {
        if (flow is { LeavingBattle: false })
        {
            // Forgetting the battle makes the next one pass through Begin, even if it is the same
            // object.
            sim = null;
            return;
        }
        if (sim != game.Sim) Begin(game.Sim);
        HearShots(game.Sim);
        HearTraps(game.Sim);
        HearLandings(game.Sim);
        HearNews(game.Sim);
    }

    void Begin(QVSim battle)
    {
        sim = battle;
        phase = battle.Phase;
        lives = battle.Lives;
        // Lives and phase start at their present values, so entering is silent; wave starts at 0,
        // so the first running wave counts as new.
        wave = 0;
        traps.Clear();
    }

    void HearShots(QVSim battle)
    {
        foreach (QVShot shot in game.ShotsThisFrame)
        {
            int tower = battle.TowerIndexAt(shot.towerCellX, shot.towerCellY);
            // A tower that was sold after its shot has no sound.
            if (tower >= 0) PlayCombat(TowerLook.Of(battle.Cfg.towers[battle.Towers[tower].defIndex].id).ShotSound);
        }
    }

    /// <summary>A trap is heard when it springs: it begins to rearm.</summary>
    void HearTraps(QVSim battle)
    {
        foreach (QVTower tower in battle.Towers)
        {
            if (QVMath.AttackKindOf(battle.Cfg.towers[tower.defIndex]) != QVAttackKind.Trap) continue;
            // A trap seen for the first time has no earlier state and stays silent, even if it is
            // already rearming.
            bool springs = traps.TryGetValue(tower, out QVTrapState before)
                && before != QVTrapState.Rearming && tower.trapState == QVTrapState.Rearming;
            if (springs) PlayCombat("heavy");
            traps[tower] = tower.trapState;
        }
    }

    void HearLandings(QVSim battle)
    {
        foreach (QVProjectileEnd end in game.ProjectileEndsThisFrame)
            PlayCombat(TowerLook.Of(battle.Cfg.towers[end.towerDefIndex].id).LandingSound);
    }

    void HearNews(QVSim battle)
    {
        // Several lives lost between two calls, say 20 to 17, sound once; a gain is only stored.
        if (battle.Lives < lives) QVAudio.PlayReview("leak");
        lives = battle.Lives;

        if (battle.Phase == QVPhase.Wave && battle.CurrentWaveNumber != wave)
        {
            wave = battle.CurrentWaveNumber;
            // The button that starts the first wave sounds the horn itself.
            if (wave > 1) QVAudio.PlayReview("wavehorn");
        }

        // Comes last, because lives and wave can change while the phase stays the same.
        if (battle.Phase == phase) return;
        phase = battle.Phase;
        if (phase == QVPhase.Victory) QVAudio.PlayReview("victory");
        if (phase == QVPhase.Defeat) QVAudio.PlayReview("defeat");
    }

    static void PlayCombat(string? sound)
    {
        if (sound != null) QVAudio.PlayReview(sound, combat: true);
    }
}
