/*
 * Paints a round arena from slightly above, as a landmark, as an icon and as a sheet of loose
 * flags. On, Ring and HalfRing turn angle, radius and height into places on flattened ovals round
 * one axis, and nearly everything on the building is placed through them. The private Paint adds
 * seats, wall, poles and gate in that order, each covering the ones before. AddFlag serves both
 * the icon's poles and the sheet, so the flags have one shape everywhere.
 */
using static Atelier.Shape;

namespace Atelier;

/// <summary>Three storeys of arches, full of people, poles on the rim: the game hangs the flags there, since they wave.</summary>
static class Arena
{
    const float X = 316, Foot = 462, Radius = 278, Height = 236, Storey = 66, Flat = 0.47f, Top = Foot - Height;
    const int Arches = 17;

    static readonly Tone stone = new(0xFFF0CF, 0xEFD2A0, 0xBD9263);
    static readonly SKColor dark = Palette.Rgb(0x5B3A3A), lamplight = Palette.Rgb(0xF9A949);

    /// <summary>The game's icon does not move, and has its flags.</summary>
    public static void PaintIcon(SKCanvas canvas)
    {
        // Shrinks the 640 units of the landmark to the 256 pixels of the icon.
        canvas.Scale(0.4f);
        Paint(canvas, isFlagged: true);
    }

    public static void Paint(SKCanvas canvas) => Paint(canvas, isFlagged: false);

    static void Paint(SKCanvas canvas, bool isFlagged)
    {
        canvas.Fill(Oval(X + 22, Foot + 14, Radius + 20, (Radius + 14) * Flat), Palette.Rgb(0x6B4A3C).WithAlpha(110));
        Cutout cutout = new(4, 2);
        AddSeats(cutout);
        AddWall(cutout);
        // Nine poles from 180 to 360 degrees, 22.5 apart: the far half of the rim, from its left
        // end to its right end. The -1 leaves a pole bare.
        for (int i = 0; i < 9; i++) AddPole(cutout, On(180 + i * 22.5f, Radius - 6, Top), isFlagged ? i : -1);
        AddGate(cutout, On(96, Radius, Foot));
        cutout.Paint(canvas);
    }

    static SKPoint On(float degrees, float radius, float y) => OnOval(X, y, radius, radius * Flat, degrees);

    static Shape Ring(float radius, float y) => Oval(X, y, radius, radius * Flat);

    /// <summary>The half that one sees from outside.</summary>
    static Shape HalfRing(float radius, float y) => Arc(X, y, radius, radius * Flat, 0, 180);

    static void AddSeats(Cutout cutout)
    {
        cutout.Add(Ring(Radius, Top), stone.Light);
        cutout.Add(Ring(Radius - 17, Top + 3), Palette.Rgb(0xC98F67), line: 2, inside: canvas =>
        {
            // Each step is smaller than the last and its middle lies 0.26 units lower for each
            // unit of inset, which makes the flat ovals look like a bowl.
            foreach ((float inset, uint color) in new[] { (17f, 0xD9A87Cu), (46, 0xC48B65u), (76, 0xD9A87Cu), (106, 0xB87A58u) })
                canvas.Fill(Ring(Radius - inset, Top + 6 + inset * 0.26f), Palette.Rgb(color));
            canvas.Fill(Ring(Radius - 132, Top + 44), Palette.Rgb(0x8A5443));
            canvas.Fill(Ring(Radius - 140, Top + 50), Palette.Rgb(0xF4D9A0));
            PaintCrowd(canvas);
        });
    }

    static void PaintCrowd(SKCanvas canvas)
    {
        SKColor[] clothes = [Palette.Red.Base, EraPictures.Cream.Light, Palette.Blue.Base, EraPictures.Brass.Light];
        for (int i = 0; i < 150; i++)
        {
            // The rows at 32, 61 and 90 lie about halfway between the edges of the steps, at 17,
            // 46, 76 and 106. In a row the next seat is three times 137.5 degrees on, which is
            // 52.5 after a full turn, so the people are spread over places 7.5 degrees apart, the
            // same in every run.
            float inset = 32 + i % 3 * 29;
            SKPoint seat = On(i * 137.5f, Radius - inset, Top + 5 + inset * 0.26f);
            canvas.Fill(Oval(seat.X, seat.Y, 4.4f, 3.8f), clothes[i % 4]);
        }
    }

    static void AddWall(Cutout cutout)
    {
        // The upper edge is reversed so that the contour goes round the wall; in the same
        // direction its sides would cross.
        Shape wall = new([.. HalfRing(Radius, Foot).Points, .. HalfRing(Radius, Top).Points.Reverse()]);
        cutout.Add(wall, stone.Base, inside: canvas =>
        {
            canvas.Fill(Box(X + Radius * 0.52f, 0, 300, 640), stone.Dark);
            canvas.Fill(Box(X - Radius * 0.8f, 0, Radius * 0.36f, 640), stone.Light);
            for (int storey = 0; storey < 3; storey++) PaintArches(canvas, Foot - 8 - storey * Storey, isGround: storey == 0);
            for (int i = 0; i < Arches; i++)
            {
                SKPoint window = On(180 * (i + 0.5f) / Arches, Radius, Top + 20);
                float half = 5 * MathF.Sin(MathF.PI * (i + 0.5f) / Arches);
                canvas.Fill(Box(window.X - half, window.Y - 6, 2 * half, 12), dark);
            }
        });
        Shape rim = new([.. HalfRing(Radius + 3, Top).Points, .. HalfRing(Radius + 3, Top + 11).Points.Reverse()]);
        cutout.Add(rim, stone, 3, 4, 2);
    }

