/*
 * Builds a box with a text and two buttons, which stays hidden until Open writes the text and
 * shows it. Cancel and Escape hide it again. Confirming only raises Confirmed, so ending the run
 * and hiding the panel are left to whoever listens.
 */
namespace Ostrevan.Game;

/// <summary>Asks whether the run shall end, and says what that takes and brings.</summary>
sealed class PrestigePanel : Overlay
{
    readonly GameLogic logic;
    readonly Caption body = new("Body", 28, Palette.INK) { Pin = Pin.Part(0.06f, 0.32f, 0.94f, 0.78f) };

    public PrestigePanel(GameLogic logic) : base("PrestigePanel", 0.82f)
    {
        this.logic = logic;
        RoundButton confirm = new("Confirm", "确认转生", 32, ButtonInk.Red, ButtonShape.Large);
        RoundButton cancel = new("Cancel", "取消", 32, ButtonInk.Quiet, ButtonShape.Large);
        confirm.Pin = Pin.Part(0.1f, 0.11f, 0.48f, 0.3f);
        cancel.Pin = Pin.Part(0.52f, 0.11f, 0.9f, 0.3f);
        confirm.Pressed += () => Confirmed?.Invoke();
        cancel.Pressed += Close;
        Escape = Close;
        Page.Add(new Plaque("Box", Palette.INK)
        {
            Pin = Pin.Part(0.08f, 0.32f, 0.92f, 0.68f),
            Children =
            [
                new Caption("Title", 46, Palette.RED, Align.Upper) { Text = "转生 · 文明轮回", Pin = Pin.Part(0, 0.78f, 1, 0.92f) },
                body, confirm, cancel,
            ],
        });
    }

    public event Action? Confirmed;

    void Close() => Shown = false;

    public void Open()
    {
        // Read once for each opening: the numbers stand still while the panel is open, even if the
        // run goes on earning.
        body.Text = "转生将清空本局德拉克马与建筑数量，\n但永久保留经理。\n\n"
            + $"本次可获转生点: <b>{logic.PendingPrestigeGain()}</b>\n(每点 +2% 全局产出, 叠乘)\n当前转生点: {logic.State.ownedPrestigePoints}";
        Shown = true;
    }
}
