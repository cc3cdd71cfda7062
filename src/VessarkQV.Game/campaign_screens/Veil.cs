namespace VessarkQV.Game;

/// <summary>
/// Darkens what a page lies over. It comes in as the page's first row: those rise into their places, so it begins above the screen.
/// </summary>
sealed class Veil : Element
{
    public Veil(Color color)
    {
        Name = "Veil";
        TakesPointer = false;
        Pin = Pin.Whole(new(Top: -QVCampaignMotion.EntranceRise));
        Style.Fill = color;
    }
}
