namespace VessarkQV.Game;

/// <summary>What the flow has handed to the pages: the player's records, and the level that they speak of.</summary>
sealed class CampaignRecords
{
    /// <summary>Stars.</summary>
    public QVProgress Progress { get; set; } = new(QVCampaignConfig.LevelCount);

    /// <summary>Experience and what it bought. Pages change it in place; then they call <see cref="TellMetaChanged"/>.</summary>
    public QVMetaProgress Meta { get; set; } = new();
    public QVEndlessProgress Endless { get; set; } = new(QVCampaignConfig.LevelCount);

    /// <summary>The lesson in packing and buying; null: it is over, or the player still learns to fight.</summary>
    public QVPrepTutorial? Coach { get; set; }

    /// <summary>The list of levels that the player came from.</summary>
    public QVCampaignUI.Mode Mode { get; set; }
    public bool IsEndless => Mode == QVCampaignUI.Mode.Endless;

    public int LevelIndex { get; set; }

    /// <summary>Null until the player has chosen one.</summary>
    public QVLevelDef? Level { get; set; }

    /// <summary><see cref="Meta"/> has changed and must be saved.</summary>
    public event Action? MetaChanged;

    public void TellMetaChanged() => MetaChanged?.Invoke();
}
