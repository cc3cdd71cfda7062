/*
 * Decides what the battle tutorial asks for at this moment. FindRow rules out finished battles,
 * then picks a lesson by level id, with the first level's lesson for any other id. A lesson counts
 * towers and looks up tray slots through Find, then matches its rows from top to bottom, so their
 * order is the order of teaching. Apart from flags such as MapZoomed, progress is read from the
 * board itself.
 */
using static VessarkQV.Core.QVPhase;
using static VessarkQV.Core.QVTutorialStep;

namespace VessarkQV.Core;

/// <summary>The lessons, a table for each. The first row whose phase, wave and condition fit the battle holds.</summary>
public sealed partial class QVTutorial
{
    /// <summary>
    /// These must equal the tower and perk ids in the config. For a tower id that is not found,
    /// Find returns slot -1 and the lesson treats the tower as not offered.
    /// </summary>
    public const string HouseId = "house", ArrowId = "arrow", BrazierId = "brazier", CatapultId = "cannon", LevyPerkId = "levy";

    static readonly Row nothing = default;
    /// <summary>
    /// Differs from nothing only in EndsLesson: nothing is a pause after which a later wave can
    /// still bring a step.
    /// </summary>
    static readonly Row lessonLearned = new() { EndsLesson = true };

    Row FindRow(QVSim sim, ReadOnlySpan<int> tray) => (sim.Phase, LevelId) switch
    {
        (Victory or Defeat, _) => nothing,
        (_, Tutorial2LevelId) => NightLevel(sim, tray),
        (_, Tutorial3LevelId) => PortLevel(sim, tray),
        _ => FirstLevel(sim, tray),
    };

    // --- Houses earn, arrow towers shoot; the second and the third wave want one more of those each

    public const int HousesWanted = 2, ArrowsWanted = 2, ArrowsWantedByWave2 = 3, ArrowsWantedByWave3 = 4;

    Row FirstLevel(QVSim sim, ReadOnlySpan<int> tray)
    {
        Ware house = Find(sim, tray, HouseId), arrow = Find(sim, tray, ArrowId);
        // A tower that the tray does not offer is never short, so its rows are skipped and Launch
        // is still reached. With one house built, 1 < 2 keeps the house row; the second house
        // moves on to the arrow towers. Wave 1 and the later building phases show nothing.
        return (sim.Phase, sim.CurrentWaveNumber) switch
        {
            (Build, 1) when !MapZoomed => new(LookCloser, "tut.lookCloser", Want: 1),
            (Build, 1) when !MapPanned => new(LookAround, "tut.lookAround", Want: 1),
            (Build, 1) when house.IsShortOf(HousesWanted) => new(PlaceHouse, "tut.house", house, house.Built, HousesWanted),
            (Build, 1) when arrow.IsShortOf(ArrowsWanted) => new(PlaceArrows, "tut.arrow", arrow, arrow.Built, ArrowsWanted),
            (Build, 1) => new(Launch, "tut.launch"),
            (Wave, 2) when arrow.IsShortOf(ArrowsWantedByWave2) => More(ArrowsWantedByWave2),
            (Wave, >= 3) when arrow.IsShortOf(ArrowsWantedByWave3) => More(ArrowsWantedByWave3),
            (Wave, >= 3) => lessonLearned,
            _ => nothing,
        };

        // Baseline is one less than the goal: wave 2 asks for 3 arrow towers and starts from 2,
        // wave 3 asks for 4 and starts from 3.
        Row More(int arrows) => new(MoreArrows, "tut.moreArrows", arrow, arrow.Built, arrows) { Baseline = arrows - 1 };
    }

    // --- At night only what a fire lights is hit: build around one, and let a house lend the archers a hand

    public const int NightHouseX = 16, NightHouseY = 17, NightHouseLeftX = 14, NightHouseLeftY = 17;
    public const int NightLitArrowsWanted = 2, FitLevyWave = 2;

