namespace VessarkQV.Game;

/// <summary>Lets the title grow and shrink slowly while the menu is open: its letters, and a little later the plate below them.</summary>
sealed class QVCampaignTitleMotion
{
    /// <summary>Length of one breath, and time until it has its full strength.</summary>
    const float CycleSeconds = 6, RampSeconds = 1.2f;
    const float TitleBreath = 0.009f, PlateBreath = 0.011f, PlateDelay = 0.8f;

    float elapsed;

    /// <param name="active">False: both come to rest, and begin anew next time.</param>
    /// <param name="plate">Null where the letters stand alone.</param>
    public void Tick(float dt, bool active, Element title, Element? plate)
    {
        if (!active && elapsed == 0) return;
        elapsed = active ? elapsed + Math.Max(dt, 0) : 0;
        title.Style.Scale = new Vector2(Pose(elapsed, TitleBreath));
        plate?.Style.Scale = new Vector2(Pose(elapsed - PlateDelay, PlateBreath));
    }

    static float Pose(float seconds, float breath) =>
        1 + breath * Ease.Smooth(seconds / RampSeconds) * MathF.Sin(MathF.Tau * (seconds % CycleSeconds) / CycleSeconds);
}
