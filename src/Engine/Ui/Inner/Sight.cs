namespace Engine;

/// <summary>
/// The picture that the player sees. Frames that work off what he did change the scene, and are not always drawn: what he does meanwhile is
/// still meant for the picture.
/// </summary>
static class Sight
{
    /// <summary>What took presses in it, the lowest first.</summary>
    static readonly List<PressTarget> targets = [];

    /// <summary>The scene may differ from it.</summary>
    static bool isOld;

    /// <summary>When it was made, by <see cref="Clock.Now"/>.</summary>
    public static double Time { get; private set; }

    /// <summary>What a press at this pixel is for.</summary>
    public static Aim At(Vector2 pixel)
    {
        if (!isOld) return Aim.At(Ui.At(pixel));
        Vector2 point = new(pixel.X, Screen.Height - pixel.Y);
        for (int i = targets.Count - 1; i >= 0; i--)
            if (targets[i].Covers(point)) return targets[i].Aim;
        return Aim.None;
    }

    /// <summary>The scene is about to change.</summary>
    public static void Keep()
    {
        if (isOld) return;
        isOld = true;
        targets.Clear();
        Ui.ListTargets(targets);
    }

    /// <summary>The player sees the scene as it is now.</summary>
    public static void Renew()
    {
        isOld = false;
        Time = Clock.Now;
    }
}
