/*
 * Simulates a player in fixed steps and films the result. Each of the 720 rounds is either a
 * prestige or 2.5 seconds of play, in which PlayerStep clicks, buys and hires, the economy ticks,
 * the takings are collected and one frame is captured. DevTimeScale is 0, so the controller's own
 * frames add no time to the economy, however long a capture takes. At the end the program quits.
 */
using System.Collections;

namespace Ostrevan.Game;

/// <summary>Half an hour of a diligent player, a picture for every 2.5 seconds of it.</summary>
sealed class PlaytestRunner(GameController ctrl) : Component
{
    public const string Option = "-playtest30";

    const int StepFrames = 720, MaxPrestiges = 3;
    const double TotalSeconds = 1800;

    readonly GameLogic l = ctrl.Logic;
    readonly Shots shots = new("playtest30", "[Playtest30]");

    protected override void Start()
    {
        // Time passes in steps here, not with the frames.
        ctrl.DevTimeScale = 0;
        Run(Play());
    }

    IEnumerator Play()
    {
        yield return shots.Cap(10);
        int prestiges = 0;
        for (int i = 0; i < StepFrames; i++)
        {
            // The first prestige waits for a gain of 2, a later one for 3 more than the points
            // owned: with 5 owned, a gain of 8.
            if (prestiges < MaxPrestiges && l.PendingPrestigeGain() >= (prestiges == 0 ? 2 : l.State.ownedPrestigePoints + 3))
            {
                yield return Prestige(prestiges % GameConfig.WonderCount);
                prestiges++;
                // A prestige uses up its round without a tick, so three of them leave 717 rounds,
                // or 1792.5 seconds of economy.
                continue;
            }
            PlayerStep();
            l.Tick(TotalSeconds / StepFrames);
            l.CollectAll();
            yield return shots.Cap();
        }

        yield return shots.Cap(12);
        Log.Info($"[Playtest30] done, frames={shots.Count}");
        App.Quit();
    }

    IEnumerator Prestige(int wonder)
    {
        ctrl.OpenPrestige();
        yield return shots.Cap(12);
        ctrl.ConfirmPrestige();
        yield return shots.Cap(14);
        ctrl.ChooseWonder(wonder);
        yield return shots.Cap(30);
    }

    /// <summary>Buys the dearest industry within reach, again and again, and hires one manager.</summary>
    void PlayerStep()
    {
        for (int i = 0; i < 6; i++) l.Click();
        // Each purchase changes the purse, so Dearest is asked again for every unit. The limit of
        // 80 ends the round even if money is left.
        for (int i = 0; i < 80 && Dearest() is >= 0 and var idx; i++) l.Buy(idx, 1);
        for (int i = 0; i < GameConfig.IndustryCount; i++)
            if (ctrl.Shop.IsUnlocked(i) && l.State.industries[i].owned > 0 && l.HireManager(i)) return;
    }

    /// <summary>-1: nothing can be bought.</summary>
    int Dearest()
    {
        // Compares BaseCost, not the price of the next unit. On a tie the lower index stays.
        int best = -1;
        for (int i = 0; i < GameConfig.IndustryCount; i++)
            if (ctrl.Shop.IsUnlocked(i) && l.MaxAffordable(i) > 0
                && (best < 0 || GameConfig.Industries[i].BaseCost > GameConfig.Industries[best].BaseCost)) best = i;
        return best;
    }
}
