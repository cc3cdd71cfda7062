namespace Ostrevan.Game;

/// <summary>
/// What moves in the painted town: ships on the bay, flags on the arena, smoke over the roofs. All of it is small and moves in steps, since
/// everything that has moved has to be painted anew.
/// </summary>
sealed class TownLife
{
    const float StepSeconds = 1 / 12f;

    /// <summary>As painted: how many flags, colours and moments there are, and how large each is.</summary>
    const int Flags = 9, FlagColors = 3, FlagMoments = 8;
    const float FlagWidth = 52, FlagHeight = 44;

    /// <summary>How long a puff of smoke lasts, and its full size.</summary>
    const float PuffSeconds = 4.5f, PuffSize = 56;
    const int PuffsAtOnce = 3;

    /// <param name="Left">Between here and <paramref name="Right"/> it sails to and fro, half of the time behind the arena.</param>
    /// <param name="Speed">Units a second.</param>
    readonly record struct Ship(Element Picture, float Left, float Right, float Speed);

    /// <summary>Where smoke rises, from the top left of the town.</summary>
    static readonly Vector2[] hearths = [new(238, 800), new(118, 958), new(310, 1008)];

    readonly Ship[] ships;
    readonly Sprite?[,] cloths = new Sprite?[FlagColors, FlagMoments];
    readonly Element[] flags = new Element[Flags], puffs = new Element[hearths.Length * PuffsAtOnce];
    readonly Interval step = new(StepSeconds);

    /// <summary>Not in single precision: after some days a frame would be too short to count, and the town would stand still.</summary>
    double time;
    int steps;

    /// <param name="canvas">Gets the landmark too, since some things move behind it.</param>
    public TownLife(Element canvas, Element landmark)
    {
        ships =
        [
            new(NewShip("far", 0.36f, 598), 350, 1000, 6),
            new(NewShip("middle", 0.46f, 624), 356, 620, 7),
            new(NewShip("near", 0.8f, 718), 404, 600, 8),
        ];
        if (EraArt.Moving("flags") is { } sheet)
            for (int color = 0; color < FlagColors; color++)
                for (int moment = 0; moment < FlagMoments; moment++)
                    cloths[color, moment] =
                        EraArt.Slice(sheet, moment * FlagWidth, (FlagColors - 1 - color) * FlagHeight, FlagWidth, FlagHeight);
        foreach (Ship ship in ships) canvas.Add(ship.Picture);
        canvas.Add(landmark);
        for (int i = 0; i < flags.Length; i++) canvas.Add(flags[i] = NewFlag(i));
        for (int i = 0; i < puffs.Length; i++) canvas.Add(puffs[i] = NewPuff(hearths[i / PuffsAtOnce]));
        Show();
    }

    public void Tick(float dt)
    {
        time += dt;
        if (!step.Due(dt)) return;
        steps++;
        Show();
    }

    void Show()
    {
        for (int i = 0; i < ships.Length; i++) Sail(ships[i], i);
        // Neighbours wave one after the other.
        for (int i = 0; i < flags.Length; i++) flags[i].Style.Sprite = cloths[i % FlagColors, (steps + 3 * i) % FlagMoments];
        for (int i = 0; i < puffs.Length; i++) Rise(puffs[i], (float)((time / PuffSeconds + i * 0.37) % 1));
    }

    void Sail(in Ship ship, int number)
    {
        float half = (ship.Right - ship.Left) / 2;
        (double sin, double cos) = Math.SinCos(time * ship.Speed / half + number * 2.2 - 1);
        double bob = Math.Sin(time * 1.6 + number) * 1.5;
        // On whole units: between them nothing changes, and nothing is painted.
        ship.Picture.Style.Move = new Vector2(MathF.Round(ship.Left + half + half * (float)sin), MathF.Round((float)bob));
        // It turns where it is slowest.
        float turned = Math.Clamp((float)cos * 7, -1, 1);
        ship.Picture.Style.Scale = new Vector2(MathF.CopySign(Math.Max(MathF.Abs(turned), 0.3f), turned), 1);
    }

    static void Rise(Element puff, float age)
    {
        puff.Style.Move = new Vector2(MathF.Round(30 * age * age), MathF.Round(-80 * age));
        puff.Style.Scale = new Vector2(0.3f + 0.7f * age);
        puff.Style.Opacity = Math.Min(age * 8, 1.6f * (1 - age));
    }

    /// <param name="size">As painted.</param>
    /// <param name="water">Where it floats, from the town's top.</param>
    static Element NewShip(string name, float size, float water)
    {
        float width = 144 * size, height = 116 * size;
        Pin place = At(-width / 2, water + 15 * size - height, width, height);
        return PaintedLook.Picture("Ship_" + name, EraArt.Moving("ship_" + name), place);
    }

    /// <summary>At its pole on the rim of the arena.</summary>
    static Element NewFlag(int i)
    {
        (float sin, float cos) = MathF.SinCos(MathF.PI * (1 + i / 8f));
        return PaintedLook.Picture("Flag" + i, null, At(731 + 272 * cos, 662 + 128 * sin, FlagWidth, FlagHeight));
    }

    static Element NewPuff(Vector2 hearth) =>
        PaintedLook.Picture("Smoke", EraArt.Moving("smoke"), At(hearth.X - PuffSize / 2, hearth.Y - PuffSize / 2, PuffSize, PuffSize));

    /// <summary>From the top left of the town's picture, which stands on the lower edge of the screen.</summary>
    static Pin At(float x, float y, float width, float height) => Pin.FromBottom(x, 1920 - y - height, width, height);
}
