/*
 * Keeps the number shown apart from the real one: Aim hands the spendable experience to the
 * counter, Tick advances it, and Write copies its number and scale to the screen when the counter
 * reports a change. Nothing here watches the records, so Aim has to be called after they change.
 */
namespace VessarkQV.Game;

/// <summary>The experience that the player can spend. A change counts up or down, and the number swells.</summary>
sealed class XpReadout : Element
{
    const float PurseFontSize = 52;

    readonly CampaignRecords records;
    readonly QVXpCounterAnimation counter = new();
    readonly SizedLabel text = new("XpText", PurseFontSize)
    {
        Pin = Pin.Whole(),
        Style = { Bold = true, Clip = false, TextAlign = Align.Right, TextColor = Palette.Ivory },
    };

    public XpReadout(string name, CampaignRecords records)
    {
        this.records = records;
        Name = name;
        TakesPointer = false;
        Style.Origin = new Vector2(1, 0.5f);
        Children = [text];
        QVTypography.OuterOutline(text, Palette.Ink, 4);
        QVTypography.DownShadow(text, PurseFontSize, Palette.Ink, 0.12f);
    }

    /// <param name="atOnce">Without counting up, for experience that a lesson has granted, or for other records.</param>
    public void Aim(bool atOnce = false)
    {
        if (atOnce) counter.Reset();
        if (counter.SetTarget(records.Meta.XpAvailable)) Write();
    }

    public void LayOutTopChrome(float k)
    {
        bool english = QVLoc.Lang == QVLoc.En;
        float width = english ? 360 : 320, height = 96 * k;
        // The width cancels out: the right edge lies 60 * k from the panel's in each language.
        Pin = Pin.FromTop(PanelSpace.Width - (width + 60) * k, 44 * k + 0.06f * height, width * k, english ? height : 0.88f * height);
        text.Squeeze(k, least: 28);
    }

    public void Tick(float dt)
    {
        if (counter.Advance(dt)) Write();
    }

    public override void Reword()
    {
        base.Reword();
        // The label holds finished words, so a new language needs this even while the counter
        // rests.
        Write();
    }

    void Write()
    {
        text.Text = QVLoc.F("prep.xp", counter.Current);
        Style.Scale = new Vector2(counter.CurrentScale);
    }
}
