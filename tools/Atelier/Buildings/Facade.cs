using static Atelier.Shape;

namespace Atelier;

/// <summary>What is painted on the walls of houses, from the lower left corner of the wall, y up.</summary>
static class Facade
{
    static readonly SKColor joint = Palette.Plaster.Dark.WithAlpha(150);

    /// <summary>Plaster with a painted band along its foot.</summary>
    public static void Wall(SKCanvas wall, float width, float height, Tone band, uint seed = 4)
    {
        Surface.Courses(wall, width, height, joint, 13, 22, seed, 0.3f);
        wall.Fill(Box(0, 0, width, 13), band.Base);
        wall.Fill(Box(0, 13, width, 2), band.Dark);
    }

    /// <summary>The same on the side that the light does not reach.</summary>
    public static void DarkWall(SKCanvas wall, float width, float height, Tone band) => Wall(wall, width, height, band.Dark, 8);

    /// <summary>An upper floor, without a band.</summary>
    public static void Plaster(SKCanvas wall, float width, float height) => Surface.Courses(wall, width, height, joint, 12, 21, 6, 0.28f);

    public static void Window(SKCanvas wall, float x, float y, float width, float height, Tone frame)
    {
        wall.Fill(Box(x - 2, y - 2, width + 4, height + 4), frame.Base);
        wall.Fill(Box(x, y, width, height), Palette.Soot.Base);
        wall.Fill(Box(x, y + height - 3, width, 3), Palette.Soot.Dark);
        wall.Pen(Line(x + width / 2, y, x + width / 2, y + height), frame.Dark, 1.6f);
        wall.Fill(Box(x - 3.5f, y - 4, width + 7, 3), frame.Light);
    }

    public static void Door(SKCanvas wall, float x, float width, float height, Tone wood)
    {
        wall.Fill(RoundBox(x - 3, -6, width + 6, height + 9, 4), Palette.Stone.Dark);
        wall.Fill(RoundBox(x, -6, width, height + 6, 3), wood.Base);
        wall.Fill(Box(x, 0, width * 0.2f, height), wood.Dark);
        wall.Pen(Line(x + width * 0.58f, 0, x + width * 0.58f, height), wood.Dark, 1.6f);
        wall.Fill(Oval(x + width * 0.72f, height * 0.45f, 1.8f, 1.8f), Palette.Gold.Light);
    }

    /// <summary>An open arch into the dark.</summary>
    public static void Arch(SKCanvas wall, float x, float y, float width, float height)
    {
        wall.Fill(RoundBox(x, y, width, height, width / 2), Palette.Soot.Base);
        wall.Fill(Box(x, y, width, height / 2), Palette.Soot.Base);
    }

    /// <summary>A shop without a front wall: a counter, and what is sold on it.</summary>
    public static void Shop(SKCanvas wall, float x, float width, params ReadOnlySpan<Tone> goods)
    {
        wall.Fill(Box(x, -2, width, 36), Palette.Soot.Base);
        wall.Fill(Box(x, -2, width, 12), Palette.Wood.Base);
        wall.Fill(Box(x, 10, width, 2.5f), Palette.Wood.Light);
        float step = (width - 6) / goods.Length;
        for (int i = 0; i < goods.Length; i++) wall.Fill(Oval(x + 3 + step * (i + 0.5f), 14, 4.6f, 4), goods[i].Base);
    }
}
