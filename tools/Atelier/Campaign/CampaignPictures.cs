namespace Atelier;

/// <summary>Plates, frames and badges of the screens round a battle.</summary>
static class CampaignPictures
{
    public static IEnumerable<Picture> All =>
    [
        Signs.Header, Signs.BackButton, Signs.Lock, Signs.OpenLock,
        Crowns.Muralis, Crowns.Triumphalis,
        Frames.Tile("tile_gold", Livery.Gold), Frames.Tile("tile_silver", Livery.Steel), Frames.Tile("tile_iron", Livery.Iron),
        Frames.Panel("panel_ivory", 224, Livery.Marble.Base), Frames.Panel("btn_blue", 160, Livery.Blue.Base),
        TempleFrame.Picture, WindowIcon.Picture,
        WipeDiamonds.Key, WipeDiamonds.Laurel, WipeDiamonds.Eagle, WipeDiamonds.Scroll,
    ];

    /// <summary>One piece below "VessarkQVArt/UI/Campaign", in units of the interface.</summary>
    /// <param name="scale">Pixels per unit.</param>
    public static Picture Piece(string name, int width, int height, float scale, Action<Cutout> add, float line = 5) =>
        HudPictures.Plate("Campaign/" + name, width, height, scale, add, line);
}
