namespace Tamsorel.Game;

/// <summary>Runs the game: lets time pass in the rules, shows what they say and tells them what the player does.</summary>
public sealed partial class TamsGameController : Component
{
    TamsLogic logic = null!;

    /// <summary>The payouts of this frame.</summary>
    readonly List<PayoutEvent> payouts = new(8);

    /// <summary>Nothing happens before.</summary>
    bool loaded;
    float uiTimer, saveTimer, demoTimer;

    protected override void Start()
    {
        ParseUrl();
        Run(Boot());
    }

    protected override void Frame()
    {
        if (!loaded) return;
        FitWindow();
        payouts.Clear();
        logic.Tick(Clock.Delta, payouts);
        foreach (var payout in payouts) SpawnFloater(payout.bizIndex, payout.amount);
        UpdateFloaters();
        UpdateDrawerSlide();
        if (demo && Due(ref demoTimer, 0.7f)) DemoStep();
        if (Due(ref uiTimer, 0.1f)) Refresh();
        if (Due(ref saveTimer, 2)) SaveNow();
    }

    static bool Due(ref float timer, float seconds)
    {
        timer += Clock.Delta;
        if (timer < seconds) return false;
        timer = 0;
        return true;
    }
}
