/*
 * Shows the carried tower's price and a hint that follows from the drag's state. Follow works out
 * price, affordability and hint key, and touches the labels only when one of the three differs
 * from what was last shown. Gold is compared with the price, so 40 gold against a price of 50
 * turns the number coral.
 */
namespace VessarkQV.Game;

/// <summary>The price of the tower that the player carries, and what letting go would do.</summary>
sealed class CostPlate : Element
{
    readonly QVGame game;
    readonly FittedLabel value = new("DragCostValue", 52, 34, Face.Display, inset: 4)
    {
        Pin = Pin.FromTop(20, 100, 326, 90),
        Style = { Bold = true, TextColor = Palette.TxtInk },
    };
    readonly FittedLabel hint = new("DragCostHint", 24, 17, Face.Body, wrap: true, inset: 6) { Pin = Pin.FromTop(20, 200, 326, 108) };
    readonly Written<(int Price, bool Affordable, string Hint)> shown = new();

    public CostPlate(QVGame game)
    {
        this.game = game;
        Name = "DragCostPlate";
        TakesPointer = false;
        SetClass("selected-column");
        Children =
        [
            new FittedLabel("DragCostTitle", 28, 21, Face.Heading, inset: 4)
            {
                Words = () => QVLoc.T("ui.buildCost"), Pin = Pin.FromTop(20, 40, 326, 52), Style = { TextColor = Palette.TxtInkDim },
            },
            value,
            hint,
        ];
    }

    public void Follow(QVSim sim, QVTowerDef tower)
    {
        if (!game.DragActive) return; // It was let go: the plate fades out as it is.
        int price = sim.PriceOf(PurchaseKind.Tower, tower.cost);
        bool affordable = sim.Gold >= price;
        // This is the key, not the translated text, so a change of language alone does not alter
        // the compared values.
        string words = HintKey(affordable);
        if (!shown.Changes((price, affordable, words))) return;
        value.Text = $"{price}";
        value.Style.TextColor = affordable ? Palette.TxtInk : Palette.Coral;
        hint.Text = QVLoc.T(words);
    }

    /// <summary>
    /// Gold matters only off the grid. On a cell that blocks building, the hint gives the reason
    /// for the block.
    /// </summary>
    string HintKey(bool affordable) => game.DragBlock switch
    {
        QVBuildBlock.None => game.DragDropAllowed ? "ui.dropToBuild" : "ui.dropOnMarks",
        QVBuildBlock.OffGrid => affordable ? "ui.dropBack" : "ui.dropNoGold",
        var block => QVLoc.DenyKey(block),
    };

    public override void Reword()
    {
        // Makes the next Follow during a drag write the hint again in the new language, though
        // price and key are the same.
        shown.Forget();
        base.Reword();
    }
}
