using SkiaSharp;

namespace Engine;

/// <summary>A filled box, or a text in a box that is not seen. In pixels from the top left.</summary>
/// <param name="Scale">Pixels for each unit of radius and text.</param>
readonly record struct GuiMark(
    Rect Box, Rect Clip, Color Color, float Scale, float Radius = 0, TextRun? Text = null, Align Align = Align.UpperLeft)
{
    static readonly SKPaint paint = new() { IsAntialias = true };

    /// <summary>All pixels that it may touch: a text may be larger than its box.</summary>
    public SKRectI Area
    {
        get
        {
            Vector2 beyond = Text == null ? default : Vector2.Max(default, Text.Size * Scale - Box.Size);
            SKRect reach = SKRect.Create(Box.X - beyond.X, Box.Y - beyond.Y, Box.Width + 2 * beyond.X, Box.Height + 2 * beyond.Y);
            reach.Inflate(2, 2);
            return SKRectI.Ceiling(SKRect.Intersect(reach, SKRect.Create(Clip.X, Clip.Y, Clip.Width, Clip.Height)), outwards: true);
        }
    }

    public bool IsSeen => Box.X < Clip.Right && Box.Right > Clip.X && Box.Y < Clip.Bottom && Box.Bottom > Clip.Y;

    public void Paint(SKCanvas canvas)
    {
        int open = canvas.Save();
        canvas.ClipRect(SKRect.Create(Clip.X, Clip.Y, Clip.Width, Clip.Height));
        canvas.Translate(Box.X, Box.Y);
        canvas.Scale(Scale);
        Rect inside = new(0, 0, Box.Width / Scale, Box.Height / Scale);
        if (Text != null) Text.Paint(canvas, inside, Align, new TextInk(Color));
        else
        {
            paint.ColorF = new SKColorF(Color.R, Color.G, Color.B, Color.A);
            canvas.DrawRoundRect(0, 0, inside.Width, inside.Height, Radius, Radius, paint);
        }
        canvas.RestoreToCount(open);
    }
}
