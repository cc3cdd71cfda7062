/*
 * Runs simulated players through QVCampaignGuarantee and checks what they own, plan and report. A
 * Contract names the towers, perks and houses that a player is given for a level; Validate checks
 * the contracts against the numbers, XpCost and ProgressFor turn experience into purchases, and
 * Plan lists the building steps for a map. Play fights one level, while RunCampaign fights a list
 * of them and reports the experience at hand on each arrival. Most tests read one shared set of
 * numbers, so changes belong on the separate set that Refused asks for.
 */
using static VessarkQV.Core.QVCampaignGuarantee;

namespace VessarkQV.Core.Tests;

/// <summary>
/// What simulated players bring into a level, plan there and report. tools/Campaign prints how they fare in the campaign.
/// </summary>
public sealed class CampaignGuaranteeTests
{
    /// <summary>
    /// Shared by the tests below and read only. The lambdas passed to Refused have a parameter of
    /// the same name that hides this field, so their changes go to the numbers that Refused hands
    /// them.
    /// </summary>
    static readonly QVConfigData numbers = TestNumbers.Battle();

    /// <summary>
    /// The first two refusals each leave three sockets for the four towers of hannibal, once
    /// through the slots at the start and once through the list of slot prices. Renaming a tower or
    /// perk is enough to break a contract, because contracts refer to both by id.
    /// </summary>
    [Test]
    public void The_contracts_keep_to_the_built_in_numbers()
    {
        using IDisposable all = Assert.EnterMultipleScope();
        Assert.That(() => Validate(QVDefaults.Create()), Throws.Nothing, "QVCampaignGuarantee.Contracts.cs asks for more than there is");
        Refused("hannibal: carries 4 towers into 3 sockets", numbers => numbers.meta.startSlots = 1);
        Refused("hannibal: carries 4 towers into 3 sockets", numbers => numbers.meta.slotCost = [500]);
        Refused("hannibal: no such tower 'ice'", numbers => numbers.Tower("ice").id = "frost");
        Refused("hannibal: no perk 'arrow/guard'", numbers => QVMeta.PerkOf(numbers, "arrow", "guard")!.id = "watch");
    }

    /// <summary>
    /// Validate must throw exactly this message. The numbers are fetched for each call, so one
    /// broken rule cannot hide behind another.
    /// </summary>
    static void Refused(string message, Action<QVConfigData> change)
    {
        QVConfigData numbers = Refusals.Numbers();
        change(numbers);
        Assert.That(() => Validate(numbers), Throws.ArgumentException.With.Message.EqualTo(message));
    }

    [Test]
    public void Experience_pays_the_contract_as_far_as_it_goes()
    {
        Contract contract = For("hannibal")!;
        // The eight purchases of the contract, 4050 in all. Their number matters as well as their
        // sum: it is what unpaid comes to when there is no experience.
        int price = 500 + 900 + 450 + 700 + 450 + 350 + 200 + 500;
        Assert.That(XpCost(numbers, contract), Is.EqualTo(price));

        QVMetaProgress player = ProgressFor(numbers, contract, price, out int unpaid);
        Assert.That((unpaid, player.XpAvailable), Is.EqualTo((0, 0)));
        // The four towers fill the first sockets and the two behind them stay empty.
        Assert.That(player.Serialize(), Does.Contain("|house,arrow,cannon,ice,,|"));
        // One point too few leaves one purchase unpaid. With nothing to spend the count is 8, so
        // unpaid counts purchases and not missing points.
        ProgressFor(numbers, contract, price - 1, out unpaid);
        Assert.That(unpaid, Is.EqualTo(1));
        ProgressFor(numbers, contract, 0, out unpaid);
        Assert.That(unpaid, Is.EqualTo(8));
    }

