/*
 * Checks how style sheets, classes and values set in code combine into the resolved style of an
 * element, and how pages, sheets and panel settings are read from JSON. The constructor puts the
 * built page into a panel, gives it the sheet and runs a frame; after later changes a test must
 * step again before it reads the result. Describe turns a resolved label into one line of text, so
 * that a single comparison covers all its values.
 */
namespace Engine.Tests;

[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class SheetTests : IDisposable
{
    const string Page = """
        {
            "name": "hud", "children": [
                { "kind": "Label", "name": "gold", "classes": ["slot", "stat"], "text": "100" },
                { "kind": "Button", "name": "sell", "classes": ["slot"], "text": "Sell" }
            ]
        }
        """;

    const string Rules = """
        [
            { "match": ".slot", "style": { "Fill": "#ff0000", "Padding": 8, "Width": "50%", "FontSize": 20 } },
            { "match": "#sell", "style": { "Fill": "#00ff00", "Along": "Center", "Border": [0, 0, 0, 2] } },
            { "match": ".slot.is-disabled", "style": { "Opacity": 0.5 } }
        ]
        """;

    readonly Headless game = new();
    readonly Element hud = Document.Read(Page).Build();

    public SheetTests()
    {
        game.Root.Add<Panel>().Root.Add(hud);
        hud.Sheet = Sheet.Read(Rules);
        game.Step();
    }

    public void Dispose() => game.Dispose();

    [Test]
    public void Later_rules_win_over_earlier_ones_and_code_over_all()
    {
        // Both match ".slot", and 50% of 1080 is 540. The "#sell" rule comes later and replaces
        // the fill, while width and font size remain from the first rule.
        Label gold = hud.Find<Label>("gold")!, sell = hud.Find<Button>("sell")!;
        Assert.That(Describe(gold), Is.EqualTo("100: #ff0000 540 wide, size 20, opacity 1"));
        Assert.That(Describe(sell), Is.EqualTo("Sell: #00ff00 540 wide, size 20, opacity 1"));

        sell.Style.Width = 200;
        sell.Style.Fill = Color.White;
        // Opacity comes from the rule that asks for both classes; "slot" is there from the page.
        sell.SetClass("is-disabled");
        game.Step();
        Assert.That(Describe(sell), Is.EqualTo("Sell: #ffffff 200 wide, size 20, opacity 0.5"));

        // Null takes the value set in code away again, and that of the sheet shows through.
        sell.Style.Width = null;
        sell.Style.Fill = null;
        sell.SetClass("is-disabled", false);
        game.Step();
        Assert.That(Describe(sell), Is.EqualTo("Sell: #00ff00 540 wide, size 20, opacity 1"));
    }

    /// <summary>
    /// Errors come up while reading, before any element is involved. Once the selector is
    /// understood, the message starts with it.
    /// </summary>
    [TestCase("""[{ "match": "sell", "style": {} }]""", "\"sell\" is neither \"#name\" nor \".class\"")]
    [TestCase("""[{ "match": "#sell", "style": { "Turn": 30 } }]""", "#sell: no sheet can set \"Turn\"")]
    [TestCase("""[{ "match": "#sell", "style": { "Width": "wide" } }]""", "#sell: wide is no Width")]
    public void A_broken_sheet_says_what_is_wrong(string text, string message) =>
        Assert.That(() => Sheet.Read(text), Throws.TypeOf<FormatException>().With.Message.EqualTo(message));

    [Test]
    public void Settings_give_a_panel_its_measure_and_its_sheet()
    {
        string folder = Directory.CreateTempSubdirectory().FullName;
        File.WriteAllText(Path.Combine(folder, "Hud.panel.json"), """{ "width": 540, "height": 960, "sheet": "Hud" }""");
        File.WriteAllText(Path.Combine(folder, "Hud.style.json"), Rules);
        File.WriteAllText(Path.Combine(folder, "Hud.ui.json"), Page);
        try
        {
            Assets.Open(folder);
            Panel panel = game.Root.Add<Panel>();
            // The measure of 540 replaces the usual 1080, so the same 50% now gives 270.
            panel.Use(Assets.Load<PanelSettings>("Hud")!);
            panel.Root.Add(Assets.Load<Document>("Hud")!.Build());
            game.Step();
            Assert.That(Describe(panel.Root.Find<Label>("gold")!), Is.EqualTo("100: #ff0000 270 wide, size 20, opacity 1"));
        }
        finally
        {
            // The asset folder is shared beyond this instance, so it is set back even after a
            // failure, and before the temporary one is deleted.
            Assets.Open(Folders.Assets);
            Directory.Delete(folder, recursive: true);
        }
    }

    static string Describe(Label label)
    {
        Resolved now = label.Resolved;
        Color fill = now.Fill;
        string color = $"#{(int)(fill.R * 255):x2}{(int)(fill.G * 255):x2}{(int)(fill.B * 255):x2}";
        return $"{label.Text}: {color} {now.Width} wide, size {now.FontSize}, opacity {now.Opacity}";
    }
}
