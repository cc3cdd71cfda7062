/*
 * Lays out a developer's column for a running GameController. Most lines and labels are functions
 * rather than fixed texts, so they can follow the state after construction. Orders for time, money
 * and prestige go straight to the controller or its Logic. The balance changes in two ways: a
 * reload through ConfigLoader, or the BalanceEditor, which is drawn only while editOpen is set.
 */
using System.Collections;

namespace Ostrevan.Game;

/// <summary>What the economy is doing, and ways to hurry it, to feed it and to change its numbers while it runs.</summary>
sealed class DevPanel : DeveloperColumn
{
    readonly GameController gc;
    readonly BalanceEditor editor = new();
    Routine? reload;
    bool editOpen;

    public DevPanel(GameController gc) : base("<b>DEV PANEL</b>", width: 360, fold: "◂", unfold: "DEV ▸")
    {
        this.gc = gc;
        Gap(4);
        Line(Kept(() => (State.era, State.selectedWonder), now => $"era {now.era} · wonder {now.selectedWonder}"));
        Line(Kept(() => (State.drachma, Output: gc.Logic.TotalOutputPerSecond()),
            now => $"Δ {NumberFormat.Format(now.drachma)}  ·  +{NumberFormat.Format(now.Output)}/s"));
        Line(Kept(() => State.runLifetimeEarn, earned => "lifetime " + NumberFormat.Format(earned)));
        Line(Kept(() => (Gain: gc.Logic.PendingPrestigeGain(), State.ownedPrestigePoints),
            now => $"pending prestige: {now.Gain}  (owned {now.ownedPrestigePoints})"));
        Gap(6);
        Section(Kept(() => gc.DevTimeScale, scale => $"time × {scale:0.##}"),
            Pace("0", 0), Pace("1", 1), Pace("10", 10), Pace("100", 100), Pace("1000", 1000));
        Gap(6);
        Section("give drachma", Gift("+1K", 1e3), Gift("+1M", 1e6), Gift("+1B", 1e9), Gift("+1T", 1e12));
        // Adds nine times the purse to reach ten: 200 drachma get 1,800 more. A purse below zero
        // gets 0, so the button cannot deepen a debt.
        Buttons((() => "+4e15 (≈first prestige)", () => Give(4e15)), (() => "×10", () => Give(Math.Max(State.drachma * 9, 0))));
        Gap(6);
        // The number of buttons is fixed when the panel is built, but each name is looked up
        // through a function and can change with a reload.
        Section(() => "force prestige → wonder", [.. Enumerable.Range(0, GameConfig.WonderCount).Select(Wonder)]);
        Gap(6);
        Line(() => "<b>balance config</b>");
        Line(Kept(() => GameConfig.Source, source => "source: " + source));
        Line(Kept(() => ConfigLoader.LastStatus, status => "loader: " + status));
        Button(() => Reloading ? "reloading…" : "↻ reload numbers.json", ReloadConfig);
        Gap(4);
        Button(() => editOpen ? "▾ edit balance (tap to hide)" : "▸ edit balance", () => editOpen = !editOpen);
        Row(() =>
        {
            if (editOpen) editor.Draw();
        });
        Gap(6);
        Button(() => "⟲ reset save & restart", ResetSave);
    }

    public static bool IsRequested => App.PageUrl.Contains("dev=1") || App.Args.Contains("-devpanel");

    GameState State => gc.Logic.State;
    /// <summary>
    /// A null reload does not match the pattern, so this is false before the first reload too.
    /// </summary>
    bool Reloading => reload is { Done: false };

    (string, Action) Pace(string text, float scale) => (text, () => gc.DevTimeScale = scale);

    (string, Action) Gift(string text, double amount) => (text, () => Give(amount));

    (Func<string>, Action) Wonder(int i) => (() => GameConfig.Wonders[i].Name, () => ForcePrestige(i));

    void Give(double amount) => gc.Logic.Bank(amount);

    /// <summary>Without questions and banners.</summary>
    void ForcePrestige(int wonder)
    {
        // Keeps the order of ConfirmPrestige and ChooseWonder in GameController: the wonder is
        // selected before the era advances.
        gc.Logic.Prestige();
        gc.Logic.SelectWonder(wonder);
        gc.Logic.AdvanceEra();
    }

    void ReloadConfig()
    {
        // A press during a running load is ignored, so the panel does not start a second one
        // beside it.
        if (!Reloading) reload = Run(Reload());
    }

    IEnumerator Reload()
    {
        yield return ConfigLoader.LoadAsync(cacheBust: true);
        // Waits for the load to end: marked earlier, the editor could fill its texts from the old
        // balance and keep them.
        editor.Forget();
    }

    static void ResetSave()
    {
        // Deleted before the restart, so that the new start finds no saved game to go on from.
        SaveSystem.Delete();
        Scene.Reload();
    }
}
