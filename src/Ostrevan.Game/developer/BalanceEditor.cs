/*
 * Keeps typed texts apart from GameConfig, so that a half-typed number changes nothing until a
 * button is pressed. While dirty is set, Draw first copies the live balance into the texts; after
 * that each Draw shows the fields and stores what they return. Applying builds a whole
 * BalanceConfig from the texts, with live values in the gaps, and an ArgumentException from
 * GameConfig.Apply becomes the status line. Exporting applies first, then copies the JSON that
 * GameConfig writes. Whoever changes the balance from elsewhere has to call Forget, or the old
 * texts stay.
 */
using System.Globalization;

namespace Ostrevan.Game;

/// <summary>The balance in force as texts to type in. Where a text is no number, the value in force stays.</summary>
sealed class BalanceEditor
{
    /// <summary>
    /// Live reads the value in force, and Put writes a typed one into the BalanceConfig being
    /// built. SyncBuffers, Draw and Typed walk the same array, so another global needs only another
    /// row in it.
    /// </summary>
    readonly record struct Scalar(string Label, Func<double> Live, Action<BalanceConfig, double> Put);

    static readonly Scalar[] scalars =
    [
        new("prestige coeff", () => GameConfig.PrestigeCoefficient, (balance, value) => balance.prestigeCoefficient = value),
        new("prestige divisor", () => GameConfig.PrestigeDivisor, (balance, value) => balance.prestigeDivisor = value),
        new("per-point mult", () => GameConfig.PrestigePerPointMult, (balance, value) => balance.prestigePerPointMult = value),
        new("manager ×cost", () => GameConfig.ManagerCostMultiplier, (balance, value) => balance.managerCostMultiplier = value),
        new("click frac/s", () => GameConfig.ClickFractionOfPerSec, (balance, value) => balance.clickFractionOfPerSec = value),
        new("click min", () => GameConfig.ClickMinimum, (balance, value) => balance.clickMinimum = value),
        new("cap window s", () => GameConfig.CapWindowSeconds, (balance, value) => balance.capWindowSeconds = value),
    ];

    /// <summary>A heading and the texts below it.</summary>
    sealed record Block(string Heading, string[] Texts);

    /// <summary>
    /// The text at an index belongs to the scalar at that index, so both arrays must have the same
    /// length when the fields are drawn.
    /// </summary>
    string[] scalarTexts = [];
    string milestones = "", status = "", exported = "";
    Block[] industries = [], wonders = [];

    /// <summary>The texts are out of date.</summary>
    bool dirty = true;

    public void Forget() => dirty = true;

    public void Draw()
    {
        // Has to come before the fields: on the first call scalarTexts is still empty, and the
        // loop below would run past its end.
        if (dirty) SyncBuffers();
        Gui.Gap(2);
        Gui.Label("<b>globals</b>");
        for (int i = 0; i < scalars.Length; i++) scalarTexts[i] = Field(scalars[i].Label, scalarTexts[i]);
        milestones = Field("milestones (csv)", milestones);
        Gui.Gap(4);
        Gui.Label("<b>industries — prod / rate / baseCost</b>");
        foreach (Block industry in industries) Fields(industry);
        Gui.Gap(4);
        Gui.Label("<b>wonder × class multipliers</b>");
        foreach (Block wonder in wonders) Fields(wonder);
        Gui.Gap(4);
        DrawOrders();
    }

    void DrawOrders()
    {
        using (Gui.Row())
        {
            if (Gui.Button("apply (live)")) ApplyBuffers();
            if (Gui.Button("revert"))
            {
                status = "reverted to live config";
                // Only marks the texts. The next Draw reads the live balance again, so the fields
                // do not change in the middle of this one.
                dirty = true;
            }
        }
        if (Gui.Button("⤓ export numbers.json")) ExportJson();
        if (status != "") Gui.Label(status);
        if (exported == "") return;
        Gui.Label("paste into assets/data/numbers.json:");
        Gui.Text(exported, height: 140);
    }

    /// <summary>
    /// Returns the text as it stands after this draw. The caller has to store it, or what was typed
    /// is lost.
    /// </summary>
    static string Field(string label, string text)
    {
        using (Gui.Row())
        {
            Gui.Label(label, width: 150);
            return Gui.Field(text);
        }
    }

