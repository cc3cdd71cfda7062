/*
 * Builds a box of three buttons that change the running game directly, with a line below that
 * counts passed checks. The buttons act on the logic and state that the rest of the controller
 * uses, and call Refresh where money or levels change. RunChecks works on a separate new game made
 * from the same numbers, once, while the panel is built.
 */
namespace Tamsorel.Game;

// The developer panel, and six checks that tell whether the numbers in force are the built-in ones.
partial class TamsGameController
{
    void BuildDevPanel(Element root)
    {
        // Pinned by its top left corner, 10 units right of the parent's and 196 below it.
        var place = new Pin { Min = new(0, 1), Max = new(0, 1), Pivot = new(0, 1), Size = new(330, 320), At = new(10, -196) };
        var box = Panel(root, "DevPanel", place, Color.Black with { A = 0.75f });
        Label(box, "t", Strip(0, 48, 14), strings.S("dev_title"), 24, TxtDim, Align.Left);

        // Declared before it is filled, because the button's own handler refers to it.
        ButtonUi speed = default;
        speed = SolidButton(box, "speed", Strip(48, 56, 12), strings.SF("dev_speed", 1), 24, () =>
        {
            logic.State.gameSpeed = logic.State.gameSpeed >= 6 ? 1 : 6;
            speed.Label.Text = strings.SF("dev_speed", logic.State.gameSpeed);
        });
        SolidButton(box, "money", Strip(112, 56, 12), strings.S("dev_money"), 24, () =>
        {
            logic.State.money += 100000;
            Refresh();
        });
        SolidButton(box, "reset", Strip(176, 56, 12), strings.S("dev_reset"), 24, () =>
        {
            Prefs.Delete(SaveKey);
            Prefs.Flush();
            logic = new TamsLogic(logic.Numbers, TamsLogic.NewGame(logic.Numbers));
            // Refresh does not write this label, and the new state runs at speed 1 again.
            speed.Label.Text = strings.SF("dev_speed", 1);
            Refresh();
        });

        Label(box, "checks", Between(0, 0, 1, 0.22f, 14), strings.SF("dev_checks", RunChecks()), 24, TxtMain, Align.Left);
    }

    /// <summary>How many of the six pass. They look at a new game, never at the one in play.</summary>
    int RunChecks()
    {
        var fresh = new TamsLogic(logic.Numbers, TamsLogic.NewGame(logic.Numbers));
        // Seven levels at the start make the next one cost 62 × 1.12^7 = 137.0622; at level 0 it
        // is 62.
        return Check(fresh.CostNext(0, 0), zero ? 62 : 137.0622, zero ? 1e-9 : 0.001)
            + Check(fresh.CostBulk(1, 10), zero ? 668.8803585705521 : 1251.08, zero ? 0.001 : 0.01)
            + Check(fresh.MgrCost(2), zero ? 9520 : 18330, 1e-9)
            + Check(fresh.RatePerSec(0), zero ? 0 : 175, 1e-9)
            + Check(fresh.MaxAffordable(3, out _), 0, 1e-9)
            + Check(fresh.HudRatePerSec(), zero ? 0 : 260.714, zero ? 1e-9 : 0.001);
    }

    static int Check(double value, double expected, double tolerance) => Math.Abs(value - expected) < tolerance ? 1 : 0;
}
