/*
 * Checks when night, clouds and rain begin and end on a Table. Each test adds the effects it needs
 * to the table's root, lets time pass with Wait and reaches a later wave with SkipTo. The effects
 * follow the driver's wave and pause, so a change shows only after a Wait, except where a reset
 * has to work at once.
 */
namespace VessarkQV.Game.Tests;

public sealed class SkyTests
{
    const int Capitoline = 2, Ostia = 3;

    [Test]
    public void Dawn_takes_its_time_however_many_ask_how_dark_it_is()
    {
        using Table table = new(Capitoline);
        QVNightSceneEffect night = table.Root.Add(new QVNightSceneEffect(table.Driver));
        table.Wait(0.1f);
        Assert.That(QVNightSceneEffect.NightAmount(table.Driver), Is.EqualTo(1));

        SkipTo(table, table.Driver.Level!.sceneFlipWave);
        float half = QVConfig.Data.nightScene.transitionSeconds / 2;
        // Waits half of the transition, frame by frame, and asks for the darkness each time. If
        // asking moved the dawn on, it would be well past 0.5 by the end. The small limit keeps a
        // rounding remainder from adding a frame.
        for (float left = half; left > 0.001f; left -= 1 / 60f)
        {
            table.Wait(1 / 60f);
            QVNightSceneEffect.NightAmount(table.Driver);
        }
        Assert.That(QVNightSceneEffect.NightAmount(table.Driver), Is.EqualTo(0.5f).Within(0.05f));
        Assert.That(night.IsActive);

        table.Driver.ResetGame();
        // No time passes after the reset: the light has to jump back to 1 and not fade.
        Assert.That(QVNightSceneEffect.NightAmount(table.Driver), Is.EqualTo(1), "a new battle begins in its own light");
    }

    [Test]
    public void Rain_takes_the_place_of_clouds_and_holds_its_breath_in_a_pause()
    {
        using Table table = new(Ostia);
        QVCloudShadowEffect clouds = table.Root.Add(new QVCloudShadowEffect(table.Driver));
        QVRainSceneEffect rain = table.Root.Add(new QVRainSceneEffect(table.Driver));
        table.Wait(0.1f);
        Assert.That((clouds.IsActive, rain.IsActive), Is.EqualTo((true, false)));

        table.Driver.SetMenuPaused(true);
        SkipTo(table, table.Driver.Level!.rainStartWave);
        table.Wait(1);
        // The wave of the rain has come during the pause: the clouds are gone already, but the
        // rain waits until the pause ends.
        Assert.That((clouds.IsActive, rain.IsActive), Is.EqualTo((false, false)));
        table.Driver.SetMenuPaused(false);
        table.Wait(0.1f);
        Assert.That(rain.IsActive);
    }

    /// <summary>
    /// Starts and skips waves until the wanted number is reached; does nothing when the battle is
    /// already there.
    /// </summary>
    static void SkipTo(Table table, int wave)
    {
        while (table.Sim.CurrentWaveNumber < wave)
        {
            table.Sim.StartNextWave();
            table.Sim.DevSkipWave();
        }
    }
}
