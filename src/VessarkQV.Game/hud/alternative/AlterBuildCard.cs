/*
 * A button for one kind of tower, with its picture, price and name. AlterBuildRow creates the
 * cards and passes them the selected cell through Follow, which keeps the price current and
 * enables the card only when the tower can be built there. The index finds the tower in the
 * config, while the id finds its picture and name.
 */
namespace VessarkQV.Game;

/// <summary>Builds one kind of tower on the selected cell.</summary>
sealed class AlterBuildCard : Button
{
    readonly int tower;
    readonly string id;
    readonly Label price, name;
    readonly Written<int> cost = new();

    public AlterBuildCard(int tower, string id, Action build) : base(build)
    {
        this.tower = tower;
        this.id = id;
        Name = $"build-{tower}";
        foreach (string cls in (ReadOnlySpan<string>)["action-button", "build-action", "build-item"]) SetClass(cls);
        Element art = new() { Name = $"build-art-slot-{tower}", TakesPointer = false };
        art.SetClass("build-art-slot");
        AlterTree.Paint(art, $"tower-{id}-world");
        // Paint may leave the slot without a sprite; it is then hidden.
        art.Shown = art.Style.Sprite != null;
        price = MakeText("build-price", new(15, 20, Inset: 6));
        name = MakeText("build-name", new(13, 17, Lines: true, Inset: 6));
        name.Text = QVLoc.TOr($"tower.name.{id}", id);
        Children = [art, price, name];
    }

    public void Reword(QVSim sim)
    {
        name.Text = QVLoc.TOr($"tower.name.{id}", id);
        // The number may be unchanged while the words around it are not, so the price has to be
        // forgotten to be written again. The null cell then disables the card until the next
        // Follow brings a real one.
        cost.Forget();
        Follow(sim, null);
    }

    /// <param name="cell">Null: nothing can be built now.</param>
    public void Follow(QVSim sim, (int X, int Y)? cell)
    {
        int now = sim.PriceOf(PurchaseKind.Tower, sim.Cfg.towers[tower].cost);
        if (cost.Changes(now)) price.Text = QVLoc.F("ui.cost", now);
        // A null cell does not match the pattern, so the card is disabled without asking for gold
        // or place. Gold equal to the price is enough.
        Enabled = cell is var (x, y) && sim.Gold >= now && sim.CanBuildAt(x, y, tower);
        SetClass("is-disabled", !Enabled);
    }

    Label MakeText(string kind, TextFit limits)
    {
        Label label = new() { Name = $"{kind}-{tower}", TakesPointer = false };
        label.SetClass($"{kind}-label");
        label.SetClass(FittedLabel.FitClass);
        FittedLabel.Keep(label, limits);
        return label;
    }
}
