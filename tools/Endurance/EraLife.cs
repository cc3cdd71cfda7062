/*
 * Plays Ostrevan through its own rules: each round clicks once, buys and hires, ends the run if
 * that pays, lets 100 game seconds pass and then collects.
 */
using Ostrevan.Core;
using Ostrevan.Game;

namespace Endurance;

/// <summary>Ostrevan, played now and then: buys all it can, and ends a run when that brings a third more points.</summary>
sealed class EraLife() : IdleLife(Entry.Game, "?dev=1")
{
    const float Speed = 10;

    int runs;

    static GameController Game => Scene.Find<GameController>()!;
    static GameLogic Rules => Game.Logic;

    public override string Progress => $"run {runs + 1}, {Rules.State.ownedPrestigePoints} points, {Rules.State.drachma:G3} drachmas";

    public override void LiveOn()
    {
        // Must equal the speed given to Step, which uses it only to count Hours; otherwise that
        // count would drift from the game's time.
        Game.DevTimeScale = Speed;
        Rules.Click();
        for (int i = GameConfig.IndustryCount - 1; i >= 0; i--)
        {
            if (!Game.Shop.IsUnlocked(i)) continue;
            Rules.BuyMax(i);
            Rules.HireManager(i);
        }
        // With 30 points owned the gain must exceed 12, with none it must exceed 2.
        if (Rules.PendingPrestigeGain() > 2 + Rules.State.ownedPrestigePoints / 3) EndRun();
        Step(frames: 100, seconds: 0.1f, Speed);
        Rules.CollectAll();
    }

    void EndRun()
    {
        Game.OpenPrestige();
        Step(frames: 5, seconds: 0.1f, Speed);
        Game.ConfirmPrestige();
        Step(frames: 5, seconds: 0.1f, Speed);
        Game.ChooseWonder(runs++ % GameConfig.WonderCount);
    }
}
