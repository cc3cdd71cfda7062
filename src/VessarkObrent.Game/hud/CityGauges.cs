/*
 * Keeps the texts for gold, senate, wave and income in step with the simulation. Follow reads the
 * current values and hands them to one method per gauge, which writes only when its value differs
 * from the one last shown. Reword merely forgets shown values, so the new language appears with
 * the next Follow.
 */
namespace VessarkObrent.Game;

/// <summary>Gold, senate, wave and income.</summary>
sealed class CityGauges(ObrentGame game, GaugesUi ui)
{
    /// <summary>Gold a second. Smaller changes are not worth a new text.</summary>
    const double LeastRateChange = 0.05;

    readonly Written<(int Gold, int Cap)> gold = new();
    readonly Written<(int Hp, int MaxHp, bool Stands)> senate = new();
    readonly Written<(int Wave, int Era)> wave = new();
    /// <summary>
    /// Starts so low that the first rate is certain to differ by more than the threshold.
    /// </summary>
    double shownRate = double.MinValue;

    /// <summary>Shows the amount of gold.</summary>
    public Element GoldPlace => ui.Gold;

    public void Follow()
    {
        Sim2 sim = game.Sim;
        FollowGold(sim.Gold, sim.TotalCap());
        FollowSenate(sim.FindSenate());
        // Between waves the gauge shows the wave to come.
        FollowWave(sim.WaveActive ? sim.CurrentWave : sim.NextWave, sim.Era);
        FollowRate(sim.EngineRatePerSec());
    }

    /// <summary>To be called when the language has changed.</summary>
    public void Reword()
    {
        // Gold is left out because its text is only digits and a slash.
        senate.Forget();
        wave.Forget();
        shownRate = double.MinValue;
    }

    void FollowGold(int now, int cap)
    {
        if (!gold.Changes((now, cap))) return;
        ui.Gold.Text = $"{now}/{cap}";
        ui.Gold.Alarm = now >= cap;
        // A cap of 0 would divide by zero, and gold above the cap must not overfill the bar.
        if (ui.GoldFill != null && cap > 0) ui.GoldFill.Style.Amount = Math.Clamp((float)now / cap, 0, 1);
    }

    void FollowSenate(Building2? building)
    {
        // A missing senate and a ruined one give the same triple, so the text is not rewritten
        // while either lasts.
        bool stands = building is { Ruined: false };
        (int hp, int maxHp) = stands ? ((int)building!.hp, (int)building.maxHp) : (0, 0);
        if (!senate.Changes((hp, maxHp, stands))) return;
        ui.Senate.Text = stands ? ObrentLoc.F("building.senateHp", hp, maxHp) : ObrentLoc.T("building.ruined");
        ui.Senate.Alarm = !stands;
    }

    void FollowWave(int now, int era)
    {
        if (wave.Changes((now, era))) ui.Wave.Text = $"{ObrentLoc.T("ui.wave")} {now} · {ObrentLoc.T(era > 1 ? "ui.era2" : "ui.era1")}";
    }

    void FollowRate(double now)
    {
        // Compared with the rate last shown, not the last one seen, so slow drift adds up: after
        // 1.00, 1.04 is skipped but 1.06 is written.
        if (Math.Abs(now - shownRate) <= LeastRateChange) return;
        shownRate = now;
        ui.Income.Text = ObrentLoc.F("ui.offlineRate", $"{now:0.#}");
    }
}
