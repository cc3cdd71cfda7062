/*
 * Checks which track a moment of the game calls for, how the deck repeats, rests and changes
 * tracks, and how all this follows a real battle. The first test needs only MusicMoment. The
 * others step time by hand and read the state of QVAudio, so minutes of music pass without
 * waiting.
 */
namespace VessarkQV.Game.Tests;

/// <summary>Which track plays when. Each takes its true length, on a clock that only frames move.</summary>
public sealed class MusicTests
{
    static readonly MusicMoment all = new()
    {
        Level = 3, IsOver = true, HasBoss = true, FinalBegins = true, Cue = "ship", Rains = true, IsNight = true, IsFinal = true,
    };

    [Test]
    public void The_most_urgent_thing_is_heard()
    {
        MusicMoment now = all;
        List<string?> tracks = [now.Track];
        Hear(now with { IsOver = false });
        Hear(now with { HasBoss = false });
        Hear(now with { FinalBegins = false });
        Hear(now with { Cue = null });
        Hear(now with { Rains = false });
        Hear(now with { IsNight = false });
        Hear(now with { IsFinal = false });
        Hear(now with { Level = 2 });
        // "final" stands twice: FinalBegins ranks above the cue, while IsFinal ranks below rain
        // and night. At the end the level alone decides: 3 gives "late" and 2 gives "early".
        Assert.That(tracks, Is.EqualTo([null, "boss", "final", "ship", "rain", "night", "final", "late", "early"]));

        // Keeps the changed moment, so the conditions fall away one after the other and uncover
        // what ranks next.
        void Hear(MusicMoment next) => tracks.Add((now = next).Track);
    }

    [Test]
    public void In_the_menu_a_track_plays_three_times_and_rests()
    {
        using Headless game = new();
        MusicDeck deck = QVAudio.Music;
        deck.Want("menu");
        game.Step(3);
        float length = deck.Clip!.Length;
        List<string> heard = [];
        // One turn is a second, ten steps of 0.1. The 15 seconds beyond three lengths must hold
        // the whole rest and the start of the next pass.
        for (int second = 0; second < 3 * length + 15; second++)
        {
            string now = deck.Current == null ? "rest" : $"pass {deck.Pacing.Pass}";
            if (heard.LastOrDefault() != now) heard.Add(now);
            game.Step(10, 0.1f);
        }
        Assert.That(heard, Is.EqualTo(["pass 1", "pass 2", "pass 3", "rest", "pass 1"]));
    }

    [Test]
    public void Tracks_change_in_silence_and_make_way_for_the_horn()
    {
        using Headless game = new();
        MusicDeck deck = QVAudio.Music;
        deck.Want("crowd");
        game.Step(120);
        float full = deck.Volume;
        Assert.That(full, Is.InRange(0.4f, 0.5f));
        QVAudio.PlayBattleHorn();
        game.Step(18);
        Assert.That(deck.Volume / full, Is.EqualTo(0.398f).Within(0.001f), "the horn begins");

        deck.Want("boss");
        game.Step(180);
        // The old track is still there 180 frames after the wish for a new one, and must have
        // given way by 240.
        Assert.That(deck.Current, Is.EqualTo("crowd"), "it goes slowly");
        game.Step(60);
        Assert.That(deck.Current, Is.EqualTo("boss"));
        QVAudio.BeginAudioWipe();
        // Once the wipe has begun, a wish for a track must not bring music back.
        deck.Want("boss");
        game.Step(120);
        Assert.That(deck.Current, Is.Null);
    }

    /// <summary>A battle from its first wave to its end.</summary>
    [Test]
    public void The_music_follows_a_battle()
    {
        using Table table = new(level: 1);
        table.Root.Add(new BattleMusic(table.Driver, flow: null));
        table.Root.Add(new BattleSounds(table.Driver, flow: null));
        table.Wait(1);
        Assert.That(QVAudio.CurrentMusic, Is.EqualTo("early"));

        table.Sim.StartNextWave();
        int grunt = Array.FindIndex(table.Sim.Cfg.enemies, enemy => enemy.id == "grunt");
        while (table.Sim.Enemies.Count < 12)
        {
            table.Sim.DebugSpawn(grunt, out _);
            table.Wait(0.1f);
        }
        table.Wait(1.3f);
        // Twelve enemies are not enough by themselves; the crowd has to last. It does not count
        // yet 1.3 seconds after the last spawn, but has changed the track three seconds later.
        Assert.That(QVAudio.Music.Pacing.CrowdHolding, Is.False);
        table.Wait(3);
        Assert.That(QVAudio.CurrentMusic, Is.EqualTo("crowd"));

        int before = QVAudio.PlayedEvents;
        table.Sim.DevSetVictoryForAudit();
        table.Wait(8);
        Assert.That((QVAudio.CurrentMusic, QVAudio.PlayedEvents - before), Is.EqualTo(((string?)null, 1)), "a fanfare, then silence");
    }
}
