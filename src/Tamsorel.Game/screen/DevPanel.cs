namespace Tamsorel.Game;

/// <summary>For developers: time, money, a new game, and six checks that tell whether the numbers in force are the built-in ones.</summary>
sealed class DevPanel : Plate
{
    readonly TamsLogic logic;
    readonly SolidButton speed;

    /// <param name="zero">The numbers are those of a start with nothing built.</param>
    public DevPanel(TamsLogic logic, TamsStrings strings, bool zero, Action changed, Action startOver)
        : base("DevPanel", Color.Black with { A = 0.75f })
    {
        this.logic = logic;
        Pin = Pin.FromTop(10, 196, 330, 320);
        speed = new SolidButton("speed", 24, ToggleSpeed) { Pin = PlaceDev(0) };
        speed.Label.Words = () => strings.SF("dev_speed", logic.State.gameSpeed);
        void GiveMoney()
        {
            logic.State.money += 100000;
            changed();
        }

        Children =
        [
            new Caption("t", 24, Palette.TxtDim, Align.Left) { Pin = Pin.TopBand(0, 48, 14, 14), Words = () => strings.S("dev_title") },
            speed,
            new SolidButton("money", 24, GiveMoney) { Pin = PlaceDev(1), Label = { Words = () => strings.S("dev_money") } },
            new SolidButton("reset", 24, startOver) { Pin = PlaceDev(2), Label = { Words = () => strings.S("dev_reset") } },
            new Caption("checks", 24, Palette.TxtMain, Align.Left)
            {
                Pin = Pin.Part(0, 0, 1, 0.22f, new(Left: 14)),
                Text = strings.SF("dev_checks", RunChecks(logic.Numbers, zero)),
            },
        ];
    }

    static Pin PlaceDev(int slot) => Pin.TopBand(48 + 64 * slot, 56, 12, 12);

    void ToggleSpeed()
    {
        logic.State.gameSpeed = logic.State.gameSpeed >= 6 ? 1 : 6;
        speed.Reword();
    }

    /// <summary>How many of the six pass. They look at a new game, never at the one in play.</summary>
    static int RunChecks(TamsNumbers numbers, bool zero)
    {
        TamsLogic fresh = new(numbers, TamsLogic.NewGame(numbers));
        return Check(fresh.CostNext(0, 0), zero ? 62 : 137.0622, zero ? 1e-9 : 0.001)
            + Check(fresh.CostBulk(1, 10), zero ? 668.8803585705521 : 1251.08, zero ? 0.001 : 0.01)
            + Check(fresh.MgrCost(2), zero ? 9520 : 18330, 1e-9)
            + Check(fresh.RatePerSec(0), zero ? 0 : 175, 1e-9)
            + Check(fresh.MaxAffordable(3, out _), 0, 1e-9)
            + Check(fresh.HudRatePerSec(), zero ? 0 : 260.714, zero ? 1e-9 : 0.001);
    }

    static int Check(double value, double expected, double tolerance) => Math.Abs(value - expected) < tolerance ? 1 : 0;
}
