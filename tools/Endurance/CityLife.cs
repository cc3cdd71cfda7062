using VessarkObrent.Core;
using VessarkObrent.Game;

namespace Endurance;

/// <summary>
/// Obrent, wave after wave. A simple player repairs what is broken, then builds or improves whatever the gold pays for. After a hundred
/// waves he founds the next city.
/// </summary>
sealed class CityLife : IdleLife
{
    const int Speed = 10, WavesOfACity = 100;

    /// <summary>Game seconds between two rounds of building, and between two waves.</summary>
    const float Look = 2, Peace = 30;

    /// <summary>Built in turn, so that the city holds something of everything.</summary>
    static readonly BKind[] wishes =
    [
        BKind.Arrow, BKind.Arrow, BKind.Ice, BKind.Warehouse, BKind.Arrow, BKind.Farm, BKind.Cannon, BKind.Arrow, BKind.Ballista,
        BKind.Wall, BKind.Goldmine, BKind.Temple,
    ];

    int built, cities = 1;

    public CityLife() : base(Entry.Game, "?lang=en")
    {
        Game.DevSpeed = Speed;
        Tap("Collect");
    }

    static ObrentGame Game => Scene.Find<ObrentGame>()!;
    static Sim2 City => Game.Sim;

    public override string Progress =>
        $"city {cities}, wave {City.NextWave}, era {City.Era}, {City.Buildings.Count} buildings, fallen {City.EpochRegressions} times";

    public override void LiveOn()
    {
        for (float peace = 0; peace < Peace; peace += City.WaveActive ? 0 : Look)
        {
            Mend();
            Build();
            Improve();
            Step(frames: 2, Look / Speed / 2, Speed);
        }
        foreach (string notice in (string[])["Continue", "Collect"]) Answer(notice);
        if (City.NextWave > WavesOfACity) FoundNext();
        City.StartNextWave();
    }

    void FoundNext()
    {
        Game.ResetRun();
        cities++;
        built = 0;
        // Whoever presses sooner has not seen the new notice, and the city waits for its first gold.
        Step(frames: 30, 1 / 60f, Speed);
        Answer("Collect");
    }

    /// <summary>Closes a notice that waits for the player.</summary>
    void Answer(string button)
    {
        if (Scene.Find<Panel>()!.Root.Find<Element>(button) is { Holder.Shown: true }) Tap(button);
    }

    static void Mend()
    {
        foreach (Building2 building in City.Buildings)
        {
            if (City.CanRebuildNow(building)) City.RebuildTranche(building);
            if (building.hp < building.maxHp * 0.7) City.StartRepair(building);
        }
    }

    static void Improve()
    {
        if (City.Gold > 2 * City.SenateUpgradeCost()) City.UpgradeSenate();
        foreach (Building2 building in City.Buildings)
            if (City.CanUpgrade(building) && City.Gold > 2 * City.UpgradeCostOf(building)) City.Upgrade(building);
    }

    /// <summary>Puts the next building as near to the senate as there is room.</summary>
    void Build()
    {
        BKind kind = wishes[built % wishes.Length];
        if (!City.CanBuildKind(kind)) built++;
        if (City.FindSenate() is not { } senate || !City.CanBuildKind(kind) || City.Gold < City.BuildCost(kind)) return;
        for (int distance = 1; distance < City.Rows; distance++)
            for (int x = senate.cellX - distance; x <= senate.cellX + distance + 1; x++)
                for (int y = senate.cellY - distance; y <= senate.cellY + distance + 1; y++)
                {
                    if ((x + y) % 3 == 0 || !Game.TryBuild(kind, x, y)) continue;
                    built++;
                    return;
                }
    }
}
