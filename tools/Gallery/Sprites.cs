namespace Gallery;

/// <summary>What stands on the scenes: the main game's own pictures, and two plain ones.</summary>
static class Sprites
{
    public static readonly Sprite White = Paint(1, _ => Color.White);

    /// <summary>A spot of light, one cell wide.</summary>
    public static readonly Sprite Glow = Paint(128, at =>
    {
        float away = MathF.Min(1, Vector2.Distance(at, new Vector2(0.5f)) * 2);
        return new Color(1, 1, 1, MathF.Pow(1 - away * away, 2));
    });

    public static Sprite Tower => Assets.Load<Sprite>("VessarkQVArt/Towers/tower_greekfire")!;
    public static Sprite Tree => Assets.Load<Sprite>("VessarkQVArt/Props/Vegetation/tree_hand_oak")!;
    public static Sprite Enemy(string kind) => Assets.Load<Sprite>("AIGenAssets/VessarkQV/Enemies/enemy_" + kind)!;

    /// <summary>A square, held in the middle of its lower edge. Points run from 0 to 1.</summary>
    public static Sprite Paint(int side, Func<Vector2, Color> color)
    {
        Texture texture = new(side, side);
        texture.Write([.. Enumerable.Range(0, side * side).Select(i => color(new Vector2(i % side + 0.5f, i / side + 0.5f) / side))]);
        return new Sprite(texture, new Rect(0, 0, side, side), new Vector2(0.5f, 0), perUnit: side);
    }
}
