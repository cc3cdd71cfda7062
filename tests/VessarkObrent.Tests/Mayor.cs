namespace VessarkObrent.Tests;

/// <summary>
/// Runs a city by a list of orders, as a patient player would: once a second ruins and damage come first, then the next order. An order is
/// a kind of building or "Upgrade", "Sell" or "Senate"; places count from the senate, so they hold for both eras.
/// </summary>
sealed class Mayor(Sim2 city, params (string Order, int X, int Y)[] orders)
{
    int given;

    /// <summary>What was done, for the record.</summary>
    public string Act()
    {
        string done = "";
        foreach (Building2 building in city.Buildings)
        {
            if (city.CanRebuildNow(building) && city.RebuildTranche(building)) done += $", rebuilds {building.kind}";
            if (building.hp < building.maxHp * 0.7 && city.StartRepair(building)) done += $", repairs {building.kind}";
        }

        if (given == orders.Length || !Obey(orders[given])) return done;
        (string order, int x, int y) = orders[given++];
        return done + $", {order} {x} {y}";
    }

    bool Obey((string Order, int X, int Y) wish)
    {
        Building2 senate = city.FindSenate()!;
        int x = senate.cellX + wish.X, y = senate.cellY + wish.Y;
        return wish.Order switch
        {
            "Upgrade" => city.Upgrade(city.OccupantAlive(x, y)),
            "Sell" => city.Sell(city.OccupantAlive(x, y)) >= 0,
            "Senate" => city.UpgradeSenate(),
            _ => city.Build(Enum.Parse<BKind>(wish.Order), x, y),
        };
    }
}
