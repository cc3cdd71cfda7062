namespace VessarkQV.Game;

/// <summary>A perk that the tower could learn. Locked ones can be pressed too: the answer says why they are.</summary>
sealed class PerkButton : PlateButton
{
    public const float PerkButtonHeight = 92, PerkButtonPitch = 102;

    readonly FittedLabel name, price;
    readonly Picture badge;

    public PerkButton(int row, float top, float width, QVCampaignMotionDriver motion) : base($"Perk{row}", QVInkChrome.Blue, motion)
    {
        const float faceHeight = PerkButtonHeight - ShadowDepth;
        Pin = Pin.FromTop(0, top + row * PerkButtonPitch, width, PerkButtonHeight);
        name = new FittedLabel($"PerkName{row}", 26, 12, Face.Heading)
        {
            Pin = Pin.FromTop(20, 0, 250, faceHeight),
            Style = { TextAlign = Align.Left },
        };
        price = new FittedLabel($"PerkPrice{row}", 26, 16, Face.Heading)
        {
            Pin = Pin.FromTop(276, 0, 70, faceHeight),
            Style = { TextAlign = Align.Right },
        };
        foreach (FittedLabel text in (FittedLabel[])[name, price]) QVTypography.InkLetters(text, QVTypography.Size(26));
        badge = new Picture($"PerkLock{row}") { Pin = Pin.FromTop(302, (faceHeight - 44) / 2, 44, 44) };
        DrawnArt.SetGateBadge(badge);
        Add(name, price, badge);
    }

    public QVTowerPerkDef? Perk { get; private set; }
    public bool IsLocked { get; private set; }

    /// <param name="perk">Null: there is none in this row.</param>
    /// <param name="lessonRefuses">Then it is locked too, but without the badge: the arsenal would not unlock it.</param>
    public void Offer(QVSim sim, QVTowerPerkDef? perk, bool isOpen, bool lessonRefuses)
    {
        Perk = perk;
        IsLocked = !isOpen || lessonRefuses;
        Shown = perk != null;
        if (perk == null) return;
        Purpose = perk.id;
        badge.Shown = IsLocked && !lessonRefuses;
        string tag = QVLoc.TOr($"perk.tag.{perk.id}", "");
        string title = QVLoc.TOr($"perk.name.{perk.id}", perk.id);
        name.Text = tag == "" ? title : QVLoc.F("ui.perkTagged", title, tag);
        price.Text = IsLocked ? "" : $"{sim.PriceOf(PurchaseKind.Upgrade, perk.goldCost)}";
    }

    /// <summary>Whether the player can afford it now.</summary>
    public void Follow(QVSim sim)
    {
        if (Perk == null) return;
        bool affordable = !IsLocked && Perk.goldCost > 0 && sim.IsAllowed(SimAction.Upgrade)
            && sim.Gold >= sim.PriceOf(PurchaseKind.Upgrade, Perk.goldCost);
        Enabled = affordable || IsLocked;
        Fill = affordable ? QVInkChrome.Blue : Palette.SlateFace;
        name.Style.TextColor = price.Style.TextColor = affordable ? Palette.TxtMain : Palette.TxtDim;
    }
}
