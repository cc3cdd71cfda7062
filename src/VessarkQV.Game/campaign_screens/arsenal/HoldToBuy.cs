namespace VessarkQV.Game;

/// <summary>
/// Buys what is held long enough. Meanwhile motes fly from the purse to the finger. After a press that was too short, or without enough
/// experience, a toast says what was missing.
/// </summary>
/// <param name="layer">Over all pages: there the motes fly.</param>
sealed class HoldToBuy(Element layer, Element purse, Toast toast)
{
    const float UnlockHoldSeconds = 0.8f;

    readonly Hold hold = new(UnlockHoldSeconds);
    readonly QVHoldOrb orb = new();
    Offer? offer;
    Action<float>? show;
    Action? refuse;

    /// <summary>For a button that shows progress and refusal itself.</summary>
    public void Watch(PlateButton button, Func<Offer?> ask) =>
        Watch(button, ask, share => button.SetProgress(share, Palette.Teal), button.Refuse);

    /// <param name="ask">What a press would buy; null: nothing.</param>
    /// <param name="progress">Shows how much of the time has passed, from 0 to 1.</param>
    /// <param name="refused">The player lacks the experience for it.</param>
    public void Watch(Element target, Func<Offer?> ask, Action<float> progress, Action? refused = null)
    {
        target.OnWayDown(Pointing.Down, e =>
        {
            Cancel();
            if (ask() is { } wanted) Begin(wanted, progress, refused, layer.ToLocal(e.Position));
        });
        target.On(Pointing.Move, e => orb.SetPointer(layer.ToLocal(e.Position)));
        target.On(Pointing.Up, _ => Release());
        // These also follow a release, and find nothing left to end.
        target.On(Pointing.Leave, _ => Cancel());
        target.On(Pointing.Cancel, _ => Cancel());
        target.On(Pointing.Lost, _ => Cancel());
    }

    /// <summary>Called when the page closes or the press becomes a drag.</summary>
    public void Cancel()
    {
        if (offer == null) return;
        End();
        orb.Dismiss();
    }

    public void Tick(float dt)
    {
        orb.Tick(dt);
        if (offer == null) return;
        hold.Tick(dt);
        if (offer.Affordable) show!(hold.Share);
    }

    void Begin(Offer wanted, Action<float> progress, Action? refused, Vector2 finger)
    {
        offer = wanted;
        show = progress;
        refuse = refused;
        hold.Begin(rewarded: wanted.Affordable);
        orb.Attach(layer);
        Vector2 from = layer.ToLocal(purse.Bounds.Center);
        orb.Begin(from, finger, UnlockHoldSeconds, wanted.Affordable, QVHoldOrb.MoteCountForPrice(wanted.Price));
    }

    void Release()
    {
        if (offer is not { } wanted) return;
        bool lasted = hold.IsFull;
        End();
        if (wanted.Affordable && lasted)
        {
            orb.Burst();
            wanted.Buy();
            return;
        }
        orb.Dismiss();
        if (!wanted.Affordable)
        {
            QVAudio.PlayReview("denied");
            refuse?.Invoke();
        }
        toast.Show(wanted.Affordable ? wanted.HoldWords : wanted.NeedWords);
    }

    void End()
    {
        hold.End();
        show!(0);
        offer = null;
        show = null;
    }
}
