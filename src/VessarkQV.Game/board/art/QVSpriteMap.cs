namespace VessarkQV.Game;

/// <summary>
/// Every picture on the board by what it shows, with the colours and widths that belong to it; a file for each family. First comes the
/// alternative look's picture, then the painted one, then a shape drawn in code, so that there is always something to see.
/// The pictures are shared: do not destroy them. Null means that there is none, and is never logged.
/// </summary>
public static partial class QVSpriteMap
{
    public const string AlterArtRoot = "VessarkQVAlter/Art/";

    /// <summary>Asks for the alternative look's pictures first.</summary>
    public static bool UseAlterArt;

    /// <summary>Shows plain shapes instead of painted actors and props. Ground, walls and plants stay.</summary>
    public static bool ForceGraybox;

    /// <summary>Neither of the two: then there are animations and all that comes with them.</summary>
    static bool IsUsualLook => !UseAlterArt && !ForceGraybox;

    /// <summary>The scale at which a sprite is that wide, in cells.</summary>
    public static float ScaleForWorldWidth(Sprite? sprite, float targetWorldWidth) =>
        ScaleFor(sprite?.Bounds.Width ?? 0, targetWorldWidth);

    public static Vector2 ScaleForWorldSize(Sprite? sprite, float targetWorldWidth, float targetWorldHeight)
    {
        Vector2 size = sprite?.Bounds.Size ?? default;
        return new Vector2(ScaleFor(size.X, targetWorldWidth), ScaleFor(size.Y, targetWorldHeight));
    }

    /// <param name="phase">Seconds that this one is ahead, so that equals do not move in step.</param>
    public static Sprite? FrameAt(IReadOnlyList<Sprite>? frames, double time, double fps, double phase)
    {
        if (frames is not { Count: > 0 }) return null;
        int frame = (int)((long)Math.Floor((time + phase) * fps) % frames.Count);
        return frames[frame < 0 ? frame + frames.Count : frame];
    }

    static float ScaleFor(float size, float target) => size > 0.001f ? target / size : target;

    static Sprite? AlterSprite(string id) => UseAlterArt && id != "" ? Assets.Load<Sprite>(AlterArtRoot + id) : null;

    static Sprite? Painted(string path) => ForceGraybox ? null : Assets.Load<Sprite>(path);

    /// <summary>Null for a folder without movement.</summary>
    /// <param name="held">Frames at the start to leave out. One always stays.</param>
    internal static QVFrameAnimationClock? Animate(string? folder, double framesPerSecond, bool loops, int held = 0)
    {
        if (!IsUsualLook || folder == null) return null;
        IReadOnlyList<Sprite> frames = Assets.All<Sprite>(folder);
        if (frames.Count < 2) return null;
        if (held > 0) frames = [.. frames.Skip(Math.Min(held, frames.Count - 1))];
        return new QVFrameAnimationClock(frames, framesPerSecond, loops);
    }
}
