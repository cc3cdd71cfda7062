namespace Engine;

/// <summary>
/// Triangles in place of a sprite's one quad, so that a shader can bend the picture. Sprites that share a shape are drawn at once, whatever
/// they show.
/// </summary>
public sealed class SpriteShape
{
    internal Mesh Mesh { get; } = new();

    /// <param name="points">As shares of the sprite's size from its bottom left.</param>
    public SpriteShape(ReadOnlySpan<Vector2> points, ReadOnlySpan<int> triangles)
    {
        Vector3[] at = new Vector3[points.Length];
        for (int i = 0; i < at.Length; i++) at[i] = new Vector3(points[i], 0);
        Mesh.Set(at, points, [], [], triangles);
    }

    /// <summary>All of a round picture, without the corners of its quad: there software would work for nothing.</summary>
    public static SpriteShape Disc(int corners)
    {
        // The edges touch the circle, so the corners lie outside it.
        float radius = 0.5f / MathF.Cos(MathF.PI / corners);
        Vector2[] points = new Vector2[corners];
        for (int i = 0; i < corners; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / corners);
            points[i] = new Vector2(0.5f) + radius * new Vector2(cos, sin);
        }
        int[] triangles = new int[3 * (corners - 2)];
        for (int i = 0; i < corners - 2; i++) ((ReadOnlySpan<int>)[0, i + 1, i + 2]).CopyTo(triangles.AsSpan(3 * i));
        return new SpriteShape(points, triangles);
    }

    /// <summary>A circle's line. What lies within it, most of the picture, is left out.</summary>
    /// <param name="hole">The line's inner radius, as a share of the sprite's size.</param>
    public static SpriteShape Ring(int corners, float hole)
    {
        float radius = 0.5f / MathF.Cos(MathF.PI / corners);
        Vector2[] points = new Vector2[2 * corners];
        int[] triangles = new int[6 * corners];
        for (int i = 0; i < corners; i++)
        {
            (float sin, float cos) = MathF.SinCos(MathF.Tau * i / corners);
            points[2 * i] = new Vector2(0.5f) + hole * new Vector2(cos, sin);
            points[2 * i + 1] = new Vector2(0.5f) + radius * new Vector2(cos, sin);
            int at = 2 * i, next = 2 * ((i + 1) % corners);
            ((ReadOnlySpan<int>)[at, at + 1, next + 1, at, next + 1, next]).CopyTo(triangles.AsSpan(6 * i));
        }
        return new SpriteShape(points, triangles);
    }

    /// <summary>Equal strips, one above the other: enough for a shader that moves all points of a height alike.</summary>
    public static SpriteShape Strips(int count)
    {
        Vector2[] points = new Vector2[2 * count + 2];
        for (int i = 0; i < points.Length; i++) points[i] = new Vector2(i % 2, (float)(i / 2) / count);
        int[] triangles = new int[6 * count];
        for (int i = 0; i < count; i++)
            ((ReadOnlySpan<int>)[2 * i, 2 * i + 1, 2 * i + 3, 2 * i, 2 * i + 3, 2 * i + 2]).CopyTo(triangles.AsSpan(6 * i));
        return new SpriteShape(points, triangles);
    }
}
