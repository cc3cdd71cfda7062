namespace Atelier;

/// <summary>
/// Pictures of the business game. Boxes are white and grey, since the game tints them with its own colours; plan and icon are as they will
/// be seen.
/// </summary>
static class BusinessPictures
{
    public static IEnumerable<Picture> All =>
    [
        .. Emblem.Names.Select(Plates.Block),
        .. Emblem.Names.Select(Plates.Avatar),
        Plates.Button, Plates.Hollow, Plates.Chip, Plates.Row, Plates.Bar,
        Plan.Picture, Plates.Icon, Plates.Coin,
    ];
}
