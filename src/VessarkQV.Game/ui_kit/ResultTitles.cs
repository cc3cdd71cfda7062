namespace VessarkQV.Game;

/// <summary>The painted titles of a battle's end. Null where there is none: then the page writes its title.</summary>
static class ResultTitles
{
    const string Root = "VessarkQVArt/UI/Campaign/";

    internal sealed class ResultTitleLayout
    {
        public float textX, textY, textWidth, textHeight;
        public ResultTitleFrame[] frames = [];
    }

    /// <summary>Where a title lies in its picture, in pixels from the top left, and how large that picture must be.</summary>
    internal sealed class ResultTitleFrame
    {
        public string id = "";
        public int x, y, width, height, textureWidth, textureHeight;
    }

    static readonly Dictionary<string, Sprite> titles = [];
    static ResultTitleLayout? layout;

    /// <summary>Lies behind every title.</summary>
    public static Sprite? ResultTitleBase => ResultTitleLayer("base");

    /// <summary>The part of the backing that a title may cover, in shares from its top left.</summary>
    public static Rect ResultTitleTextSafeRect =>
        Layout is { } read ? new Rect(read.textX, read.textY, read.textWidth, read.textHeight) : new Rect(0, 0, 1, 1);

    /// <summary>The title in the current language.</summary>
    public static Sprite? ResultTitle(bool won, bool endless) =>
        ResultTitleLayer(QVLoc.Lang + (endless ? "_endless" : "") + (won ? "_victory" : "_defeat"));

    static ResultTitleLayout? Layout =>
        layout ??= Assets.Load<string>(Root + "result_titles_layout") is { } text ? Json.Read<ResultTitleLayout>(text) : null;

    static Sprite? ResultTitleLayer(string key)
    {
        if (titles.TryGetValue(key, out Sprite? title)) return title;
        if (Assets.Load<Texture>(Root + "ResultTitles/" + key) is not { } texture || Layout is not { } read) return null;
        ResultTitleFrame frame = Array.Find(read.frames, frame => frame.id == key)
            ?? throw new InvalidOperationException("Missing result title locale: " + key);
        if ((texture.Width, texture.Height) != (frame.textureWidth, frame.textureHeight))
            throw new InvalidOperationException("Result title layer dimensions differ from its layout: " + key);
        Rect cut = new(frame.x, frame.textureHeight - frame.y - frame.height, frame.width, frame.height);
        return titles[key] = new Sprite(texture, cut, new Vector2(0.5f), name: "ResultTitle_" + key);
    }
}
