namespace VessarkQV.Game;

/// <summary>The rules that apply now: a row for rain, one for night. A tap on a row explains it.</summary>
sealed class StatusStrip : Element
{
    readonly StatusRow rain, night;

    public StatusStrip(StatusInfoCard card)
    {
        Name = "StatusStrip";
        TakesPointer = false;
        Style.Absolute = true;
        Style.Left = 40;
        Style.Bottom = 28;
        Style.Width = StatusRow.Width;
        rain = new StatusRow("StatusRain", QVStatusRule.Rain, card.Show) { Shown = false };
        night = new StatusRow("StatusNight", QVStatusRule.Night, card.Show) { Shown = false };
        Children = [rain, night];
    }

    public void Follow(QVSim sim)
    {
        rain.Shown = sim.IsRaining;
        night.Shown = sim.IsNight;
    }

    public StatusRow RowOf(QVStatusRule rule) => rule == QVStatusRule.Rain ? rain : night;
}
