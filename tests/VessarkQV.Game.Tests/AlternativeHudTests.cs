namespace VessarkQV.Game.Tests;

[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class AlternativeHudTests : IDisposable
{
    Headless? game;

    public void Dispose() => game?.Dispose();

    static QVGame Driver => Scene.Find<QVGame>()!;
    static QVSim Sim => Driver.Sim;
    static Panel Panel => Scene.Find<Panel>()!;

    [Test]
    public void A_pointer_builds_upgrades_sells_and_starts_a_wave()
    {
        Start();
        Sim.DevGiveGold(1000);
        int arrow = QVValidate.FindTower(Sim.Cfg, "arrow");
        Tap($"build-{arrow}");
        Assert.That(Sim.Towers, Is.Empty, "no cell is selected");

        (int x, int y) = FreeCell();
        Vector3 pixel = QVGame.Cam.ToScreen(Driver.WorldFromCellCenter(x, y));
        Tap(new Vector2(pixel.X, pixel.Y));
        Assert.That(TextOf("info-label"), Is.EqualTo("Build an outpost"));
        Tap($"build-{arrow}");
        Assert.That(Sim.TowerIndexAt(x, y), Is.Zero);
        Tap("upgrade-button");
        Tap("upgrade-button");
        Assert.That(Sim.Towers[0].level, Is.EqualTo(3));
        Assert.That(TextOf("upgrade-button"), Is.EqualTo("Max level"));
        Tap("sell-button");
        Assert.That((Sim.Towers.Count, Driver.HasSelection), Is.EqualTo((0, false)));

        Tap("speed-button");
        Assert.That((Driver.UserSpeed, TextOf("speed-button")), Is.EqualTo((2, "Speed ×2")));
        Tap("start-wave-button");
        Assert.That((Sim.Phase, Driver.HasSelection), Is.EqualTo((QVPhase.Wave, false)), "the board behind a button hears nothing");

        Sim.DevSetDefeatForAudit();
        game!.Step(3);
        Tap("play-again-button");
        Assert.That((Sim.Phase, Panel.Root.Find<Element>("result-overlay")!.Shown), Is.EqualTo((QVPhase.Build, false)));
    }

    [Test]
    public void Every_staged_state_is_readable_in_all_languages([Values(
        "", "combat", "defeat", "victory", "speed-2x", "max-level", "enemy-slow", "blocked-path", "build-choice", "tower-selected",
        "projectile-flight", "combat-build-choice", "combat-tower-selected", "disabled-unaffordable")] string state)
    {
        Start("&alteraudit=" + state);
        bool showsTower = state is "max-level" or "tower-selected" or "combat-tower-selected";
        Assert.That(Panel.Root.Find<Element>("tower-row")!.Shown, Is.EqualTo(showsTower));
        foreach (string language in QVLoc.Languages)
        {
            QVLoc.SetLanguage(language);
            game!.Step(5);
            Assert.That(Panel.Root.All<Label>("text-fit-failed").Where(label => label.Panel != null).Select(label => label.Text), Is.Empty);
        }
        Assert.That(game!.Complaints, Is.Empty);
        string audit = game.Lines.Select(line => line.Line).Single(line => line.StartsWith("[QVAlterLayoutAudit]"));
        Assert.That(audit, Does.Contain("top=PASS").And.Contain("crest=PASS"));
    }

    [Test]
    public void A_document_without_a_required_element_is_refused_by_its_name()
    {
        Element root = Assets.Load<Document>("VessarkQVAlter/QVAlter")!.Build();
        Assert.That(AlterTree.ValidateTree(root, out _));
        root.Find<Element>("wave-progress")!.Destroy();
        Assert.That(() => new AlterTree(root), Throws.InvalidOperationException.With.Message.Contains("wave-progress"));
    }

    void Start(string more = "")
    {
        game = new Headless(url: "?alter=1&lang=en" + more);
        Entry.Game.Start(game.Root);
        for (int i = 0; i < 100 && Scene.Find<QVAlterToolkitUI>() == null; i++) game.Step();
        game.Step(5);
    }

    static (int X, int Y) FreeCell()
    {
        for (int y = 5; y < Sim.Cfg.gridRows; y++)
            for (int x = 0; x < Sim.Cfg.gridCols; x++)
                if (Sim.CanBuildAt(x, y)) return (x, y);
        throw new InvalidOperationException("The board is full");
    }

    static string TextOf(string label) => Panel.Root.Find<Label>(label)!.Text;

    void Tap(string name) => Tap(Panel.ToScreen(Panel.Root.Find<Element>(name)!.Bounds.Center));

    void Tap(Vector2 pixel)
    {
        game!.Press(pixel);
        game.Step(2);
        game.Release();
        game.Step(3);
    }
}