    /// <summary>They get narrower towards the sides.</summary>
    static void PaintArches(SKCanvas canvas, float y, bool isGround)
    {
        for (int i = 0; i < Arches; i++)
        {
            SKPoint foot = On(180 * (i + 0.5f) / Arches, Radius, y);
            // The sine narrows an arch as the wall turns away: number 8, in the middle, has the
            // full 15.5, number 1 has 4.2. Numbers 0 and 16 would have 1.4 and are left out as too
            // thin. So the lamps on the ground floor, at every fourth number, burn in 4, 8 and 12.
            float half = 15.5f * MathF.Sin(MathF.PI * (i + 0.5f) / Arches);
            if (half < 2.6f) continue;
            canvas.Fill(RoundBox(foot.X - half - 2.4f, foot.Y - 49, 2 * half + 4.8f, 54, half + 1), stone.Light);
            canvas.Fill(RoundBox(foot.X - half, foot.Y - 46, 2 * half, 50, half), isGround && i % 4 == 0 ? lamplight : dark);
            // Covers the round lower end of the opening, which reaches 4 units below the foot, and
            // gives the arch a straight sill.
            canvas.Fill(Box(foot.X - half, foot.Y - 1, 2 * half, 10), stone.Base);
        }
        canvas.Pen(HalfRing(Radius, y - Storey + 9), stone.Dark, 3.4f);
        canvas.Pen(HalfRing(Radius, y - Storey + 3), stone.Light, 5);
    }

    /// <param name="flag">Its number; -1: a bare pole.</param>
    static void AddPole(Cutout cutout, SKPoint foot, int flag) => cutout.At(foot.X, foot.Y, () =>
    {
        cutout.Add(Rod(0, 0, 0, -56, 5), Palette.Wood, 1, 1, 1.4f);
        if (flag >= 0) cutout.At(2, -42, () => AddFlag(cutout, flag, 0));
    });

    /// <summary>All flags in all moments of their waving: a row for each colour, a column for each moment.</summary>
    public static void PaintFlags(SKCanvas canvas)
    {
        for (int color = 0; color < FlagColors; color++)
            for (int moment = 0; moment < FlagMoments; moment++)
            {
                Cutout cutout = new(4, 2);
                // A flag is 37 units long and starts 7 from the left of its cell, which leaves 8
                // of the 52 free behind the tip before its contour is drawn.
                cutout.At(FlagPole + moment * FlagWidth, (color + 0.5f) * FlagHeight, () => AddFlag(cutout, color, moment));
                cutout.Paint(canvas);
            }
    }

    /// <summary>Each has free pixels round it: the game scales them, and neighbours would shine through.</summary>
    const int FlagPole = 7;

    public const int FlagColors = 3, FlagMoments = 8, FlagWidth = 52, FlagHeight = 44;

    /// <summary>The wave runs from the pole at (0, 0) to the tip, and has gone round after all moments.</summary>
    static void AddFlag(Cutout cutout, int number, int moment)
    {
        // The remainder lets the nine flags of the icon go through the three colours again and
        // again.
        Tone cloth = (number % FlagColors) switch { 0 => Palette.Red, 1 => EraPictures.Brass, _ => Palette.Blue };
        (float, float) At(float x, float y) =>
            (x, y + x * 0.13f * MathF.Sin(x * 0.13f - moment * MathF.Tau / FlagMoments));
        (float X, float Y) a = At(13, -8.5f), b = At(26, -5), tip = At(37, 0), c = At(26, 4), d = At(13, 8.5f);
        // At shifts a point by a sine that grows with its distance from the pole: nothing at 0, up
        // to 4.8 units at the tip. Points above each other get the same shift, so the cloth bends
        // but keeps its width. Each moment takes an eighth of a turn off the angle, which sends
        // the wave towards the tip, and an eighth step would bring back moment 0.
        cutout.Add(Blob(0, -12, a.X, a.Y, b.X, b.Y, tip.X, tip.Y, c.X, c.Y, d.X, d.Y, 0, 12), cloth, 2.4f, 5);
    }

    static void AddGate(Cutout cutout, SKPoint foot) => cutout.At(foot.X, foot.Y, () =>
    {
        cutout.Add(RoundBox(-45, -96, 86, 100, 6), stone, 4, 6, inside: canvas =>
        {
            // Both openings reach below the gate's lower edge at 4, so that their round lower
            // corners are cut off.
            canvas.Fill(RoundBox(-24, -72, 44, 90, 22), dark);
            canvas.Fill(RoundBox(-17, -58, 30, 80, 15), lamplight);
        });
        cutout.Add(Poly(-53, -94, -2, -128, 49, -94), EraPictures.Tiles, 0, 5);
        foreach (int x in new[] { -39, 27 }) cutout.Add(Box(x, -88, 9, 88), EraPictures.Marble.Base, line: 2);
        foreach (int x in new[] { -76, 72 })
            cutout.At(x, -136, () => Things.Banner(cutout, 25, 74, Palette.Red, cloth =>
                cloth.Fill(Star(0, 33, 8, 3.6f, 5), EraPictures.Brass.Light)));
    });
}
