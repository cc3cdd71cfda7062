using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine;

/// <summary>Lays parts of a texture side by side, again and again: the windows and tiled frames of pictures.</summary>
sealed class Tiles
{
    const SKShaderTileMode Once = SKShaderTileMode.Clamp, Again = SKShaderTileMode.Repeat;

    static readonly ConditionalWeakTable<Texture, Tiles> all = [];
    static readonly float[] columns = new float[4], rows = new float[4], across = new float[4], down = new float[4];

    /// <summary>Kept, as the graphics card takes each new one for another picture.</summary>
    readonly Dictionary<(SKRectI, SKShaderTileMode, SKShaderTileMode), SKShader> shaders = [];
    int version = -1;

    /// <summary>Fills a box with what a window shows: shares of the picture from its bottom left. See <see cref="Style.Window"/>.</summary>
    /// <param name="from">The picture's place in its texture.</param>
    public static void PaintWindow(SKCanvas canvas, Texture texture, SKRect from, SKRect to, Rect window, SKPaint paint)
    {
        float left = from.Left + window.X * from.Width, top = from.Bottom - window.Bottom * from.Height;
        SKRect seen = new(left, top, left + window.Width * from.Width, top + window.Height * from.Height);
        SKRect part = seen.Standardized;
        part.Inflate(-0.01f, -0.01f);
        // What lies inside must not mix with its neighbours in the texture.
        if (from.Contains(part)) Paint(canvas, texture, SKRectI.Round(seen.Standardized), Once, Once, seen, to, paint);
        else Paint(canvas, texture, SKRectI.Round(from), Again, Again, seen, to, paint);
    }

    /// <summary>The corners keep their size; edges and middle repeat, and the last copy is cut.</summary>
    public static void PaintFrame(SKCanvas canvas, Texture texture, SKRect from, SKRect to, Insets slice, float scale, SKPaint paint)
    {
        Cut(columns, from.Left, slice.Left, slice.Right, from.Right);
        Cut(rows, from.Top, slice.Top, slice.Bottom, from.Bottom);
        Cut(across, to.Left, slice.Left * scale, slice.Right * scale, to.Right);
        Cut(down, to.Top, slice.Top * scale, slice.Bottom * scale, to.Bottom);
        for (int i = 0; i < 9; i++)
        {
            int x = i % 3, y = i / 3;
            SKRectI part = SKRectI.Round(new SKRect(columns[x], rows[y], columns[x + 1], rows[y + 1]));
            SKRect place = new(across[x], down[y], across[x + 1], down[y + 1]);
            if (part.Width <= 0 || part.Height <= 0 || place.Width <= 0 || place.Height <= 0) continue;
            SKRect seen = SKRect.Create(part.Left, part.Top, place.Width / scale, place.Height / scale);
            Paint(canvas, texture, part, x == 1 ? Again : Once, y == 1 ? Again : Once, seen, place, paint);
        }

        static void Cut(float[] edges, float first, float low, float high, float last)
        {
            edges[0] = first;
            edges[1] = first + low;
            edges[2] = last - high;
            edges[3] = last;
        }
    }

    /// <param name="seen">In the texture's pixels; what goes beyond the part repeats it. A negative size mirrors.</param>
    static void Paint(
        SKCanvas canvas, Texture texture, SKRectI part, SKShaderTileMode x, SKShaderTileMode y, SKRect seen, SKRect to, SKPaint paint)
    {
        canvas.Save();
        canvas.Translate(to.Left, to.Top);
        canvas.Scale(to.Width / seen.Width, to.Height / seen.Height);
        canvas.Translate(part.Left - seen.Left, part.Top - seen.Top);
        seen.Offset(-part.Left, -part.Top);
        paint.Shader = all.GetOrCreateValue(texture).Find(texture, part, x, y);
        canvas.DrawRect(seen.Standardized, paint);
        paint.Shader = null;
        canvas.Restore();
    }

    SKShader Find(Texture texture, SKRectI part, SKShaderTileMode x, SKShaderTileMode y)
    {
        if (version != texture.Version)
        {
            foreach (SKShader old in shaders.Values) old.Dispose();
            shaders.Clear();
            version = texture.Version;
        }
        if (shaders.TryGetValue((part, x, y), out SKShader? known)) return known;
        using SKImage image = texture.Image.Subset(part);
        return shaders[(part, x, y)] = image.ToShader(x, y, SpritePainter.Sampling(texture));
    }
}
