using static Atelier.Shape;

namespace Atelier;

/// <summary>
/// The boxes of the business game as slabs of marble, white and grey: the game tints them with its own colours. Where text lies they are
/// pure white, so that the tint comes out as it is.
/// </summary>
static class Plates
{
    static readonly Tone bevel = new(SKColors.White, Palette.Grey(0.84f), Palette.Grey(0.64f));
    static readonly Tone rod = new(SKColors.White, SKColors.White, Palette.Grey(0.8f));

    public static Picture Button => new("Tamsorel/button", 210, 116, canvas => Slab(canvas, 210, 116, 13, 8))
    {
        Border = new Border(16, 16, 16, 24),
    };

    /// <summary>A button that cannot be pressed: a hollow in the row, so that its shape says it too.</summary>
    public static Picture Hollow => new("Tamsorel/hollow", 210, 116, canvas =>
    {
        canvas.Fill(RoundBox(3, 7, 204, 102, 11), Palette.Grey(0.45f));
        canvas.Fill(RoundBox(5, 12, 200, 95, 9), SKColors.White);
    })
    {
        Border = new Border(16, 24, 16, 22),
    };

    public static Picture Coin => new("Tamsorel/coin", 44, 44, canvas =>
    {
        Cutout coin = new(2.4f, 1.6f);
        Ornament.Coin(coin, 22, 22, 18, 18, 2);
        coin.Paint(canvas);
    });

    public static Picture Chip => new("Tamsorel/chip", 128, 74, canvas => Slab(canvas, 128, 74, 11, 6))
    {
        Border = new Border(14, 14, 14, 20),
    };

    /// <summary>Flat, so that the buttons on it stand out.</summary>
    public static Picture Row => new("Tamsorel/row", 1048, 154, canvas =>
    {
        canvas.Fill(RoundBox(0, 0, 1048, 154, 14), Palette.Grey(0.5f));
        canvas.Body(RoundBox(0, 0, 1048, 151, 14), bevel, 1.5f, 2, Relief.FromAbove);
        canvas.Fill(RoundBox(3, 3, 1042, 144, 11), SKColors.White);
    })
    {
        Border = new Border(16, 16, 16, 20),
    };

    /// <summary>Both the track and what fills it.</summary>
    public static Picture Bar => new("Tamsorel/bar", 450, 22, canvas =>
    {
        canvas.Fill(RoundBox(0, 0, 450, 22, 9), Palette.Grey(0.45f));
        canvas.Body(RoundBox(1.5f, 1.5f, 447, 19, 7.5f), rod, 0, 5, Relief.FromAbove);
    })
    {
        Border = new Border(10, 10, 10, 11),
    };

    /// <summary>On the map: a frieze with the emblem, the field for the name, three steps.</summary>
    public static Picture Block(string business) => new("Tamsorel/block_" + business, 250, 190, canvas =>
    {
        Slab(canvas, 250, 190, 14, 10);

        canvas.Fill(RoundBox(14, 13, 222, 56, 4), Palette.Grey(0.3f));
        canvas.Fill(RoundBox(14, 15, 222, 54, 4), Palette.Grey(0.5f));
        Meander.Paint(canvas, 22, 34, 2, 4, Palette.Grey(0.68f));
        Meander.Paint(canvas, 165, 34, 2, 4, Palette.Grey(0.68f));
        canvas.Fill(RoundBox(94, 15, 62, 54, 4), SKColors.White);
        Emblem.Paint(canvas, business, 125, 42, 50);

        for (int step = 0; step < 3; step++)
        {
            canvas.Fill(Box(14, 138 + step * 10, 222, 10), Palette.Grey(0.74f));
            canvas.Fill(Box(14, 140 + step * 10, 222, 8), Palette.Grey(0.94f - step * 0.05f));
        }
    });

    /// <summary>In the list.</summary>
    public static Picture Avatar(string business) => new("Tamsorel/avatar_" + business, 104, 104, canvas =>
    {
        Slab(canvas, 104, 104, 12, 7);
        Emblem.Paint(canvas, business, 52, 48.5f, 80);
    });

    /// <summary>The window's icon, which must still be readable at 16 pixels.</summary>
    public static Picture Icon => new("Tamsorel/icon", 256, 256, canvas =>
    {
        canvas.Fill(RoundBox(8, 8, 240, 240, 52), new SKColor(0x22, 0x25, 0x2B));
        canvas.Fill(RoundBox(16, 16, 224, 216, 46), new SKColor(0x5A, 0x62, 0x74));
        Emblem.Paint(canvas, "pottery", 128, 124, 205);
    });

    /// <param name="foot">How much of the slab's thickness shows below its face.</param>
    static void Slab(SKCanvas canvas, float width, float height, float radius, float foot)
    {
        canvas.Fill(Outline(0, height), Palette.Grey(0.3f));
        canvas.Fill(Outline(1.5f, height), Palette.Grey(0.46f));

        float face = height - foot;
        canvas.Fill(Outline(0, face), Palette.Grey(0.36f));
        canvas.Body(Outline(1.5f, face), bevel, 1.5f, 3, Relief.FromAbove);
        canvas.Fill(Outline(6, face), Palette.Grey(0.78f));
        canvas.Fill(Outline(7.5f, face), SKColors.White);

        Shape Outline(float inset, float bottom) =>
            RoundBox(inset, inset, width - 2 * inset, bottom - 2 * inset, radius - inset * 0.8f);
    }
}
