/*
 * Builds one row of the enemy list, with its picture on the left, a column of texts beside it and
 * the count at the upper right. The texts are fixed in the constructor, so another language or
 * level needs a new row; EnemyList replaces its rows on each Fill. LayOut then sets sizes for the
 * given width and scale, and Tick moves the walking picture on.
 */
namespace VessarkQV.Game;

/// <summary>A row of the enemy list: a walking picture, name, numbers and lore of one kind of enemy.</summary>
sealed class EnemyIntelChip : Element
{
    readonly QVFrameAnimationClock? walk;
    readonly Picture icon;
    readonly SizedLabel name, count, stats, lore;

    /// <summary>Name, numbers and lore follow each other: a name that takes two lines pushes the rest down.</summary>
    readonly Element copy;

    /// <param name="enemy">Null: the configuration lacks it.</param>
    /// <param name="howMany">How many come, or from which wave on.</param>
    public EnemyIntelChip(string id, QVEnemyDef? enemy, string nameSet, string howMany)
    {
        Name = "EnemyRow_" + id;
        TakesPointer = false;
        Style.Shrink = 0;
        // Transports have an animation of their own, but only the definition tells whether an
        // enemy is one. Without a definition the id alone decides.
        walk = enemy != null && QVMath.IsTransport(enemy)
            ? QVTransportAnimation.Create(death: false)
            : QVSpriteMap.CreateEnemyWalkAnimation(id);
        // The still picture steps in when there is no animation or it has no current frame.
        icon = new Picture("EnemyIcon", walk?.CurrentSprite ?? QVSpriteMap.EnemySprite(id), Fit.Inside);

        bool english = QVLoc.Lang == QVLoc.En;
        // English names are set larger and may wrap, so they start at the top of their box instead
        // of its middle.
        name = new SizedLabel("EnemyName", english ? 55 : 34, Face.Heading)
        {
            Text = QVLoc.EnemyName(nameSet, id),
            LeastWidth = 0.7f,
            Style = { Shrink = 0, Wrap = english, TextAlign = english ? Align.UpperLeft : Align.Left, TextColor = Palette.Blue },
        };
        count = new SizedLabel("EnemyCount", english ? 40 : 28, Face.Heading)
        {
            Text = howMany,
            LeastWidth = 0.5f,
            Style = { TextAlign = Align.Right, TextColor = Palette.Teal },
        };
        stats = new SizedLabel("EnemyStats", 24, Face.Body)
        {
            Text = enemy == null ? ""
                : QVLoc.F("prep.enemyStats", IntelNumber(enemy.hp), IntelNumber(enemy.speed), IntelNumber(enemy.armor)),
            Style = { Shrink = 0, TextAlign = Align.Left },
        };
        if (english) stats.Style.Font = QVTypography.SubheadingFont;
        // Takes the height that name and numbers leave over, and falls back to a general text for
        // an enemy without lore.
        lore = new SizedLabel("EnemyLore", 24, Face.Body)
        {
            Text = QVLoc.TOr("enemy.intel." + id, QVLoc.T("enemy.intel.default")),
            LeastHeight = 0.7f,
            Style = { Grow = 1, Basis = 0, Wrap = true, TextAlign = Align.UpperLeft },
        };
        copy = new Element { Name = "EnemyCopy", TakesPointer = false, Children = [name, stats, lore] };
        Children = [icon, copy, count];
        AddBehind(new QVInkFrame(Palette.Ivory, coloredBand: false) { Name = "BasicInkChrome", Pin = Pin.Whole() });
    }

    /// <param name="width">Width of the row.</param>
    /// <param name="k">Scale of the page, below 1 on a low screen.</param>
    public void LayOut(float width, float k)
    {
        bool english = QVLoc.Lang == QVLoc.En;
        float pad = QVCampaignArt.FramePad("panel_ivory", 22, 14, k), margin = Math.Max(14, 22 * k);
        // The icon's box keeps a least size on low screens. At k = 1 the side is 214 - 44 = 170;
        // at k = 0.5 the floors of 126 and 14 apply and it is 98.
        float side = Math.Max(126, 214 * k) - 2 * margin, left = pad + side + 24 * k, room = width - left - pad;
        float height = Math.Max(170, k * (english ? 375 : 270)), top = 0.45f * margin, nameHeight = 60 * k + 10;
        Style.Height = height;
        icon.Pin = Pin.FromTop(pad, (height - side) / 2, side, side);
        count.Pin = Pin.FromTop(left + 0.7f * room, top, 0.3f * room, english ? 112.5f * k + (12.5f * k + 10) * 0.67f : nameHeight);

        float copyTop = english ? top + 30 * k : top;
        copy.Pin = Pin.FromTop(left, copyTop, room, height - margin - copyTop);
        name.Style.Width = 0.7f * room;
        // Without a fixed height an English name grows with its lines and pushes the numbers and
        // the lore down.
        name.Style.Height = english ? null : nameHeight;
        stats.Style.Height = 54 * k + 8;
        stats.Style.Margin = new(Top: english ? 6 * k : 0);
        name.Squeeze(k, english ? 27.5f : 22);
        count.Squeeze(k, least: 18);
        stats.Squeeze(k, least: 16);
        lore.Squeeze(k, least: 16);
    }

    public void Tick(float dt)
    {
        if (walk == null) return;
        walk.Tick(dt);
        // The clock only advances its frame; the picture has to be handed over each time.
        icon.Sprite = walk.CurrentSprite;
    }

    /// <summary>Whole numbers as such, others with one decimal.</summary>
    static string IntelNumber(double value) => value.ToString(Math.Abs(value - Math.Round(value)) < 0.005 ? "0" : "0.#");
}
