namespace VessarkQV.Core;

/// <summary>What the cards say that explain night, rain and ships: a picture, a title and a few lines with a picture each.</summary>
public static class QVStatusInfo
{
    public static string? IconArt(QVStatusRule rule) => SaveTag(rule) is { } tag ? "ui_status_" + tag : null;

    public static string? TitleId(QVStatusRule rule) => SaveTag(rule) is { } tag ? $"ui.info.{tag}.title" : null;

    /// <summary>What the save calls the rule once its card has been read.</summary>
    public static string? SaveTag(QVStatusRule rule) => rule switch
    {
        QVStatusRule.Night => "night",
        QVStatusRule.Rain => "rain",
        QVStatusRule.Ship => "ship",
        _ => null,
    };

    /// <summary>The same array every time: do not write into it.</summary>
    public static QVStatusInfoRow[] Rows(QVStatusRule rule) => rule switch
    {
        QVStatusRule.Night => night,
        QVStatusRule.Rain => rain,
        QVStatusRule.Ship => ship,
        _ => [],
    };

    static readonly QVStatusInfoRow[] night =
        [QVStatusInfoRow.Tower("arrow", "ui.info.night.1"), QVStatusInfoRow.Tower("brazier", "ui.info.night.2")];
    static readonly QVStatusInfoRow[] rain =
        [QVStatusInfoRow.Ui("ui_status_rain", "ui.info.rain.1"), QVStatusInfoRow.Tower("ice", "ui.info.rain.2")];
    static readonly QVStatusInfoRow[] ship = [QVStatusInfoRow.Ui("ui_status_ship", "ui.info.ship.1")];
}

/// <summary>A line of such a card, with the portrait of a tower or a picture of its own.</summary>
public readonly record struct QVStatusInfoRow(string? TowerId, string? UiArt, string TextId)
{
    public static QVStatusInfoRow Tower(string towerId, string textId) => new(towerId, null, textId);
    public static QVStatusInfoRow Ui(string uiArt, string textId) => new(null, uiArt, textId);
}
