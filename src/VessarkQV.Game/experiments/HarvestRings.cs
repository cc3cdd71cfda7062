/*
 * Draws a ring over each farm that fills as the farm ripens, with the stored gold written in the
 * middle. Follow has to be called again and again: it finds or makes the ring of each farm, moves
 * it to where the farm's cell lies on the panel, and then sweeps the set. The rings read age and
 * stored straight from the farm, so nothing has to be reported to them.
 */
namespace VessarkQV.Game;

/// <summary>How ripe each farm is, and what it holds.</summary>
sealed class HarvestRings(QVGame game, B4F3EconSim econ)
{
    /// <summary>They belong to the board, so the HUD and its sheets lie over them.</summary>
    public Panel Panel { get; } = new() { Order = -1, Root = { Name = "HarvestRings", Style = { Font = Faces.LoadFont() } } };

    readonly Mirror<int, Ring> rings = new(ring => ring.Destroy());

    public void Follow()
    {
        foreach (B4Farm farm in econ.Farms)
        {
            Ring ring = rings.Find(farm.order) ?? rings.Add(farm.order, new Ring(Panel, farm));
            ring.Follow(Panel.FromWorld(game.WorldFromCellCenter(farm.cellX, farm.cellY)), econ.P.matureWaves);
        }
        rings.Sweep();
    }

    sealed class Ring : Element
    {
        const float Size = 70;

        readonly B4Farm farm;
        readonly Element fill;
        readonly Label stored = EconomyCanvas.NewText("Stored", 30, EconomyInk.StoredInk, Align.Middle);
        readonly Written<int> shown = new();

        public Ring(Panel panel, B4Farm farm)
        {
            this.farm = farm;
            TakesPointer = false;
            Name = $"Ring_{farm.order}";
            // Half the size to the left and up puts the middle of the ring on its origin, so
            // Style.Move can take the cell's centre as it is.
            Pin = Pin.FromTop(-Size / 2, -Size / 2, Size, Size);
            fill = Donut("RingFill", EconomyInk.RingGrow);
            fill.Style.AmountFrom = From.Clock;
            stored.Style.Bold = true;
            stored.Pin = Pin.Spot(0.5f, 0.5f, 120, 40, up: -2);
            Children = [Donut("RingTrack", EconomyInk.RingTrack), fill, stored];
            panel.Root.Add(this);
        }

        static Element Donut(string name, Color tint) => new()
        {
            Name = name,
            TakesPointer = false,
            Pin = Pin.Whole(),
            Style = { Sprite = QVSpriteMap.Donut, SpriteTint = tint },
        };

        public void Follow(Vector2 at, int matureWaves)
        {
            Style.Move = at;
            bool ripe = farm.age >= matureWaves - 1;
            // The wave under way counts as grown, hence the 1. With matureWaves 3, ages 0, 1 and 2
            // give a third, two thirds and a full ring, and age 2 is also the first ripe one. Max
            // keeps a setting of 0 from dividing by zero.
            fill.Style.Amount = Math.Clamp((farm.age + 1f) / Math.Max(1, matureWaves), 0, 1);
            float pulse = 0.75f + 0.25f * MathF.Sin((float)(Clock.Now * 6 % Math.Tau));
            fill.Style.SpriteTint = ripe ? EconomyInk.RingReady with { A = pulse } : EconomyInk.RingGrow;
            int gold = (int)Math.Round(farm.stored);
            // Amounts that round to 0 leave the label empty; Math.Round takes halves to the even
            // number, so 0.5 shows nothing and 1.5 shows 2.
            if (shown.Changes(gold)) stored.Text = gold >= 1 ? $"{gold}" : "";
        }
    }
}
