/*
 * Covers the menu with a dark layer and a panel whose confirm button must be held for 1.2 seconds.
 * Pointer events begin and end the hold, while Tick advances it, shows its progress on the button
 * and raises WipeRequested when it is complete. The dialog deletes nothing itself; that is left to
 * whoever listens to the event. MenuPage calls Tick whether or not the dialog is shown.
 */
namespace VessarkQV.Game;

/// <summary>Asks for a long press before all records are lost.</summary>
sealed class WipeDialog : Element
{
    const float WipeHoldSeconds = 1.2f;

    readonly Hold hold = new(WipeHoldSeconds);
    readonly Toast toast;
    readonly InkButton confirm, cancel;

    public WipeDialog(QVCampaignMotionDriver motion, Toast toast)
    {
        this.toast = toast;
        Name = "WipeDialog";
        Shown = false;
        Pin = Pin.Whole();
        Style.Fill = new Color(0, 0, 0, 0.74f);
        Escape = Hide;
        Style.Across = Across.Center;
        Style.Along = Along.Center;
        // No action is passed here, unlike for cancel: a short tap must not wipe anything, only
        // the hold can.
        confirm = new InkButton("WipeConfirm", 38, QVInkChrome.Stone, motion)
        {
            Caption = { Words = () => QVLoc.T("campaign.wipeHold") },
            Pin = Pin.FromTop(60, 426, 800, 128),
        };
        cancel = new InkButton("WipeCancel", 38, QVInkChrome.Blue, motion, Hide)
        {
            Caption = { Words = () => QVLoc.T("campaign.wipeCancel") },
            Pin = Pin.FromTop(60, 650, 800, 110),
        };
        confirm.OnWayDown(Pointing.Down, _ => hold.Begin());
        // Whatever way the pointer is lost, the hold ends. Without Leave or Lost it could run to
        // its end with no finger on the button.
        foreach (Pointing end in (Pointing[])[Pointing.Up, Pointing.Leave, Pointing.Cancel, Pointing.Lost])
            confirm.On(end, _ => hold.End());
        On(Pointing.Down, e =>
        {
            // Presses inside the panel have another target and do not close the dialog.
            if (e.Target == this) Hide(); // Beside the panel.
        });
        Children =
        [
            new InkPanel("WipePanel", Palette.Ivory, band: true)
            {
                Style = { Width = 920, Height = 820, Shrink = 0 },
                Children =
                [
                    new SizedLabel("WipeTitle", 54, Face.Heading)
                    {
                        Words = () => QVLoc.T("campaign.wipeTitle"),
                        Pin = Pin.FromTop(60, 36, 800, 96),
                        Style = { TextColor = Palette.TxtInk },
                    },
                    new SizedLabel("WipeBody", 32, Face.Body)
                    {
                        Words = () => QVLoc.T("campaign.wipeBody"),
                        LeastHeight = 0.7f,
                        Pin = Pin.FromTop(60, 156, 800, 250),
                        Style = { TextAlign = Align.UpperLeft, Wrap = true },
                    },
                    confirm,
                    new SizedLabel("WipeHoldHint", 28, Face.Body)
                    {
                        Words = () => QVLoc.T("campaign.wipeHoldHint"),
                        Pin = Pin.FromTop(60, 570, 800, 56),
                    },
                    cancel,
                ],
            },
        ];
    }

    /// <summary>The player has confirmed: all records are to be deleted.</summary>
    public event Action? WipeRequested;

    public void Show()
    {
        Shown = true;
        ToFront();
    }

    public void Hide()
    {
        // Ends a hold still in progress, so that it cannot complete after the dialog was closed by
        // Escape, cancel or a press outside.
        hold.End();
        Shown = false;
    }

    public void Tick(float dt)
    {
        bool done = hold.Tick(dt);
        confirm.SetProgress(hold.Share, QVInkChrome.Teal);
        if (!done) return;
        // Closing comes first: it ends the hold before listeners run, so one long press makes one
        // request.
        Hide();
        toast.Show(QVLoc.T("campaign.wipeDone"));
        WipeRequested?.Invoke();
    }
}
