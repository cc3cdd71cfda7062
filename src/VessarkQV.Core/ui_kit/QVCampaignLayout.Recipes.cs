using static VessarkQV.Core.QVCampaignLayout.Row;

namespace VessarkQV.Core;

/// <summary>The screens, row by row. Insets and gaps shrink with the rows.</summary>
public static partial class QVCampaignLayout
{
    public const float MenuSideMargin = 90, MenuTopInset = 150, MenuBottomInset = 90, MenuGap = 34;
    public const float PrepSideMargin = 60, PrepTopInset = 158, PrepBottomInset = 110, PrepGap = 20, PrepReadyWidth = 760;

    /// <summary>The rack reaches below the screen: its lower edge is not to be seen.</summary>
    public const float SharedRackBottomInset = -64, SharedRackGap = 20;

    public const float ArsenalSideMargin = 50, ArsenalTopInset = 164, ArsenalGap = 14;
    public const float ArsenalGridWidth = 460, ArsenalGridRowHeight = 208, ArsenalColumnGap = 20;
    public const float ArsenalDetailWidth = RefWidth - 2 * ArsenalSideMargin - ArsenalGridWidth - ArsenalColumnGap;

    public const float DetailPad = 28, DetailBottomInset = 72, DetailGap = 12;

    /// <summary>Height of the card that describes a tower, on a screen of <see cref="AuthoredHeight"/>.</summary>
    public const float AuthoredDetailHeight = 1238;

    public const float PlateWidth = 780, PlateMinMargin = 100, PlateTopInset = 168, PlateBottomInset = 48;
    public const float PlateRowHeight = 116, PlateRowGap = 18, PlateCloseHeight = 108;

    public enum MenuRow { Crest, Title, Gap, Start, Endless, Wipe, Stars, Count }
    public enum PrepRow { Title, Brief, EnemyTitle, EnemyList, Ready, Count }
    public enum SharedRackRow { Title, Rack, Count }
    public enum ArsenalRow { Hint, Body, Count }
    public enum DetailRow { Portrait, Name, Trait, Perk0, Perk0Effect, Perk1, Perk1Effect, Count }

    static readonly Row[] menuRows =
    [
        Flex(320, 120, 1.6f), Flex(300, 190, 0.5f), Spacer(1.2f), Firm(170, 140), Firm(150, 120), Firm(150, 120), Firm(70, 48),
    ];
    static readonly Row[] prepRows = [Firm(96, 76), Firm(640, 550), Firm(52, 40), Flex(540, 260, 1), Fixed(160)];
    static readonly Row[] sharedRackRows = [Fixed(60), Fixed(490)];
    static readonly Row[] arsenalRows = [Firm(48, 36), Flex(1220, 600, 1)];
    static readonly Row[] detailRows =
    [
        Firm(420, 240), Firm(64, 50), Firm(140, 110), Firm(105, 90), Flex(168, 144, 1), Firm(105, 90), Flex(168, 144, 1),
    ];

    public static Stack Menu(float panelHeight, bool showWipe, bool showStars, bool showEndless)
    {
        float k = Squeeze(panelHeight);
        return SolveWithHidden(Scale(menuRows, k), [true, true, true, true, showEndless, showWipe, showStars],
            MenuTopInset * k, panelHeight - MenuBottomInset * k, MenuGap * k);
    }

    public static Stack Prep(float panelHeight)
    {
        float k = Squeeze(panelHeight);
        return Solve(Scale(prepRows, k), PrepTopInset * k, panelHeight - PrepBottomInset * k, PrepGap * k);
    }

    /// <summary>The towers to take along, always at the bottom.</summary>
    public static Stack SharedRack(float panelHeight)
    {
        float k = Squeeze(panelHeight), bottom = panelHeight - SharedRackBottomInset * k;
        return Solve(Scale(sharedRackRows, k), bottom - (60 + SharedRackGap + 490) * k, bottom, SharedRackGap * k);
    }

    /// <summary>Everything above the rack.</summary>
    public static Stack Arsenal(float panelHeight)
    {
        float k = Squeeze(panelHeight), rack = SharedRack(panelHeight).Top((int)SharedRackRow.Title);
        return Solve(Scale(arsenalRows, k), ArsenalTopInset * k, rack - SharedRackGap * k, ArsenalGap * k);
    }

    /// <summary>What the card of a tower says.</summary>
    /// <param name="portraitHeight">0: as the rest leaves it.</param>
    public static Stack Detail(float cardHeight, float portraitHeight)
    {
        float k = Squeeze(cardHeight * AuthoredHeight / AuthoredDetailHeight);
        Row[] rows = Scale(detailRows, k);
        if (portraitHeight > 0) rows[(int)DetailRow.Portrait] = Fixed(portraitHeight);
        return Solve(rows, DetailPad * k, cardHeight - DetailBottomInset, DetailGap * k);
    }

    // --- The plate of the settings

    /// <summary>In the middle, larger on very high screens, and never much smaller than its rows need.</summary>
    public static Plate Pause(float panelHeight, int rows)
    {
        ArgumentOutOfRangeException.ThrowIfLessThan(rows, 1);
        float natural = Squeeze(panelHeight)
            * (PlateTopInset + rows * (PlateRowHeight + PlateRowGap) + PlateCloseHeight + PlateBottomInset);
        float least = 0.72f * natural, most = panelHeight - 2 * PlateMinMargin;
        float height = Math.Min(Math.Min(natural * PlateGrowth(panelHeight), 0.62f * panelHeight), most);
        if (height < least) height = Math.Min(least, most);
        return new((RefWidth - PlateWidth) / 2, Math.Max(PlateMinMargin, (panelHeight - height) / 2), PlateWidth, height);
    }

    public static float PlateGrowth(float panelHeight) =>
        1 + 0.18f * Math.Clamp((panelHeight - AuthoredHeight) / (MaxPanelHeight - AuthoredHeight), 0, 1);

    /// <summary>The settings and, behind them, the row that closes the plate, from the plate's top.</summary>
    public static Stack PauseRows(Plate plate, int rows, float panelHeight)
    {
        float k = Squeeze(panelHeight);
        Row[] all = [.. Enumerable.Repeat(Flex(PlateRowHeight, 92, 1), rows), Flex(PlateCloseHeight, 88, 0.6f)];
        return Solve(Scale(all, k), PlateTopInset * k, plate.Height - PlateBottomInset * k, PlateRowGap * k);
    }

    public readonly record struct Plate(float Left, float Top, float Width, float Height)
    {
        public float Bottom => Top + Height;
    }
}
