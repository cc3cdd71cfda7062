using System.Text.Json;

namespace Tamsorel.Core;

/// <summary>The numbers of one business.</summary>
public sealed class BizDef
{
    public string key = "";

    /// <summary>For people who read the numbers file; the screen takes its names from the strings file.</summary>
    public string name = "";

    /// <summary>Paid for each level at the end of a cycle.</summary>
    public double baseRev;

    /// <summary>Seconds.</summary>
    public double cycle;

    /// <summary>Price of the first level.</summary>
    public double baseCost;

    /// <summary>Each level costs this many times the one before.</summary>
    public double growth;
    public int startLvl;
    public bool startManager;
}

/// <summary>Everything that can be tuned. A numbers file holds these fields; what it leaves out keeps the value given here.</summary>
public sealed class TamsNumbers
{
    /// <summary>The screen has this many places on the map and rows in the drawer.</summary>
    public const int BusinessCount = 4;

    /// <summary>Counting up to it takes 8 ms, and the screen may do so ten times a second.</summary>
    const int MostLevelsAtOnce = 100000;

    /// <summary>With larger ones, a long game would reach infinite money.</summary>
    const double LargestNumber = 1e30;

    public double startMoney = 3200;

    /// <summary>Part of the file format; no rule reads it.</summary>
    public double tickSeconds = 0.1;

    /// <summary>A longer frame counts as this long.</summary>
    public double dtClampSeconds = 0.5;

    /// <summary>A manager costs this many levels.</summary>
    public double mgrCostMult = 14;

    /// <summary>True: of the first level's price; false: of the next one's.</summary>
    public bool mgrCostAtBase;
    public int maxBuyCap = MostLevelsAtOnce;
    public BizDef[] businesses = [];

    public static TamsNumbers Defaults() => new()
    {
        businesses =
        [
            new()
            {
                key = "pottery", name = "陶器作坊", baseRev = 55, cycle = 2.2, baseCost = 62, growth = 1.12, startLvl = 7, startManager = true,
            },
            new()
            {
                key = "olive", name = "橄榄农庄", baseRev = 20, cycle = 1.4, baseCost = 40, growth = 1.11, startLvl = 6, startManager = true,
            },
            new() { key = "harbor", name = "港口贸易", baseRev = 140, cycle = 4.5, baseCost = 680, growth = 1.14, startLvl = 5 },
            new() { key = "temple", name = "神庙·声望", baseRev = 340, cycle = 8.5, baseCost = 2800, growth = 1.15, startLvl = 9 },
        ],
    };

    /// <summary>A file that cannot be used costs one warning and changes nothing. Null: there is no file.</summary>
    public static TamsNumbers FromJsonOrDefaults(string? text)
    {
        if (text == null) return Defaults();
        string? fault;
        try
        {
            TamsNumbers? numbers = Json.Read<TamsNumbers>(text);
            fault = Fault(numbers);
            if (fault == null)
            {
                Finite.Require(numbers!, LargestNumber);
                return numbers!;
            }
        }
        catch (Exception e) when (e is JsonException or ArgumentException)
        {
            fault = e.Message;
        }

        Log.Warn("[Tamsorel] numbers file refused, the built-in numbers hold: " + fault);
        return Defaults();
    }

    public static bool IsValid(TamsNumbers? numbers) => Fault(numbers) == null;

    /// <summary>The first broken rule, or null.</summary>
    static string? Fault(TamsNumbers? numbers)
    {
        if (numbers?.businesses == null) return "no businesses";
        if (numbers.businesses.Length != BusinessCount) return $"{numbers.businesses.Length} businesses, must be {BusinessCount}";
        for (int i = 0; i < BusinessCount; i++)
        {
            BizDef biz = numbers.businesses[i];
            if (string.IsNullOrEmpty(biz?.key)) return $"business {i} has no key";
            string? fault = Above(0, biz.baseRev, "baseRev") ?? Above(0, biz.cycle, "cycle") ?? Above(0, biz.baseCost, "baseCost")
                ?? Above(1, biz.growth, "growth");
            if (biz.startLvl < 0) fault ??= $"startLvl is {biz.startLvl}, must not be below 0";
            if (fault != null) return biz.key + ": " + fault;
        }

        if (!(numbers.startMoney >= 0 && double.IsFinite(numbers.startMoney)))
            return $"startMoney is {numbers.startMoney}, must not be below 0";
        if (numbers.maxBuyCap > MostLevelsAtOnce) return $"maxBuyCap is {numbers.maxBuyCap}, must not be above {MostLevelsAtOnce}";
        return Above(0, numbers.tickSeconds, "tickSeconds") ?? Above(0, numbers.dtClampSeconds, "dtClampSeconds")
            ?? Above(0, numbers.mgrCostMult, "mgrCostMult") ?? Above(0, numbers.maxBuyCap, "maxBuyCap");
    }

    static string? Above(double limit, double value, string field) =>
        value > limit && double.IsFinite(value) ? null : $"{field} is {value}, must be above {limit}";
}
