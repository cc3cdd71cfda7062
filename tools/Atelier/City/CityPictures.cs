namespace Atelier;

/// <summary>
/// Pictures of the city defence game: painted like a Greek vase, fired clay and parchment. Things of the board have 128 pixels a cell and
/// are held by their middle.
/// </summary>
static class CityPictures
{
    const string Root = "AIGenAssets/Obrent/";

    public static IEnumerable<Picture> All =>
    [
        .. CityGround.All, .. CityMarks.All, .. CityBuildings.All, .. CityRaiders.All, .. CityHud.All, .. CityTabs.All, .. CityWindows.All,
        .. CityKit.All,
    ];

    /// <summary>Something on the board, in hundredths of a cell round (0, 0).</summary>
    /// <param name="perCell">More than 128 for what the game enlarges.</param>
    public static Picture OnBoard(string path, float width, float height, Action<SKCanvas> paint, float perCell = 128) =>
        Picture.OfThing(Root + path, new SKRect(-width / 2, -height / 2, width / 2, height / 2), paint, perCell);

    public static Picture Inked(string path, float width, float height, float outer, Action<Cutout> add, float inner = 1.3f) =>
        OnBoard(path, width, height, canvas =>
        {
            Cutout cutout = new(outer, inner);
            add(cutout);
            cutout.Paint(canvas);
        });

    /// <summary>One of the interface, in pixels from its upper left.</summary>
    public static Picture Plate(string name, int width, int height, Action<Cutout> add, float outer = 2.4f, float inner = 2) =>
        new(Root + "UI/" + name, width, height, Ware.Plate(add, outer, inner));
}
