/*
 * Writes records, loads them again and checks what has survived. A fresh Load stands for another
 * start of the game. Some tests save through QVProgressStore; others put raw text into QVSaveIO,
 * to have records of an old or a newer form. The number given to Load and LoadEndless is how many
 * levels the campaign has at that moment.
 */
namespace VessarkQV.Game.Tests;

/// <summary>What the player finds again after another start.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class SavedRecordTests : IDisposable
{
    readonly Headless game = new();

    public void Dispose() => game.Dispose();

    [Test]
    public void Who_starts_over_keeps_nothing_but_his_language()
    {
        QVProgress stars = new(12);
        stars.Record(0, 2);
        QVProgressStore.Save(stars);
        QVProgressStore.SaveTutorial2Done(true);
        QVProgressStore.SaveStatusInfoRead("night");
        QVProgressStore.SaveLanguage("zh-TW");
        // A language that the game does not have must not replace the one saved before it; the
        // check at the end still expects "zh-TW".
        QVProgressStore.SaveLanguage("fr");
        // Shows that the stars were really saved, so that their absence after the wipe means
        // something.
        Assert.That(QVProgressStore.Load(12).StarsFor(0), Is.EqualTo(2));

        QVProgressStore.Wipe();

        Assert.That(QVProgressStore.WipeableKeys.Where(QVSaveIO.HasKey), Is.Empty);
        Assert.That(QVProgressStore.LoadLanguage(), Is.EqualTo("zh-TW"));
    }

    [Test]
    public void A_campaign_that_became_shorter_costs_nothing()
    {
        QVProgress all = QVProgress.Deserialize("qv1:1:2:2", 3);
        QVProgressStore.Save(all);
        QVEndlessProgress runs = new(3);
        runs.Record(2, 40, 5);
        QVProgressStore.SaveEndless(runs);

        // The game now knows one level only. What it loads and saves again must leave the records
        // of the second and third level in place.
        QVProgress one = QVProgressStore.Load(1);
        one.Record(0, 2);
        QVProgressStore.Save(one);
        QVProgressStore.SaveEndless(QVProgressStore.LoadEndless(1));

        // The stars were 1, 2 and 2; the first level was then raised to 2, which makes 6. Had the
        // short campaign cut off the rest, 2 would be left.
        Assert.That(QVProgressStore.Load(3).TotalStars, Is.EqualTo(6));
        Assert.That(QVProgressStore.LoadEndless(3).BestKills(2), Is.EqualTo(40));

        // This form holds one number for each level, and the third, 7, is the best wave of level
        // 2.
        QVSaveIO.SetString("vessarkqv.endless.v1", "qve1:3:0:7");
        QVProgressStore.SaveEndless(QVProgressStore.LoadEndless(1));
        Assert.That(QVProgressStore.LoadEndless(3).BestWave(2), Is.EqualTo(7), "from the oldest form");
    }

    [TestCase("qv1:1:0", false, TestName = "A level that was put before the first lesson does not give it")]
    [TestCase("qv1:1:1", true, TestName = "A lesson is known when its own level is won")]
    public void Lessons_keep_to_their_levels(string progress, bool known)
    {
        // Hannibal is put before palatine, so the first number of the progress text belongs to
        // hannibal and the second to palatine. "qv1:1:0" therefore has a star, but not for the
        // lesson's level.
        QVCampaignConfig.ResetTo(["hannibal", "palatine"], Core.Tests.TestNumbers.Level);
        QVSaveIO.SetString("vessarkqv.progress.v1", progress);
        Assert.That(new PlayerRecords().KnowsLesson("palatine"), Is.EqualTo(known));
    }

    [Test]
    public void Rules_that_were_read_are_told_apart()
    {
        QVProgressStore.SaveStatusInfoRead("nightfall");
        QVProgressStore.SaveStatusInfoRead("rain");
        QVProgressStore.SaveStatusInfoRead("nightfall");
        Assert.That(QVSaveIO.GetString("vessarkqv.statusinfo.v1", ""), Is.EqualTo("nightfall,rain"));
        // "night" is the beginning of the saved "nightfall", so names have to be compared whole
        // and not searched for in the text.
        Assert.That(QVProgressStore.LoadStatusInfoRead("night"), Is.False);
    }

    [Test]
    public void A_record_of_a_newer_game_is_put_aside_before_anything_overwrites_it()
    {
        QVSaveIO.SetString("vessarkqv.meta.v1", "qvm9|much|more");
        QVMetaProgress meta = QVProgressStore.LoadMeta();
        // Saving writes to the same key and would destroy the text that could not be read. By then
        // it has to stand, letter for letter, under the key that ends in ".rejected".
        QVProgressStore.SaveMeta(meta);
        Assert.That(QVSaveIO.GetString("vessarkqv.meta.v1.rejected", ""), Is.EqualTo("qvm9|much|more"));
    }

    [Test]
    public void A_listener_that_fails_does_not_stop_the_saving()
    {
        static void Fail(string kind) => throw new InvalidOperationException(kind);
        QVProgressStore.Saved += Fail;
        QVProgressStore.SaveEndless(new QVEndlessProgress(12));
        // Saved is a static event: a listener left on it would go on failing in later tests.
        QVProgressStore.Saved -= Fail;
        Assert.That(QVSaveIO.HasKey("vessarkqv.endless.v1"));
        Assert.That(game.Lines.Select(line => line.Line), Has.One.EqualTo("[QVProgressStore] Saved listener failed: endless"));
    }
}
