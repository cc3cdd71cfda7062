namespace VessarkQV.Core;

public static partial class QVCampaignGuarantee
{
    /// <summary>What an automatic player owns when a level begins, and how much it plans to build there.</summary>
    public sealed class Contract
    {
        /// <summary>Empty for the levels before <see cref="FirstContractLevel"/>.</summary>
        public string levelId = "";

        /// <summary>Slots bought on top of the free ones.</summary>
        public int slots;

        /// <summary>Towers bought.</summary>
        public string[] unlocked = [];

        /// <summary>The tower in each slot.</summary>
        public string[] carry = [];

        /// <summary>Perks bought, in this order. Of those for one tower only the first is fitted.</summary>
        public (string Tower, string Perk)[] perks = [];
        public int houses = ReferenceHouses;

        /// <summary>
        /// Number of weapons, with gaps between them; 0: it follows from the number of waves, and they stand side by side.
        /// </summary>
        public int flatBudget;

        /// <summary>Perks are fitted when everything is built, not with each tower.</summary>
        public bool deferPerks;
    }

    /// <summary>Towers that need not be bought.</summary>
    public static readonly IReadOnlyList<string> Free = ["house", "arrow"];

    /// <summary>Counted from 1.</summary>
    public const int FirstContractLevel = 4;
    public const int ReferenceHouses = 8;

    static readonly (string, string) ballistics = ("cannon", "ballistics"), grapeshot = ("cannon", "grapeshot"),
        guard = ("arrow", "guard"), eagle = ("arrow", "eagle"), levy = ("house", "levy"), deepFreeze = ("ice", "deepfreeze"),
        naphtha = ("greekfire", "naphtha"), heavyBolt = ("ballista", "heavybolt");

    public static readonly IReadOnlyList<Contract> Contracts =
    [
        new()
        {
            levelId = "hannibal",
            slots = 2,
            unlocked = ["cannon", "ice"],
            carry = ["house", "arrow", "cannon", "ice"],
            perks = [ballistics, guard, levy, deepFreeze],
        },
        new()
        {
            levelId = "alesia",
            slots = 2,
            unlocked = ["cannon", "ice"],
            carry = ["house", "arrow", "cannon", "ice"],
            perks = [deepFreeze, ballistics, guard, levy, grapeshot],
        },
        new()
        {
            levelId = "rubicon",
            slots = 2,
            unlocked = ["cannon", "ice"],
            carry = ["house", "arrow", "cannon", "ice"],
            perks = [deepFreeze, ballistics, guard, levy, grapeshot, eagle],
        },
        new()
        {
            levelId = "vallum",
            slots = 3,
            unlocked = ["cannon", "ice", "greekfire"],
            carry = ["house", "arrow", "cannon", "ice", "greekfire"],
            perks = [deepFreeze, ballistics, guard, levy, grapeshot, eagle, naphtha],
        },
        Late("aurelian", deferPerks: true),
        new()
        {
            levelId = "catalaunum",
            slots = 3,
            unlocked = ["cannon", "ice", "greekfire", "ballista"],
            carry = ["house", "arrow", "cannon", "ice", "greekfire"],
            perks = [grapeshot, guard, levy, ballistics, eagle, naphtha, deepFreeze, heavyBolt],
        },
        Late("aquileia"),
        Late("campania"),
        Late("vessa476"),
    ];

    static Contract Late(string levelId, bool deferPerks = false) => new()
    {
        levelId = levelId,
        slots = 3,
        unlocked = ["cannon", "ice", "greekfire", "ballista"],
        carry = ["house", "arrow", "cannon", "ice", "ballista"],
        perks = [ballistics, guard, levy, grapeshot, eagle, naphtha, deepFreeze, heavyBolt],
        deferPerks = deferPerks,
    };

    /// <summary>For the levels before the first one with a contract, by their place in the campaign.</summary>
    static Contract EarlyContract(int index) => index switch
    {
        <= 0 => new() { carry = ["house", "arrow"], houses = 3, flatBudget = 8 },
        1 => new() { carry = ["house", "arrow"], flatBudget = 8 },
        _ => new() { slots = 1, unlocked = ["cannon"], carry = ["house", "arrow", "cannon"], perks = [ballistics], flatBudget = 18 },
    };

    public static Contract? For(string levelId) => Contracts.FirstOrDefault(contract => contract.levelId == levelId);

    /// <summary>Throws the message of the first contract that the numbers do not allow.</summary>
    public static void Validate(QVConfigData cfg)
    {
        foreach (Contract contract in Contracts)
        {
            string level = contract.levelId;
            int carried = contract.carry.Length;
            int sockets = Math.Min(QVMeta.FreeSlots(cfg) + contract.slots, QVMeta.MaxSlots(cfg));
            QVValidate.Require(carried <= sockets, $"{level}: carries {carried} towers into {sockets} sockets");
            foreach (string tower in contract.carry)
            {
                QVValidate.Require(QVValidate.FindTower(cfg, tower) >= 0, $"{level}: no such tower '{tower}'");
                QVValidate.Require(Free.Contains(tower) || contract.unlocked.Contains(tower),
                    $"{level}: carries '{tower}' without unlocking it");
            }
            foreach ((string tower, string perk) in contract.perks)
                QVValidate.Require(QVMeta.PerkOf(cfg, tower, perk) != null, $"{level}: no perk '{tower}/{perk}'");
        }
    }

    /// <summary>Experience for all that the contract lists. Slots that are not for sale cost nothing here.</summary>
    public static int XpCost(QVConfigData cfg, Contract c) =>
        Enumerable.Range(QVMeta.FreeSlots(cfg), c.slots).Sum(slot => Math.Max(QVMeta.SlotCost(cfg, slot), 0))
        + c.unlocked.Sum(tower => QVMeta.MetaOf(cfg, tower)?.unlockCost ?? 0)
        + c.perks.Sum(pair => QVMeta.PerkOf(cfg, pair.Tower, pair.Perk)?.unlockCost ?? 0);

    /// <summary>A player's progress after the experience was spent on the contract: slots first, then towers, then perks.</summary>
    /// <param name="unpaid">How many of them the experience did not pay for.</param>
    public static QVMetaProgress ProgressFor(QVConfigData cfg, Contract c, int xp, out int unpaid)
    {
        QVMetaProgress player = new();
        player.EnsureNotEmpty(cfg, seedWhenEmpty: true);
        player.AddXp(xp);
        unpaid = 0;
        for (int i = 0; i < c.slots; i++)
            if (!player.TryUnlockSlot(cfg)) unpaid++;
        foreach (string tower in c.unlocked)
            if (!player.TryUnlockTower(cfg, tower)) unpaid++;
        foreach ((string tower, string perk) in c.perks)
            if (!player.TryUnlockPerk(cfg, tower, perk)) unpaid++;

        for (int slot = 0; slot < c.carry.Length; slot++) player.CarryAt(cfg, c.carry[slot], slot);
        for (int slot = c.carry.Length; slot < QVMeta.SlotCount; slot++) player.ClearSlot(slot);
        return player;
    }
}
