using System.Text;
using VessarkObrent.Game;

namespace VessarkObrent.Tests;

/// <summary>The whole game as a player has it: what it writes, and what its buttons do.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class HudTests : IDisposable
{
    Headless screen = new();

    ObrentGame Game => screen.Root.Get<ObrentGame>()!;
    Sim2 City => Game.Sim;
    Element Root => screen.Root.Get<Panel>()!.Root;

    public void Dispose()
    {
        screen.Dispose();
        ObrentLoc.SetLanguage(ObrentLoc.ZhCN);
    }

    [TestCase("Tab_1", "Tab_3", "StartWave", 1080, 1920, "?lang=en")]
    [TestCase("Tab_1", "Tab_3", "StartWave", 1920, 1080, "?lang=en")]
    [TestCase("TabB_1", "TabB_3", "StartWaveB", 1280, 720, "?lang=en&layout=b169")]
    public void A_city_grows_and_fights_with_nothing_but_presses(
        string economy, string speed, string start, int width, int height, string url)
    {
        Open(url, width, height);
        Press("Collect");
        Assert.That(City.Gold, Is.InRange(450, 460));
        Press("Build_Wall");
        Assert.That(Shown(Root).OfType<Label>().Any(text => text.Text == "Pick a spot"));

        Press(0, 0);
        Press("Build_Wall");
        Assert.That(City.OccupantAny(0, 0)?.kind, Is.EqualTo(BKind.Wall));
        Press("Manage3");
        Assert.That(City.OccupantAny(0, 0), Is.Null, "sold");
        Press(economy);
        Press("Build_Goldmine");
        Assert.That(City.OccupantAny(0, 0), Is.Null, "not before era 2");
        Press("Build_Warehouse");
        Assert.That(City.OccupantAny(0, 0)?.kind, Is.EqualTo(BKind.Warehouse));

        City.GrantGold(700);
        Press(3, 5);
        Press("Manage1");
        Assert.That(City.SenateLevel, Is.EqualTo(2));
        Press(8, 0);
        Press(speed);
        Assert.That(Game.UserSpeed, Is.EqualTo(2));
        Press(start);
        Assert.That(City.WaveActive);

        City.DevDamage(City.OccupantAny(4, 4), 50);
        Press(4, 4);
        Press("Manage2");
        Assert.That(City.IsRepairing(City.OccupantAny(4, 4)));
        City.DevSkipWave();
        City.Skip(waves: 2);
        screen.Step(2);
        Press("Continue");
        Assert.That(Find("SegBanner"), Is.Null);
        Assert.That(screen.Lines.Where(line => line.Level > LogLevel.Info), Is.Empty);
    }

    [TestCase("en")]
    [TestCase("zh-CN")]
    public void Texts_of_a_city(string language)
    {
        Open("?lang=" + language);
        StringBuilder all = new();
        string[] before = [];
        Write("first visit");
        Press("Collect");
        Write("nothing selected");
        Press("BuildNext");
        City.GrantGold(50);
        Write("other page, full treasury");

        City.AddBuilding(new() { kind = BKind.Ice, cellX = 6, cellY = 4, hp = 100, maxHp = 200, basePrice = 150, invested = 150 });
        City.AddBuilding(new() { kind = BKind.Warehouse, cellX = 0, cellY = 0, hp = 150.5, maxHp = 200, level = 3 });
        City.StartNextWave();
        City.DevDestroy(City.OccupantAny(5, 7));
        (string, int, int)[] cells = [("free cell", 0, 1), ("tower", 6, 4), ("warehouse", 0, 0), ("senate", 4, 6), ("ruin", 5, 7)];
        foreach ((string what, int x, int y) in cells)
        {
            Game.Select(x, y);
            Write(what);
        }

        City.DevDestroy(City.FindSenate());
        City.DevSkipWave();
        City.Skip(waves: 2);
        Write("senate fell");
        Golden.Check("hud-" + language, all.ToString());

        // Of each moment only what the one before did not say.
        void Write(string what)
        {
            screen.Step(2);
            string[] now = [.. Shown(Root).OfType<Label>().Where(text => text.Name != "Floater").Select(text => text.Text)];
            all.Append($"{what}\n");
            foreach (string text in now.Except(before)) all.Append($"    {text.Replace("\n", " / ")}\n");
            before = now;
        }
    }

    void Open(string url, int width = 1080, int height = 1920)
    {
        screen.Dispose();
        screen = new Headless(width, height, url);
        screen.Root.Add(new ObrentBootstrap());
        screen.Step(20);
    }

    Element? Find(string name) => Shown(Root).LastOrDefault(element => element.Name == name);

    void Press(string button)
    {
        Element found = Find(button) ?? throw new AssertionException($"{button} is not there");
        Press(found.Panel!.ToScreen(found.Bounds.Center));
    }

    void Press(int x, int y)
    {
        Vector3 pixel = Scene.Camera.ToScreen(Game.WorldFromCellCenter(x, y));
        Press(new Vector2(pixel.X, pixel.Y));
    }

    void Press(Vector2 pixel)
    {
        screen.Press(pixel);
        screen.Step(2);
        screen.Release();
        screen.Step(2);
    }

    static IEnumerable<Element> Shown(Element element) => element.Shown ? element.Children.SelectMany(Shown).Prepend(element) : [];
}
