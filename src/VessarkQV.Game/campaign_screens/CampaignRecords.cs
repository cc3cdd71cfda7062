namespace VessarkQV.Game;

/// <summary>What the flow has handed to the pages: the player's records, and the level that they speak of.</summary>
sealed class CampaignRecords
{
    /// <summary>Stars.</summary>
    public QVProgress Progress { get; set; } = new(QVCampaignConfig.LevelCount);

    /// <summary>Experience and what it bought. Pages change it in place; then they call <see cref="TellMetaChanged"/>.</summary>
    public QVMetaProgress Meta { get; set; } = new();
    public QVEndlessProgress Endless { get; set; } = new(QVCampaignConfig.LevelCount);

    /// <summary>Teaches how to pack and to buy; null: the player knows, or has still to learn to fight.</summary>
    public QVPrepTutorial? Coach { get; set; }

    /// <summary>Which of the two lists the player has come by.</summary>
    public QVCampaignUI.Mode Mode { get; set; }
    public bool IsEndless => Mode == QVCampaignUI.Mode.Endless;

    public int LevelIndex { get; set; }

    /// <summary>Null before the first one was chosen.</summary>
    public QVLevelDef? Level { get; set; }

    /// <summary>Somebody has to save.</summary>
    public event Action? MetaChanged;

    public void TellMetaChanged() => MetaChanged?.Invoke();
}
