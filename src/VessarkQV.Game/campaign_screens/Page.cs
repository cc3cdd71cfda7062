namespace VessarkQV.Game;

/// <summary>
/// One screen of the campaign. Built once; <see cref="Refresh"/> brings it up to date. Its content keeps clear of the phone's notches,
/// only what is added behind reaches the edges.
/// </summary>
abstract class Page : Element
{
    readonly Written<Vector2> insets = new();

    protected Page(string name)
    {
        Name = name;
        Shown = false;
        Pin = Pin.Whole();
        AddBehind(Content);
        Content.Resized += (_, _) => LayOut();
    }

    public sealed override Element Content { get; } = new() { Name = "SafeContent", TakesPointer = false, Pin = Pin.Whole() };

    protected static float PanelHeight => PanelSpace.PanelHeight;

    /// <summary>Scale of everything on the page, below 1 on a low screen.</summary>
    protected static float Squeeze => QVCampaignLayout.Squeeze(PanelHeight);

    /// <summary>What comes in, one after the other, when the page opens.</summary>
    public virtual IEnumerable<Element> Rows => [];

    /// <summary>Breathes while the page is open.</summary>
    public virtual Element? Crest => null;

    /// <summary>Called after every change of the records or the language.</summary>
    public void Refresh()
    {
        base.Reword();
        Fill();
        LayOut();
    }

    /// <summary>Shows what the records say; labels have asked for their words already.</summary>
    protected virtual void Fill() { }

    /// <summary>Places everything for the panel's height.</summary>
    protected virtual void LayOut() { }

    /// <summary>Called once a frame, open or not.</summary>
    public virtual void Tick(float dt)
    {
        Vector2 now = PanelSpace.Insets;
        if (insets.Changes(now)) Content.Pin = Pin.Whole(new(Top: now.X, Bottom: now.Y));
    }

    /// <summary>A hidden page gets its words when it opens.</summary>
    public sealed override void Reword()
    {
        if (Shown) Refresh();
    }
}
