namespace VessarkQV.Game;

/// <summary>
/// Draws shapes pixel by pixel. Rows count from the bottom. Where only an opacity is given, the shape is white.
/// </summary>
static partial class DrawnShapes
{
    public static Sprite MakeSolid() => White(4, (_, _) => 1);

    public static Sprite MakeCircle(int size) => White(size, (dx, dy) => Soft(size / 2f - 1 - Away(dx, dy)));

    public static Sprite MakeDiamond(int size) => White(size, (dx, dy) => Soft(size / 2f - 1 - (MathF.Abs(dx) + MathF.Abs(dy))));

    public static Sprite MakeDonut(int size)
    {
        float radius = size / 2f - 1.5f;
        return White(size, (dx, dy) => Soft(radius - Away(dx, dy)) * Soft(0.14f * size - radius + Away(dx, dy)));
    }

    public static Sprite MakeGlow(int size) => White(size, (dx, dy) =>
    {
        float near = Share(1 - Away(dx, dy) / (size / 2f));
        return near * near;
    });

    /// <summary>The room for what a flame lights up. The light itself is worked out by its shader.</summary>
    public static Sprite MakeFireLight()
    {
        Sprite light = MakeSolid();
        light.Shape = SpriteShape.Disc(16);
        return light;
    }

    /// <summary>A dashed circle. It begins on the left, in a gap.</summary>
    /// <param name="rim">Its width in pixels.</param>
    /// <param name="filled">Share of each dash's room that is not gap.</param>
    public static Sprite MakeRing(int size, float rim, int dashes, float filled)
    {
        float radius = size / 2f - 7 / 256f * size, edge = 1.15f / (MathF.Tau * radius / dashes);
        Sprite ring = White(size, (dx, dy) =>
        {
            float band = Soft(rim / 2 - MathF.Abs(Away(dx, dy) - radius));
            if (band == 0) return 0;
            float place = Turn(dx, dy) * dashes;
            place -= MathF.Floor(place);
            return band * Soft((filled / 2 - MathF.Abs(place - 0.5f)) / edge);
        });
        ring.Shape = SpriteShape.Ring(48, (radius - rim / 2 - 1) / size);
        return ring;
    }

    /// <summary>Four arcs round a dot, with arms in the gaps.</summary>
    public static Sprite MakeReticle(int size) => White(size, (dx, dy) =>
    {
        float away = Away(dx, dy), quarter = (Turn(dx, dy) + 0.125f) % 0.25f;
        float ring = MathF.Abs(quarter - 0.125f) > 0.055f ? Soft(0.05f * size - MathF.Abs(away - 0.4f * size)) : 0;
        bool isArm = IsArm(dx, dy) || IsArm(dy, dx);
        return isArm ? 1 : MathF.Max(ring, Soft(0.045f * size - away));

        bool IsArm(float along, float across) =>
            MathF.Abs(along) >= 0.24f * size && MathF.Abs(along) <= 0.49f * size && MathF.Abs(across) <= 0.045f * size;
    });

    /// <summary>A stone bowl on a stem, without its fire.</summary>
    public static Sprite MakeTorch(int size)
    {
        const float bowl = 0.56f, brim = 0.72f;
        Color ink = new(0.16f, 0.12f, 0.10f), coal = new(0.30f, 0.16f, 0.10f);
        Color lit = new(0.62f, 0.58f, 0.52f), shaded = new(0.44f, 0.40f, 0.36f);
        float middle = size / 2f - 0.5f;
        return Paint(size, (x, y) =>
        {
            float off = MathF.Abs(x - middle);
            if (y >= brim * size) return Color.Clear;
            if (y < (int)(bowl * size))
            {
                float stem = 0.115f * size - 0.04f * size * Share(y / (bowl * size));
                if (off > stem + 1.2f) return Color.Clear;
                return off > stem - 1.2f ? ink : x < middle ? lit : shaded;
            }
            float up = (y - bowl * size) / ((brim - bowl) * size), width = 0.1f * size + 0.14f * size * Share(up);
            if (off > width + 1.2f) return Color.Clear;
            return off > width - 1.2f || y >= brim * size - 2 ? ink : up <= 0.72f ? lit : coal;
        });
    }

    /// <summary>Planks between two beams, a cell of 128 pixels for each unit of length.</summary>
    public static Sprite MakeDeck(int length)
    {
        int size = 128 * length, air = (int)MathF.Round(size * 0.1f);
        int beam = Math.Max(3, size / 32), plank = Math.Max(6, size / (10 * length));
        Color wood = new(0.38f, 0.26f, 0.15f), seam = new(0.24f, 0.16f, 0.09f);
        Color light = new(0.55f, 0.40f, 0.24f), dark = new(0.48f, 0.34f, 0.20f);
        return Paint(size, (x, y) =>
        {
            int fromEdge = Math.Min(y, size - 1 - y);
            if (fromEdge < air) return Color.Clear;
            if (fromEdge < air + beam) return wood;
            return x % plank == 0 ? seam : x / plank % 2 == 0 ? light : dark;
        }, perUnit: 128);
    }

    /// <param name="opacity">By the distance from the middle, to the right and up.</param>
    static Sprite White(int size, Func<float, float, float> opacity)
    {
        float middle = size / 2f - 0.5f;
        return Paint(size, (x, y) => new Color(1, 1, 1, opacity(x - middle, y - middle)));
    }

    /// <param name="perUnit">0: the sprite is one cell wide.</param>
    static Sprite Paint(int size, Func<int, int, Color> color, int perUnit = 0, float pivotY = 0.5f) =>
        new(Fill(size, color), new Rect(0, 0, size, size), new Vector2(0.5f, pivotY), perUnit == 0 ? size : perUnit);

    /// <summary>A square picture.</summary>
    public static Texture Fill(int size, Func<int, int, Color> color)
    {
        Color[] pixels = new Color[size * size];
        for (int i = 0; i < pixels.Length; i++) pixels[i] = color(i % size, i / size);
        Texture texture = new(size, size);
        texture.Write(pixels);
        return texture;
    }

    static float Away(float dx, float dy) => MathF.Sqrt(dx * dx + dy * dy);

    /// <summary>0 to 1, counter-clockwise from the left.</summary>
    static float Turn(float dx, float dy) => (MathF.Atan2(dy, dx) + MathF.PI) / MathF.Tau;

    static float Share(float value) => Math.Clamp(value, 0, 1);

    /// <summary>The opacity of a pixel that lies that far inside an edge.</summary>
    static float Soft(float inside) => Share(inside + 0.5f);
}