    Row NightLevel(QVSim sim, ReadOnlySpan<int> tray)
    {
        Ware house = Find(sim, tray, HouseId), arrow = Find(sim, tray, ArrowId), brazier = Find(sim, tray, BrazierId);
        (int x, int y) = LowestBrazier(sim);
        (int, int)? above = Free(sim, arrow, x, y - 1), left = Free(sim, arrow, x - 1, y);
        // Light comes first, because the arrow towers are placed around the brazier; with no lit
        // road and no brazier on offer the lesson ends at Launch. Arrow progress is read from the
        // two cells, not from a count: both free means 0 of 2, one free means 1 of 2, none free
        // leads to Launch. From wave 2 on only the rightmost house matters, and the lesson is over
        // once it has any perk or when no levy exists for it.
        return (sim.Phase, sim.CurrentWaveNumber) switch
        {
            (Build, 1) when brazier.Slot < 0 && !BeaconLightsRoad(sim) => new(Launch, "tut.launchNight") { EndsLesson = true },
            (Build, 1) when !BeaconLightsRoad(sim) => new(PlaceBrazier, "tut.brazier", brazier),
            (Build, 1) when !NightRuleRead => new(ReadNightRule),
            (Build, 1) when Free(sim, house, NightHouseX, NightHouseY) is { } cell
                => new(PlaceNightHouse, "tut.nightHouseHere", house, Want: 1) { Cell = cell },
            (Build, 1) when Free(sim, house, NightHouseLeftX, NightHouseLeftY) is { } cell
                => new(PlaceNightHouseLeft, "tut.nightHouseLeft", house, Want: 1) { Cell = cell },
            (Build, 1) when above != null && left != null
                => new(PlaceNightArrows, "tut.nightArrowsByBrazier", arrow, 0, NightLitArrowsWanted) { Cell = above, OtherCell = left },
            (Build, 1) when (above ?? left) is { } cell
                => new(PlaceNightArrows, "tut.nightArrowsByBrazier", arrow, 1, NightLitArrowsWanted) { Cell = cell },
            (Build, 1) => new(Launch, "tut.launchNight"),
            (Wave, >= FitLevyWave) when RightmostHouse(sim) is { perk: null } home && LevyFor(sim, home) is { } levy
                => new(FitLevy, "tut.fitLevy", levy, Want: 1) { Cell = (home.cellX, home.cellY) },
            (Wave, >= FitLevyWave) => lessonLearned,
            _ => nothing,
        };
    }

    // --- Ships have landed once: two catapults belong on the ledge by the harbour

    public const int CatapultShelfX = 12, CatapultShelfY = 16, CatapultsWantedOnTheShelf = 2;

    Row PortLevel(QVSim sim, ReadOnlySpan<int> tray)
    {
        Ware catapult = Find(sim, tray, CatapultId);
        // The count also picks the cell: with no catapult the target is (12, 16), with one it is
        // (12, 17). The check for two has to come before that, or the target would move on to row
        // 18. If the cell cannot be built on while the tray still offers a catapult, the lesson
        // waits without a hint.
        return (sim.Phase, sim.CurrentWaveNumber) switch
        {
            (_, 1) => nothing,
            _ when catapult.Built >= CatapultsWantedOnTheShelf => lessonLearned,
            _ when Free(sim, catapult, CatapultShelfX, CatapultShelfY + catapult.Built) is { } cell
                => new(PlaceCatapultOnShelf, "tut.catapultOnShelf", catapult, catapult.Built, CatapultsWantedOnTheShelf) { Cell = cell },
            (Wave, _) when catapult.Slot < 0 => lessonLearned,
            _ => nothing,
        };
    }

    /// <summary>What a lesson says at one moment. All that the HUD shows and the driver does follows from it.</summary>
    readonly record struct Row(QVTutorialStep Step, string? HintId = null, Ware? Ware = null, int Have = 0, int Want = 0)
    {
        public int Baseline { get; init; }

        /// <summary>Where it has to be built.</summary>
        public (int X, int Y)? Cell { get; init; }
        /// <summary>
        /// Set only while both cells beside the brazier are free; with one left, that one is Cell.
        /// </summary>
        public (int X, int Y)? OtherCell { get; init; }
        public bool EndsLesson { get; init; }
    }
}
