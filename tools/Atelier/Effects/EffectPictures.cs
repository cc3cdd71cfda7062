namespace Atelier;

/// <summary>Shots and fire. What flies points to the right and is drawn larger than life.</summary>
static class EffectPictures
{
    const string Root = "AIGenAssets/VessarkQV/FX/";

    /// <summary>The game takes that share of a flame's height, and of a burning pool's width, for the fire itself.</summary>
    const float FireShare = 0.4f;

    public static IEnumerable<Picture> All =>
    [
        Round(Root + "proj_arrow", 57, 19, Shots.Arrow),
        Round(Root + "proj_stone", 28.5f, 28, Shots.Stone),
        Round(Root + "proj_ballista", 49.5f, 22, Shots.Bolt),
        Round(Root + "fx_hit", 68, 68, Fires.Hit, 384),
        .. Enumerable.Range(0, 4).Select(Burning),
        .. Enumerable.Range(0, 4).Select(Pool),
    ];

    static Picture Burning(int frame)
    {
        SKRect box = new(-30, -40 / FireShare, 30, 0);
        Picture picture = Picture.OfThing($"{Root}fx_burn_{frame}", box, canvas => Fires.Burning(canvas, frame / 4f), 384);
        return picture with { Pivot = new SKPoint(0.5f, 0.5f) };
    }

    static Picture Pool(int frame) =>
        Round($"{Root}fx_fire_pool_{frame}", 100 / FireShare, 80, canvas => Fires.Pool(canvas, frame / 4f), 200);

    /// <summary>Held by its middle, where (0, 0) is.</summary>
    public static Picture Round(string path, float width, float height, Action<SKCanvas> paint, float perCell = 256) =>
        Picture.OfThing(path, new SKRect(-width / 2, -height / 2, width / 2, height / 2), paint, perCell);
}
