/*
 * Plays one city through twenty waves on a fixed plan and hands a written course of it to
 * Golden.Check. Once a second the Mayor acts, a line may be reported, a wave may start, and then
 * sixty steps run. The course holds gold, buildings and enemy positions, so a change of the rules,
 * of the plan or of the wording alters the checked text.
 */
using System.Text;

namespace VessarkObrent.Tests;

/// <summary>A whole city through twenty waves, with everything in it that a player does.</summary>
public sealed class CourseTests
{
    /// <summary>
    /// The quotient is taken in single precision and so is a little more than a sixtieth. Dividing
    /// by 60.0 would shift the whole course slightly.
    /// </summary>
    const double Step = 1 / 60f;

    /// <summary>
    /// The order counts: an upgrade or a sale needs what an earlier entry built, and the farm at 3,
    /// 2 is sold before a temple takes its place.
    /// </summary>
    static readonly (string, int, int)[] plan =
    [
        ("Arrow", 0, -2), ("Warehouse", 2, 1), ("Arrow", 1, -2), ("Arrow", 0, 3), ("Senate", 0, 0), ("Farm", 3, 2), ("Upgrade", 0, -2),
        ("Cannon", 2, -2), ("Ice", -1, -2), ("Ballista", -1, 0), ("Upgrade", 2, 1), ("Sell", 1, -1), ("Wall", 1, -3), ("Wall", 0, -3),
        ("Upgrade", 1, -2), ("Ballista", 2, 3), ("Upgrade", 2, -2), ("Cannon", -1, 2), ("Temple", 3, 0), ("Goldmine", 3, 1),
        ("Upgrade", 0, 3), ("Senate", 0, 0), ("Upgrade", -1, 0), ("Upgrade", -1, 0), ("Upgrade", 2, 1), ("Upgrade", 0, -2),
        ("Goldmine", -2, 1), ("Upgrade", 2, 3), ("Upgrade", -1, 2), ("Ice", 1, 3), ("Sell", 3, 2), ("Temple", 3, 2), ("Senate", 0, 0),
    ];

    [Test]
    public void Twenty_waves()
    {
        ObrentConfigData numbers = TestNumbers.City();
        // Else era 2 would begin after the last of these waves.
        numbers.era2UnlockSegments = 4;
        Sim2 city = new(numbers, synergy: true, persistDamage: true, startGold: numbers.startGold);
        city.AddInitialCity();
        Golden.Check("twenty-waves", CourseOf(city, new Mayor(city, plan), waves: 20));
    }

    /// <summary>A line every twenty seconds and whenever the mayor did something. A wave starts once a minute at most.</summary>
    static string CourseOf(Sim2 city, Mayor mayor, int waves)
    {
        int lost = 0, saved = 0;
        city.PlunderLost += gold => lost += gold;
        city.PlunderSaved += gold => saved += gold;
        StringBuilder course = new();
        for (int second = 0; city.NextWave <= waves; second++)
        {
            // The mayor acts before the report and the steps, so a line shows the city at the
            // start of its second, with his work already done.
            string done = mayor.Act();
            if (done != "" || second % 20 == 0) Report(second, done);
            if (second % 60 == 0) city.StartNextWave();
            for (int i = 0; i < 60; i++) city.Tick(Step);
        }

        return course.ToString();

        void Report(int second, string done)
        {
            course.Append($"{second,4} s: {city.Phase} {city.CurrentWave}, era {city.Era}, senate {city.SenateLevel}; gold {city.Gold}, ");
            course.Append($"wasted {city.GoldWasted}, lost {lost}, saved {saved}; ");
            // Ruins stay in the list of buildings, so what does not stand has fallen.
            int standing = city.Buildings.Count(building => building.Alive);
            course.Append($"{standing} stand, {city.Buildings.Count - standing} fell{done}");
            // Three enemies, in the order of the list, are enough to show a change in movement and
            // keep the lines short.
            foreach (Enemy2 enemy in city.Enemies.Take(3))
                course.Append($"; {city.Cfg.enemies[enemy.defIndex].id} {enemy.x:F2} {enemy.y:F2}");
            // A plain line feed keeps the text the same on every platform.
            course.Append('\n');
        }
    }
}
