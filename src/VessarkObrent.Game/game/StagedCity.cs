namespace VessarkObrent.Game;

/// <summary>
/// A city at a chosen moment, to look at or to film. The page address describes it: "?build=Arrow:3:4:2,Wall:4:3:0&amp;wave=7&amp;at=12".
/// <list type="bullet">
/// <item>build: these buildings beside the first ones, each as kind:x:y or kind:x:y:level; level 0 is a ruin</item>
/// <item>era: 2 for the large board</item>
/// <item>wave, at: so many seconds into this wave; without "at" it is still to come</item>
/// <item>select: the cell x:y is selected</item>
/// </list>
/// </summary>
static class StagedCity
{
    /// <summary>No wave lasts so long.</summary>
    const double MostSeconds = 3600;

    static readonly string[] switches = ["build", "era", "wave", "at", "select"];

    public static bool IsRequested => Array.Exists(switches, name => App.Asked(name) != "");

    public static Sim2? Found(ObrentConfigData numbers, bool lasting)
    {
        Sim2 city = new(numbers, numbers.synergyEnabled, lasting, 0);
        city.AddInitialCity();
        if (App.Asked("era", 1) >= 2) city.DevUnlockEra2();
        ObrentSaveData plan = city.ToSave(0, firstOpenDone: true);
        plan.gold = numbers.baseCapGold;
        plan.nextWave = Math.Min(App.Asked("wave", 0), ObrentSave.LastWave);
        string[] orders = App.Asked("build").Split(',', StringSplitOptions.RemoveEmptyEntries);
        plan.buildings = [.. plan.buildings!, .. orders.Select(order => Plan(city, order)).OfType<ObrentSaveBuilding>()];
        return Sim2.FromSave(numbers, plan, numbers.synergyEnabled, lasting);
    }

    /// <summary>Runs the city up to the chosen moment.</summary>
    public static void Play(ObrentGame game)
    {
        double seconds = Math.Min(App.Asked("at", 0.0), MostSeconds);
        if (seconds > 0) game.Sim.StartNextWave();
        for (double lived = 0; lived < seconds; lived += ObrentGame.SimStep) game.Sim.Tick(ObrentGame.SimStep);
        if (App.Asked("select").Split(':') is [var x, var y] && int.TryParse(x, out int col) && int.TryParse(y, out int row))
            game.Select(col, row);
    }

    static ObrentSaveBuilding? Plan(Sim2 city, string order)
    {
        string[] parts = order.Split(':');
        if (parts.Length >= 3 && Enum.TryParse(parts[0], out BKind kind) && kind != BKind.Senate
            && int.TryParse(parts[1], out int x) && int.TryParse(parts[2], out int y) && city.CanPlaceAt(x, y))
        {
            int level = parts.Length > 3 && int.TryParse(parts[3], out int told) ? told : 1, price = city.BuildCost(kind);
            double hp = Sim2.HpOf(city.Cfg, kind);
            return new ObrentSaveBuilding
            {
                kind = (int)kind, x = x, y = y, w = 1, h = 1, maxHp = hp, hp = level > 0 ? hp : 0,
                basePrice = price, invested = level > 0 ? price : 0, level = level,
                rebuildTotal = level > 0 ? 0 : (int)Math.Round(price * city.Cfg.rebuildCostFactor),
            };
        }
        Log.Warn($"[StagedCity] \"{order}\" cannot be built");
        return null;
    }
}
