/*
 * Plays the economy experiments by pointer alone: it selects a cell, builds a farm, lets a wave
 * raid it and presses the buttons of the experiment's strip. The experiment is chosen in the page
 * address, and its state is then looked up from the running simulation. Presses on the board go
 * through the camera and those on the strip through the strip's own panel; both end in Click. The
 * second test checks at several widths that the strip covers neither board nor HUD.
 */
namespace VessarkQV.Game.Tests;

/// <summary>A player in the experiments, who has nothing but the pointer.</summary>
public sealed class ExperimentScreenTests
{
    static QVGame Game => Scene.Find<QVGame>()!;

    [TestCase("b1", 0, 0)]
    [TestCase("b4c", 5, 0)]
    [TestCase("b4f1", 5, 0)]
    [TestCase("b4f3", 5, 0)]
    public void A_farm_is_built_raided_and_pays(string experiment, int x, int y)
    {
        using Headless program = new(url: $"?exp={experiment}&lang=en");
        Entry.Game.Start(program.Root);
        program.Step(60);
        QVSim sim = Game.Sim;
        // An experiment of the other kind gives null from the first lookup, and the second is then
        // asked.
        int Farms() => B1EconSim.On(sim)?.Farms.Count ?? B4EconBase.On(sim)!.Farms.Count;

        Press(program, "BuildFarm");
        Assert.That(Farms(), Is.Zero, "no cell is selected");
        Tap(program, x, y);
        Press(program, "BuildFarm");
        // Building also clears the selection, so the cell has to be tapped again before the
        // harvest below.
        Assert.That((Farms(), Game.HasSelection), Is.EqualTo((1, false)));

        Assert.That(sim.StartNextWave(), Is.True);
        // At this speed 600 frames are enough for the whole wave, which ends in the building phase
        // again.
        Game.DevSpeed = 50;
        program.Step(600);
        Assert.That((sim.Phase, sim.WavesCompleted), Is.EqualTo((QVPhase.Build, 1)));
        Assert.That(B1EconSim.On(sim)?.LastWaveFarmsBurned ?? RaidsOn(B4EconBase.On(sim)!), Is.Positive, "nobody defended it");

        if (B4EconBase.On(sim) is B4F3EconSim harvests)
        {
            // What is left of the store can be sold before it is ripe.
            int gold = sim.Gold, half = (int)Math.Round(harvests.TotalStored / 2);
            Tap(program, x, y);
            Press(program, "Harvest");
            Assert.That((sim.Gold - gold, harvests.TotalStored), Is.EqualTo((half, 0.0)));
            // The forecast on the strip must already reckon with the emptied store, so it is
            // compared with one worked out now.
            string forecast = Scene.Find<EconomyOverlay>()!.Canvas.Forecast.Text;
            Assert.That(forecast, Does.EndWith($"−{Math.Round(B4F3EconSim.Forecast(sim).storeLoss)} stored"), "less is left to lose");
        }
        Assert.That(program.Complaints, Is.Empty);
    }

    /// <summary>The strip of an experiment, its buttons, the lowest row and what the HUD shows during a wave.</summary>
    [Test]
    public void Nothing_lies_under_the_strip(
        [Values("b1", "b4c", "b4f1", "b4f3")] string experiment, [Values(720, 960, 600)] int width)
    {
        using Headless program = new(width, 1280, $"?exp={experiment}&lang=en");
        Entry.Game.Start(program.Root);
        program.Step(60);
        EconomyCanvas canvas = Scene.Find<EconomyOverlay>()!.Canvas;
        Element strip = canvas.Panel.Root.Children[0];
        // Rows count from 0, so the row numbered gridRows begins where the last one ends. Screen
        // heights grow upwards, so the board's edge must have the larger value, with one pixel of
        // tolerance.
        Vector3 lowest = Scene.Camera.ToScreen(Game.WorldFromGrid(0, Game.Sim.Cfg.gridRows));
        Assert.That(lowest.Y, Is.GreaterThanOrEqualTo(canvas.Panel.ToScreen(new(0, strip.Bounds.Y)).Y - 1), "the board ends above it");

        Game.Sim.StartNextWave();
        program.Step(60);
        Element speed = program.At("Speed");
        Rect button = speed.Bounds;
        // Three points across the button, since a strip that covered only one end of it would
        // leave the middle working.
        foreach (float share in (float[])[0.1f, 0.5f, 0.9f])
        {
            bool was = Game.FastForwardOn;
            Click(program, speed.Panel!.ToScreen(new(button.X + share * button.Width, button.Center.Y)));
            Assert.That(Game.FastForwardOn, Is.Not.EqualTo(was));
        }
        // Read after the three switches above, so that only the press on the strip can make a
        // difference.
        bool flies = Game.FastForwardOn;
        Press(program, "BuildFarm");
        Assert.That(Game.FastForwardOn, Is.EqualTo(flies), "a press on the strip is none on the HUD");
        Assert.That(program.Complaints, Is.Empty);
    }

    /// <summary>
    /// The two kinds of roadside economy keep their losses in different counters: robbed carts in
    /// one, bites in the others.
    /// </summary>
    static int RaidsOn(B4EconBase roadside) => roadside is B4F1EconSim carts ? carts.LastWaveRobbed : roadside.LastWaveBites;

    static void Tap(Headless program, int x, int y)
    {
        Vector3 pixel = Scene.Camera.ToScreen(Game.WorldFromCellCenter(x, y));
        Click(program, new Vector2(pixel.X, pixel.Y));
    }

    static void Press(Headless program, string name)
    {
        // The strip has a panel of its own, whose scale turns the button's place into pixels;
        // First throws if the strip has no such button.
        Panel panel = Scene.Find<EconomyOverlay>()!.Canvas.Panel;
        Click(program, panel.ToScreen(panel.Root.All<Element>().First(element => element.Name == name).Bounds.Center));
    }

    /// <summary>
    /// The frame between press and release lets the game see the pointer down, and the two after it
    /// let the outcome show.
    /// </summary>
    static void Click(Headless program, Vector2 pixel)
    {
        program.Press(pixel);
        program.Step();
        program.Release();
        program.Step(2);
    }
}
