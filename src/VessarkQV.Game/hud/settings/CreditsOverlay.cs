namespace VessarkQV.Game;

/// <summary>Who made all this.</summary>
sealed class CreditsOverlay : Element
{
    public CreditsOverlay() => (Name, Shown, Style.Inset, Style.Fill) = ("CreditsOverlay", false, 0, new Color(0, 0, 0, 0.78f));
}
