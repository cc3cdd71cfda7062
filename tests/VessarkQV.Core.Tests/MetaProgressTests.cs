/*
 * Follows a player's QVMetaProgress from earning experience through buying slots, towers and perks
 * to the saved line, and on to QVMeta, which turns it into the towers and perks of a battle. Most
 * tests start from a saved text and compare the text that comes out, since Serialize shows the
 * whole state at once. Its fields, split by '|', are the version, experience earned, experience
 * spent, a bit mask of bought slots, the six carried towers and the unlocks by tower. Results also
 * depend on the config passed in: 'numbers' has things to unlock, 'open' has none.
 */
namespace VessarkQV.Core.Tests;

/// <summary>Experience, what it buys, and what battles get of it.</summary>
public sealed class MetaProgressTests
{
    static readonly QVConfigData numbers = TestNumbers.Battle();

    /// <summary>The same without anything to unlock.</summary>
    static readonly QVConfigData open = Without(TestNumbers.Battle());

    /// <summary>
    /// Changes the config it is given, so it needs one of its own and not the shared 'numbers'.
    /// </summary>
    static QVConfigData Without(QVConfigData numbers)
    {
        numbers.meta = new();
        return numbers;
    }

    /// <summary>
    /// The order matters: the perk is refused until its tower is unlocked, although the experience
    /// would do. In the end 900 of 950 are spent, and the 4 is the bit of the third slot, counted
    /// from 0.
    /// </summary>
    [Test]
    public void A_player_is_saved()
    {
        QVMetaProgress player = new();
        Assert.That(player.AddXp(0) || player.AddXp(-5), Is.False);
        Assert.That(player.AddXp(950));
        Assert.That(player.TryUnlockPerk(numbers, "brazier", "sighting"), Is.False, "of a tower that is still locked");
        Assert.That(player.TryUnlockSlot(numbers) && player.TryUnlockTower(numbers, "brazier"));
        Assert.That(player.TryUnlockPerk(numbers, "brazier", "sighting"));
        Assert.That(player.TryUnlockTower(numbers, "mudpit") || player.TryUnlockSlot(numbers), Is.False, "50 left");
        Assert.That(player.Carry(numbers, "arrow") && player.Carry(numbers, "brazier"));
        Assert.That(player.Serialize(), Is.EqualTo("qvm3|950|900|4|arrow,brazier,,,,|brazier:1:sighting"));
    }

    /// <summary>
    /// A case without a second text must come back unchanged. Broken parts are mended one by one:
    /// experience that is no number becomes 0, spending is kept between 0 and what was earned, and
    /// a tower carried twice keeps its first slot. Nameless or incomplete unlocks are dropped, the
    /// rest sorted. An unknown version or a missing field gives a new player.
    /// </summary>
    [TestCase("qvm3|950|900|4|arrow,brazier,,,,|brazier:1:sighting")]
    [TestCase("qvm3|9|0|0|,,,,,|ice:1:a+b;mudpit:0:")]
    [TestCase("qvm3|9|0|0|a,b|ice:1:b+a+;:1:x;mudpit:1;arrow:yes:c|more", "qvm3|9|0|0|a,b,,,,|arrow:0:c;ice:1:a+b")]
    [TestCase("qvm3|abc|50|0|,,,,,|", "qvm3|0|0|0|,,,,,|")]
    [TestCase("qvm3|100|-900|-1|,,,,,|", "qvm3|100|0|0|,,,,,|")]
    [TestCase("qvm3|9|0|0|arrow,ice,arrow,,ice,house|", "qvm3|9|0|0|arrow,ice,,,,house|")]
    [TestCase("qvm2|100|0|2|arrow,,,,,|")]
    [TestCase("qvm1|100|0|2|arrow,,,,,|", "qvm3|0|0|0|,,,,,|")]
    [TestCase("qvm3|100|0|2|arrow", "qvm3|0|0|0|,,,,,|")]
    [TestCase(null, "qvm3|0|0|0|,,,,,|")]
    public void Saved_texts_are_read(string? saved, string? written = null) =>
        Assert.That(QVMetaProgress.Deserialize(saved).Serialize(), Is.EqualTo(written ?? saved));

    /// <summary>
    /// Version 2 stored how many slots were bought, version 3 stores which. Two become bits 2 and
    /// 3, so 4 + 8. Nine is more than the four slots on sale and fills just those.
    /// </summary>
    [TestCase(0, 0)]
    [TestCase(2, 4 + 8)]
    [TestCase(9, 4 + 8 + 16 + 32)]
    public void Old_saves_only_counted_slots(int bought, int mask)
    {
        QVMetaProgress player = QVMetaProgress.Deserialize($"qvm2|100|0|{bought}|arrow,,,,,|");
        Assert.That(player.SlotsUnlocked(open), Is.EqualTo(6), "and that tells nothing about which");
        // Called for its side effect: only with a config that sells slots can the count be turned
        // into a mask. The call with 'open' before it leaves the count alone.
        player.SlotsUnlocked(numbers);
        Assert.That(player.Serialize(), Is.EqualTo($"qvm3|100|0|{mask}|arrow,,,,,|"));
    }

    [Test]
    public void Slots_become_dearer()
    {
        QVMetaProgress player = new();
        player.AddXp(int.MaxValue);
        // Must not overflow. The last check of this test relies on the total still being
        // int.MaxValue.
        player.AddXp(1);
        List<(int Open, int Next, int Price)> bought = [];
        // The state is noted before each purchase, so the last entry, with -1 for slot and price,
        // is the one where the purchase failed. The prices add up to the 5900 missing below.
        do bought.Add((player.SlotsUnlocked(numbers), player.CheapestLockedSlot(numbers), player.NextSlotCost(numbers)));
        while (player.TryUnlockSlot(numbers));
        Assert.That(bought, Is.EqualTo(new[] { (2, 2, 500), (3, 3, 900), (4, 4, 1700), (5, 5, 2800), (6, -1, -1) }));
        Assert.That(player.XpAvailable, Is.EqualTo(int.MaxValue - 5900));
    }

