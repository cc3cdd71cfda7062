namespace VessarkQV.Game;

/// <summary>The six slots that the next battle carries, and the button that begins it.</summary>
sealed class LoadoutRack : Element
{
    /// <summary>Size of the painted lattice with the march button, before it is scaled.</summary>
    const float SheetWidth = QVSlotLattice.PaintedWidth, SheetHeight = 472.41089f, RackBandWidth = 1056;

    readonly CampaignRecords records;
    readonly Element lettering = new() { Name = "RackLettering", TakesPointer = false, Pin = Pin.Whole() };
    readonly Picture face = new("PrepStartFace", Art.Ui("ui_wave_badge"), Fit.Inside) { Pin = Pin.Whole(), Style = { Turn = 180 } };
    readonly SizedLabel label = new("PrepStartLabel", 40, Face.Heading)
    {
        EnglishFill = 1.4f, LeastWidth = 0.5f, Inked = true, Pin = Pin.Whole(new(24, 0, 24, 0)),
    };

    public LoadoutRack(CampaignRecords records, QVCampaignMotionDriver motion)
    {
        this.records = records;
        Name = "SharedRack";
        TakesPointer = false;
        Pin = Pin.Whole();
        Chips = [.. Enumerable.Range(0, QVSlotLattice.SlotCount).Select(slot => new SlotChip(slot, motion))];
        label.Words = () => QVLoc.T(records.IsEndless ? "endless.start" : "prep.start");
        March = new ArrowButton
        {
            Name = "PrepStart",
            Children = [face, label],
            TintTarget = face,
            Tints = new Tints(Hover: 1.12f, Pressed: 0.8f, Sink: 7, Fade: 0.05f),
        };
        motion.Pressable(March);
        foreach (int slot in QVSlotLattice.PaintOrder) Add(Chips[slot]);
        foreach (SlotChip chip in Chips) lettering.Add(chip.Caption);
        Add(March);
        Add(lettering);
    }

    public SlotChip[] Chips { get; }
    public ArrowButton March { get; }

    /// <summary>The slot whose tower is still flying towards it; -1: none.</summary>
    public int ExpectedSlot { get; set; } = -1;

    public void Fill()
    {
        foreach (SlotChip chip in Chips) chip.Fill(records.Meta, expected: chip.Index == ExpectedSlot);
    }

    /// <summary>Grey until the lesson lets the player go. It can still be pressed, and then says why.</summary>
    public void SetOpen(bool open)
    {
        face.Style.SpriteTint = open ? Color.White : new Color(0.58f, 0.6f, 0.64f);
        label.Style.TextColor = open ? Palette.TxtMain : Palette.SlateCaption;
        label.Inked = open;
    }

    public void LayOut(float panelHeight)
    {
        QVCampaignLayout.Stack rows = QVCampaignLayout.SharedRack(panelHeight);
        float top = rows.Top((int)QVCampaignLayout.SharedRackRow.Rack);
        float s = Math.Min(rows.Height((int)QVCampaignLayout.SharedRackRow.Rack) / SheetHeight, RackBandWidth / SheetWidth);
        foreach (SlotChip chip in Chips) chip.LayOut((PanelSpace.Width - SheetWidth * s) / 2, top, s);

        float width = 269.7f * s;
        March.Pin = Pin.FromTop((PanelSpace.Width - width) / 2, top + 139.94185f * s, width, 332.46906f * s);
        label.SetSize(Math.Clamp(0.2f * width, 18, 40));
    }

    /// <summary>The open slot that a tower dropped at this point of the panel falls into, or -1.</summary>
    public int SlotUnderPoint(Vector2 point)
    {
        int nearest = -1;
        float best = float.PositiveInfinity;
        foreach (SlotChip chip in Chips)
        {
            if (!records.Meta.IsSlotUnlocked(QVConfig.Data, chip.Index)) continue;
            float distance = Vector2.Distance(chip.Bounds.Center, point);
            if (distance >= best || distance > 0.55f * chip.Bounds.Width) continue;
            nearest = chip.Index;
            best = distance;
        }
        return nearest;
    }

    /// <param name="slot">-1: none.</param>
    public void HighlightDropTarget(int slot)
    {
        foreach (SlotChip chip in Chips) chip.SetTargeted(chip.Index == slot);
    }
}
