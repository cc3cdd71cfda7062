namespace VessarkQV.Game;

/// <summary>A coin that turns in the air.</summary>
static class CoinArt
{
    public const string Path = "VessarkQVArt/FX/coin_flip_strip";

    /// <summary>Its side, in pixels and in units.</summary>
    public const int Size = 64;

    const int FrameCount = 4;
    const float FrameRate = 12;

    static readonly Sprite[]? frames = Slice(Assets.Load<Sprite>(Path));

    /// <summary>False: nobody has painted it, or not in this size.</summary>
    public static bool IsPainted => frames != null;

    /// <param name="seconds">Since it was thrown.</param>
    public static Sprite? At(float seconds) => frames?[(int)(seconds * FrameRate) % FrameCount];

    static Sprite[]? Slice(Sprite? strip)
    {
        if (strip is not { Pixels: { Width: FrameCount * Size, Height: Size } all }) return null;
        Sprite[] cut = new Sprite[FrameCount];
        for (int i = 0; i < FrameCount; i++)
            cut[i] = new Sprite(strip.Texture, new Rect(all.X + Size * i, all.Y, Size, Size), new Vector2(0.5f), Size, $"coin_flip_{i}");
        return cut;
    }
}
