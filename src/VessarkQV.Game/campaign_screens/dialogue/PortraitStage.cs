namespace VessarkQV.Game;

/// <summary>The portraits of a dialogue, one on each side: the speaker in the light, the listener in the shade.</summary>
sealed class PortraitStage : Element
{
    readonly Actor left = new("DialoguePortraitLeft", middle: 300, mirror: 1);
    readonly Actor right = new("DialoguePortraitRight", middle: 780, mirror: -1);

    public PortraitStage()
    {
        TakesPointer = false;
        Pin = Pin.Whole();
        Children = [left, right];
    }

    public void Empty()
    {
        Leave(onRight: false);
        Leave(onRight: true);
    }

    public void Leave(bool onRight) => (onRight ? right : left).Leave();

    /// <param name="portrait">A new one comes in; the one that stands on this side already just stays.</param>
    public void TakeStage(bool onRight, string portrait)
    {
        (onRight ? right : left).Speak(portrait);
        (onRight ? left : right).Listen();
    }

    public void Tick(float dt)
    {
        left.Tick(dt);
        right.Tick(dt);
    }

    sealed class Actor : Element
    {
        const float PortraitHeight = 525, PortraitBottom = 750, PortraitEnterSeconds = 0.22f, EdgeRoom = 16;

        static readonly Color shade = new(0.42f, 0.42f, 0.5f);

        readonly float middle, mirror;
        readonly Slide entrance = new(PortraitEnterSeconds);
        string? portrait;

        /// <param name="mirror">-1: pictures look to the right, so those on the right are turned round.</param>
        public Actor(string name, float middle, float mirror)
        {
            this.middle = middle;
            this.mirror = mirror;
            Name = name;
            TakesPointer = false;
            Shown = false;
            Style.Fit = Fit.InsideBottom;
            Style.Origin = new Vector2(0.5f, 1);
        }

        public void Leave()
        {
            portrait = null;
            Shown = false;
        }

        public void Speak(string id)
        {
            bool isNew = portrait != id;
            if (isNew) Dress(id);
            Shown = true;
            Style.SpriteTint = Color.White;
            if (isNew) entrance.Go(false, atOnce: true);
            entrance.Go(true, atOnce: !isNew);
            Pose();
        }

        public void Listen()
        {
            if (portrait == null) return;
            entrance.Go(true, atOnce: true);
            Style.Opacity = 0.82f;
            Style.SpriteTint = shade;
            Style.Scale = new Vector2(mirror * 0.94f, 0.94f);
            Style.Move = null;
        }

        public void Tick(float dt)
        {
            if (entrance.Advance(dt)) Pose();
        }

        /// <summary>Makes the element as wide as the picture, and keeps all of it on the screen.</summary>
        void Dress(string id)
        {
            portrait = id;
            Texture picture = QVCampaignPortraitArt.Texture(id) ?? PortraitPlaceholder.Of(id);
            float width = picture.Width, nearest = width / 2 + EdgeRoom;
            float center = middle < nearest ? nearest : Math.Min(middle, PanelSpace.Width - nearest);
            Style.Sprite = picture;
            Pin = Pin.FromBottom(center - width / 2, PortraitBottom, width, PortraitHeight);
        }

        /// <summary>The portrait fades in and rises to its place.</summary>
        void Pose()
        {
            float there = Ease.Out(entrance.Value), scale = 0.95f + 0.05f * there;
            Style.Opacity = 0.15f + 0.85f * there;
            Style.Move = new Vector2(0, 34 * (1 - there));
            Style.Scale = new Vector2(scale * mirror, scale);
        }
    }
}
