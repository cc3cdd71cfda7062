using static VessarkQV.Game.QVSlotLattice;

namespace VessarkQV.Game;

/// <summary>A slot of the loadout: the tower in it, or its lock and what opening it costs.</summary>
sealed class SlotChip : DiamondButton
{
    static readonly Color lockedTint = new(0.56f, 0.56f, 0.53f);

    readonly QVCampaignMotionDriver motion;
    readonly Picture reveal, lockBadge;
    float captionSize;

    public SlotChip(int index, QVCampaignMotionDriver motion)
    {
        this.motion = motion;
        Index = index;
        Name = $"RackSlot{index}";
        Style.Sprite = Art.Ui(QVSlotLattice.Art[index]);
        reveal = new Picture($"RackSlotReveal{index}", Style.Sprite) { Pin = Pin.Whole(), Style = { AmountFrom = From.Left, Amount = 0 } };
        Icon = new Picture($"RackSlotIcon{index}", fit: Fit.Inside);
        lockBadge = new Picture($"RackSlotLock{index}");
        DrawnArt.SetGateBadge(lockBadge);
        Caption = new Label
        {
            Name = $"RackSlotCaption{index}",
            TakesPointer = false,
            Style = { TextAlign = Align.Middle, TextColor = Palette.TxtMain },
        };
        Children = [reveal, Icon, lockBadge];
        Tints = new Tints(Hover: 1.12f, Pressed: 0.85f, Fade: 0.05f);
        motion.Pressable(this);
    }

    public int Index { get; }
    public Picture Icon { get; }

    /// <summary>Lies over the pictures of all slots, which overlap.</summary>
    public Label Caption { get; }

    /// <summary>Where a tower that flies here lands, in the panel.</summary>
    public Rect Landing
    {
        get
        {
            if (Icon.Bounds.Width > 1) return Icon.Bounds;
            Rect box = Bounds;
            Vector2 size = 0.54f * box.Size;
            return new Rect(box.Center.X - size.X / 2, box.Center.Y - size.Y / 2, size.X, size.Y);
        }
    }

    /// <param name="s">The rack's scale.</param>
    public void LayOut(float originX, float top, float s)
    {
        Rect box = SlotRect(Index, originX, top, s);
        Pin = Pin.FromTop(box);
        Icon.Pin = Pin.FromTop(ArtX * s, ArtY * s, ArtSize * s, ArtSize * s);
        lockBadge.Pin = Pin.FromTop(LockX * s, LockY * s, LockSize * s, LockSize * s);

        // English names take two lines, and more room to both sides.
        float height = CaptionH * s * QVTypography.RackCaptionHeightScale, width = CaptionW * s * (QVLoc.Lang == QVLoc.En ? 1.33f : 1);
        Caption.Pin = Pin.FromTop(
            box.X + (CaptionX + CaptionW / 2) * s - width / 2, box.Y + (CaptionY + CaptionH / 2) * s - height / 2, width, height);
        captionSize = 62 * s;
        DressCaption();
    }

    /// <param name="expected">A tower is still on its way here.</param>
    public void Fill(QVMetaProgress meta, bool expected)
    {
        QVConfigData numbers = QVConfig.Data;
        bool locked = !meta.IsSlotUnlocked(numbers, Index);
        string tower = locked ? "" : meta.CarriedAt(Index);
        lockBadge.Shown = locked;
        Icon.Shown = tower != "" && !expected;
        Icon.Sprite = tower == "" ? null : QVSpriteMap.TowerPortraitSprite(tower);
        Caption.Text = QVTypography.HeadingText(WordsFor(tower, locked, QVMeta.SlotCost(numbers, Index)), 67);
        DressCaption();

        Color tint = locked ? lockedTint : Color.White;
        Style.SpriteTint = tint;
        motion.Rebase(this, tint);
    }

    /// <summary>While the player holds it to open it, it regains its colours from the left.</summary>
    public void SetProgress(float share) => reveal.Style.Amount = share;

    /// <summary>The slot that a carried tower would fall into stands out.</summary>
    public void SetTargeted(bool on) => Style.Scale = new Vector2(on ? 1.1f : 1);

    public void ShakeLock() => motion.Refuse(lockBadge);

    static string WordsFor(string tower, bool locked, int price)
    {
        if (locked) return price > 0 ? $"{price}" : QVLoc.T("prep.slotLocked");
        return tower == "" ? QVLoc.T("prep.slotEmpty") : TowerTile.NameInLines(tower);
    }

    void DressCaption()
    {
        QVTypography.BuildRow(Caption, captionSize, Palette.Ink, isTowerName: !int.TryParse(Caption.Text, out _));
        // Long names would run into the next slot's.
        float room = Caption.Box.Width, width = Caption.Measure(Caption.Text).X;
        if (room > 0 && width > room) Caption.Style.FontSize *= room / width;
    }
}
