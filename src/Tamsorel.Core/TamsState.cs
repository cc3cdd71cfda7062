namespace Tamsorel.Core;

/// <summary>One business in a running game.</summary>
public sealed class BizState
{
    /// <summary>0: not built.</summary>
    public int lvl;
    public bool manager;

    /// <summary>Share of the current cycle, 0 to 1.</summary>
    public double prog;

    /// <summary>A cycle that the player started. A manager needs no start.</summary>
    public bool running;
}

/// <summary>A running game: everything that changes.</summary>
public sealed class TamsState
{
    /// <summary>What <see cref="mult"/> may be.</summary>
    public static readonly string[] Quantities = ["1", "10", "100", "MAX"];

    public double money;

    /// <summary>All payouts since the game began.</summary>
    public double totalEarned;
    public double gameSpeed = 1;

    /// <summary>How many levels a press on a buy button asks for.</summary>
    public string mult = "1";
    public bool drawerOpen = true;

    /// <summary>One for each business of the numbers, in their order.</summary>
    public BizState[] biz = [];
}

/// <summary>A cycle that ended and paid.</summary>
public readonly record struct PayoutEvent(int bizIndex, double amount);
