namespace VessarkQV.Game;

/// <summary>One tower in detail: what it does, what it could learn, what it brings when it is sold.</summary>
sealed class TowerRow : Element
{
    public TowerRow() => (Name, TakesPointer, Shown, Style.Inset) = ("TowerRow", false, false, 0);
}