    /// <summary>
    /// Writes the edits into the block's own array, so the Block need not be replaced.
    /// </summary>
    static void Fields(Block block)
    {
        Gui.Label(block.Heading);
        using (Gui.Row())
            for (int i = 0; i < block.Texts.Length; i++) block.Texts[i] = Gui.Field(block.Texts[i]);
    }

    void SyncBuffers()
    {
        scalarTexts = Array.ConvertAll(scalars, scalar => F(scalar.Live()));
        milestones = string.Join(",", GameConfig.MilestoneThresholds);
        industries = [.. GameConfig.Industries.Select((one, i) =>
            new Block($"{i + 1}. {one.Name}  (cls {one.ClassId})", [F(one.ProdBase), F(one.Rate), F(one.BaseCost)]))];
        wonders = Array.ConvertAll(GameConfig.Wonders, one =>
            new Block($"{one.Name}  (cls1..{GameConfig.ClassCount})", Array.ConvertAll(one.ClassMult, F)));
        dirty = false;
    }

    /// <summary>
    /// True: the typed balance is in force, which ExportJson relies on. The texts stay as they were
    /// typed, since dirty is not set here.
    /// </summary>
    bool ApplyBuffers()
    {
        try
        {
            GameConfig.Apply(Typed(), "dev-panel edit");
            status = "applied ✓ (live)";
            return true;
        }
        catch (ArgumentException e)
        {
            status = "rejected: " + e.Message;
            return false;
        }
    }

    /// <summary>
    /// Ids, names, classes and blurbs have no field here, so they are carried over from the live
    /// entry at the same position. Leaving one out would drop it from the balance that is applied.
    /// A number typed as "12x" falls back to the live value in its place.
    /// </summary>
    BalanceConfig Typed()
    {
        BalanceConfig balance = new()
        {
            milestoneThresholds = ParseIntCsv(milestones),
            industries = [.. GameConfig.Industries.Zip(industries, (live, typed) => new IndustryConfig
            {
                id = live.Id,
                name = live.Name,
                nameEra2 = live.NameEra2,
                classId = live.ClassId,
                prodBase = ParseD(typed.Texts[0], live.ProdBase),
                rate = ParseD(typed.Texts[1], live.Rate),
                baseCost = ParseD(typed.Texts[2], live.BaseCost),
            })],
            wonders = [.. GameConfig.Wonders.Zip(wonders, (live, typed) => new WonderConfig
            {
                name = live.Name,
                blurb = live.Blurb,
                classMult = [.. typed.Texts.Zip(live.ClassMult, ParseD)],
            })],
        };
        for (int i = 0; i < scalars.Length; i++) scalars[i].Put(balance, ParseD(scalarTexts[i], scalars[i].Live()));
        return balance;
    }

    void ExportJson()
    {
        // After a rejected edit the reason stays in status, and the box keeps the export from
        // before.
        if (!ApplyBuffers()) return;
        // Taken from GameConfig and not from the texts, so the JSON holds the values in force,
        // with those that stood in for unreadable texts.
        exported = GameConfig.ToJson();
        App.Copy(exported);
        Log.Info("[DevPanel] numbers.json export (copy from console if clipboard blocked):\n" + exported);
        status = "exported ✓ — clipboard + console + box below";
    }

    /// <summary>Reads back as the same number.</summary>
    static string F(double value) => value.ToString("R", CultureInfo.InvariantCulture);

    /// <summary>
    /// The point is the decimal sign in any locale, and the comma only groups digits: "1e3" gives
    /// 1000, "1.5" gives 1.5, but "1,5" gives 15. An empty text gives the fallback.
    /// </summary>
    static double ParseD(string text, double fallback) =>
        double.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out double value) ? value : fallback;

    /// <summary>Leaves out what is no number.</summary>
    static int[] ParseIntCsv(string text)
    {
        // "10, 25,x" gives 10 and 25, since spaces around a number are allowed. No live value
        // steps in here: a text without any number passes an empty array on to GameConfig.Apply.
        List<int> numbers = [];
        foreach (string piece in text.Split(','))
            if (int.TryParse(piece, NumberStyles.Any, CultureInfo.InvariantCulture, out int number)) numbers.Add(number);
        return [.. numbers];
    }
}
