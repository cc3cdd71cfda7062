namespace VessarkQV.Game;

/// <summary>A coin that turns in the air.</summary>
static class CoinArt
{
    public const string Path = "VessarkQVArt/FX/coin_flip_strip";

    /// <summary>Side of a frame, in pixels and in panel units.</summary>
    public const int Size = 64;

    const int FrameCount = 4;
    const float FrameRate = 12;

    static readonly Sprite[]? frames = Slice(Assets.Load<Sprite>(Path));

    /// <summary>False: the picture is missing, or has another size.</summary>
    public static bool IsPainted => frames != null;

    /// <param name="seconds">Time since it was thrown.</param>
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
