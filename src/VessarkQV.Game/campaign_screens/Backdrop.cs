namespace VessarkQV.Game;

/// <summary>The landscape behind menu, levels and preparation, in four bands. Put it behind a page with <see cref="Element.AddBehind"/>.</summary>
sealed class Backdrop : Element
{
    readonly BackdropPan pan;
    readonly Band[] bands =
    [
        new("Parallax/parallax_far", width: 1800, speed: 10, bottom: 0.25f, lift: 0.16f),
        new("Parallax/parallax_mid_far", width: 1950, speed: 20, bottom: 0.12f, lift: 0.22f),
        new("Parallax/parallax_mid_near", width: 2700, speed: 36, bottom: -0.27f, lift: 0.3f),
        new("Parallax/parallax_near", width: 3150, speed: 60, bottom: -0.59f, lift: 0.38f),
    ];

    /// <summary>The army that marches through the land. Only a page with room for it shows it.</summary>
    readonly Band army = new("Parallax/parallax_march", width: 2700, speed: 36, bottom: 0, lift: 0.3f) { Shown = false };

    public Backdrop(BackdropPan pan)
    {
        this.pan = pan;
        (Name, TakesPointer) = ("ParallaxBackdrop", false);
        (Pin, Style.Clip, Style.Fill) = (Pin.Whole(), true, new Color(0.965f, 0.945f, 0.89f));
        Children = [.. bands, army];
        Resized += (_, now) => Array.ForEach(bands, band => band.Place(now.Height));
        pan.Add(this);
    }

    /// <summary>How far the list before it was scrolled: it goes along a little.</summary>
    public float Scrolled { get; set; }

    /// <summary>The army's highest point, in panel units from the top; null: it stays away.</summary>
    public float? ArmyTop
    {
        set
        {
            army.Shown = value != null;
            if (value is { } top) army.PlaceAt(top);
        }
    }

    /// <summary>Whenever the pan has moved.</summary>
    public void Follow()
    {
        if (Holder?.Shown != true) return;
        float rise = PanelSpace.FullPanelHeight * pan.Depth + Scrolled * 0.65f;
        foreach (Band band in bands) band.Follow(pan.Time, rise);
        army.Follow(pan.Time, rise);
    }

    /// <summary>One picture, side by side with itself. Its ends are empty, so that copies overlap without a seam.</summary>
    sealed class Band : Element
    {
        const int Copies = 5;

        readonly float pitch, speed, bottom, lift, height;

        /// <param name="bottom">Of the screen's height, as is <paramref name="lift"/>: how far it rises on the whole way.</param>
        public Band(string piece, float width, float speed, float bottom, float lift)
        {
            (pitch, this.speed, this.bottom, this.lift) = (0.6f * width, speed, bottom, lift);
            (Name, TakesPointer, Pin) = (piece, false, Pin.Whole());
            Sprite? art = QVCampaignArt.Texture(piece);
            height = art == null ? 480 : width * art.Pixels.Height / art.Pixels.Width;
            for (int i = 0; i < Copies; i++)
                Add(new Picture($"ParallaxTile{i - Copies / 2}", art)
                {
                    Pin = Pin.FromTop((PanelSpace.Width - width) / 2 + pitch * (i - Copies / 2), 0, width, height),
                });
        }

        public void Place(float screenHeight) => PlaceAt(screenHeight * (1 - bottom) - height);

        public void PlaceAt(float top)
        {
            foreach (Element tile in Children) tile.Pin = Pin.FromTop(tile.Box with { Y = top });
        }

        public void Follow(float time, float rise) => Style.Move = new(-(time * speed % pitch), -lift * rise);
    }
}
