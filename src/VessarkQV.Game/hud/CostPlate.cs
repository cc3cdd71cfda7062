namespace VessarkQV.Game;

/// <summary>What the tower in the player's hand will cost him.</summary>
sealed class CostPlate : Element
{
    readonly FittedLabel value = new("DragCostValue", 52, 34, Face.Display, inset: 4)
    {
        Style = { Box = new(20, 100, 326, 90), Bold = true, TextColor = Palette.TxtInk },
    };
    readonly FittedLabel hint = new("DragCostHint", 24, 17, Face.Body, wrap: true, inset: 6) { Style = { Box = new(20, 200, 326, 108) } };
    readonly Written<(int Price, bool Refused)> shown = new();

    public CostPlate()
    {
        (Name, TakesPointer) = ("DragCostPlate", false);
        SetClass("selected-column");
        Children =
        [
            new FittedLabel("DragCostTitle", 28, 21, Face.Heading, inset: 4)
            {
                Words = () => QVLoc.T("ui.buildCost"), Style = { Box = new(20, 40, 326, 52), TextColor = Palette.TxtInkDim },
            },
            value,
            hint,
        ];
    }

    public void Follow(QVSim sim, QVTowerDef tower)
    {
        int price = sim.PriceOf(PurchaseKind.Tower, tower.cost);
        bool refused = sim.Gold < price || !sim.IsAllowed(SimAction.Build);
        if (!shown.Changes((price, refused))) return;
        value.Text = $"{price}";
        value.Style.TextColor = refused ? Palette.Coral : Palette.TxtInk;
        hint.Text = QVLoc.T(refused ? "ui.dropNoGold" : "ui.dropToBuild");
    }

    public override void Reword()
    {
        shown.Forget();
        base.Reword();
    }
}