    [Test]
    public void The_reference_player_plans_a_level()
    {
        // The plan below holds the three houses asked for, but neither the brazier nor ballistics:
        // a contract allows these without forcing them into the plan. Arrow towers are planned
        // although they are not carried here.
        Contract contract = new()
        {
            carry = ["house", "ice", "brazier", "cannon"],
            perks = [("cannon", "grapeshot"), ("cannon", "ballistics"), ("arrow", "guard")],
            houses = 3,
            flatBudget = 7,
        };
        List<QVPlanStep> plan = Plan(QVCampaign.BuildConfig(numbers, TestNumbers.Ostia()), contract, Grade.Reference);
        // The order is compared too. The first two arrow towers, for instance, get their guard
        // perk only after the second cannon has been upgraded.
        Assert.That(string.Join('\n', plan.Select(AutoPilotTests.Tell)), Is.EqualTo(
            """
            arrow 17,20
            arrow 18,11
            house 14,7
            house 14,9
            cannon 17,23
            grapeshot 17,23
            arrow 14,15
            guard 14,15
            house 19,16
            ice 15,18
            cannon 14,23
            grapeshot 14,23
            guard 17,20
            guard 18,11
            arrow 14,13
            guard 14,13
            """));
    }

    [TestCase(Grade.Reference, QVPhase.Victory)]
    [TestCase(Grade.Careless, QVPhase.Defeat)]
    public void A_level_is_played_and_told_wave_by_wave(Grade grade, QVPhase end)
    {
        // One level makes the campaign, so the player arrives without experience. Both grades get
        // to wave 4, and only the phase at the end tells them apart.
        QVCampaignData campaign = new() { levels = [TestNumbers.Palatine()] };
        Result result = RunCampaign(numbers, campaign, grade, out List<int> xpOnArrival, maxSimSeconds: 600).Single();
        Assert.That((result.levelId, result.error, result.phase, result.waveReached), Is.EqualTo(("palatine", (string?)null, end, 4)));
        // Two sums that hold however the battle goes: the losses of the waves add up to the whole
        // loss, and lost and remaining lives make the 20 of the start.
        Assert.That(result.lostPerWave.Sum(), Is.EqualTo(result.livesLost));
        Assert.That(result.livesLost + result.livesLeft, Is.EqualTo(20));
        Assert.That((result.towersAtWave[0], result.goldAtWave[0], xpOnArrival.Single()), Is.EqualTo((0, 260, 0)));
    }

    [Test]
    public void A_level_can_be_played_alone_when_it_has_a_contract()
    {
        // Only hannibal is in this campaign. Palatine is missing from it too, yet the message is
        // about the contract, so the contract is looked up before the level.
        QVCampaignData campaign = new() { levels = [QVCampaign.ReadBuiltIn("hannibal")] };
        Assert.That(() => Play(numbers, campaign, "palatine", Grade.Sloppy, 0, 1),
            Throws.ArgumentException.With.Message.EqualTo("no contract for level palatine"));
        Assert.That(() => Play(numbers, campaign, "alesia", Grade.Sloppy, 0, 1),
            Throws.ArgumentException.With.Message.EqualTo("no such level: alesia"));
        // 4049 is one short of the contract's 4050, hence one unpaid purchase. One simulated
        // second is too little to finish, which comes back as an error in the result and not as an
        // exception.
        Result result = Play(numbers, campaign, "hannibal", Grade.Reference, 4049, maxSimSeconds: 1);
        Assert.That((result.error, result.phase, result.xpOnArrival, result.unpaid),
            Is.EqualTo(("did not terminate", QVPhase.Wave, 4049, 1)));
    }

    /// <summary>
    /// The campaign's promise: this player can win it all with the experience that he earns on the way. Slow: it takes as long as many
    /// other tests together. Towers have the prices of the tests; tools/Campaign tells what a new price does to the campaign.
    /// </summary>
    [Test]
    public void Who_builds_houses_and_upgrades_wins_every_level_with_what_the_contracts_list()
    {
        // The levels share one run, since experience earned in one is spent in the next. The
        // multiple scope lets a failing level be reported together with those after it.
        List<Result> results = RunCampaign(TestNumbers.Battle(), QVCampaign.CreateDefault(), Grade.Thrifty, out _, LongestBattle);
        using IDisposable all = Assert.EnterMultipleScope();
        foreach (Result result in results)
        {
            Assert.That(result.error, Is.Null, result.levelId);
            Assert.That(result.livesLeft, Is.AtLeast(13), $"{result.levelId} is too hard; tools/Campaign says who wins where");
        }
    }
}
