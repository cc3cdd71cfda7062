namespace VessarkQV.Game;

/// <summary>The way back, in the upper left corner of a page.</summary>
sealed class BackButton : Button
{
    const float Left = 40, Top = 44, Height = 96;

    public BackButton(string name, QVCampaignMotionDriver motion, Action? clicked = null) : base(clicked)
    {
        Name = name;
        Purpose = "back";
        Escape = Click;
        if (!QVCampaignArt.Badge(this, "arsenal_back_button")) Style.Fill = Palette.Coral;
        Tints = new Tints(Hover: 1.12f, Pressed: 0.8f, Fade: 0.05f);
        motion.Pressable(this);
        LayOutTopChrome(1);
    }

    /// <param name="k">Scale of the page, below 1 on a low screen.</param>
    public void LayOutTopChrome(float k)
    {
        float aspect = Style.Sprite is { } art ? art.Pixels.Width / art.Pixels.Height : 1;
        Pin = Pin.FromTop(Left * k, Top * k, Height * k * aspect, Height * k);
    }
}
