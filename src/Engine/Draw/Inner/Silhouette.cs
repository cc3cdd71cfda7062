using System.Collections;

namespace Engine;

/// <summary>
/// Where a sprite hides what lies behind it, a bit for each small square. It stays when the pixels have left the memory for the graphics
/// card.
/// </summary>
sealed class Silhouette
{
    /// <summary>Pixels along the side of a square. Its middle speaks for all of it.</summary>
    const int Side = 4;

    readonly int columns, rows;
    readonly BitArray solid;

    public Silhouette(Sprite sprite)
    {
        int width = (int)sprite.Pixels.Width, height = (int)sprite.Pixels.Height;
        uint[] texels = sprite.Texture.Texels(sprite.Pixels, margin: 0, width, height);
        columns = (width + Side - 1) / Side;
        rows = (height + Side - 1) / Side;
        solid = new BitArray(columns * rows);
        for (int i = 0; i < solid.Length; i++)
        {
            int x = Math.Min(i % columns * Side + Side / 2, width - 1), y = Math.Min(i / columns * Side + Side / 2, height - 1);
            solid[i] = texels[y * width + x] >> 24 > byte.MaxValue / 2;
        }
    }

    /// <param name="share">Of the sprite's size, from its bottom left: below 1.</param>
    public bool Covers(Vector2 share) => solid[(int)(share.Y * rows) * columns + (int)(share.X * columns)];
}
