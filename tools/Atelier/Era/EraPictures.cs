namespace Atelier;

/// <summary>
/// Pictures of the era game: a harbour city in the late afternoon, brass and marble over a deep blue sea. Pixels from the upper left; the
/// places where the game writes are fixed.
/// </summary>
static class EraPictures
{
    public static readonly Tone Sea = new(0x2B6E8F, 0x1C5472, 0x0F3348), Brass = new(0xF3DA8E, 0xC79A3F, 0x8A6A26);
    public static readonly Tone Cream = new(0xFFFCF3, 0xFBF6EA, 0xDCCDAA);
    public static readonly Tone Marble = new(0xFFFDF4, 0xF6EEDB, 0xD3C2A0), Tiles = new(0xF29A66, 0xD96B42, 0xA04530);

    public static IEnumerable<Picture> All =>
    [
        Painted("World/world_foreground_era2", Town.Width + 2 * Town.Rim, 1920, Town.Paint) with { Bleeds = true },
        Painted("World/world_colosseum_landmark", 640, 640, Arena.Paint),
        Painted("World/flags", Arena.FlagMoments * Arena.FlagWidth, Arena.FlagColors * Arena.FlagHeight, Arena.PaintFlags),
        .. Town.Ships, Town.Smoke,
        Painted("icon", 256, 256, Arena.PaintIcon),
        EraPlates.Purse, EraPlates.Drawer, EraPlates.Button, EraPlates.Frame, EraPlates.Reward, EraPlates.Coin,
        Painted("Industries/pottery_workshop", 118, 118, Workshops.Pottery),
        .. IndustrySigns.All, .. Town.Wonders,
    ];

    public static Picture Painted(string name, int width, int height, Action<SKCanvas> paint) =>
        new("AIGenAssets/Idle/" + name, width, height, paint) { PerUnit = 100 };
}
