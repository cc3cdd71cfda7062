namespace Atelier;

/// <summary>The houses that pay the player, and the temple that he defends.</summary>
static class BuildingPictures
{
    public static IEnumerable<Picture> All =>
    [
        House.Picture("1", 182, Domus.Paint),
        House.Picture("2", 197, Insula.Paint),
        House.Picture("3", 210, Villa.Paint),
        House.Picture("4", 170, Bakery.Paint),
        House.Picture("5", 178, Atrium.Paint),
        House.Picture("market", 197, Insula.PaintMarket),
        House.Picture("levy", 182, Domus.PaintLevy),
        Temple.Picture,
    ];
}
