/*
 * Plays the preparation before a battle as an obedient new player. Prepare repeats one round until
 * the coach is content: sync it with the player's progress, write down what it says, grant the
 * missing experience, and do what it asks. The written lines serve as the expected course and as a
 * source of text keys that need a translation. Further tests ask the coach directly what may be
 * bought and when it lets the player march.
 */
using System.Text.RegularExpressions;

namespace VessarkQV.Core.Tests;

/// <summary>
/// A new player prepares for the first levels and does what the coach says. A line is the step, the hints of both screens, what they point
/// at, the experience that is granted, what still blocks the march, and why nothing else is for sale.
/// </summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class PrepTutorialTests
{
    readonly QVConfigData numbers = TestNumbers.Battle();
    /// <summary>
    /// The fixture is created anew for each test case, so progress made in one case does not reach
    /// another. Within a case it carries over from one Prepare to the next.
    /// </summary>
    readonly QVMetaProgress meta = new();

    /// <summary>
    /// The levels share one progress and must be prepared in this order. The second starts with
    /// house and arrow already packed, so it asks for neither, and the third builds on what the
    /// second unlocked.
    /// </summary>
    [Test]
    public void Each_level_teaches_to_pack_and_to_unlock_what_it_needs() => Assert.That(
        Prepare("palatine") + Prepare("capitoline") + Prepare("ostia"), Is.EqualTo(
        """
        CarryHouse, tut.prepCarryHouse, tut.arsenalCarryHouse, house, tut.marchNeedsStarters
        CarryArrow, tut.prepCarryArrow, tut.arsenalCarryArrow, arrow, tut.marchNeedsStarters
        March, tut.prepMarchFirst
        SelectHouse, tut.prepSelectHouse, tut.arsenalSelectHouse, house levy, 200 xp, tut.marchNeedsLevy, arsenal.levyFirst
        UnlockLevy, tut.prepUnlockLevy, tut.arsenalUnlockLevy, house levy, tut.marchNeedsLevy, arsenal.levyFirst
        March, tut.prepMarchFirst
        SelectCatapult, tut.prepSelectCatapult, tut.arsenalSelectCatapult, cannon, 950 xp, tut.marchNeedsCatapult, arsenal.catapultFirst
        UnlockCatapult, tut.prepUnlockCatapult, tut.arsenalUnlockCatapult, cannon, tut.marchNeedsCatapult, arsenal.catapultFirst
        BuySlot, tut.prepUnlockSlot3, tut.arsenalUnlockSlot3, slot 2, tut.marchNeedsCatapult, arsenal.slotFirst
        CarryCatapult, tut.prepCarryCatapult, tut.arsenalCarryCatapult, cannon, swipe, tut.marchNeedsCatapult
        March, tut.prepMarchFirst

        """));

    /// <summary>What was asked until the player may march.</summary>
    string Prepare(string levelId)
    {
        QVPrepTutorial coach = new(levelId);
        string asked = "";
        // The limit ends the loop when the coach never completes; the longest course here takes
        // five rounds.
        for (int i = 0; i < 9 && !coach.Completed; i++)
        {
            // Sync must come first, because step, hints and shortfall follow from the progress it
            // is given. The shortfall is written down before it is granted, and granted before
            // Obey tries to buy.
            coach.Sync(numbers, meta);
            asked += Said(coach) + '\n';
            meta.AddXp(coach.XpShortfall);
            Obey(coach);
        }
        return asked;
    }

    static string Said(QVPrepTutorial coach)
    {
        string?[] parts =
        [
            $"{coach.Step}", coach.HintId, coach.ArsenalHintId, $"{coach.FocusTowerId} {coach.FocusPerkId}".Trim(),
            coach.FocusSlot < 0 ? "" : $"slot {coach.FocusSlot}", coach.ShowsCarrySwipe ? "swipe" : "",
            coach.XpShortfall == 0 ? "" : $"{coach.XpShortfall} xp",
            coach.BlocksMarch ? coach.MarchBlockedHintId : "", coach.PurseHeldHintId,
        ];
        // Empty parts are dropped, so a line shows just what applies. A negative slot means that
        // none is pointed at, and slots count from zero: "slot 2" goes with the hint for the
        // third.
        return string.Join(", ", parts.Where(part => !string.IsNullOrEmpty(part)));
    }

    /// <summary>Unlocks only what the coach allows.</summary>
    void Obey(QVPrepTutorial coach)
    {
        string tower = coach.FocusTowerId, perk = coach.FocusPerkId;
        int slot = coach.FocusSlot;
        // A refused purchase is not asserted here and can show up just in the lines that Prepare
        // collects. The steps that are not purchases end in Carry. For a tower that is still
        // locked this does not pack it: the catapult has to be carried again after its unlock.
        _ = coach.Step switch
        {
            QVPrepTutorialStep.UnlockLevy => coach.AllowsPerkUnlock(tower, perk) && meta.TryUnlockPerk(numbers, tower, perk),
            QVPrepTutorialStep.UnlockCatapult => coach.AllowsTowerUnlock(tower) && meta.TryUnlockTower(numbers, tower),
            QVPrepTutorialStep.BuySlot => coach.AllowsSlotUnlock(slot) && meta.TryUnlockSlot(numbers, slot),
            _ => meta.Carry(numbers, tower),
        };
        // Tells the coach which tower the player has picked, which takes it from a Select step to
        // the Unlock step after it.
        coach.PickedTowerId = tower;
    }

    /// <summary>All hints of the preparation and of the battle that follows.</summary>
    [TestCase("palatine")]
    [TestCase("capitoline")]
    [TestCase("ostia")]
    public void Whatever_is_said_has_a_text(string levelId)
    {
        // The third level has a scene for each step. The others yield the same scene once per
        // step, which does no harm because Except drops repeats.
        IEnumerable<QVDialogueLine> scenes = Enum.GetValues<QVPrepTutorialStep>()
            .SelectMany(step => levelId == "ostia" ? QVPrepDialogue.ThirdSceneFor((int)step) : QVPrepDialogue.For(levelId)!);
        string said = Prepare(levelId) + new Pupil(levelId).Learn() + string.Concat(scenes.Select(line => $" {line.speaker} {line.text}"));
        // Words joined by dots are taken for text keys, such as tut.prepMarchFirst. Step names and
        // numbers have no dot and are passed over. Whatever is left after removing the known
        // English keys has no text.
        Assert.That(Regex.Matches(said, @"\w+(\.\w+)+").Select(key => key.Value).Except(QVLoc.BakedEn().Keys), Is.Empty);
    }

    /// <summary>Otherwise the experience for the lesson could be spent on something else.</summary>
    [TestCase("palatine", "house market, ice, slot")]
    [TestCase("capitoline", "")]
    [TestCase("ostia", "slot")]
    public void A_lesson_keeps_the_purse_shut(string levelId, string forSale)
    {
        // Asks for permission alone and buys nothing. The first level has nothing to unlock and
        // leaves all three open, while the third still allows the slot, because the catapult needs
        // one.
        QVPrepTutorial coach = new(levelId);
        coach.Sync(numbers, meta);
        string[] allowed =
        [
            coach.AllowsPerkUnlock("house", "market") ? "house market" : "", coach.AllowsTowerUnlock("ice") ? "ice" : "",
            coach.AllowsSlotUnlock(2) ? "slot" : "",
        ];
        Assert.That(string.Join(", ", allowed.Where(part => part != "")), Is.EqualTo(forSale));
    }

    [Test]
    public void Full_slots_are_no_reason_to_stay_at_home()
    {
        foreach (string id in new[] { "brazier", "cannon" }) Assert.That(meta.AddXp(1000) && meta.TryUnlockTower(numbers, id), Is.True);
        meta.Carry(numbers, "house");
        // House and brazier fill both slots, so the arrow is still asked for but no longer holds
        // up the march.
        meta.Carry(numbers, "brazier");
        QVPrepTutorial coach = new("palatine");
        coach.Sync(numbers, meta);
        Assert.That((coach.Step, coach.BlocksMarch), Is.EqualTo((QVPrepTutorialStep.CarryArrow, false)));

        meta.TryUnlockSlot(numbers);
        meta.Carry(numbers, "arrow");
        coach = new("ostia");
        coach.Sync(numbers, meta);
        // A third slot is open and filled by the arrow, so the unlocked cannon finds no room. Here
        // the march stays blocked, and the hint asks for a swap instead of showing the swipe.
        Assert.That((coach.HintId, coach.ShowsCarrySwipe, coach.BlocksMarch), Is.EqualTo(("tut.prepSwapForCatapult", false, true)));
    }
}
