namespace Ostrevan.Game;

/// <summary>The town. A tap on it pays, and what it paid rises and fades.</summary>
sealed class WorldArea
{
    const float RewardSeconds = 0.9f;

    readonly GameLogic logic;
    readonly EraLook look;
    readonly WorldUi ui;
    readonly Flock<(Element Reward, float Start)> rewards = new(RewardSeconds, Rise, reward => reward.Reward.Destroy());
    int taps;

    public WorldArea(GameLogic logic, EraLook look)
    {
        (this.logic, this.look, ui) = (logic, look, look.World());
        ui.Tap.Clicked += OnWorldTap;
    }

    /// <summary>The villager and the bars grow with the town, where the look has them.</summary>
    public void Follow()
    {
        if (ui.Villager == null) return;
        bool empty = true;
        for (int i = 0; i < ui.Bars.Length; i++)
        {
            int owned = logic.State.industries[i].owned;
            empty &= owned <= 0;
            ui.Bars[i].Shown = owned > 0;
            // The highest from 499 units on.
            double share = Math.Clamp(Math.Log10(Math.Max(owned, 0) + 1.0) / Math.Log10(500), 0, 1);
            ui.Bars[i].Pin!.Size.Y = 66 + 300 * (float)share;
        }
        ui.Villager.Shown = empty;
    }

    public void Tick(float dt) => rewards.Tick(dt);

    void OnWorldTap()
    {
        double earned = logic.Click();
        var reward = new Element { Name = "TapReward", Pin = Pin.Spot(0.5f, 0.43f, 300, 192), TakesPointer = false };
        if (look.Flourish() is { } flourish) reward.Add(flourish);
        reward.Add(new Caption("LiveReward", 34, Palette.CREAM, outline: 6)
        {
            Text = "+" + NumberFormat.Format(earned),
            Pin = Pin.Whole(),
            BestFit = (22, 34),
            Style = { Bold = true, OutlineColor = new Color(0.05f, 0.12f, 0.22f, 0.9f) },
        });
        ui.Area.Add(reward);
        // Side by side: quick fingers see all that they have earned.
        rewards.Add((reward, (taps++ % 3 - 1) * 120));
    }

    static void Rise((Element Reward, float Start) one, float seconds)
    {
        float age = seconds / RewardSeconds;
        one.Reward.Style.Move = new Vector2(one.Start, -125 * Ease.Out(age, 3));
        one.Reward.Style.Opacity = 1 - Math.Clamp((age - 0.45f) / 0.55f, 0, 1);
    }
}
