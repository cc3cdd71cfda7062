/*
 * Plays the battle HUD with a finger: carrying cards to the board, pressing panels and buttons,
 * learning perks and selling. Each case gets its own headless game at level 4, opened in the
 * constructor and closed in Dispose. Input takes effect only when frames are stepped, so presses,
 * moves and releases are followed by Step, and longer steps let fades and landings finish. PixelOf
 * turns an element's name into a point to press, while CellFor and Build prepare the board through
 * the simulation.
 */
namespace VessarkQV.Game.Tests;

/// <summary>The tray under a finger, and what it says of towers.</summary>
[FixtureLifeCycle(LifeCycle.InstancePerTestCase)]
public sealed class TrayTests : IDisposable
{
    readonly Headless game = new();
    readonly QVGame driver;
    readonly QVUI hud;

    public TrayTests()
    {
        // Comes before the battle opens, because the tests compare English texts.
        QVLoc.SetLanguage(QVLoc.En);
        (driver, hud) = game.OpenBattle(level: 4);
        game.Step(3);
    }

    public void Dispose() => game.Dispose();

    QVSim Sim => driver.Sim;
    /// <summary>
    /// Looked up at each use rather than kept, and so is the toast below.
    /// </summary>
    Tray Tray => hud.LayoutRoot.Find<Tray>()!;
    DenyToast Toast => hud.LayoutRoot.Find<DenyToast>()!;

    [TestCase(QVBuildBlock.None, null)]
    [TestCase(QVBuildBlock.Road, "Towers cannot stand on the road")]
    public void A_card_becomes_a_tower_or_an_answer(QVBuildBlock block, string? answer)
    {
        // Gold and price are read before the purchase, since the check at the end needs the state
        // from before.
        int tower = driver.Loadout[1], gold = Sim.Gold, price = Sim.PriceOf(PurchaseKind.Tower, Sim.Cfg.towers[tower].cost);
        (int x, int y) = CellFor(tower, block);
        game.Press(PixelOf("Build_1"));
        game.Step();
        // The pointer is placed where its drop lands on the cell, which need not be the middle of
        // that cell.
        game.Move(driver.PointerForDropCell(x, y));
        game.Step(20);
        Assert.That((Tray.ShowsTower, Tray.TrayCrossfade), Is.EqualTo((true, 1f)), "the tray shows what is carried");
        Assert.That(Tray.Find<Label>("DragCostHint")!.Text, Is.EqualTo(answer ?? "Release to build here"));

        game.Release();
        // Three frames are too few for the fade to end, so the hint can be checked on its way out;
        // the 17 that follow make up the 20 that the fade in was given.
        game.Step(3);
        Assert.That(Tray.TrayCrossfade, Is.GreaterThan(0));
        Assert.That(Tray.Find<Label>("DragCostHint")!.Text, Is.EqualTo(answer ?? "Release to build here"), "while it fades out");
        game.Step(17);
        Assert.That(Sim.TowerIndexAt(x, y) >= 0, Is.EqualTo(answer == null));
        Assert.That(Sim.Gold, Is.EqualTo(answer == null ? gold - price : gold));
        Assert.That(Toast.Shown ? Toast.Find<Label>()!.Text : null, Is.EqualTo(answer));
        Assert.That((Tray.ShowsTower, Tray.TrayCrossfade), Is.EqualTo((false, 0f)), "the cards are back");
    }

    [Test]
    public void Escape_puts_a_carried_tower_back_and_does_nothing_else()
    {
        (int x, int y) = CellFor(driver.Loadout[1], QVBuildBlock.None);
        game.Press(PixelOf("Build_1"));
        game.Step();
        game.Move(driver.PointerForDropCell(x, y));
        game.Step();
        // A release here would build, so an empty board at the end is owed to Escape and not to a
        // bad cell.
        Assert.That(driver.DragDropAllowed);
        game.Hold(Key.Escape);
        game.Step();
        game.Release();
        game.Step(2);
        // The pause menu must stay shut, too: the key is used up by the carried tower.
        Assert.That((driver.DragActive, Sim.Towers.Count, driver.MenuPaused), Is.EqualTo((false, 0, false)));
    }

