namespace Ostrevan.Game;

/// <summary>The seven pictures without which there is no painted screen, and small ones that may be missing.</summary>
public sealed record EraArt(Sprite World, Sprite Landmark, Sprite TopBar, Sprite Drawer, Sprite ActionPlate, Sprite Reward, Sprite Pottery)
{
    const string Idle = "AIGenAssets/Idle/";

    /// <summary>In the order of the balance.</summary>
    static readonly string[] signs =
        ["olive_grove", "fishing_port", "pottery_workshop", "winery", "market", "marble_quarry", "temple", "arena", "treasury", "legion"];
    static readonly string[] wonders = ["parthenon", "agora", "long_walls"];

    /// <summary>Null, and one warning, when any of them is missing.</summary>
    public static EraArt? Load()
    {
        if (Assets.Load<Sprite>(Idle + "World/world_foreground_era2") is { } world
            && Assets.Load<Sprite>(Idle + "World/world_colosseum_landmark") is { } landmark
            && Assets.Load<Sprite>(Idle + "UI/ui_hud_frame") is { } topBar
            && Assets.Load<Sprite>(Idle + "UI/ui_drawer_frame") is { } drawer
            && Assets.Load<Sprite>(Idle + "UI/ui_action_plate") is { } plate
            && Assets.Load<Sprite>(Idle + "FX/coin_reward_flourish") is { } reward
            && Assets.Load<Sprite>(Idle + "Industries/pottery_workshop") is { } pottery)
            return new EraArt(world, landmark, topBar, drawer, plate, reward, pottery);

        Log.Warn("[GameController] Golden Slice art set incomplete; using functional fallback UI.");
        return null;
    }

    /// <summary>The picture on an industry's disc. Without it the disc is plain.</summary>
    public static Sprite? Sign(int industry) => Assets.Need<Sprite>($"{Idle}Industries/{signs[industry]}");

    public static Sprite? Wonder(int wonder) => Assets.Need<Sprite>($"{Idle}Wonders/{wonders[wonder]}");

    public static Sprite? Frame => Assets.Need<Sprite>(Idle + "UI/ui_frame");

    public static Sprite? Coin => Assets.Need<Sprite>(Idle + "FX/coin");

    /// <summary>Something that moves in the town.</summary>
    public static Sprite? Moving(string name) => Assets.Need<Sprite>(Idle + "World/" + name);

    /// <summary>A part of a sheet, in pixels from its bottom left.</summary>
    public static Sprite Slice(Sprite sheet, float x, float y, float width, float height) =>
        new(sheet.Texture, new Rect(x, y, width, height), new Vector2(0.5f));
}
