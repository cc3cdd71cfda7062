namespace VessarkQV.Game;

/// <summary>The landscape behind menu, levels and preparation, in four bands. <see cref="Element.AddBehind"/> puts it there.</summary>
sealed class Backdrop : Element
{
    readonly BackdropPan pan;
    readonly Band[] bands =
    [
        new("Parallax/parallax_far", width: 1800, solid: 731, speed: 10, bottom: 0.25f, lift: 0.16f),
        new("Parallax/parallax_mid_far", width: 1950, solid: 240, speed: 20, bottom: 0.12f, lift: 0.22f),
        new("Parallax/parallax_mid_near", width: 2700, solid: 286, speed: 36, bottom: -0.27f, lift: 0.3f),
        new("Parallax/parallax_near", width: 3150, solid: 189, speed: 60, bottom: -0.59f, lift: 0.38f, isLowest: true),
    ];

    /// <summary>The army that marches through the land. Only a page with room for it shows it.</summary>
    readonly Band army = new("Parallax/parallax_march", width: 2700, solid: 360, speed: 36, bottom: 0, lift: 0.3f) { Shown = false };

    public Backdrop(BackdropPan pan)
    {
        this.pan = pan;
        Name = "ParallaxBackdrop";
        TakesPointer = false;
        Pin = Pin.Whole();
        Style.Clip = true;
        Style.Fill = new Color(0.965f, 0.945f, 0.89f);
        Children = [.. bands, army];
        Resized += (_, now) => PlaceBands(now.Height);
        pan.Add(this);
    }

    /// <summary>It follows the level road a part of the way.</summary>
    public bool FollowsRoad { get; init; }

    /// <summary>The army's highest point, in panel units from the top; null: it stays away.</summary>
    public float? ArmyTop
    {
        set
        {
            army.Shown = value != null;
            if (value is { } top) army.PlaceAt(top);
        }
    }

    /// <summary>Called whenever the pan has moved.</summary>
    public void Follow()
    {
        if (Holder?.Shown != true) return;
        // The road's share grows with the depth: menu and levels show the same landscape at the moment in which they take turns.
        float rise = pan.Depth * (PanelSpace.FullPanelHeight + (FollowsRoad ? pan.Scrolled * 0.65f : 0));
        foreach (Band band in bands) band.Follow(pan.Time, rise);
        army.Follow(pan.Time, rise);
    }

    /// <summary>
    /// What nearer hills hide is not painted: without a graphics card, that takes 7 to 14 % off a frame. On the way to the levels
    /// they rise faster than what is behind them, and never hide less.
    /// </summary>
    void PlaceBands(float screenHeight)
    {
        float hidden = float.PositiveInfinity;
        for (int i = bands.Length - 1; i >= 0; i--) hidden = Math.Min(hidden, bands[i].Place(screenHeight, hidden));
    }

    /// <summary>
    /// Copies of one picture side by side. They overlap, since it repeats itself after each <see cref="pitch"/>, but no more than that is
    /// painted: the rest would take 11 % of a frame without a graphics card, and darken shadows.
    /// </summary>
    sealed class Band : Element
    {
        const int Copies = 5;

        /// <summary>Panel units that are left out at a picture's edge, and by which solid parts reach over each other.</summary>
        const float Seam = 4;

        /// <summary>So little more than its pitch is shown of a picture that rounding leaves no gap.</summary>
        const float Hair = 0.01f;

        readonly float width, pitch, solid, speed, bottom, lift, height;

        /// <param name="solid">How far below its top the picture has no gaps any more.</param>
        /// <param name="bottom">Where the picture's foot is, as a share of the screen's height from below.</param>
        /// <param name="lift">How far it rises on the way from menu to levels, as a share of the same height.</param>
        /// <param name="isLowest">Its ground goes on below the picture: in a wide window the road lifts it off the screen's foot.</param>
        public Band(string piece, float width, float solid, float speed, float bottom, float lift, bool isLowest = false)
        {
            this.width = width;
            this.solid = solid;
            this.speed = speed;
            this.bottom = bottom;
            this.lift = lift;
            pitch = 0.6f * width;
            Name = piece;
            TakesPointer = false;
            Pin = Pin.Whole();
            Sprite? art = QVCampaignArt.Texture(piece);
            height = art == null ? 480 : width * art.Pixels.Height / art.Pixels.Width;
            for (int i = 0; i < Copies; i++)
            {
                Element tile = new() { Name = $"ParallaxTile{i - Copies / 2}", TakesPointer = false };
                Element part = new() { TakesPointer = false, Pin = Pin.FromTop(Seam, 0, pitch + Hair, height) };
                part.Style.Clip = true;
                part.Add(new Picture("Art", art) { Pin = Pin.FromTop(-Seam, 0, width, height) });
                tile.Add(part);
                if (isLowest) tile.Add(MakeGround(art));
                Add(tile);
            }
        }

        /// <param name="hidden">Nothing of it is seen below.</param>
        /// <returns>Below, it hides what is behind it.</returns>
        public float Place(float screenHeight, float hidden)
        {
            float top = screenHeight * (1 - bottom) - height;
            PlaceAt(top);
            Pin = Pin.TopBand(0, Math.Min(hidden, top + 2 * height) + Seam, right: -pitch);
            Style.Clip = true;
            return top + solid;
        }

        public void PlaceAt(float top)
        {
            float left = (PanelSpace.Width - width) / 2 - pitch * (Copies / 2);
            foreach (Element tile in Children)
            {
                tile.Pin = Pin.FromTop(left, top, width, height);
                left += pitch;
            }
        }

        public void Follow(float time, float rise) => Style.Move = new(-(time * speed % pitch), -lift * rise);

        /// <summary>The picture's last row, drawn out.</summary>
        Picture MakeGround(Sprite? art) => new("Ground", art)
        {
            Pin = Pin.FromTop(-Seam, height - Seam, pitch + 2 * Seam, height),
            Style = { Window = new Rect(0, 0, 1, 1 / height) },
        };
    }
}
