/*
 * Holds the one balance that CostMath and GameLogic read through static getters. A candidate goes
 * through Apply: Validate checks it, a Balance builds its tables, and one assignment to the shared
 * field switches the getters over. ApplyJson wraps that path and turns a parse error or broken
 * rule into false, while a direct caller of Apply gets the exception. The built-in balance is in
 * place from the start, so the getters work before any Apply.
 */
using System.Text.Json;

namespace Ostrevan.Core;

/// <summary>The balance in force, for the whole program. Another one takes its place only when it breaks no rule.</summary>
public static class GameConfig
{
    public const int DefaultIndustryCount = 10, DefaultWonderCount = 3, DefaultClassCount = 5;

    /// <summary>With larger ones, a long game would reach infinite money.</summary>
    const double LargestNumber = 1e30;

    const string BakedIn = "default (baked-in)";

    /// <summary>
    /// Id is not the index: in the built-in balance Id 1 sits at index 0, and GameLogic looks
    /// industries up by index.
    /// </summary>
    public readonly record struct IndustryDef(
        int Id, string Name, string NameEra2, int ClassId, double ProdBase, double Rate, double BaseCost);

    /// <summary>
    /// ClassMult starts with class 1, so GameLogic reads it at ClassId - 1; class 4 takes entry 3.
    /// </summary>
    public readonly record struct WonderDef(string Name, string Blurb, double[] ClassMult);

    /// <summary>A balance with the tables made from it.</summary>
    sealed class Balance(BalanceConfig record, string source)
    {
        /// <summary>
        /// Kept by reference, while the tables below are copies. A caller that changes its record
        /// after Apply would change the single numbers in force, unchecked, but not the tables.
        /// </summary>
        public readonly BalanceConfig Record = record;
        public readonly string Source = source;
        public readonly int[] Thresholds = [.. record.milestoneThresholds];
        public readonly IndustryDef[] Industries = Array.ConvertAll(record.industries, static one =>
            new IndustryDef(one.id, one.name, one.nameEra2, one.classId, one.prodBase, one.rate, one.baseCost));
        public readonly WonderDef[] Wonders = Array.ConvertAll(record.wonders, static one =>
            new WonderDef(one.name, one.blurb, [.. one.classMult]));
    }

    /// <summary>
    /// Built directly, without Validate, which first sees the built-in numbers when ResetToDefault
    /// applies them.
    /// </summary>
    static Balance now = new(Default(), BakedIn);

    /// <summary>Where the balance came from.</summary>
    public static string Source => now.Source;
    /// <summary>
    /// Hands out the table itself, so writing to it changes the balance in force. An array kept
    /// across an Apply still shows the old balance.
    /// </summary>
    public static IndustryDef[] Industries => now.Industries;
    public static WonderDef[] Wonders => now.Wonders;
    /// <summary>
    /// CostMath.NextMilestoneThreshold returns the first entry above the owned count, so it relies
    /// on ascending order.
    /// </summary>
    public static int[] MilestoneThresholds => now.Thresholds;
    public static int IndustryCount => now.Industries.Length;
    public static int WonderCount => now.Wonders.Length;
    public static int ClassCount => now.Record.classCount;
    public static double ManagerCostMultiplier => now.Record.managerCostMultiplier;
    public static double PrestigePerPointMult => now.Record.prestigePerPointMult;
    public static double PrestigeCoefficient => now.Record.prestigeCoefficient;
    public static double PrestigeDivisor => now.Record.prestigeDivisor;
    public static double ClickFractionOfPerSec => now.Record.clickFractionOfPerSec;
    public static double ClickMinimum => now.Record.clickMinimum;
    public static double CapWindowSeconds => now.Record.capWindowSeconds;

    /// <summary>
    /// Rounded up to whole money: 3.738 * 10 = 37.38 costs 38. Takes the index, not the Id.
    /// </summary>
    public static double ManagerCost(int idx) => Math.Ceiling(Industries[idx].BaseCost * ManagerCostMultiplier);

    /// <summary>The built-in balance, a new record with every call.</summary>
    public static BalanceConfig Default() => new()
    {
        milestoneThresholds = [25, 50, 100, 200, 300, 400, 500],
        managerCostMultiplier = 10,
        prestigePerPointMult = 1.02,
        prestigeCoefficient = 150,
        prestigeDivisor = 1e12,
        clickFractionOfPerSec = 0.1,
        clickMinimum = 1,
        capWindowSeconds = 30,
        industries =
        [
            new() { id = 1, name = "橄榄园", nameEra2 = "维萨克橄榄庄园", classId = 1, prodBase = 1.67, rate = 1.07, baseCost = 3.738 },
            new() { id = 2, name = "渔港", nameEra2 = "奥斯蒂亚渔港", classId = 1, prodBase = 20, rate = 1.15, baseCost = 60 },
            new() { id = 3, name = "陶器作坊", nameEra2 = "陶艺工坊", classId = 2, prodBase = 90, rate = 1.14, baseCost = 720 },
            new() { id = 4, name = "葡萄酒庄", nameEra2 = "法莱纳酒庄", classId = 1, prodBase = 360, rate = 1.13, baseCost = 8640 },
            new() { id = 5, name = "集市（阿戈拉）", nameEra2 = "图拉真市场", classId = 4, prodBase = 2160, rate = 1.12, baseCost = 103680 },
            new() { id = 6, name = "大理石采石场", nameEra2 = "卡拉拉采石场", classId = 2, prodBase = 6480, rate = 1.11, baseCost = 1244160 },
            new() { id = 7, name = "神庙", nameEra2 = "万神殿", classId = 3, prodBase = 19440, rate = 1.10, baseCost = 14929920 },
            new() { id = 8, name = "角斗竞技场", nameEra2 = "大斗兽场", classId = 3, prodBase = 58320, rate = 1.09, baseCost = 179159040 },
            new() { id = 9, name = "元老院金库", nameEra2 = "帝国金库", classId = 4, prodBase = 174960, rate = 1.08, baseCost = 2149908480 },
            new() { id = 10, name = "行省军团", nameEra2 = "禁卫军团", classId = 5, prodBase = 349920, rate = 1.07, baseCost = 25798901760 },
        ],
        wonders =
        [
            new() { name = "帕特农神庙", blurb = "文化爆发 · 农业小增；商业军事受抑", classMult = [1.1, 0.9, 1.8, 0.8, 0.7] },
            new() { name = "阿戈拉广场", blurb = "商业独尊 ×2.5；其余全面收缩", classMult = [0.7, 0.9, 0.8, 2.5, 0.8] },
            new() { name = "雅典长墙", blurb = "军事+农业+生产均衡推进；文化商业受抑", classMult = [1.15, 1.1, 0.8, 0.7, 1.4] },
        ],
    };