    /// <summary>
    /// A carried tower moved to an empty slot leaves a gap, and moved onto another one it trades
    /// places. One that was not carried replaces what is there: brazier pushes house out. The null
    /// cases must return false and change nothing.
    /// </summary>
    [TestCase("arrow", 2, "house,,arrow,,,")]
    [TestCase("arrow", 0, "arrow,house,,,,")]
    [TestCase("brazier", 0, "brazier,arrow,,,,")]
    [TestCase("arrow", 1, null, Description = "where it is")]
    [TestCase("arrow", 3, null, Description = "a locked slot")]
    [TestCase("arrow", 6, null, Description = "no slot")]
    [TestCase("cannon", 2, null, Description = "a locked tower")]
    [TestCase("nobody", 2, null, Description = "no tower")]
    public void Towers_change_slots(string tower, int slot, string? loadout)
    {
        QVMetaProgress player = QVMetaProgress.Deserialize("qvm3|0|0|4|house,arrow,,,,|brazier:1:");
        Assert.That(player.CarryAt(numbers, tower, slot), Is.EqualTo(loadout != null));
        Assert.That(player.Serialize().Split('|')[4], Is.EqualTo(loadout ?? "house,arrow,,,,"));
    }

    [Test]
    public void Towers_come_and_go()
    {
        QVMetaProgress player = new();
        // Neither call may fill anything: the first is told not to, and the second has a config
        // with nothing to unlock.
        Assert.That(player.EnsureNotEmpty(numbers, seedWhenEmpty: false) || player.EnsureNotEmpty(open, seedWhenEmpty: true), Is.False);
        Assert.That(player.EnsureNotEmpty(numbers, seedWhenEmpty: true));
        Assert.That((player.CarriedAt(0), player.CarriedAt(1)), Is.EqualTo(("house", "arrow")));
        Assert.That(player.HasFreeSlot(numbers) || player.EnsureNotEmpty(numbers, seedWhenEmpty: true), Is.False);

        Assert.That(player.ToggleCarry(numbers, "house") && !player.IsCarried("house") && player.HasFreeSlot(numbers));
        // Taken out and put back, the house returns to the first free slot, here the one it left.
        Assert.That(player.ToggleCarry(numbers, "house") && player.SlotOf("house") == 0);
        Assert.That(player.ClearSlot(5) || player.Drop("ice") || player.IsCarried(""), Is.False);
    }

    /// <summary>The ice tower and the fourth slot are locked; "somebody" is a tower that the game no longer knows.</summary>
    [TestCase("qvm3|0|0|4|arrow,ice,house,brazier,,|brazier:1:", "1 -1 0 -1 -1 -1")]
    [TestCase("qvm3|0|0|4|,somebody,brazier,,,|brazier:1:", "-1 -1 2 -1 -1 -1")]
    [TestCase(null, "0 1 2 3 4 5")]
    public void A_battle_begins_with_what_is_carried(string? saved, string towers)
    {
        QVMetaProgress? player = saved == null ? null : QVMetaProgress.Deserialize(saved);
        // One number for each slot, being the tower's place in the config, or -1 for none. In the
        // first case ice is locked and brazier sits in the locked fourth slot, so both give -1 and
        // the others keep their slots. Without a player, the first six towers are taken.
        Assert.That(string.Join(' ', QVMeta.ResolveLoadout(numbers, player)), Is.EqualTo(towers));
        Assert.That(string.Join(' ', QVMeta.ResolveLoadout(open, player)), Is.EqualTo("0 1 2 3 4 5"));
    }

    [Test]
    public void A_battle_has_the_perks_that_were_unlocked()
    {
        // 'gone' is a perk the config does not have. It stays in the save but is neither counted
        // nor given to the battle.
        QVMetaProgress player = QVMetaProgress.Deserialize("qvm3|0|0|0|,,,,,|arrow:0:guard+gone");
        QVConfigData battle = QVMeta.ApplyToConfig(numbers, player);
        Assert.That(player.PerksUnlockedCount(numbers, "arrow"), Is.EqualTo(1));
        // Joining both lists also shows that the house got nothing.
        Assert.That(PerksOf(battle, "arrow") + PerksOf(battle, "house"), Is.EqualTo("guard"));
        Assert.That(PerksOf(QVMeta.GrantAllPerks(numbers), "arrow"), Is.EqualTo("eagle, guard"));
        Assert.That(PerksOf(numbers, "arrow"), Is.EqualTo(""), "the numbers in force stay as they are");
    }

    /// <summary>
    /// 998 is still told as a duration, while 9999 is told as burning forever. An effect without a
    /// text of its own gives an empty string rather than an error.
    /// </summary>
    [TestCase("sacredfire", "burnDuration", 9999, "perk.effect.burnForever")]
    [TestCase("longer", "burnDuration", 998, "perk.effect.burnDuration")]
    [TestCase("sighting", "adjacentAim", 0.75, "perk.effect.sighting")]
    [TestCase("forge", "damage", 1.6, "perk.effect.damage")]
    [TestCase("forge", "magic", 1, "")]
    public void Perks_say_what_they_do(string id, string effect, double value, string key) =>
        Assert.That(QVPerkText.Effect(new() { id = id, effect = effect, value = value }), Is.EqualTo(key == "" ? "" : QVLoc.T(key)));

    static string PerksOf(QVConfigData battle, string tower) =>
        string.Join(", ", QVMeta.AvailablePerks(battle, tower).Select(perk => perk.id));
}
