namespace VessarkQV.Game;

/// <summary>All towers: what they do, what they could learn, which of them march. It lies over the preparation.</summary>
sealed class ArsenalPage : Page
{
    const int DeveloperXp = 1000;

    readonly CampaignRecords records;
    readonly Toast toast;

    // What a press on them leads to, the owner of the pages decides.
    public readonly BackButton Close;
    public readonly InkButton March;

    /// <param name="root">Of all pages: what flies over them hangs there.</param>
    public ArsenalPage(CampaignRecords records, QVCampaignMotionDriver motion, Toast toast, Element root) : base("ArsenalScreen")
    {
        (this.records, this.toast, Root) = (records, toast, root);
        Style.Fill = Palette.ArsenalGroundBlue;
        Close = new BackButton("ArsenalClose", motion);
        March = new InkButton("PrepStart", 50, QVInkChrome.Teal, motion)
        {
            Caption = { Words = () => QVLoc.T(records.IsEndless ? "endless.start" : "prep.start") },
            Style = { Box = new(160, 1500, 760, 140) },
        };
        Children = [Close, March];
    }

    Element Root { get; }

    /// <summary>The tower that is looked at; empty: none yet.</summary>
    public string Pick { get; private set; } = "";

    public override IEnumerable<Element> Rows => [Close, March];

    /// <summary>Another level is prepared: nothing is chosen, held or carried any more.</summary>
    public void Reset() => Pick = "";

    /// <summary>Before it opens.</summary>
    public void PickSomething()
    {
        if (Pick == "") Pick = QVConfig.Data.towers[0].id;
    }

    /// <summary>False: the page is not open.</summary>
    public bool TryDebugGrantXp()
    {
        if (!Shown || !records.Meta.AddXp(DeveloperXp)) return false;
        records.TellMetaChanged();
        toast.ShowToast(QVLoc.F("debug.xpGranted", DeveloperXp));
        Refresh();
        return true;
    }
}
