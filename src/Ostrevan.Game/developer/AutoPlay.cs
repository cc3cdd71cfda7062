/*
 * Plays a fixed script on the GameController while a second coroutine films it. Start launches
 * both: Capture takes a numbered frame about every half second until Script clears the capturing
 * flag, and Script adds a named still for each stage. Script grants itself money on the way, so
 * its purchases do not depend on income alone. It ends by quitting the program.
 */
using System.Collections;

namespace Ostrevan.Game;

/// <summary>Half a minute that shows all of the game: the first purchase, managers, a prestige, a wonder and the second era.</summary>
sealed class AutoPlay(GameController ctrl) : Component
{
    public const string Option = "-autoplay";

    readonly Shots shots = new("autoplay", "[AutoPlay]");
    bool capturing = true;

    protected override void Start()
    {
        Run(Capture());
        Run(Script());
    }

    IEnumerator Capture()
    {
        while (capturing)
        {
            shots.Take();
            yield return Wait.Seconds(0.5);
        }
    }

    IEnumerator Script()
    {
        // Only the economy speeds up: during a pause of 3 seconds it passes through about 9.
        ctrl.DevTimeScale = 3;
        yield return Wait.Seconds(1.5);
        for (int i = 0; i < 6; i++)
        {
            ctrl.Logic.Click();
            yield return Wait.Seconds(0.15);
        }

        yield return FirstRun(ctrl.Logic);
        yield return Prestige();
        ctrl.Logic.State.drachma += 5e9;
        ctrl.Logic.Buy(0, 5);
        ctrl.Logic.Buy(6, 1);
        yield return Show("08_era2_rebuild", 3);

        // Capture sees this when its current wait of half a second ends. The pause below lets that
        // happen before Count is logged and the program quits.
        capturing = false;
        yield return Wait.Seconds(0.5);
        Log.Info($"[AutoPlay] done, frames={shots.Count}");
        App.Quit();
    }

    IEnumerator FirstRun(GameLogic logic)
    {
        logic.Buy(0, 1);
        yield return Show("01_first_olive", 2);
        Tap(30);
        logic.Buy(0, 3);
        yield return Wait.Seconds(1.5);
        Tap(40);
        logic.HireManager(0);
        yield return Show("02_manager", 3);

        logic.State.drachma += 5e6;
        logic.Buy(1, 10);
        logic.Buy(0, 25);
        logic.HireManager(1);
        yield return Show("03_milestone25", 3);

        logic.State.drachma += 5e9;
        logic.Buy(2, 20);
        logic.Buy(3, 15);
        logic.Buy(4, 10);
        logic.HireManager(2);
        logic.HireManager(3);
        yield return Show("04_scaling", 3);
    }

    IEnumerator Prestige()
    {
        // The other gifts in this script go to drachma alone. Here runLifetimeEarn must rise as
        // well, because the way to a prestige is measured by what the run has earned, not by the
        // money in hand.
        ctrl.Logic.State.drachma = 4e15;
        ctrl.Logic.State.runLifetimeEarn = 4e15;
        yield return Wait.Seconds(1);
        ctrl.OpenPrestige();
        yield return Show("05_prestige_confirm", 3);
        ctrl.ConfirmPrestige();
        yield return Show("06_wonder_select", 4);
        ctrl.ChooseWonder(0);
        yield return Show("07_era2", 4);
    }

    /// <summary>
    /// The still comes before the pause, so it shows the start of a stage and the numbered frames
    /// show the rest.
    /// </summary>
    IEnumerator Show(string stage, float seconds)
    {
        yield return shots.Stage(stage);
        yield return Wait.Seconds(seconds);
    }

    /// <summary>
    /// Clicks go straight to the logic and not through Shop, so Earned is not raised and no coins
    /// fly.
    /// </summary>
    void Tap(int times)
    {
        for (int i = 0; i < times; i++) ctrl.Logic.Click();
    }
}
