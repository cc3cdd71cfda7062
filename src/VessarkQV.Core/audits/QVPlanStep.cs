namespace VessarkQV.Core;

/// <summary>What an automatic player will do at a cell: build, or upgrade what stands there, or fit a perk to it.</summary>
public readonly record struct QVPlanStep(bool isUpgrade, string? towerId, int x, int y, string? perkId)
{
    public bool IsPerk => perkId != null;

    public static QVPlanStep Build(string towerId, int x, int y) => new(false, towerId, x, y, null);

    public static QVPlanStep Upgrade(int x, int y) => new(true, null, x, y, null);

    public static QVPlanStep Perk(int x, int y, string perkId) => new(false, null, x, y, perkId);
}
