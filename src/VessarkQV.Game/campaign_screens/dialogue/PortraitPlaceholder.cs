namespace VessarkQV.Game;

/// <summary>A dark figure before stripes, for a speaker without a portrait. Each has a colour of its own.</summary>
static class PortraitPlaceholder
{
    const int Width = 256, Height = 320, Border = 6, Stripe = 18;

    static readonly Dictionary<string, Texture> drawn = [];

    public static Texture Of(string id)
    {
        if (drawn.TryGetValue(id, out Texture? known)) return known;
        string reason = QVCampaignPortraitArt.IsKnown(id)
            ? $"data/{QVCampaignPortraitArt.PathFor(id)} is missing, or no picture"
            : "QVCampaignPortraitArt.AllIds does not name him";
        Log.Warn($"[QVCampaignUI] the speaker '{id}' has no portrait: {reason}");
        // The hash depends on the letters alone, so a speaker keeps one of 360 hues from run to
        // run, which string.GetHashCode would not ensure.
        float hue = id.Aggregate(17u, (hash, letter) => hash * 31 + letter) % 360 / 360f;
        Color plain = Hsv(hue, 0.34f, 0.62f), dark = Hsv(hue, 0.45f, 0.34f), light = Color.Lerp(plain, Color.White, 0.06f);
        Color[] pixels = new Color[Width * Height];
        for (int i = 0; i < pixels.Length; i++)
        {
            // Row 0 is the figure's foot: IsFigure puts the shoulders at low y and the head above.
            int x = i % Width, y = i / Width;
            bool edge = Math.Min(x, y) < Border || x >= Width - Border || y >= Height - Border;
            pixels[i] = edge ? Palette.Ink : IsFigure(x - Width / 2, y) ? dark : (x + y) / Stripe % 2 == 1 ? plain : light;
        }
        Texture picture = new(Width, Height, "portrait_" + id);
        picture.Write(pixels);
        return drawn[id] = picture;
    }

    /// <summary>A head over shoulders that get wider downwards.</summary>
    /// <param name="x">From the middle.</param>
    static bool IsFigure(float x, float y)
    {
        const float neck = 0.38f * Height, headHeight = 0.56f * Height, headRadius = 0.19f * Width;
        // Half the width shrinks from 107.5 at y = 0 to 43.5 at the neck.
        if (y < neck && Math.Abs(x) < 0.17f * Width + 0.25f * Width * (1 - y / neck)) return true;
        return new Vector2(x, y - headHeight).Length() < headRadius;
    }

    static Color Hsv(float hue, float saturation, float value)
    {
        return new Color(Channel(5), Channel(3), Channel(1));

        float Channel(int shift)
        {
            float at = (shift + hue * 6) % 6;
            // Hue 0 gives at = 5, 3 and 1: red keeps the full value, green and blue drop to value
            // * (1 - saturation).
            return value * (1 - saturation * Math.Clamp(Math.Min(at, 4 - at), 0, 1));
        }
    }
}