    /// <summary>Throws with the first broken rule; then the balance in force stays.</summary>
    public static void Apply(BalanceConfig cfg, string source)
    {
        Validate(cfg);
        // The new Balance is complete before it is assigned, so an exception up to here leaves the
        // old one untouched.
        now = new Balance(cfg, source);
    }

    /// <summary>False: the text is no balance, which costs one warning and changes nothing.</summary>
    public static bool ApplyJson(string? json)
    {
        // Blank text returns before the try, so it is not reported as a refusal.
        if (string.IsNullOrWhiteSpace(json)) return false;
        try
        {
            if (Json.Read<BalanceConfig>(json) is not { } read) return false;
            Apply(read, $"numbers.json ({json.Length} bytes)");
            return true;
        }
        catch (Exception e) when (e is JsonException or ArgumentException)
        {
            // Nothing needs undoing, because Apply throws only before its assignment.
            NumbersFile.TellRefusal<BalanceConfig>("GameConfig", "numbers.json", json, e);
            return false;
        }
    }

    /// <summary>
    /// Goes through the same checks as a file, so a change to the built-in numbers or to a rule
    /// must keep the two in agreement, or this throws.
    /// </summary>
    public static void ResetToDefault() => Apply(Default(), BakedIn);

    public static string ToJson() => Json.Write(now.Record, pretty: true);

    /// <summary>
    /// Throws an <see cref="ArgumentException"/> that names the first broken rule. The counts are fixed, so that every saved game fits
    /// every balance.
    /// </summary>
    public static void Validate(BalanceConfig c)
    {
        ArgumentNullException.ThrowIfNull(c);
        // GameLogic walks the saved industries and uses the same index here, so a shorter table
        // would be read past its end.
        Require(c.industries.Length == DefaultIndustryCount, $"industries must have exactly {DefaultIndustryCount} entries");
        Require(c.wonders.Length == DefaultWonderCount, $"wonders must have exactly {DefaultWonderCount} entries");
        // The field starts at this number, so a file that leaves it out passes.
        Require(c.classCount == DefaultClassCount, $"classCount must be {DefaultClassCount}");
        Require(c.milestoneThresholds.Length > 0, "milestoneThresholds must be non-empty");
        // NaN fails this and the other comparisons too, since each asks for what must hold.
        Require(c.prestigePerPointMult > 0, "prestigePerPointMult must be > 0");
        // CostMath.PrestigePoints divides by it.
        Require(c.prestigeDivisor > 0, "prestigeDivisor must be > 0");
        Require(c.managerCostMultiplier > 0, "managerCostMultiplier must be > 0");
        // At 0 a bucket without a manager would be full while empty, and its industry would stall
        // without output.
        Require(c.capWindowSeconds > 0, "capWindowSeconds must be > 0");
        for (int i = 0; i < c.industries.Length; i++) Validate(i, c.industries[i], c.classCount);
        for (int i = 0; i < c.wonders.Length; i++)
        {
            // Must come before the next check, which reads a member of the entry.
            Require(c.wonders[i] is not null, $"wonder {i} is null");
            // One factor for each class keeps the lookup at ClassId - 1 within the array.
            Require(c.wonders[i].classMult.Length == c.classCount, $"wonder {i} classMult must have {c.classCount} entries");
        }
        // The rules above give amounts only a lower bound; the upper one is passed here.
        Finite.Require(c, LargestNumber);
    }

    static void Validate(int i, IndustryConfig? industry, int classCount)
    {
        if (industry == null) throw new ArgumentException($"industry {i} is null");
        // At exactly 1, CostMath.CostBulk would divide by rate - 1 = 0, and MaxAffordable by a
        // logarithm of 0.
        Require(industry.rate > 1, $"industry {i} rate must be > 1 (got {industry.rate})");
        // MaxAffordable divides by the next unit's price, which is a multiple of this.
        Require(industry.baseCost > 0, $"industry {i} baseCost must be > 0");
        Require(industry.prodBase > 0, $"industry {i} prodBase must be > 0");
        bool hasClass = industry.classId >= 1 && industry.classId <= classCount;
        Require(hasClass, $"industry {i} classId {industry.classId} out of range 1..{classCount}");
    }

    /// <summary>
    /// The text is built at each call, even when the rule holds, so it must not read through
    /// something that may still be null.
    /// </summary>
    static void Require(bool holds, string rule)
    {
        if (!holds) throw new ArgumentException(rule);
    }
}
