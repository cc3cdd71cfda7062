/*
 * Builds a tower's tile once; after that Fill and LayOut each do their own part. Fill takes texts,
 * colours and frame from the player's progress, while LayOut takes places and the name's font size
 * from the cell and the language. A change of language therefore needs both. NameInLines also
 * serves the loadout's slots, so its line breaks have to suit them as well.
 */
namespace VessarkQV.Game;

/// <summary>A tower in the list: its frame says whether it is unlocked, and whether it is in the loadout.</summary>
sealed class TowerTile : Button
{
    const float LockSize = 54, LargestIcon = 104;
    static readonly Color lockedFill = new(0.17f, 0.22f, 0.33f), lockedIcon = new(0.45f, 0.47f, 0.52f);

    readonly QVCampaignMotionDriver motion;
    readonly Picture lockBadge = new("TileLock");
    readonly SizedLabel name = new("TileName", 26, Face.Heading), note = new("TileNote", 22) { LeastWidth = 0.7f };

    public TowerTile(string tower, QVCampaignMotionDriver motion)
    {
        Tower = tower;
        this.motion = motion;
        Name = "ArsenalTile_" + tower;
        Icon = new Picture("TileIcon", QVSpriteMap.TowerPortraitSprite(tower), Fit.Inside);
        DrawnArt.SetGateBadge(lockBadge);
        Children = [Icon, lockBadge, name, note];
        Tints = new Tints(Hover: 1.12f, Pressed: 0.85f, Fade: 0.05f);
        motion.Pressable(this);
    }

    public string Tower { get; }
    public Picture Icon { get; }

    /// <summary>In English each word has a line of its own.</summary>
    public static string NameInLines(string tower)
    {
        string name = QVLoc.TOr("tower.name." + tower, tower);
        return QVLoc.Lang == QVLoc.En ? name.Replace(' ', '\n') : name;
    }

    /// <param name="picked">The player looks at it.</param>
    public void Fill(QVMetaProgress meta, bool picked)
    {
        bool unlocked = meta.IsTowerUnlocked(QVConfig.Data, Tower), carried = meta.IsCarried(Tower);
        lockBadge.Shown = !unlocked;
        Icon.Style.SpriteTint = unlocked ? Color.White : lockedIcon;
        name.Text = QVTypography.HeadingText(NameInLines(Tower), 83.75f);
        name.Style.TextColor = picked ? Palette.TxtInk : Palette.TxtMain;
        // The lock goes before the loadout: a locked tower shows its price, a carried one the word
        // for that, any other nothing. Without an entry in the configuration the price becomes an
        // empty text.
        note.Text = !unlocked ? $"{QVMeta.MetaOf(QVConfig.Data, Tower)?.unlockCost}" : carried ? QVLoc.T("arsenal.carried") : "";
        note.Style.TextColor = picked ? Palette.TxtInkDim : unlocked ? Palette.Ivory : Palette.SlateCaption;

        // Frame and fill rank differently: carried decides the frame first, picked the fill. A
        // locked tower that is picked but not carried is thus ivory in an iron frame.
        QVCampaignArt.Frame(this, carried ? "tile_gold" : unlocked ? "tile_silver" : "tile_iron");
        Style.Fill = picked ? Palette.Ivory : unlocked ? Palette.Blue : lockedFill;
        Style.Radius = 14;
        motion.Rebase(this, Color.White);
    }

    public void LayOut(Rect cell)
    {
        bool english = QVLoc.Lang == QVLoc.En;
        // The inset is taken from the gold frame whichever frame the tile wears, so nothing shifts
        // when the tower enters the loadout.
        float width = cell.Width - 10, height = cell.Height - 10, edge = Math.Max(QVCampaignArt.CornerUnits("tile_gold"), 12);
        float nameHeight = english ? 84 : 46, noteTop = height - edge - 58;
        // The icon gets the height left above the name. With an edge of 12, an English cell 230
        // high gives a height of 220, a noteTop of 150 and an icon of 50.
        float icon = Math.Clamp(noteTop - nameHeight - edge - 4, 16, LargestIcon);
        Pin = Pin.FromTop(cell.X + 5, cell.Y + 5, width, height);
        Icon.Pin = Pin.FromTop((width - icon) / 2, edge, icon, icon);
        lockBadge.Pin = Pin.FromTop(width - edge - LockSize, edge, LockSize, LockSize);
        name.Pin = Pin.FromTop(edge, noteTop - nameHeight, width - 2 * edge, nameHeight);
        name.Style.Wrap = english;
        name.SetSize(english ? QVTypography.EnglishArsenalNameSize : 26);
        note.Pin = Pin.FromTop(edge, noteTop, width - 2 * edge, 40);
    }
}
