/*
 * Refresh writes the totals, marks the chosen quantity and goes through the businesses. Colours,
 * bars and buttons are set on each pass, since they move with time, progress and money. Texts are
 * written only when the values behind them differ from those last written, which are kept in
 * writtenMoney, writtenRate and each row's Written.
 */
namespace Tamsorel.Game;

// The screen follows the state, ten times a second.
partial class TamsGameController
{
    /// <summary>All that the texts of a business depend on.</summary>
    readonly record struct RowFacts(int Level, bool Manager, bool Running, bool Max, int Quantity, double Cost);

    /// <summary>
    /// NaN differs from every number, so the first Refresh writes both texts.
    /// </summary>
    double writtenMoney = double.NaN, writtenRate = double.NaN;

    void Refresh()
    {
        var state = logic.State;
        if (writtenMoney != state.money) moneyText.Text = Price(writtenMoney = state.money);
        double rate = logic.HudRatePerSec();
        if (writtenRate != rate) rateText.Text = strings.SF("rate_line", NumFmt.Fmt(writtenRate = rate));

        // The buttons in segs must stand in the order of TamsState.Quantities, as the index serves
        // both.
        for (int k = 0; k < segs.Count; k++)
        {
            bool chosen = TamsState.Quantities[k] == state.mult;
            Paint(segs[k].Box, chosen ? SegOn : BtnOff);
            segs[k].Label.Style.TextColor = chosen ? BgWorld : TxtMain;
        }

        for (int i = 0; i < rows.Count; i++) RefreshBusiness(i);
    }

    void RefreshBusiness(int i)
    {
        var biz = logic.State.biz[i];
        var row = rows[i];
        bool built = biz.lvl > 0, working = biz.manager || biz.running;

        // Swings between 0 and 1 about every 1.26 seconds. The remainder is taken in double, so a
        // long-running clock loses no smoothness when narrowed to float.
        float pulse = MathF.Sin((float)(Clock.Now * 5 % Math.Tau)) * 0.5f + 0.5f;
        Paint(blocks[i].Box, !built ? BlockUnbuilt : working ? Color.Lerp(BlockIdle, BlockActive, pulse) : BlockIdle);
        Paint(row.Avatar, biz.manager ? AvatarMgr : biz.running ? AvatarRun : AvatarIdle);
        row.LockHint.Shown = !working;
        row.ProgFill.Pin!.Max.X = (float)Math.Clamp(biz.prog, 0, 1);

        var (quantity, cost) = Offer(i);
        Allow(row.Buy, quantity > 0 && cost <= logic.State.money);
        row.Hire.Box.Shown = built && !biz.manager;
        Allow(row.Hire, logic.MgrCost(i) <= logic.State.money);

        var facts = new RowFacts(biz.lvl, biz.manager, biz.running, logic.State.mult == "MAX", quantity, cost);
        // Whatever must change without a change in these facts belongs above this line.
        if (facts == row.Written) return;
        row.Written = facts;
        WriteTexts(i, facts);
    }

    /// <summary>The levels that a press on the buy button would bring, and their price.</summary>
    (int Quantity, double Cost) Offer(int i)
    {
        // The call comes first in the pair because it fills the price that the second half reads.
        // Where no level is affordable the quantity is 0, which turns the button off.
        if (logic.State.mult == "MAX") return (logic.MaxAffordable(i, out double all), all);
        // Holds only while mult is one of TamsState.Quantities; TamsSave.Apply replaces any other
        // saved value with "1".
        int quantity = int.Parse(logic.State.mult);
        return (quantity, logic.CostBulk(i, quantity));
    }

    static void Allow(ButtonUi button, bool allowed)
    {
        button.Box.Enabled = allowed;
        Paint(button.Box, allowed ? BtnOn : BtnOff);
    }

    void WriteTexts(int i, RowFacts biz)
    {
        var row = rows[i];
        bool built = biz.Level > 0;
        row.Lv.Text = blocks[i].Lv.Text = built ? strings.SF("lv", biz.Level) : strings.S("unbuilt_hint");
        row.LockHint.Text = strings.S(built ? "locked_hint" : "unbuilt_hint");
        // The order decides: an unbuilt business says so first, and a manager outranks a cycle the
        // player started.
        row.Status.Text = !built ? strings.S("status_unbuilt")
            : biz.Manager ? strings.SF("status_auto", NumFmt.Fmt(logic.RatePerSec(i)))
            : strings.S(biz.Running ? "status_running" : "status_idle");
        row.Buy.Label.Text = strings.SF(biz.Max ? "buy_max" : built ? "buy" : "build", biz.Quantity) + "\n" + Price(biz.Cost);
        row.Hire.Label.Text = strings.S("hire") + "\n" + Price(logic.MgrCost(i));
    }

    string Price(double amount) => strings.S("money_prefix") + NumFmt.Fmt(amount);
}
