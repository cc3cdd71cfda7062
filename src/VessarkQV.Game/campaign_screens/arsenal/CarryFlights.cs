namespace VessarkQV.Game;

/// <summary>Towers that fly by themselves: from their tile into a slot, and out of one.</summary>
sealed class CarryFlights
{
    readonly Element layer;
    readonly CampaignRecords records;
    readonly LoadoutRack rack;
    readonly QVCampaignMotionDriver motion;
    readonly QVCarryFlight flight = new();

    /// <param name="layer">Over all pages.</param>
    public CarryFlights(Element layer, CampaignRecords records, LoadoutRack rack, QVCampaignMotionDriver motion)
    {
        this.layer = layer;
        this.records = records;
        this.rack = rack;
        this.motion = motion;
        flight.Done += FinishCarryFlight;
    }

    /// <param name="from">The picture on its tile; null: it was dragged into the slot, and does not fly.</param>
    public void PlayCarried(string tower, Element? from)
    {
        int slot = records.Meta.SlotOf(tower);
        if (slot < 0) return;
        SlotChip chip = rack.Chips[slot];
        if (from == null || from.Bounds.Width < 1 || chip.Landing.Width < 1 || QVSpriteMap.TowerPortraitSprite(tower) is not { } portrait)
        {
            motion.Bounce(chip);
            return;
        }
        flight.Attach(layer);
        flight.Begin(portrait, InLayer(from.Bounds), InLayer(chip.Landing));
        if (!flight.Active) return;
        rack.ExpectedSlot = slot;
        rack.Fill();
    }

    /// <param name="from">The place of its picture in the panel: the slot is empty by now.</param>
    public void PlayDropped(string tower, Rect from)
    {
        if (from.Width < 1 || QVSpriteMap.TowerPortraitSprite(tower) is not { } portrait) return;
        flight.Attach(layer);
        flight.BeginDrop(portrait, InLayer(from));
    }

    public void Tick(float dt) => flight.Tick(dt);

    void FinishCarryFlight()
    {
        int slot = rack.ExpectedSlot;
        rack.ExpectedSlot = -1;
        if (slot < 0) return;
        rack.Fill();
        motion.Bounce(rack.Chips[slot]);
    }

    Rect InLayer(Rect inPanel)
    {
        Vector2 corner = layer.ToLocal(new Vector2(inPanel.X, inPanel.Y));
        return new Rect(corner.X, corner.Y, inPanel.Width, inPanel.Height);
    }
}
