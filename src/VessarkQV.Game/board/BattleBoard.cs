namespace VessarkQV.Game;

/// <summary>
/// The board of one battle, from the ground to the marks above it. It is made whole and thrown away whole: nothing on it is ever cleared.
/// Each part may know those that are made before it.
/// </summary>
sealed class BattleBoard
{
    readonly BoardSite site;

    /// <summary>Null until the board is first shown: the one behind the menu needs none.</summary>
    BattlePictures? pictures;

    // --- Ground and scenery
    public readonly Ground Ground;
    readonly RoadLights roadLights;
    readonly Torches torches;
    public readonly Endpoints Endpoints;
    public readonly Bridges Bridges;
    public readonly MapDecorations Decorations;
    public readonly Vegetation Vegetation;
    readonly Braziers braziers;
    public readonly CityWalls Walls;

    // --- What the battle leaves behind
    readonly QVDamagePopups numbers;
    readonly QVBuffArrows buffArrows;
    readonly QVBloodDecals blood;
    readonly QVStuckArrows stuckArrows;
    readonly QVSmokePuffs buildSmoke, impactSmoke;
    readonly Impacts impacts;
    readonly IceEffects ice;

    // --- Actors
    readonly QVMireDualGrid mud;
    readonly TowerViews towers;
    readonly EnemyViews enemies;
    readonly Corpses corpses;
    readonly ShotViews shots;
    readonly FirePatches fires;
    readonly HitFeedback hits;
    readonly Landings landings;

    // --- Marks for the player
    readonly QVBeaconLightRings beacons;
    readonly DrumBeats drums;
    public readonly SelectionMarks Selection;
    readonly CoachMarks coach;
    readonly DragMarks drag;
    public readonly AlertBadges Alerts;

    public Node Root => site.Root;
    public QVSim Sim => site.Sim;
    public float CellRatio => site.CellRatio;

    public BattleBoard(QVGame game, BoardWishes wishes, Font? font)
    {
        site = new BoardSite(game);

        Ground = new Ground(site, wishes);
        roadLights = new RoadLights(site, Ground);
        torches = new Torches(site);
        Endpoints = new Endpoints(site, torches, wishes);
        Bridges = new Bridges(site);
        Decorations = new MapDecorations(site);
        Vegetation = new Vegetation(site);
        braziers = new Braziers(site, torches);
        Walls = new CityWalls(site);

        numbers = new QVDamagePopups(site, font);
        buffArrows = new QVBuffArrows(site);
        blood = new QVBloodDecals(site);
        stuckArrows = new QVStuckArrows(site);
        buildSmoke = new QVSmokePuffs(site);
        impactSmoke = new QVSmokePuffs(site);
        impacts = new Impacts(site);
        ice = new IceEffects(site);

        mud = new QVMireDualGrid(site);
        towers = new TowerViews(site, torches, braziers, buildSmoke);
        enemies = new EnemyViews(site);
        corpses = new Corpses(site, enemies);
        shots = new ShotViews(site, towers, ice);
        fires = new FirePatches(site);
        hits = new HitFeedback(site, enemies, blood, numbers);
        landings = new Landings(site, impacts, ice, impactSmoke, stuckArrows);

        beacons = new QVBeaconLightRings(site);
        drums = new DrumBeats(site);
        Selection = new SelectionMarks(site);
        coach = new CoachMarks(site);
        drag = new DragMarks(site, Ground);
        Alerts = new AlertBadges(site, wishes);
    }

    /// <summary>
    /// For a board made in the middle of a battle: its towers stand already, and do not land. What the battle has left behind stays.
    /// </summary>
    public void TakeOver(BattleBoard old)
    {
        float stretch = CellRatio / old.CellRatio;
        towers.TakeOver();
        blood.TakeOver(old.blood, stretch);
        stuckArrows.TakeOver(old.stuckArrows, stretch);
        corpses.TakeOver(old.corpses, stretch);
    }

    /// <summary>Once a frame, after the driver. The order counts: steps read what earlier ones wrote.</summary>
    public void Follow()
    {
        BoardTime time = new(site.Game);
        if (Root.Active) PrepareNext();
        if (Ground.IsStale) RefreshGround();
        Ground.FitPlate();
        QVVegetationSway.AdvanceWind(time.Scenery);
        QVDualGridTerrain.Advance(time.Scenery);

        towers.Follow();
        mud.Tick(time.Scenery);
        Vegetation.HideUnderTowers();
        Decorations.HideUnderTowers();
        braziers.HideUnderTowers();
        fires.Follow();
        enemies.Tick(time.Battle);
        corpses.Follow();
        enemies.Sweep();
        shots.Follow();
        towers.Tick(time.Battle);
        braziers.Tick(time.Battle);
        Decorations.Tick(time.Battle);
        Endpoints.Tick(time.Battle);
        if (Endpoints.Goal.WasEntered) ShakeCity();

        hits.Follow();
        landings.Follow();
        impacts.Tick(time.Battle);
        ice.Tick(time.Battle);
        impactSmoke.Tick(time.Battle);
        numbers.Tick(time.Battle);
        blood.Tick(time.Battle);
        stuckArrows.Tick(time.Battle);
        buildSmoke.Tick(time.Screen);
        buffArrows.Tick(time.Screen);
        if (Root.Active) blood.Render();

        beacons.Tick(time.Scenery);
        drums.Follow();
        Selection.Tick(time.Screen);
        coach.Follow();
        drag.Tick(time.Screen);
        Alerts.Tick(time.Screen);
        torches.Tick(time.Screen);
    }

    /// <summary>An enemy has reached the goal.</summary>
    void ShakeCity()
    {
        const double dustCells = 1.5;
        impactSmoke.EmitBlast(Endpoints.Goal.Position, dustCells);
        site.Game.KickScreenShake(0.8f);
    }

    /// <summary>Celebrates a victory.</summary>
    public void Rejoice()
    {
        Endpoints.Goal.Pulse();
        towers.Rejoice(Endpoints.Goal.Position);
        torches.Flare();
    }

    /// <summary>Makes a little in each frame of what a battle needs: all at once, at the first shots, would hold up a frame.</summary>
    void PrepareNext()
    {
        (pictures ??= new BattlePictures(Sim.Cfg)).PrepareNext();
        numbers.PrepareNext();
        stuckArrows.PrepareNext();
    }

    /// <summary>For a changed road, and for ground painted in the map editor. Gates look along the road, so a new one moves them.</summary>
    public void RefreshGround()
    {
        bool roadChanged = Ground.IsStale;
        Ground.Refresh();
        roadLights.Refresh();
        if (roadChanged) Endpoints.Place();
    }
}
