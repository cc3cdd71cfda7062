namespace VessarkQV.Game;

/// <summary>The card of a tower on its slot's plate. A press picks the tower up; the driver handles it.</summary>
sealed class BuildCard : Button
{
    const float NumberSize = 62, LiftedOpacity = 0.35f;

    /// <summary>How long a hop takes, and how high it goes as a share of the picture.</summary>
    const float HopSeconds = 0.55f, HopHeight = 0.8f;

    readonly BuildRow row;
    readonly Picture plate, art;
    readonly Written<int> price = new();
    float hopLeft;

    /// <param name="plate">Where the card lies. It shows whether the player can have the tower.</param>
    /// <param name="tower">Its index in the numbers.</param>
    public BuildCard(BuildRow row, Picture plate, int slot, int tower, string towerId)
    {
        this.row = row;
        this.plate = plate;
        Tower = tower;
        Name = $"Build_{slot}";
        Pin = Pin.Whole();
        TintTarget = plate;
        Tints = new Tints(Hover: 1.12f, Pressed: 0.85f);
        SetClass("build-card");
        art = new Picture("ModelArtSlot", Art.Tower(towerId), Fit.Inside)
        {
            Pin = Pin.FromTop(QVSlotLattice.ArtX, QVSlotLattice.ArtY, QVSlotLattice.ArtSize, QVSlotLattice.ArtSize),
        };
        Children = [art];
        Rect box = plate.Box;
        Price.Pin = Pin.FromTop(box.X + QVSlotLattice.PriceX, box.Y + QVSlotLattice.PriceY, QVSlotLattice.PriceW, QVSlotLattice.PriceH);
        DressPrice();
    }

    public int Tower { get; }

    /// <summary>Lies over the plates of all slots, which overlap.</summary>
    public Label Price { get; } = new() { Name = "Price", TakesPointer = false, Style = { TextAlign = Align.Middle, Wrap = false } };

    /// <summary>Its tower is in the player's hand.</summary>
    public bool IsLifted { set => plate.Style.Opacity = value ? LiftedOpacity : 1; }

    public void Follow(QVSim sim)
    {
        // In the middle of a reset the numbers are those of the next battle, and the cards still those of the last one.
        if (Tower >= sim.Cfg.towers.Length) return;
        int cost = sim.PriceOf(PurchaseKind.Tower, sim.Cfg.towers[Tower].cost);
        if (price.Changes(cost)) Price.Text = $"{cost}";
        bool open = sim.IsAllowed(SimAction.Build) && sim.Gold >= cost && Enabled;
        plate.Style.SpriteTint = open ? Color.White : Palette.ArtDisabled;
        Price.Style.TextColor = open ? Palette.TxtMain : Palette.TxtDim;
    }

    /// <summary>The tower hops out of its card and back, as if it wanted to be carried.</summary>
    public void Hop() => hopLeft = HopSeconds;

    public void Tick(float dt)
    {
        if (hopLeft <= 0) return;
        hopLeft = Math.Max(hopLeft - dt, 0);
        float share = hopLeft / HopSeconds;
        art.Style.Move = new Vector2(0, -HopHeight * QVSlotLattice.ArtSize * 4 * share * (1 - share));
    }

    /// <summary>The plates overlap: what lies nearest is meant.</summary>
    protected override bool Covers(Vector2 local) => row.CardAt(local + new Vector2(plate.Box.X, plate.Box.Y)) == this;

    /// <summary>How near a point of the row is to the card's middle, counted along both axes; infinite beside the card.</summary>
    public float DistanceTo(Vector2 point)
    {
        // A little beyond the diamond's edge, for fingers.
        const float reach = 1.12f;
        Rect box = plate.Box;
        Vector2 off = Vector2.Abs(point - box.Center);
        float distance = off.X + off.Y;
        return distance <= reach * box.Width / 2 ? distance : float.PositiveInfinity;
    }

    public override void Reword()
    {
        DressPrice();
        base.Reword();
    }

    void DressPrice() => QVTypography.BuildRow(Price, NumberSize, Palette.Ink, isTowerName: false);
}
