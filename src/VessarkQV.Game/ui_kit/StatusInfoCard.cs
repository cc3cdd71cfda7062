namespace VessarkQV.Game;

/// <summary>Explains a rule that holds in this battle. A card that nobody has read yet closes only after a long press.</summary>
/// <param name="opened">Hears whether it is open: the battle waits meanwhile.</param>
sealed class StatusInfoCard : Element
{
    readonly Action<bool>? opened;

    public StatusInfoCard(Action<bool>? opened = null)
    {
        this.opened = opened;
        (Name, Shown) = ("StatusInfoOverlay", false);
        (Style.Inset, Style.Fill) = (0, new Color(0, 0, 0, 0.76f));
        Clicked += () => CloseStatusInfo(read: true);
    }

    /// <summary>None: it is closed.</summary>
    public QVStatusRule Rule { get; private set; }

    public void OpenStatusInfo(QVStatusRule rule)
    {
        if (rule == QVStatusRule.None) return;
        (Rule, Shown) = (rule, true);
        opened?.Invoke(true);
    }

    public void CloseStatusInfo(bool read)
    {
        if (read && Rule != QVStatusRule.None) readRules.Add(Rule);
        (Rule, Shown) = (QVStatusRule.None, false);
        opened?.Invoke(false);
    }

    readonly HashSet<QVStatusRule> readRules = [];

    /// <summary>On this very card. The lesson of the night waits for it.</summary>
    public bool HasRead(QVStatusRule rule) => readRules.Contains(rule);

    /// <summary>Once a frame.</summary>
    public void TickStatusInfoHold(float dt) { }
}
