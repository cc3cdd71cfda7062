namespace VessarkObrent.Tests;

/// <summary>The game as its player meets it.</summary>
public sealed class PlayTests
{
    [Test]
    public void A_city_is_built_attacked_repaired_and_found_again()
    {
        string saved, standing;
        using (Player player = new())
        {
            player.Tap("Collect");
            Assert.That(player.City.Gold, Is.EqualTo(450));
            player.Build(BKind.Arrow, 4, 3);
            player.Build(BKind.Arrow, 3, 3);
            player.Build(BKind.Wall, 4, 2);
            Assert.That(player.City.Gold, Is.EqualTo(160));

            player.TapCell(8, 12);
            player.Tap("StartWave");
            player.Wait(20);
            Assert.That(player.City.WaveActive, Is.False, "both towers win the first wave");
            Building2 wall = player.City.OccupantAny(4, 2)!;
            Assert.That(wall.Damaged, Is.True);

            player.TapCell(4, 2);
            player.Tap("Manage2");
            player.Wait(0.1f);
            Assert.That(wall.Damaged, Is.False, "between waves a repair is done at once");

            player.TapCell(3, 3);
            int gold = player.City.Gold;
            player.Tap("Manage3");
            Assert.That(player.City.Gold, Is.EqualTo(gold + 60));
            Assert.That(player.City.OccupantAny(3, 3), Is.Null);
            Assert.That(player.Complaints, Is.Empty);

            player.Wait(1);
            saved = player.Close();
            standing = Describe(player.City);
        }

        using (Player player = new(saved: saved)) Assert.That(Describe(player.City), Is.EqualTo(standing));

        static string Describe(Sim2 city) =>
            $"{city.Gold} gold, wave {city.NextWave}: " + string.Join(", ", city.Buildings.Select(b => $"{b.kind} {b.cellX} {b.cellY} {b.hp}"));
    }
}
