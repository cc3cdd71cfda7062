namespace Ostrevan.Game;

/// <summary>The town. A tap on it pays, and whatever a press brings in rises over it and fades.</summary>
sealed class WorldArea
{
    const float RewardSeconds = 0.9f;

    readonly GameLogic logic;
    readonly EraLook look;
    readonly WorldUi ui;
    readonly Flock<(Element Reward, float Start)> rewards = new(RewardSeconds, Rise, reward => reward.Reward.Destroy());
    int taps;

    public WorldArea(Shop shop, EraLook look)
    {
        logic = shop.Logic;
        this.look = look;
        ui = look.World();
        ui.Tap.Clicked += shop.OnWorldTap;
    }

    /// <summary>The bars grow with the town, where the look has them.</summary>
    public void Follow()
    {
        ui.Invitation.Shown = !logic.HasIndustry;
        for (int i = 0; i < ui.Bars.Length; i++)
        {
            int owned = logic.State.industries[i].owned;
            ui.Bars[i].Shown = owned > 0;
            // Its full height from 499 units on.
            double share = Math.Clamp(Math.Log10(Math.Max(owned, 0) + 1.0) / Math.Log10(500), 0, 1);
            ui.Bars[i].Pin!.Size.Y = 66 + 300 * (float)share;
        }
    }

    /// <param name="isSeen">False: the town rests, since painting it under a panel would be wasted.</param>
    public void Tick(float dt, bool isSeen)
    {
        if (isSeen) ui.Life?.Tick(dt);
        rewards.Tick(dt);
        ui.Invitation.Style.Scale = Beckoning.Scale(0.08f);
    }

    /// <returns>The middle of the amount, in the panel.</returns>
    public Vector2 ShowReward(double earned)
    {
        Element reward = look.Reward("TapReward", earned);
        ui.Area.Add(reward);
        // Side by side, so that the amounts of quick taps do not cover each other.
        rewards.Add((reward, (taps++ % 3 - 1) * 120));
        return reward.Bounds.Center;
    }

    static void Rise((Element Reward, float Start) one, float seconds)
    {
        float age = seconds / RewardSeconds;
        one.Reward.Style.Move = new Vector2(one.Start, -125 * Ease.Out(age, 3));
        one.Reward.Style.Opacity = 1 - Math.Clamp((age - 0.45f) / 0.55f, 0, 1);
    }
}
