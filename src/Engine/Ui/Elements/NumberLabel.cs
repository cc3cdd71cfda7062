namespace Engine;

/// <summary>A whole number from 0 on that changes often. A new value allocates nothing.</summary>
public sealed class NumberLabel : Label
{
    /// <summary>One is on the screen while the other takes the next number: what is painted must not change under the painter.</summary>
    readonly TextRun[] runs = [new(), new()];
    (int Value, int Before, TextShape Shape) shown;
    int value, before, current;

    /// <summary>The number as a text, made anew with every call.</summary>
    public override string Text => value.ToString();

    /// <summary>The colour of digits that have just changed.</summary>
    public Color ChangedColor { get; set; } = Color.White;

    /// <param name="before">The number to which its digits are compared; the same one if none has changed.</param>
    public void Show(int value, int before)
    {
        this.value = Math.Max(value, 0);
        this.before = Math.Max(before, 0);
    }

    /// <summary>It is fitted while it is painted: its text is never made.</summary>
    private protected override bool Refit() => false;

    private protected override TextRun TextIn(Vector2 size, in Lettering lettering)
    {
        TextShape shape = Shape(lettering, float.PositiveInfinity);
        float wide = TextRun.WidthOf(value, shape);
        if (wide > size.X && BestFit is { } limits)
            shape = shape with { Size = Math.Max(limits.Least, MathF.Floor(shape.Size * size.X / wide)) };
        if (shown != (value, before, shape))
        {
            shown = (value, before, shape);
            current = 1 - current;
            runs[current].Show(value, before, ChangedColor, shape);
        }
        return runs[current];
    }
}
