using SkiaSharp;

namespace Engine;

/// <summary>Paints what a style gives to a box: fill, picture, border.</summary>
static class BoxPainter
{
    static readonly SKPaint paint = new();

    /// <summary>The box's edge, the middle of its border, and the border's inner edge.</summary>
    static readonly SKRoundRect outer = new(), middle = new(), inner = new();

    /// <summary>The opening within a border that lacks a side: there it reaches beyond the box.</summary>
    static readonly SKRoundRect gap = new();

    public static void Paint(SKCanvas canvas, in Look look)
    {
        Resolved style = look.Element.Resolved;
        SetEdges(look.Size, style.Border, style.Radius);
        // Upright edges follow the pixels, so that neighbours leave no seam. Only round and tilted ones are smoothed.
        bool tilted = MathF.Abs(look.Place.M11 * look.Place.M12) > 0.0001f;
        paint.IsAntialias = tilted || style.Radius > 0;

        int open = canvas.Save();
        if (style.Amount < 1) Crop(canvas, outer.Rect, Math.Max(style.Amount, 0), style.AmountFrom);
        if (style.Fill is { A: > 0 } fill)
        {
            // The fill ends under the middle of the border. So there is no gap between the two, and none of the fill shows outside.
            SetColor(fill, look);
            canvas.DrawRoundRect(middle, paint);
        }
        if (style.Sprite is { } picture && picture.Texture.Exists()) SpritePainter.Paint(canvas, look, picture, inner, paint.IsAntialias);
        if (style.BorderColor is { A: > 0 } color)
        {
            SetColor(color, look);
            PaintBorder(canvas, style.Border);
        }
        canvas.RestoreToCount(open);
    }

    /// <summary>Two edges in the same place would leave stray pixels between them.</summary>
    static void PaintBorder(SKCanvas canvas, Insets border)
    {
        if (border == default) return;
        if (border is { Left: > 0, Top: > 0, Right: > 0, Bottom: > 0 })
        {
            canvas.DrawRoundRectDifference(outer, inner, paint);
            return;
        }
        SKRect open = inner.Rect;
        float far = outer.Width + outer.Height, radius = inner.GetRadii(SKRoundRectCorner.UpperLeft).X;
        if (border.Left == 0) open.Left -= far;
        if (border.Top == 0) open.Top -= far;
        if (border.Right == 0) open.Right += far;
        if (border.Bottom == 0) open.Bottom += far;
        gap.SetRect(open, radius, radius);
        canvas.ClipRoundRect(gap, SKClipOperation.Difference, paint.IsAntialias);
        canvas.DrawRoundRect(outer, paint);
    }

    static void SetEdges(Vector2 size, Insets border, float radius)
    {
        radius = Math.Clamp(radius, 0, Math.Min(size.X, size.Y) / 2);
        float thickest = Math.Max(Math.Max(border.Left, border.Right), Math.Max(border.Top, border.Bottom));
        SetEdge(outer, 0);
        SetEdge(middle, 0.5f);
        SetEdge(inner, 1);

        void SetEdge(SKRoundRect edge, float part)
        {
            // A border that is wider than the box fills it.
            float left = Math.Min(border.Left * part, size.X), right = Math.Max(size.X - border.Right * part, left);
            float top = Math.Min(border.Top * part, size.Y), bottom = Math.Max(size.Y - border.Bottom * part, top);
            float rest = Math.Max(radius - thickest * part, 0);
            edge.SetRect(new SKRect(left, top, right, bottom), rest, rest);
        }
    }

    static void Crop(SKCanvas canvas, SKRect box, float amount, From from)
    {
        if (from == From.Left)
        {
            canvas.ClipRect(new SKRect(0, 0, box.Width * amount, box.Height), SKClipOperation.Intersect, true);
            return;
        }

        // What a clock's hand has passed. Its ends lie so far out that the lines between them miss the box.
        using SKPathBuilder builder = new();
        builder.MoveTo(box.MidX, box.MidY);
        for (float turn = 0; turn < amount; turn += 0.25f) LineToHand(turn);
        LineToHand(amount);
        builder.Close();
        using SKPath passed = builder.Detach();
        canvas.ClipPath(passed, SKClipOperation.Intersect, true);

        void LineToHand(float turn)
        {
            (float sin, float cos) = MathF.SinCos(turn * MathF.Tau);
            float length = box.Width + box.Height;
            builder.LineTo(box.MidX + sin * length, box.MidY - cos * length);
        }
    }

    static void SetColor(Color color, in Look look)
    {
        float light = look.Tint;
        paint.Color = new SKColor(Byte(color.R * light), Byte(color.G * light), Byte(color.B * light), Byte(color.A * look.Opacity));
    }

    public static byte Byte(float share) => (byte)MathF.Round(Math.Clamp(share, 0, 1) * 255);
}
