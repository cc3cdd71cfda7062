/*
 * Shows one perk of a tower through three elements that Parts hands to the card. Fill decides from
 * the player's progress and the coach which of them are seen and what they say, and keeps the
 * perk's id for whoever handles the button. LayOut puts the button and the owned label on the same
 * spot, which works because Fill shows at most one of them.
 */
namespace VessarkQV.Game;

/// <summary>A perk that a tower can learn: its price, or that the player has it, and what it does.</summary>
sealed class PerkRow
{
    readonly ArsenalCoach coach;
    readonly SizedLabel owned, effect;

    public PerkRow(int row, ArsenalCoach coach, QVCampaignMotionDriver motion)
    {
        this.coach = coach;
        Button = new InkButton($"ArsenalPerk{row}", 30, Palette.Coral, motion);
        owned = new SizedLabel($"ArsenalPerkOwned{row}", 30, Face.Heading)
        {
            LeastWidth = 0.7f, Style = { TextColor = Palette.PerkOwnedInk },
        };
        effect = new SizedLabel($"ArsenalPerkEffect{row}", 25, Face.Body)
        {
            LeastHeight = 0.7f, Style = { TextAlign = Align.UpperLeft, Wrap = true },
        };
    }

    public InkButton Button { get; }
    public IEnumerable<Element> Parts => [Button, owned, effect];

    /// <summary>Empty: the tower has no such perk.</summary>
    public string PerkId { get; private set; } = "";

    /// <param name="perk">Null: there is none, or the tower has first to be unlocked.</param>
    public void Fill(QVMetaProgress meta, string tower, QVTowerPerkDef? perk)
    {
        PerkId = perk?.id ?? "";
        bool has = perk != null && meta.IsPerkUnlocked(tower, perk.id);
        Button.Shown = perk != null && !has;
        owned.Shown = has;
        effect.Shown = perk != null;
        // The old texts may stay, since all three elements are hidden by now.
        if (perk == null) return;

        string name = QVLoc.TOr("perk.name." + perk.id, perk.id);
        string does = QVLoc.F("arsenal.perkEffect", name, QVPerkText.Effect(perk));
        effect.Text = has ? does : QVLoc.F("arsenal.perkUnlock", name) + "\n" + does;
        owned.Text = QVLoc.F("arsenal.perkOwned", name);
        bool allowed = coach.CoachAllowsPerk(tower, perk.id);
        // While the coach holds this perk back, its words take the place of name and price, and
        // the button is not purchasable whatever the experience.
        Button.Caption.Text = allowed ? QVLoc.F("arsenal.perkBuy", name, perk.unlockCost) : coach.CoachHoldShort;
        // The exact price is enough: with 50 available, a cost of 50 passes and 51 does not.
        Button.SetPurchasable(allowed && meta.XpAvailable >= perk.unlockCost);
    }

    /// <param name="d">Scale of everything on the card.</param>
    public void LayOut(Rect button, Rect text, float d)
    {
        float inset = Math.Max(14 * d, 8);
        Button.Pin = Pin.FromTop(button);
        owned.Pin = Pin.FromTop(button);
        effect.Pin = Pin.FromTop(text.X + inset, text.Y + inset / 2, text.Width - 2 * inset, Math.Max(text.Height - inset / 2, 20));
        bool english = QVLoc.Lang == QVLoc.En;
        Button.Caption.Squeeze(d, least: 20);
        // English gets larger letters and a higher floor: at a scale of 0.5 it is 26 against 20,
        // at 0.8 it is 32 against 24.
        owned.SetSize(Math.Max((english ? 40 : 30) * d, english ? 26 : 20));
        effect.Squeeze(d, least: 17);
    }
}