    [TestCase("arrow")]
    [TestCase("house")]
    [TestCase("ice")]
    public void A_carried_tower_is_seen_where_it_will_stand(string id)
    {
        int tower = QVValidate.FindTower(Sim.Cfg, id);
        Sim.DevGiveGold(1000);
        (int x, int y) = CellFor(tower, QVBuildBlock.None);
        // Cards are named by their slot in the loadout, not by tower index, so the tower has to be
        // in the loadout of this level.
        game.Press(PixelOf($"Build_{Array.IndexOf(driver.Loadout, tower)}"));
        game.Step();
        game.Move(driver.PointerForDropCell(x, y));
        game.Step(30);
        // Has to be read while the tower is still carried, before the release ends the drag.
        Rect carried = hud.LayoutRoot.Find<Element>("DragGhost")!.Bounds;
        game.Release();
        game.Step(120); // Until it has landed.
        Node built = Scene.Roots.Single(root => root.Name == "BoardRoot").Children.Single(node => node.Name == $"Tower_{id}_{x}_{y}");
        Rect standing = OnScreen(built.Children.Single(part => part.Name == "Body").Get<SpriteView>()!);
        // The upper edge is left out; the sides and the foot have to agree within 2 units of the
        // panel.
        float[] seen = [carried.X, carried.Right, carried.Bottom], expected = [standing.X, standing.Right, standing.Bottom];
        Assert.That(seen, Is.EqualTo(expected).Within(2));
    }

    [Test]
    public void A_press_takes_the_nearest_card_that_the_lesson_allows_and_none_under_a_button()
    {
        // The answer is a tower index taken from the loadout, not the slot, and -1 stands for no
        // card.
        Assert.That(hud.PickBuildCardIndex(PixelOf("Build_2")), Is.EqualTo(driver.Loadout[2]));
        Assert.That(hud.PickBuildCardIndex(PixelOf("StartWave")), Is.EqualTo(-1));
        Vector2 lowerEdge = PixelOf("Build_0") + new Vector2(60, -50);
        Assert.That(hud.PickBuildCardIndex(lowerEdge), Is.EqualTo(driver.Loadout[0]));
        Assert.That(Ui.At(lowerEdge)?.Name, Is.EqualTo("Build_0"), "it lights up, too");
        // One bit for each slot: 1 << 2 allows only slot 2. A press on card 0 then gives nothing
        // instead of going over to the allowed card.
        Tray.Cards.Mask = new CoachMask(DimsOthers: true, Allowed: 1 << 2, FocusSlot: 2);
        Assert.That(hud.PickBuildCardIndex(PixelOf("Build_2")), Is.EqualTo(driver.Loadout[2]));
        Assert.That(hud.PickBuildCardIndex(PixelOf("Build_0")), Is.EqualTo(-1));
    }

    /// <summary>The map goes on behind the bands, and towers stand there.</summary>
    [TestCase("SelectedDamage", false)]
    [TestCase("BannerWave", false)]
    [TestCase("BoardSurround", true)]
    public void A_press_reaches_the_map_only_where_it_is_seen(string place, bool reaches)
    {
        (int x, int y) = Build("arrow");
        driver.DevSelectCell(x, y);
        game.Step();
        Vector2 at = PixelOf(place), before = driver.Pan;
        game.Press(at);
        game.Step();
        game.Move(at + new Vector2(0, 40));
        game.Step();
        // A drag keeps the selection wherever it starts; only the pan tells whether the map got
        // it.
        Assert.That((driver.Pan != before, driver.HasSelection), Is.EqualTo((reaches, true)), "a drag");
        game.Release();
        game.Wait(1);
        game.Tap(place);
        // A tap that reaches the map beside the tower clears the selection, and the tray goes back
        // to its cards.
        Assert.That((driver.HasSelection, Tray.ShowsTower), Is.EqualTo((!reaches, !reaches)), "a tap");
    }

    [TestCase(0, true)]
    [TestCase(1, false)]
    public void Nothing_is_taken_from_under_another_panel(int order, bool taken)
    {
        // Case 0 gives the panel order -1 and the card can still be taken; case 1 gives it order
        // 1, and the full-size element in it stops the press.
        Panel notice = game.Root.Add(new Panel { Order = order == 0 ? -1 : 1 });
        notice.Root.Add(new Element { Pin = Pin.Whole() });
        game.Step();
        game.Press(PixelOf("Build_1"));
        game.Step();
        Assert.That(driver.DragActive, Is.EqualTo(taken));
    }

