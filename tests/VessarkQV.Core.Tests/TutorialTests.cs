/*
 * Plays the lessons through a Pupil and compares the transcript of the coach with the expected
 * one. Learn obeys the coach and returns the lines heard, up to a number if one is given. Listen
 * returns the line for the present state, so a test can change the battle between two calls and
 * hear how the coach answers. Order and wording both count: a step that is added, skipped or
 * repeated changes the transcript.
 */
namespace VessarkQV.Core.Tests;

/// <summary>
/// The lessons on their own levels, for a <see cref="Pupil"/> that obeys. They must be playable with the ground and the gold there.
/// A line is what the coach says: phase and wave, step, hint, progress, what to take and where to put it, and what waits for it.
/// </summary>
public sealed class TutorialTests
{
    [Test]
    public void The_first_hill_teaches_houses_and_arrow_towers()
    {
        Pupil pupil = new("palatine");
        Assert.That(pupil.Learn(), Is.EqualTo(
            """
            Build 1: LookCloser, tut.lookCloser, 0/1, before the wave
            Build 1: LookAround, tut.lookAround, 0/1, before the wave
            Build 1: PlaceHouse, tut.house, 0/2, slot 0, before the wave
            Build 1: PlaceHouse, tut.house, 1/2, slot 0, before the wave
            Build 1: PlaceArrows, tut.arrow, 0/2, slot 1, before the wave
            Build 1: PlaceArrows, tut.arrow, 1/2, slot 1, before the wave
            Build 1: Launch, tut.launch
            Wave 1: None
            Wave 2: MoreArrows, tut.moreArrows, 0/1, slot 1, while time stands
            Wave 2: None
            Wave 3: MoreArrows, tut.moreArrows, 0/1, slot 1, while time stands
            Wave 3: None, learned
            """));
        // Victory is forced from outside the lesson. The expected ending leaves out the phase and
        // asks that the coach has nothing more to say.
        pupil.Sim.DevSetVictoryForAudit();
        Assert.That(pupil.Listen(), Does.EndWith(": None, learned"));
    }

    /// <summary>
    /// The request for two arrow towers names the places still free: 18,18 and 17,19 at 0/2, then
    /// 17,19 alone at 1/2. The levy is asked for at 16,17, where the first night house went.
    /// </summary>
    [Test]
    public void The_night_teaches_to_build_by_a_fire()
    {
        Pupil pupil = new("capitoline");
        Assert.That(pupil.Learn(), Is.EqualTo(
            """
            Build 1: ReadNightRule, before the wave
            Build 1: PlaceNightHouse, tut.nightHouseHere, 0/1, slot 0, at 16,17, before the wave
            Build 1: PlaceNightHouseLeft, tut.nightHouseLeft, 0/1, slot 0, at 14,17, before the wave
            Build 1: PlaceNightArrows, tut.nightArrowsByBrazier, 0/2, slot 1, at 18,18, at 17,19, before the wave
            Build 1: PlaceNightArrows, tut.nightArrowsByBrazier, 1/2, slot 1, at 17,19, before the wave
            Build 1: Launch, tut.launchNight
            Wave 1: None
            Wave 2: FitLevy, tut.fitLevy, 0/1, at 16,17, with 10 gold, while time stands
            Wave 2: None, learned
            """));
        // Counted on the finished board: both towers placed as the coach said must cover lit road,
        // or the hint has sent the player to a useless cell.
        Assert.That(QVTutorial.ArrowsCoveringLitRoad(pupil.Sim), Is.EqualTo(2), "it was good advice");
    }

    /// <summary>
    /// The shelf places are offered one at a time, 12,16 and then 12,17, unlike the arrows by the
    /// fire. Nothing is asked before wave 2, where time stands until both catapults are placed.
    /// </summary>
    [Test]
    public void The_harbour_teaches_catapults() => Assert.That(new Pupil("ostia").Learn(), Is.EqualTo(
        """
        Build 1: None
        Wave 1: None
        Wave 2: PlaceCatapultOnShelf, tut.catapultOnShelf, 0/2, slot 3, at 12,16, while time stands
        Wave 2: PlaceCatapultOnShelf, tut.catapultOnShelf, 1/2, slot 3, at 12,17, with 110 gold, while time stands
        Wave 2: None, learned
        """));

    /// <summary>No lesson blocks a player who lacks the tower or the gold for it, or has a plan of his own.</summary>
    [Test]
    public void Nobody_is_asked_for_what_he_cannot_do()
    {
        Assert.Multiple(() =>
        {
            // The second argument is what the pupil may build. With houses alone the arrow steps
            // drop out of the build phase and out of waves 2 and 3.
            Assert.That(new Pupil("palatine", "house").Learn(), Does.EndWith(
                """
                Build 1: PlaceHouse, tut.house, 1/2, slot 0, before the wave
                Build 1: Launch, tut.launch
                Wave 1: None
                Wave 2: None
                Wave 3: None, learned
                """));
            // With 29 gold the hint stays, but the line ends at "slot 0". Without "before the
            // wave" nothing is held back for a house he cannot pay for.
            Assert.That(new Pupil("palatine", change: numbers => numbers.startGold = 29).Learn(3), Does.EndWith("0/2, slot 0"));
            Assert.That(new Pupil("ostia", "house arrow").Learn(), Does.EndWith("Wave 2: None, learned"));
            // Dark takes away the pre-placed buildings, so the pupil must make his own fire. Five
            // lines are enough to hear the request repeated and then give way to the night rule.
            Assert.That(new Pupil("capitoline", change: Dark).Learn(5), Does.EndWith(
                """
                Build 1: PlaceBrazier, tut.brazier, slot 2, before the wave
                Build 1: PlaceBrazier, tut.brazier, slot 2, before the wave
                Build 1: ReadNightRule, before the wave
                """), "until one of them lights the road");
            // With no fire on the board and none to build, the steps that depend on one vanish,
            // and launching is the whole lesson.
            Assert.That(new Pupil("capitoline", "house arrow", Dark).Learn(), Is.EqualTo("Build 1: Launch, tut.launchNight, learned"));
        });

        static void Dark(QVConfigData numbers) => numbers.prePlaced = [];
    }

    [Test]
    public void Another_perk_than_the_levy_will_do()
    {
        Pupil pupil = new("capitoline");
        // Seven lines are the six of the build phase and "Wave 1: None", so the next thing heard
        // is the levy.
        pupil.Learn(7);
        Assert.That(pupil.Listen(), Does.StartWith("Wave 2: FitLevy"));
        pupil.Sim.SetPerk(pupil.Sim.TowerIndexAt(QVTutorial.NightHouseX, QVTutorial.NightHouseY), "market");
        Assert.That(pupil.Listen(), Is.EqualTo("Wave 2: None, learned"));
    }

    [Test]
    public void Each_step_is_introduced_once_in_a_battle_and_never_when_it_is_over()
    {
        Pupil pupil = new("palatine");
        QVTutorial coach = pupil.Coach;
        pupil.Learn(2);
        pupil.Listen();
        Assert.That((coach.DialogueHintId, coach.DialogueWant), Is.EqualTo(("tut.house", 2)));
        // No house has been built, so the step is still the same one. It stays silent because it
        // was acknowledged, not because it is done.
        coach.AcknowledgeDialogue();
        pupil.Listen();
        Assert.That(coach.DialoguePending, Is.False);
        // Reset forgets what was introduced, so the same unfinished step is introduced again.
        coach.Reset();
        pupil.Listen();
        Assert.That(coach.DialogueHintId, Is.EqualTo("tut.house"));
    }
}