    [Test]
    public void A_tower_learns_what_was_seen_and_is_sold()
    {
        (int x, int y) = Build("arrow");
        (int houseX, int houseY) = Build("house");
        driver.DevSelectCell(houseX, houseY);
        game.Step(2);
        game.Press(PixelOf("Perk0"));
        driver.DevSelectCell(x, y); // Before a slow frame reads the press.
        game.Step();
        game.Release();
        game.Step();
        // The arrow tower was built first and so has index 0; the house has index 1.
        Assert.That(Sim.Towers[0].perk, Is.Null, "the press was for the house");
        game.Wait(0.5f);
        game.Tap("Perk0");
        Assert.That(Sim.Towers[0].perk, Is.Not.Null);
        Assert.That(hud.LayoutRoot.Find<Label>("PerkNote")!.Text, Does.StartWith("FITTED"));
        game.Tap("Sell");
        // The one tower left is the house.
        Assert.That((Sim.Towers.Count, driver.HasSelection, Tray.ShowsTower), Is.EqualTo((1, false, false)));
    }

    // kind, rate, neighbours' help to its rate and to its aim → reach and rate
    [TestCase("", 1.25, 0, 1, "Range 3 | Rate 1.25/s")]
    [TestCase("", 1.25, 0.125, 0.9995, "Range 3 | Rate 1.25/s (Levy +12%)")]
    [TestCase("", 1.25, 0.375, 0.9, "Range 3 (calib. −10%) | Rate 1.25/s (Levy +38%)")]
    [TestCase("trap", 0, 0, 1, "This tile | Reloads 0s")]
    [TestCase("trap", 0.4, 0.2, 1, "This tile | Reloads 2.5s (Levy +20%)")]
    [TestCase("beacon", 0, 0, 0.5, "Range 3 | Always lit")]
    [TestCase("yield", 0, 0, 1, "Never attacks | Every 8s")]
    public void A_tower_tells_what_it_does(string kind, double rate, double levy, double aim, string text)
    {
        // Half percents go to the even number: 12.5 is shown as 12 and 37.5 as 38. An aim of
        // 0.9995 loses only 0.05%, which rounds to nothing and gets no note, while 0.9 gives −10%.
        // A trap shows the time between blows, 1 / 0.4 = 2.5 s, and 0 s for a rate of zero.
        TowerNumbers numbers = new(new QVTowerDef { attackKind = kind }, 10, 0, 5, Range: 3, rate, YieldPeriod: 8)
        {
            NeighbourRateBonus = levy,
            NeighbourAimMult = aim,
        };
        Assert.That($"{numbers.RangeText} | {numbers.RateText}", Is.EqualTo(text));
    }

    Rect OnScreen(SpriteView view)
    {
        Rect picture = view.Sprite!.Bounds;
        // In the world Y grows upward, so Bottom, which is Y plus the height, is the upper edge of
        // the picture. It becomes the smaller Y on the panel, and the height comes out positive.
        Vector2 a = hud.LayoutRoot.Panel!.FromWorld(view.Node.ToWorld(new Vector3(picture.X, picture.Bottom, 0)));
        Vector2 b = hud.LayoutRoot.Panel.FromWorld(view.Node.ToWorld(new Vector3(picture.Right, picture.Y, 0)));
        return new Rect(a.X, a.Y, b.X - a.X, b.Y - a.Y);
    }

    /// <summary>
    /// Bounds are in units of the panel and a press needs pixels of the screen, hence the
    /// conversion. The element must exist.
    /// </summary>
    Vector2 PixelOf(string name)
    {
        Element element = hud.LayoutRoot.Find<Element>(name)!;
        return element.Panel!.ToScreen(element.Bounds.Center);
    }

    (int X, int Y) Build(string id)
    {
        int tower = QVValidate.FindTower(Sim.Cfg, id);
        (int x, int y) = CellFor(tower, QVBuildBlock.None);
        Sim.DevGiveGold(1000);
        Sim.Build(tower, x, y);
        return (x, y);
    }

    /// <summary>The first one, well inside the board, on which building the tower meets this answer.</summary>
    (int X, int Y) CellFor(int tower, QVBuildBlock answer)
    {
        // A cell counts only if a drop there stays there or finds no anchor at all. A road cell
        // (12, 9) whose drop would move to (12, 8) is passed over, because the tower would be
        // built next to it and the expected refusal would not come.
        for (int y = Sim.PlayY + 6; y < Sim.PlayY + Sim.PlayRows; y++)
            for (int x = Sim.PlayX + 2; x < Sim.PlayX + Sim.PlayCols; x++)
                if (Sim.BuildRefusal(tower, x, y) == answer && driver.DropAnchorFor(x, y, tower) is var anchor
                    && (anchor == (x, y) || anchor.X < 0)) return (x, y);
        throw new InvalidOperationException($"No cell answers {answer}");
    }
}
